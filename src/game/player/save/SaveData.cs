using System.Globalization;
using System.Text;

namespace Quorel;

/// <summary>
/// Texts by key in one enciphered file. The game writes such files into a folder, and reads those that came with it through
/// <see cref="ResourceLoader"/>, like the layouts of villagers' rooms: set path and name, <see cref="Load"/>, wait for the
/// loader, then ask.
/// </summary>
public sealed class SaveData
{
    private static SaveData? _instance;

    private string _path = Platform.DataFolder + "/";
    private string _fileName = "Quorel.Quorel.savedata.json";
    private bool _isChecked = true;
    private Dictionary<string, string> saveDictionary = [];

    private SaveData() { }

    public static SaveData Instance => _instance ??= new();

    /// <summary>Where files lie that came with the game; resources are named by their path below it.</summary>
    public static string BundleFolder => Platform.ApplicationFolder + "/BundleResources/";

    /// <summary>The folder, with a "/" at its end.</summary>
    public static string Path
    {
        get => Instance._path;
        set => Instance._path = value;
    }

    public static string FileName
    {
        get => Instance._fileName;
        set => Instance._fileName = value;
    }

    private static Dictionary<string, string> Entries
    {
        get
        {
            if (!Instance._isChecked) Instance.ReadResource();
            return Instance.saveDictionary;
        }
    }

    private static string ResourcePath => Path.Replace(BundleFolder, "") + FileName.Replace(".json", "");

    public static void SetString(string key, string value) => Entries[key] = value;

    public static string? GetString(string key) => Entries.GetValueOrDefault(key);

    public static void SetInt(string key, int value) => Entries[key] = value.ToString(CultureInfo.InvariantCulture);

    /// <summary>None without such a key; 0 for a text that is no number.</summary>
    public static int? GetInt(string key)
    {
        if (GetString(key) is not { } text) return null;
        return int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : 0;
    }

    public static void SetFloat(string key, float value) => Entries[key] = value.ToString(CultureInfo.InvariantCulture);

    /// <inheritdoc cref="GetInt"/>
    public static float? GetFloat(string key)
    {
        if (GetString(key) is not { } text) return null;
        return float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : 0;
    }

    /// <summary>Keeps a record that is marked as saved.</summary>
    public static void SetData<T>(string key, T record) where T : notnull => Entries[key] = RecordJson.Write(record);

    public static T? GetData<T>(string key) where T : new() => GetString(key) is { } text ? RecordJson.Read<T>(text) : default;

    public static void Remove(string key) => Instance.saveDictionary.Remove(key);

    public static void Clear() => Instance.saveDictionary.Clear();

    public static void Save()
    {
        string text = Crypt.Encrypt(RecordJson.Write(new SerializableDictionary<string, string>(Entries)));
        SafeFile.Write(Path + FileName, Encoding.UTF8.GetBytes(text + "\n"));
    }

    /// <summary>Asks for the file; the first access after this reads it, once, whether it is there by then or not.</summary>
    public static void Load()
    {
        ResourceLoader.Load(ResourcePath);
        Instance._isChecked = false;
    }

    private void ReadResource()
    {
        _isChecked = true;
        if (ResourceLoader.GetDataAsTextAsset(ResourcePath) is not { } file) return;
        try
        {
            if (Crypt.Decrypt(file.Text.Trim('\uFEFF', '\r', '\n')) is not { Length: > 0 } text) return;
            saveDictionary = RecordJson.Read<SerializableDictionary<string, string>>(text).ToObject();
        }
        catch (Exception fault) when (fault is System.Text.Json.JsonException or ArgumentException)
        {
            Log.Error($"{ResourcePath} holds no texts by key: {fault.Message}");
        }
    }
}
