using System.Text;

namespace Quorel.Content;

/// <summary>What is said in a play: the rows of its message table.</summary>
internal sealed class PlayMessages(string file)
{
    private const string Columns = "mEVENT_MESSAGE_ID,mFaceDisplayType,mCharacterId,mText.jp,mText.en";

    private readonly SortedDictionary<int, string> rows = [];

    public bool IsEmpty => rows.Count == 0;

    /// <param name="who">-1 for what nobody says.</param>
    public void Add(int line, int id, int side, int who, string japanese, string english)
    {
        if (!rows.TryAdd(line, $"{id},{side},{who},{Quote(japanese)},{Quote(english)}"))
            throw new PlayFault(line, "a scene with texts of its own is one step's only");
    }

    /// <summary>The rows as a table's sheet, each in the play's own line, so that faults are told where they are.</summary>
    public TableSheet ToSheet()
    {
        var text = new StringBuilder(Columns);
        int line = 1;
        foreach (var (number, row) in rows)
        {
            text.Append('\n', number - line).Append(row);
            line = number;
        }
        return TableSheet.Read(file, text.ToString());
    }

    private static string Quote(string text) => $"\"{text.Replace("\"", "\"\"")}\"";
}
