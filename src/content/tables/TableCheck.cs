/*
 * Checks authored tables by their own rules and against each other. The constructor gathers the
 * keys of all tables first, since a column or a tag may point to a table that is checked later;
 * ColumnCheck and TagCheck share these sets. Run then takes one table: its keys, its columns, and
 * last the rules that its rows bring themselves, which may look into other tables through Rows.
 */
namespace Quorel.Content;

/// <summary>
/// Finds what would go wrong in play without a word: keys that are missing or there twice, numbers that lead nowhere, texts
/// that lack a language. The rules are those that the tables' records tell.
/// </summary>
internal sealed class TableCheck : ITableLookup
{
    private readonly IReadOnlyList<AuthoredTable> tables;
    private readonly Dictionary<Type, HashSet<int>> keys = [];
    private readonly Dictionary<Type, object> rows = [];
    private readonly TagCheck tags;

    public TableCheck(IReadOnlyList<AuthoredTable> tables)
    {
        this.tables = tables;
        foreach (var table in tables)
        {
            // Several files can belong to one table, so their keys are joined in one set. A table
            // without rows still gets an empty set.
            if (!keys.TryGetValue(table.Store.Table, out var known)) keys.Add(table.Store.Table, known = []);
            known.UnionWith(table.Rows.Select(r => KeyOf(r, table.Store.Fields[0])));
        }
        tags = new TagCheck(tables, keys);
    }

    public void Run(AuthoredTable table)
    {
        var fields = table.Store.Fields;
        if (table.Store.Group is null)
        {
            CheckKeys(table, fields[0], table.Rows);
        }
        else
        {
            // In a grouped table the first key may repeat, and the second must be unique only
            // within its group. One row stands for each group, so the first key is searched for
            // gaps without its repeats counting as faults.
            var groups = table.Rows.GroupBy(r => KeyOf(r, fields[0])).ToList();
            CheckKeys(table, fields[0], [.. groups.Select(g => g.First())]);
            foreach (var group in groups) CheckKeys(table, fields[1], [.. group]);
        }

        foreach (var field in fields)
        {
            var check = new ColumnCheck(table, field, keys, tags);
            foreach (var row in table.Rows) check.Run(row);
        }
        if (!table.Store.Record.IsAssignableTo(typeof(ICheckedRow))) return;
        foreach (var row in table.Rows)
        {
            foreach (var (column, fault) in ((ICheckedRow)row.Records[0]).Faults(this)) table.Fault(row.Line, column, fault);
        }
    }

    public TableRows<TRow> Rows<TRow>()
    {
        if (rows.TryGetValue(typeof(TRow), out object? known)) return (TableRows<TRow>)known;
        // For a grouped table TRow is the type of the group, not of the record. First throws if no
        // table has it.
        var table = tables.First(t => (t.Store.Group ?? t.Store.Record) == typeof(TRow));
        var store = new TableStore(table.Store.Record);
        // The rows are written as a file and read back, so they come as the game reads them: in
        // the first language, and without the repeats that TableWriter drops.
        store.Setup(new TextAsset(store.Table.Name, TableWriter.Write(table, 0)));
        var result = new TableRows<TRow>(store.Rows);
        rows.Add(typeof(TRow), result);
        return result;
    }

    private static int KeyOf(AuthoredRow row, TableField field) => (int)field.Get(row.Records[0])!;

    private static void CheckKeys(AuthoredTable table, TableField key, IReadOnlyList<AuthoredRow> rows)
    {
        // Without rows nothing is missing, and there would be no line to report it at.
        if (rows.Count == 0) return;
        var found = new HashSet<int>();
        foreach (var row in rows)
        {
            if (!found.Add(KeyOf(row, key))) table.Fault(row.Line, key.Name, $"{KeyOf(row, key)} comes twice");
        }

        IEnumerable<int> wanted = [];
        // With Start 1 and the keys 1, 2, 2 the wanted ones are 1 to 3, so 2 comes twice and 3 is
        // missing.
        if (key.Rules<DenseAttribute>().FirstOrDefault() is { } dense) wanted = Enumerable.Range(dense.Start, rows.Count);
        if (key.Rules<NamedAttribute>().FirstOrDefault() is { } named)
        {
            // Adds to what Dense wants. Where the attribute lists no keys, they come from the
            // enumeration inside the table's class that is called like the key without its first
            // letter.
            wanted = wanted.Union(named.Keys.Count > 0 ? named.Keys : MembersOf(table.Store.Table.GetNestedType(key.Name[1..])!));
        }
        foreach (int missing in wanted.Where(k => !found.Contains(k))) table.Fault(rows[0].Line, key.Name, $"there is no row {missing}");
    }

    private static IEnumerable<int> MembersOf(Type names) =>
        Enum.GetValuesAsUnderlyingType(names).Cast<int>().Where(v => Enum.GetName(names, v) != "MAX");
}
