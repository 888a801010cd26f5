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
        foreach (var file in TableFile.Data) Setup(file.Store, file.Path, ResourceLoader.GetDataAsTextAsset);
    }

    public static void SetupText(LANGUAGE_TYPE type) => SetupText(type, ResourceLoader.GetDataAsTextAsset);

    /// <param name="take">Hands out a file; none if there is no such file.</param>
    internal static void SetupText(LANGUAGE_TYPE type, Func<string, TextAsset?> take)
    {
        string modifier = GetModifier(type);
        foreach (var file in TableFile.Texts)
        {
            file.Store.Clear();
            Setup(file.Store, file.Path + modifier, take);
        }
    }

    private static void Request(string path) => ResourceLoader.Load(path, DefineResource.RESOURCE_CATEGORY.TEMP_RELEASE);

    /// <summary>A file that is missing or damaged costs its own table the rows, not the game its start.</summary>
    private static void Setup(TableStore table, string path, Func<string, TextAsset?> take)
    {
        var file = take(path);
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
