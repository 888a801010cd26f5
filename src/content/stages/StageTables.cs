namespace Quorel.Content;

/// <summary>
/// Rows of the tables that boards and rooms refer to, in the order of their files. What is wrong in them is the tables' matter.
/// </summary>
internal sealed class StageTables(SourceTree sources)
{
    private readonly Dictionary<Type, object> read = [];

    public IReadOnlyDictionary<int, T> Rows<T>() where T : struct
    {
        if (read.TryGetValue(typeof(T), out object? before)) return (Dictionary<int, T>)before;
        var rows = new Dictionary<int, T>();
        read[typeof(T)] = rows;
        var known = TableFile.Data.First(static t => t.Store.Record == typeof(T));
        string file = $"tables/{known.Path["Binary/".Length..]}.csv";
        if (!sources.Exists(file)) return rows;
        var table = new AuthoredTable(known.Store, TableSheet.Read(file, sources.Text(file)), new ContentOutput());
        foreach (var row in table.Rows) rows.TryAdd((int)known.Store.Fields[0].Get(row.Records[0])!, (T)row.Records[0]);
        return rows;
    }
}
