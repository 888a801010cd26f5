namespace Quorel;

/// <summary>
/// The secrets that the packages' maker, their server and the game share: content/files/ParcelKit/Settings.json. They never go
/// into a log.
/// </summary>
[SavedRecord]
public sealed class PkSettings
{
    public const string PATH = PkSystem.STREAMING_FOLDER + "Settings";

    /// <summary>Of the cipher, 16 letters each.</summary>
    public string key = "", initialVector = "";

    /// <summary>What the package server asks for.</summary>
    public string user = "", password = "";

    /// <summary>The settings in the game's content.</summary>
    public static PkSettings Load() => Assets.Load<TextAsset>(PATH) is { } file ? RecordJson.Read<PkSettings>(file.Bytes) : new();
}
