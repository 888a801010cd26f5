using static Quorel.BinaryDataSetter;

namespace Quorel;

/// <summary>
/// The package library at work: where its files lie, where packages are served, and the list of packages in use. What comes
/// with the program stands in the content's folder "ParcelKit"; the list in use lies with the player's data.
/// </summary>
public sealed class PkRuntimeSystem
{
    public const string VERSION = "2.1.4";
    public const string STREAMING_FOLDER = "ParcelKit/";

    /// <summary>What the package server that comes with the game gives out lies in its content, too.</summary>
    public const string SERVED_FOLDER = STREAMING_FOLDER + "Served/";

    private readonly PkRuntimePreferences preferences;
    private readonly BundleAuthFilter authFilter;

    private PkRuntimeSystem(PkEnv env)
    {
        var settings = PkSettings.Load();
        Crypto = new PkAesTransform(settings);
        authFilter = new BundleAuthFilter(settings.user, settings.password);
        preferences = ReadShipped<PkRuntimePreferences>(PkRuntimePreferences.GetPath(env), "preferences");
        InfoList = LoadBundleInfoList();
    }

    /// <summary>None before the start.</summary>
    public static PkRuntimeSystem? Instance { get; internal set; }

    public PkAesTransform Crypto { get; }

    /// <summary>The packages in use.</summary>
    public PkBundleInfoList InfoList { get; private set; }

    /// <summary>Chooses between the packages for Japanese and for English players.</summary>
    public LANGUAGE_TYPE LanguageType { get; set; }

    /// <summary>What stands before the paths of packaged assets.</summary>
    public string InputRootDirPath => preferences.inputRootDirPath;

    /// <summary>Whether there are packages to fetch; a program that has all its content beside it asks nobody.</summary>
    public bool HasServer => preferences.remoteBundlesUrl.Length > 0;

    private static PkPlatform Device { get; } =
        OperatingSystem.IsAndroid() ? PkPlatform.Android : OperatingSystem.IsIOS() ? PkPlatform.iOS : PkPlatform.Desktop;

    private static string InfoListFile =>
        Path.Combine(Platform.DataFolder, STREAMING_FOLDER, Device.ToString(), PkBundleInfoList.FILE);

    private static string CacheFolder => Path.Combine(Platform.CacheFolder, STREAMING_FOLDER, Device.ToString());

    /// <summary>Starts the library, or starts it anew.</summary>
    public static void Startup(PkEnv env) => Instance = new(env);

    /// <summary>Where a downloaded package is kept as it was served.</summary>
    public static string GetCacheFile(PkBundleInfo info) => Path.Combine(CacheFolder, info.name.Replace("/", "__"));

    /// <summary>Path of the list that comes with the program.</summary>
    public static string GetShippedListPath(PkPlatform device) => $"{STREAMING_FOLDER}Bundles/{device}/{PkBundleInfoList.FILE}";

    /// <summary>Asks the package server for a file.</summary>
    /// <param name="timeLimit">Seconds after which the request fails.</param>
    /// <returns>None if the server's address can't be trusted.</returns>
    public WebRequest? Send(string name, double timeLimit)
    {
        var request = new WebRequest("GET", $"{ResolveRemoteBundlesUrl()}/{name}") { TimeLimit = timeLimit };
        if (authFilter.Filter(request)) return request.Send();
        PkDebug.LogError(nameof(PkRuntimeSystem), $"Failed to filter web request: {request.Url}");
        return null;
    }

    /// <summary>Puts another list in use, and keeps it. If it can't be kept, the old one stays in use.</summary>
    public bool SaveBundleInfoList(PkBundleInfoList list)
    {
        if (!PkJsonIO.SaveToFile(InfoListFile, list, Crypto)) return false;
        InfoList = list;
        return true;
    }

    /// <summary>Goes back to the list that came with the program, and forgets all packages.</summary>
    public bool ClearCache()
    {
        try
        {
            File.Delete(InfoListFile);
            if (Directory.Exists(CacheFolder)) Directory.Delete(CacheFolder, recursive: true);
            InfoList = LoadBundleInfoList();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(nameof(PkRuntimeSystem), fault);
            return false;
        }
    }

    public string ResolveRemoteBundlesUrl()
    {
        bool isEnglish = LanguageType == LANGUAGE_TYPE.EN;
        return preferences.remoteBundlesUrl
            .Replace("{server}", HomeServer)
            .Replace("{platform}", Device + VERSION)
            .Replace("{language}", isEnglish ? "en-" : "")
            .Replace("{country}", isEnglish ? "us" : "ja");
    }

    /// <summary>The server that came with the game gives out the packages, too.</summary>
    private static string HomeServer => ServerAddress.Current is { IsCompletedSuccessfully: true, Result.Japanese: var address }
        && Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.GetLeftPart(UriPartial.Authority) : "";

    /// <summary>
    /// The list in use; on the first start, when it is damaged, and when nothing is served any more, the one that came with the
    /// program.
    /// </summary>
    private PkBundleInfoList LoadBundleInfoList() =>
        (HasServer && File.Exists(InfoListFile) ? PkJsonIO.LoadFromFile<PkBundleInfoList>(InfoListFile, Crypto) : null)
        ?? ReadShipped<PkBundleInfoList>(GetShippedListPath(Device), "bundle info list");

    private T ReadShipped<T>(string path, string what) where T : class, new()
    {
        if (Assets.Load<TextAsset>(path) is { } file && PkJsonIO.LoadFromMemory<T>(file.Bytes, Crypto) is { } document) return document;
        PkDebug.LogError(nameof(PkRuntimeSystem), $"Failed to read {what}: {path}");
        return new T();
    }
}
