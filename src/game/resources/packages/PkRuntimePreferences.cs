namespace Quorel;

/// <summary>What the packages' maker tells the game; an enciphered document that comes with the program.</summary>
[SavedRecord]
public sealed class PkRuntimePreferences
{
    /// <summary>What stands before the paths of packaged assets, with a "/" at its end.</summary>
    public string inputRootDirPath = "";

    /// <summary>
    /// Where the packages are served. {server} stands for the game server's address, {platform} for the kind of device,
    /// {language} and {country} for the player's language.
    /// </summary>
    public string remoteBundlesUrl = "";

    public static string GetPath(PkEnv env) => $"{PkSystem.STREAMING_FOLDER}RuntimeSettings/Preferences-{env}";

    public string ResolveRemoteBundlesUrl(PkSystem system, string server) => remoteBundlesUrl
        .Replace("{server}", server)
        .Replace("{platform}", PkSystem.GetPlatform() + PkSystem.VERSION)
        .Replace("{language}", system.GetLanguageUrl())
        .Replace("{country}", system.GetCountryUrl());
}
