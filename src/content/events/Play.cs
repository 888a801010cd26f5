namespace Quorel.Content;

/// <summary>
/// A file of scenes and of directions for them. <c>scene 20</c> in EVENT/Quest7 is the script EVENT/Quest7_20,
/// <c>scene Talk</c> is EVENT/Talk, and several names make the same script for each; <c>direction PHRASE</c> explains what
/// lines that read like the phrase do; <c>use NAME</c> brings in the directions of another file.
/// </summary>
internal sealed class Play
{
    private const string Top = "events/", Ending = ".event";

    private Play(string file) => File = file;

    public string File { get; }

    public List<PlayScene> Scenes { get; } = [];

    public List<Phrase> Directions { get; } = [];

    /// <summary>The path of the quest's message table, without its language.</summary>
    public string Messages => File[Top.Length..^Ending.Length];

    public static Play Read(string file, SourceTree sources)
    {
        var play = new Play(file);
        foreach (var line in PlayLine.Read(sources.Text(file))) play.Add(line, sources);
        return play;
    }

    private void Add(PlayLine line, SourceTree sources)
    {
        string[] words = line.Text.Split(' ', 2, StringSplitOptions.TrimEntries);
        string rest = words.Length > 1 ? words[1] : "";
        switch (words[0])
        {
            case "use":
                line.RefuseBlock();
                string used = Top + rest + Ending;
                if (!sources.Exists(used)) throw new PlayFault(line.Number, $"there is no {used}");
                Directions.AddRange(Read(used, sources).Directions);
                break;
            case "direction":
                Directions.Add(new Phrase(rest) { Direction = new Direction(File, line) });
                break;
            case "scene":
                foreach (string name in rest.Split(',', StringSplitOptions.TrimEntries)) Scenes.Add(FindScene(name, line));
                break;
            default: throw new PlayFault(line.Number, $"\"{line.Text}\" belongs into a scene or a direction");
        }
    }

    private PlayScene FindScene(string name, PlayLine line)
    {
        if (int.TryParse(name, out int step)) return new PlayScene($"{Messages}_{step}", step, line);
        string folder = name.Contains('/') ? "" : Messages[..(Messages.LastIndexOf('/') + 1)];
        return new PlayScene(name == "" ? Messages : folder + name, null, line);
    }
}
