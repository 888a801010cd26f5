using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Quorel;

/// <summary>
/// What all tables do, written once and not generic: some 250 are read at start-up, and compiling the reading anew for each
/// of their records would take longer than the reading itself. Records are kept boxed; handing one out copies it.
/// </summary>
public sealed class TableStore
{
    private static readonly Dictionary<Type, TableStore> all = [];

    private readonly TableField[] fields;
    private bool isFilled;

    /// <summary>Rows apart from those that the game reads, for tools; the others come from <see cref="Of"/>.</summary>
    public TableStore(Type record)
    {
        Record = record;
        Table = record.DeclaringType ?? throw new ArgumentException($"{record} stands outside of a table's class");
        Group = Table.GetNestedTypes().FirstOrDefault(t => t.IsSubclassOf(typeof(TableGroup)));
        fields = TableField.Of(record);
    }

    /// <summary>The table's class, like CItemData.</summary>
    public Type Table { get; }

    /// <summary>The type of its rows, like CItemData.SItemData.</summary>
    public Type Record { get; }

    /// <summary>The class of its groups; none in a table of one level.</summary>
    public Type? Group { get; }

    /// <summary>The record's fields in the order of the file.</summary>
    public IReadOnlyList<TableField> Fields => fields;

    /// <summary>Records, or groups, in the order of the file.</summary>
    public OrderedDictionary<int, object> Rows { get; } = [];

    public int Length { get; private set; }

    public bool IsSetupEnd { get; private set; }

    public static TableStore Of(Type record)
    {
        lock (all)
        {
            if (!all.TryGetValue(record, out var store)) all.Add(record, store = new TableStore(record));
            return store;
        }
    }

    /// <summary>The store of a table's class, which is named like its record.</summary>
    public static TableStore OfTable(Type table) =>
        Of(table.GetNestedType("S" + table.Name[1..]) ?? throw new ArgumentException($"{table} has no record"));

    /// <summary>
    /// Reads the rows of a file; false, and nothing changes, if there is no file or the table wasn't cleared since the last
    /// one. A file that ends early gives its whole rows and an error in the log. One that makes no sense fails and leaves the
    /// rows before the fault.
    /// </summary>
    public bool Setup(TextAsset? asset)
    {
        if (asset is null || isFilled) return false;
        isFilled = true;
        var reader = new TableReader(asset.Bytes);
        int whole = 0;
        try
        {
            while (Group is null ? TryReadRecord(ref reader, Rows, null) : TryReadGroup(ref reader, Group)) whole = reader.Position;
        }
        catch (InvalidDataException e)
        {
            throw new InvalidDataException($"{Table.Name}: the file \"{asset.Name}\" is damaged at byte {reader.Position}: {e.Message}");
        }

        if (whole < asset.Bytes.Length || reader.IsCut)
        {
            Log.Error($"{Table.Name}: the file \"{asset.Name}\" ends at byte {asset.Bytes.Length} within a row");
        }
        Length = Rows.Count;
        return IsSetupEnd = true;
    }

    public void Clear()
    {
        IsSetupEnd = false;
        isFilled = false;
        Rows.Clear();
    }

    /// <summary>A boxed record or a group; null and a line in the log if there is none.</summary>
    internal object? Find(int id)
    {
        if (Rows.TryGetValue(id, out object? row)) return row;
        Log.Error($"Error: ID[{id}] not exist!");
        if (Debugger.IsAttached) Debugger.Break();
        return null;
    }

    private bool TryReadGroup(ref TableReader reader, Type type)
    {
        if (!reader.TryRead(typeof(int), out object? key) || !reader.TryReadCount(out short count)) return false;
        var group = (TableGroup)Activator.CreateInstance(type)!;
        group.Key = (int)key!;
        for (int i = 0; i < count; i++)
        {
            if (!TryReadRecord(ref reader, group.Records, key)) return false;
        }
        Add(Rows, group.Key, group);
        return true;
    }

    /// <param name="group">The first key of a table of two levels, which the file tells only once a group.</param>
    private bool TryReadRecord(ref TableReader reader, OrderedDictionary<int, object> rows, object? group)
    {
        object record = RuntimeHelpers.GetUninitializedObject(Record);
        int first = 0;
        if (group is not null) fields[first++].Set(record, group);
        int key = 0;
        for (int i = first; i < fields.Length; i++)
        {
            if (!reader.TryRead(fields[i].Type, out object? value)) return false;
            if (i == first) key = (int)value!;
            fields[i].Set(record, value);
        }
        Add(rows, key, record);
        return true;
    }

    private static void Add(OrderedDictionary<int, object> rows, int key, object row)
    {
        if (!rows.TryAdd(key, row)) throw new InvalidDataException($"the key {key} comes twice");
    }
}
