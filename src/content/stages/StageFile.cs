/*
 * Reads a file of boards line by line, where the first character tells a drawn row (a space) from
 * a board (a digit), a sign or a setting. Drawn rows gather in a list, and a board's line takes a
 * copy of them. Boards are laid out after the whole file is read, so the legend and the ground
 * also hold for boards written above them. The first fault ends the reading.
 */
namespace Quorel.Content;

/// <summary>The boards of a file, as <c>content/stages/README.md</c> tells how they are written.</summary>
internal sealed class StageFile
{
    private readonly List<DrawnRow> drawing = [];
    private bool isDrawn;

    private StageFile(string name, StageFile? common)
    {
        Name = name;
        // A copy, so that a file can give a sign another meaning without changing it for the other
        // files.
        Legend = common is null ? [] : new(common.Legend);
    }

    public string Name { get; }

    public string Ground { get; private set; } = "";

    /// <summary>What grows round the boards, and low things at their edges: names of obstacles, drawn by lot.</summary>
    public string[] Around { get; private set; } = [];

    public string[] Edge { get; private set; } = [];

    /// <summary>What each sign stands for.</summary>
    public Dictionary<char, string> Legend { get; }

    public List<AuthoredBoard> Boards { get; } = [];

    /// <param name="common">The file whose legend holds for all.</param>
    public static StageFile Read(string name, string text, StageFile? common)
    {
        var file = new StageFile(name, common);
        // Trimming the end also removes a carriage return. Leading spaces stay, since they place
        // the hexes.
        foreach (var (i, line) in text.Split('\n').Index()) file.ReadLine(i + 1, line.TrimEnd());
        return file;
    }

    private void ReadLine(int number, string line)
    {
        if (line == "" || line[0] == '#') return;
        if (line[0] == ' ')
        {
            // The drawing is kept until the next one begins, so several boards below it can share
            // it.
            if (isDrawn) drawing.Clear();
            isDrawn = false;
            drawing.Add(new DrawnRow(number, line));
            return;
        }
        isDrawn = true;
        string[] words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        string rest = words.Length > 1 ? words[1] : "";
        // Tested before the signs, so a digit can't get a meaning in the legend.
        if (char.IsAsciiDigit(line[0])) ReadBoard(number, words[0], rest);
        else if (words[0].Length == 1) Legend[line[0]] = rest;
        else if (words[0] == "ground") Ground = rest;
        else if (words[0] == "around") Around = List(rest);
        else if (words[0] == "edge") Edge = List(rest);
        else throw new StageFault(number, $"\"{words[0]}\" is neither a sign, a board's number, nor ground, around or edge");
    }

    private void ReadBoard(int number, string id, string rest)
    {
        if (!int.TryParse(id, out int key)) throw new StageFault(number, $"\"{id}\" is no board's number");
        if (drawing.Count == 0) throw new StageFault(number, "the board isn't drawn above");
        string[] words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // "12 mirrored a b" gives board 12 with left and right exchanged and the spots "ab".
        bool isMirrored = words is ["mirrored", ..];
        string[] spots = isMirrored ? words[1..] : words;
        if (Array.Find(spots, static s => s.Length != 1) is { } wrong)
            throw new StageFault(number, $"on a spot stands one sign, not \"{wrong}\"");
        Boards.Add(new AuthoredBoard(key, number, [.. drawing], isMirrored, string.Concat(spots)));
    }

    private static string[] List(string names) =>
        names.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
}
