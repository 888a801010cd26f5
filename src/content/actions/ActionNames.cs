namespace Quorel.Content;

/// <summary>The numbers by which action files name clips, effects, sounds and colours: the keys of their tables.</summary>
internal sealed class ActionNames(SourceTree sources)
{
    /// <summary>The tables of clips in the order of an action's types.</summary>
    private static readonly string[] clipTables =
        ["Character/CharacterMotionResourceData", "Monster/MonsterMotionResourceData", "Field/FieldTreeMotionResourceData"];

    private readonly Dictionary<string, int>[] clips = [.. clipTables.Select(t => Read(sources, t, "mResourcePath"))];
    private readonly Dictionary<string, int> effects = Read(sources, "Effect/EffectResourceData", "mResourcePath");
    private readonly Dictionary<string, int> sounds = Read(sources, "Sound/SoundSeResourceData", "mResourcePath");
    private readonly Dictionary<string, int> colours = Read(sources, "Effect/EffectColorData", "mName");

    /// <summary>Whose clips these are: a number that action files carry as their type.</summary>
    public int TypeOf(string clip)
    {
        int type = Array.FindIndex(clips, table => table.ContainsKey(clip));
        return type >= 0 ? type : throw new FormatException($"no table of clips has \"{clip}\"");
    }

    public int Clip(string path, int type) => Find(clips[type], path, clipTables[type]);

    public int Effect(string path) => Find(effects, path, "EffectResourceData");

    public int Sound(string path) => Find(sounds, path, "SoundSeResourceData");

    public int Colour(string name) => Find(colours, name, "EffectColorData");

    private static int Find(Dictionary<string, int> table, string name, string title) =>
        table.TryGetValue(name, out int key) ? key : throw new FormatException($"{title} has no \"{name}\"");

    /// <summary>Of several rows with the same name the first one counts.</summary>
    private static Dictionary<string, int> Read(SourceTree sources, string table, string column)
    {
        string file = $"tables/{table}.csv";
        var sheet = TableSheet.Read(file, sources.Text(file));
        string key = sheet.Columns.First();
        var keys = new Dictionary<string, int>();
        foreach (var (_, cells) in sheet.Rows)
        {
            if (int.TryParse(sheet.Cell(cells, key), out int number)) keys.TryAdd(sheet.Cell(cells, column), number);
        }
        return keys;
    }
}
