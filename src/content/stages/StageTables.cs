namespace Quorel.Content;

/// <summary>Rows of the tables that boards refer to, in the order of their files. What is wrong in them is the tables' matter.</summary>
internal sealed class StageTables(SourceTree sources)
{
    private readonly Dictionary<Type, object> read = [];

    public IReadOnlyDictionary<int, T> Rows<T>() where T : struct
    {
        if (read.TryGetValue(typeof(T), out object? known)) return (Dictionary<int, T>)known;
        var rows = new Dictionary<int, T>();
        read[typeof(T)] = rows;
        var (path, store) = TableFile.Data.Where(static t => t.Store.Record == typeof(T)).Select(static t => (t.Path, t.Store)).First();
        string file = $"tables/{path["Binary/".Length..]}.csv";
        if (!sources.Exists(file)) return rows;
        var table = new AuthoredTable(store, TableSheet.Read(file, sources.Text(file)), new ContentOutput());
        foreach (var row in table.Rows) rows.TryAdd((int)store.Fields[0].Get(row.Records[0])!, (T)row.Records[0]);
        return rows;
    }
}
