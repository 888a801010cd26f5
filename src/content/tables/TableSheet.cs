using System.Text;

namespace Quorel.Content;

/// <summary>
/// An authored table: a line of column names, then a row a line, cells between commas. A cell with a comma or a quote in it
/// stands in quotes, and a quote in there is doubled. Empty lines and lines that begin with # say nothing.
/// </summary>
internal sealed class TableSheet
{
    private readonly Dictionary<string, int> columns = [];

    private TableSheet(string file) => File = file;

    public string File { get; }

    public IEnumerable<string> Columns => columns.Keys;

    public List<(int Line, string[] Cells)> Rows { get; } = [];

    /// <summary>Lines with a quote that has no end, which are read as if they had none.</summary>
    public List<int> TornLines { get; } = [];

    public static TableSheet Read(string file, string text)
    {
        var sheet = new TableSheet(file);
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string row = line.TrimEnd('\r');
            if (row.Length == 0 || row[0] == '#') continue;
            if (Split(row) is not { } cells)
            {
                sheet.TornLines.Add(number);
                cells = row.Replace("\"", "").Split(',');
            }
            if (sheet.columns.Count > 0) sheet.Rows.Add((number, cells));
            else for (int i = 0; i < cells.Length; i++) sheet.columns[cells[i]] = i;
        }
        return sheet;
    }

    /// <summary>What stands in a column; the empty text where the table has no such column or the line ends before it.</summary>
    public string Cell(string[] cells, string column) =>
        columns.TryGetValue(column, out int i) && i < cells.Length ? cells[i] : "";

    public bool Has(string column) => columns.ContainsKey(column);

    /// <returns>None when a quote has no end.</returns>
    private static string[]? Split(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        bool quoted = false;
        for (int i = 0; i < line.Length; i++)
        {
            char c = line[i];
            if (c == '"' && quoted && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[++i]);
            else if (c == '"' && (quoted || cell.Length == 0)) quoted = !quoted;
            else if (c == ',' && !quoted)
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
            else cell.Append(c);
        }
        if (quoted) return null;
        cells.Add(cell.ToString());
        return [.. cells];
    }
}
