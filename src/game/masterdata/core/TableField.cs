using System.Reflection;

namespace Quorel;

/// <summary>A column of a table: a field of its record.</summary>
public sealed class TableField
{
    private readonly FieldInfo info;

    private TableField(FieldInfo info)
    {
        this.info = info;
        Type = info.FieldType;
        if (Type != typeof(int) && Type != typeof(float) && Type != typeof(bool) && Type != typeof(string))
        {
            throw new NotSupportedException($"{info.DeclaringType}.{Name}: a table holds int, float, bool and string, no {Type}");
        }
    }

    public string Name => info.Name;

    public Type Type { get; }

    /// <summary>What the field's attributes of a kind say.</summary>
    public IEnumerable<TRule> Rules<TRule>() where TRule : Attribute => info.GetCustomAttributes<TRule>();

    public object? Get(object record) => info.GetValue(record);

    public void Set(object record, object? value) => info.SetValue(record, value);

    internal static TableField[] Of(Type record)
    {
        var fields = record.GetFields(BindingFlags.Public | BindingFlags.Instance);
        // Reflection promises no order, but the tokens count up in the order in which the fields are written.
        Array.Sort(fields, (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
        return Array.ConvertAll(fields, f => new TableField(f));
    }
}
