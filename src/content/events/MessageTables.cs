/*
 * Turns what plays say into message tables, one text asset for each language. The constructor
 * reads the tables of TableFile.Data once, for the TagCheck that Write then runs on each text, so
 * one instance can serve many plays.
 */
namespace Quorel.Content;

/// <summary>Writes the message tables of plays, after the check that texts in other tables get too.</summary>
internal sealed class MessageTables
{
    private readonly TagCheck tags;

    public MessageTables(SourceTree sources)
    {
        var tables = new List<AuthoredTable>();
        var keys = new Dictionary<Type, HashSet<int>>();
        foreach (var table in TableFile.Data)
        {
            string file = $"tables/{table.Path["Binary/".Length..]}.csv";
            var sheet = sources.Exists(file) ? TableSheet.Read(file, sources.Text(file)) : null;
            // What is wrong with the table itself is told elsewhere.
            var rows = new AuthoredTable(table.Store, sheet, new ContentOutput());
            tables.Add(rows);
            // The numbers of the rows that exist, from the first field, which must hold an int.
            // The first record is enough to read them from.
            keys[table.Store.Table] = [.. rows.Rows.Select(r => (int)table.Store.Fields[0].Get(r.Records[0])!)];
        }
        tags = new TagCheck(tables, keys);
    }

    public void Write(string asset, PlayMessages messages, ContentOutput output)
    {
        var table = new AuthoredTable(TableStore.OfTable(typeof(CEventMessageText)), messages.ToSheet(), output);
        var text = table.Store.Fields.First(static f => f.Name == nameof(CEventMessageText.SEventMessageText.mText));
        for (int i = 0; i < table.Languages; i++)
        {
            // A row has a record for each language, and i picks the same language here and in the
            // writing below.
            foreach (var row in table.Rows) tags.Run(row.Line, table, text, (string?)text.Get(row.Records[i]));
            // Without the modifier, the languages would share one asset name.
            string modifier = BinaryDataSetter.GetModifier((BinaryDataSetter.LANGUAGE_TYPE)i);
            output.Add(AssetKind.Text, asset + modifier, TableWriter.Write(table, i));
        }
    }
}
