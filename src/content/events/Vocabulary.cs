using System.Globalization;

namespace Quorel.Content;

/// <summary>
/// What plays can speak of: the phrases that the game knows, and the names of people, places, motions, sounds and so on, which
/// it takes from the tables and their enumerations. Capitals don't matter.
/// </summary>
internal sealed class Vocabulary
{
    private static readonly Dictionary<string, Type> enumerations = new()
    {
        ["motion"] = typeof(CCharacterActionEnum.CHARACTER_ACTION),
        ["status"] = typeof(CQuestEnum.QUEST_STATUS),
        ["side"] = typeof(CQuestEnum.FACE_DISPLAY_TYPE),
        ["origin"] = typeof(CQuestEnum.EVENT_ORIGIN),
        ["map"] = typeof(CMapData.MAP_ID),
        ["building"] = typeof(CTownBuildingCategoryData.BUILDING_CATEGORY),
        ["behaviour"] = typeof(CCharacterLovelityBehaviorData.LOVELITY_BEHAVIOR_ID),
        ["part"] = typeof(CCharacterMessageStatusEnum.LOVELITY_MESSAGE_STATUS),
    };

    /// <summary>Names that stand for 0, 1, 2 and so on; a dash leaves a number out.</summary>
    private static readonly Dictionary<string, string> lists = new()
    {
        ["flag"] = "no yes",
        ["way"] = "nearest right left by",
        ["curve"] = "linear ease_in ease_out ease_inout",
        ["sense"] = "both upright sideways",
        ["tremor"] = "both - sideways",
        ["node"] = "reference ep_01 ep_02 ep_03 ep_04 hips middle r_weapon_loc shadow_loc top top_fix",
        ["thing"] = "item furniture nothing egg",
        ["offered"] = "open accepted declined",
        ["reported"] = "declined accepted",
    };

    /// <summary>Tables whose rows have names, the column of the names, and what all of them begin with.</summary>
    private static readonly Dictionary<string, (string File, string Column, string Start)> tables = new()
    {
        ["who"] = ("texts/CharacterNameText.csv", "mCharacterName.en", ""),
        ["portrait"] = ("tables/Character/CharacterData.csv", "mImageBodyTexturePath", "people/"),
        ["item"] = ("texts/ItemNameText.csv", "mItemName.en", ""),
        ["sound"] = ("tables/Sound/SoundSeResourceData.csv", "mResourcePath", "sounds/"),
        ["music"] = ("tables/Sound/SoundBgmResourceData.csv", "mResourcePath", "music/"),
        ["effect"] = ("tables/Effect/EffectResourceData.csv", "mResourcePath", "Effect/"),
    };

    private readonly Dictionary<string, Dictionary<string, int>> names = [];

    public Vocabulary(SourceTree sources)
    {
        foreach (var (kind, type) in enumerations)
        {
            names[kind] = new(StringComparer.OrdinalIgnoreCase);
            foreach (string name in Enum.GetNames(type)) names[kind].Add(name, Convert.ToInt32(Enum.Parse(type, name)));
        }
        // Monsters have motions of their own, with other names.
        foreach (var motion in Enum.GetValues<CMonsterActionEnum.MONSTER_ACTION>()) names["motion"].TryAdd(motion.ToString(), (int)motion);
        foreach (var (kind, list) in lists)
        {
            names[kind] = new(StringComparer.OrdinalIgnoreCase);
            foreach (var (value, name) in list.Split(' ').Index().Where(static word => word.Item != "-")) names[kind].Add(name, value);
        }
        foreach (var (kind, (file, column, start)) in tables) names[kind] = ReadNames(sources, file, column, start);
        names["who"]["Hero"] = 1;
    }

    /// <summary>What the game itself can do.</summary>
    public static IReadOnlyList<Phrase> Phrases { get; } =
        [.. C_SpFunc1.special_function.Skip(1).Select(static f => new Phrase(f.Phrase) { Function = f })];

    /// <summary>How many numbers a value of the kind has.</summary>
    public static int SizeOf(string kind) => kind switch { "place" or "angles" or "tint" => 3, "spot" => 2, _ => 1 };

    /// <summary>Lengths and times are written in units and seconds, and counted in hundredths.</summary>
    public static int ScaleOf(string kind) =>
        kind is "place" or "spot" or "length" or "time" or "delay" or "speed" ? 100 : 1;

    public int? Find(string kind, string name)
    {
        if (kind is "auto" or "shown") kind = "flag";
        return names.TryGetValue(kind, out var known) && known.TryGetValue(name, out int value) ? value : null;
    }

    /// <summary>The character whose portrait shows somebody in a mood, as "tamsy-joy" does; without one, that somebody.</summary>
    public int InMood(int who, string? mood) =>
        Find("portrait", $"{names["portrait"].FirstOrDefault(portrait => portrait.Value == who).Key}-{mood}") ?? who;

    private static Dictionary<string, int> ReadNames(SourceTree sources, string file, string column, string start)
    {
        var found = new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase);
        if (!sources.Exists(file)) return found;
        var sheet = TableSheet.Read(file, sources.Text(file));
        foreach (var (_, cells) in sheet.Rows)
        {
            string name = sheet.Cell(cells, column).Trim();
            if (name.StartsWith(start, StringComparison.Ordinal) && int.TryParse(cells[0], CultureInfo.InvariantCulture, out int key))
                found.TryAdd(name[start.Length..], key);
        }
        return found;
    }
}
