namespace Quorel;

/// <summary>The rows that share a first key in a table of two levels.</summary>
public abstract class TableGroup
{
    internal OrderedDictionary<int, object> Records { get; } = [];

    public int Length => Records.Count;

    protected internal int Key { get; internal set; }
}

/// <inheritdoc cref="TableGroup"/>
public abstract class TableGroup<TRecord> : TableGroup where TRecord : struct
{
    protected TableGroup() => m_data = new TableRows<TRecord>(Records);

    public TableRows<TRecord> m_data { get; }

    /// <summary>A copy of the row, which must exist.</summary>
    public TRecord GetData(int key) => m_data[key];
}
