namespace Quorel;

/// <summary>
/// Loads all master data in the set-up scene: first asks for the files, then, when they are there, fills the tables. Texts
/// come in the language of the game and may be loaded again in another one.
/// </summary>
public static class BinaryDataSetter
{
    private static readonly string[] ARRAY_MODIFIER = ["_jp", "_en"];

    public enum LANGUAGE_TYPE
    {
        JP = 0,
        EN = 1,
    }

    /// <summary>The language of the game, which GameMain decides before any master data is loaded.</summary>
    public static LANGUAGE_TYPE Language { get; set; }

    /// <summary>Asks for a file that <see cref="Take"/> will want some frames later.</summary>
    public static Action<string> Request { get; set; } = _ => { };

    /// <summary>Hands out a file that was asked for; none if there is no such file.</summary>
    public static Func<string, TextAsset?> Take { get; set; } = Assets.Load<TextAsset>;

    /// <summary>What stands behind the path of a text file in the language of the game.</summary>
    public static string GetModifier() => GetModifier(Language);

    public static string GetModifier(LANGUAGE_TYPE type) => ARRAY_MODIFIER[(int)type];

    public static void LoadExceptText()
    {
        foreach (var file in TableFile.Data) Request(file.Path);
    }

    public static void LoadText(LANGUAGE_TYPE type)
    {
        string modifier = GetModifier(type);
        foreach (var file in TableFile.Texts) Request(file.Path + modifier);
    }

    public static void SetupExceptText()
    {
        foreach (var file in TableFile.Data) Setup(file.Store, file.Path);
    }

    public static void SetupText(LANGUAGE_TYPE type)
    {
        string modifier = GetModifier(type);
        foreach (var file in TableFile.Texts)
        {
            file.Store.Clear();
            Setup(file.Store, file.Path + modifier);
        }
    }

    /// <summary>A file that is missing or damaged costs its own table the rows, not the game its start.</summary>
    private static void Setup(TableStore table, string path)
    {
        var file = Take(path);
        if (file is null) Log.Error($"{table.Table.Name}: the file \"{path}\" is missing");
        try
        {
            table.Setup(file);
        }
        catch (InvalidDataException e)
        {
            Log.Error(e.Message);
        }
    }
}
