using System.Text;

namespace Quorel.Content;

/// <summary>
/// Writes a table's file, the way in which the game's tables read it. Of rows with the same key it keeps the first: at a second
/// one the game would stop reading.
/// </summary>
internal static class TableWriter
{
    /// <param name="language">Which of each row's records to write.</param>
    public static byte[] Write(AuthoredTable table, int language)
    {
        using var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        var fields = table.Store.Fields;
        if (table.Store.Group is null)
        {
            foreach (var row in table.Rows.DistinctBy(KeyOf(0))) WriteFields(file, fields, row.Records[language]);
        }
        else
        {
            foreach (var group in table.Rows.GroupBy(KeyOf(0)))
            {
                var rows = group.DistinctBy(KeyOf(1)).ToList();
                WriteValue(file, group.Key);
                file.Write(checked((short)rows.Count));
                foreach (var row in rows) WriteFields(file, fields.Skip(1), row.Records[language]);
            }
        }
        file.Flush();
        return bytes.ToArray();

        Func<AuthoredRow, object?> KeyOf(int level) => row => fields[level].Get(row.Records[language]);
    }

    private static void WriteFields(BinaryWriter file, IEnumerable<TableField> fields, object record)
    {
        foreach (var field in fields) WriteValue(file, field.Get(record));
    }

    private static void WriteValue(BinaryWriter file, object? value)
    {
        byte[] payload = value switch
        {
            int number => BitConverter.GetBytes(number),
            float number => BitConverter.GetBytes(number),
            bool flag => [flag ? (byte)1 : (byte)0],
            string text => Encoding.UTF8.GetBytes(text),
            _ => [0],
        };
        file.Write(checked((short)payload.Length));
        file.Write(payload);
    }
}
