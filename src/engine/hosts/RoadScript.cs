using System.Text;

namespace Quorel.Engine;

/// <summary>One step of a road.</summary>
/// <param name="Text">The whole line, as it is written.</param>
public sealed record RoadStep(int Line, string Text, string[] Words)
{
    public override string ToString() => $"{Line}: {Text}";
}

/// <summary>
/// Reads roads: a step a line, "#" begins a comment. Words with blanks stand in quotes. Short steps may share a line when
/// two or more blanks part them. A line "program NAME" only says where the road is to be played.
/// </summary>
public static class RoadScript
{
    private static readonly string[] verbs = ["wait", "tap", "hold", "drag", "type", "key", "expect", "shot"];

    public static List<RoadStep> Read(string text)
    {
        var steps = new List<RoadStep>();
        int number = 0;
        foreach (string line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            var words = new List<string>();
            foreach (var (word, blanks, isQuoted) in WordsOf(line))
            {
                if (words.Count > 1 && blanks > 1 && !isQuoted && verbs.Contains(word)) Finish();
                words.Add(word);
            }
            Finish();

            void Finish()
            {
                if (words is [not "program", ..]) steps.Add(new(number, line.Trim(), [.. words]));
                words.Clear();
            }
        }
        return steps;
    }

    private static IEnumerable<(string Word, int Blanks, bool IsQuoted)> WordsOf(string line)
    {
        int at = 0;
        while (true)
        {
            int start = at;
            while (at < line.Length && char.IsWhiteSpace(line[at])) at++;
            if (at == line.Length || line[at] == '#') yield break;
            int blanks = at - start;
            bool isQuoted = line[at] == '"';
            string word = isQuoted ? Quoted(line, ref at) : Plain(line, ref at);
            yield return (word, blanks, isQuoted);
        }
    }

    private static string Plain(string line, ref int at)
    {
        int start = at;
        while (at < line.Length && !char.IsWhiteSpace(line[at])) at++;
        return line[start..at];
    }

    /// <summary>Up to the closing quote; "\n" is a line's end, and a stroke before any other character keeps that.</summary>
    private static string Quoted(string line, ref int at)
    {
        var word = new StringBuilder();
        for (at++; at < line.Length && line[at] != '"'; at++)
        {
            if (line[at] == '\\' && at + 1 < line.Length) word.Append(line[++at] == 'n' ? '\n' : line[at]);
            else word.Append(line[at]);
        }
        at++;
        return word.ToString();
    }
}
