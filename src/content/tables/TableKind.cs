namespace Quorel.Content;

/// <summary>
/// All tables: <c>tables/FOLDER/TABLE.csv</c> and, in both languages, <c>texts/TABLE.csv</c>. A table whose file nobody has
/// written becomes one without rows. Tables of which the game reads one file at a time stand in a folder named after the
/// table; the path below it is the asset's. The rules of monsters have a folder of their own, <c>monsters/NAME.csv</c>.
/// They are all built together, since they are checked against each other.
/// </summary>
public sealed class TableKind : IContentKind
{
    private static readonly string[] folders = ["tables", "texts", "monsters"];

    public int Version => IContentKind.VersionOfRecords;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        [new("tables", [.. folders.SelectMany(f => sources.Files(f, ".csv"))])];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var files = new Dictionary<string, (TableStore Store, string Asset)>();
        foreach (var table in TableFile.Data) files.Add($"tables/{table.Path["Binary/".Length..]}.csv", (table.Store, table.Path));
        foreach (var table in TableFile.Texts) files.Add($"texts/{table.Path["Binary/Text/".Length..]}.csv", (table.Store, table.Path));
        foreach (string file in item.Files.Where(f => !files.ContainsKey(f)))
        {
            if (FindSingle(file) is { } single) files.Add(file, single);
            else output.Fault(file, 1, "there is no such table");
        }

        var tables = new List<AuthoredTable>();
        foreach (var (file, (store, asset)) in files)
        {
            var table = new AuthoredTable(store, sources.Exists(file) ? TableSheet.Read(file, sources.Text(file)) : null, output);
            tables.Add(table);
            for (int i = 0; i < table.Languages; i++)
            {
                string modifier = table.Languages == 1 ? "" : BinaryDataSetter.GetModifier((BinaryDataSetter.LANGUAGE_TYPE)i);
                output.Add(AssetKind.Text, asset + modifier, TableWriter.Write(table, i));
            }
        }
        var check = new TableCheck(tables);
        foreach (var table in tables) check.Run(table);
        new PageCheck(tables).Run();
    }

    /// <summary>The table and the asset of a file in a table's own folder, like <c>texts/EventMessageText/Event/Fair.csv</c>.</summary>
    private static (TableStore Store, string Asset)? FindSingle(string file)
    {
        if (file.StartsWith("monsters/", StringComparison.Ordinal))
        {
            return (TableStore.OfTable(typeof(CMonsterAIData)), Path.ChangeExtension(file, null));
        }
        string[] parts = file.Split('/', 3);
        if (parts.Length < 3 || typeof(TableStore).Assembly.GetType("Quorel.C" + parts[1]) is not { } table) return null;
        return (TableStore.OfTable(table), Path.ChangeExtension(parts[2], null));
    }
}
