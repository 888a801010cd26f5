namespace Quorel;

/// <summary>The package library at work in one environment: where packages are served, and the list of those in use.</summary>
public sealed class PkRuntimeSystem : PkSystem
{
    private readonly PkEnv env;

    private PkRuntimeSystem(PkEnv env)
    {
        this.env = env;
        Crypto = new PkAesTransform(PkSettings.Load());
        Preferences = ReadShipped<PkRuntimePreferences>(PkRuntimePreferences.GetPath(env), "preferences");
        InfoList = LoadBundleInfoList();
    }

    /// <summary>None before the start.</summary>
    public static PkRuntimeSystem? Instance { get; internal set; }

    public PkAesTransform Crypto { get; }

    public PkRuntimePreferences Preferences { get; }

    /// <summary>The packages in use.</summary>
    public PkBundleInfoList InfoList { get; private set; }

    /// <summary>Whether there are packages to fetch; a program that has all its content beside it asks nobody.</summary>
    public bool HasServer => Preferences.remoteBundlesUrl.Length > 0;

    private static string InfoListFile => PkAssetPath.ToNative(PkAssetPath.Combine(ResolvePersistentStoragePath(), PkBundleInfoList.FILE));

    /// <summary>The server that came with the game gives out the packages, too.</summary>
    private static string HomeServer => ServerAddress.Current is { IsCompletedSuccessfully: true, Result.Japanese: var address }
        && Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri.GetLeftPart(UriPartial.Authority) : "";

    /// <summary>Starts the library unless it runs.</summary>
    /// <returns>Whether it now runs in this environment.</returns>
    public static bool Startup(PkEnv env)
    {
        Instance ??= new(env);
        if (Instance.env != env) PkDebug.LogError(nameof(PkRuntimeSystem), "Already startup.");
        return Instance.env == env;
    }

    /// <summary>For those who can't do without the library: one that isn't started is told in the log.</summary>
    public static PkRuntimeSystem? GetInstance()
    {
        if (Instance is null) PkDebug.LogError(nameof(PkRuntimeSystem), "Not startup yet. Please call Startup().");
        return Instance;
    }

    /// <summary>The address of a file on the package server.</summary>
    public string ResolveRemoteUrl(string name) => PkUriPath.Combine(Preferences.ResolveRemoteBundlesUrl(this, HomeServer), name);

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
            if (File.Exists(InfoListFile)) File.Delete(InfoListFile);
            InfoList = LoadBundleInfoList();
            string cache = PkAssetPath.ToNative(ResolveCacheStoragePath());
            if (Directory.Exists(cache)) Directory.Delete(cache, recursive: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(fault);
            return false;
        }
    }

    /// <summary>
    /// The list in use; on the first start, when it is damaged, and when nothing is served any more, the one that came with the
    /// program.
    /// </summary>
    private PkBundleInfoList LoadBundleInfoList() =>
        (HasServer && File.Exists(InfoListFile) ? PkJsonIO.LoadFromFile<PkBundleInfoList>(InfoListFile, Crypto) : null)
        ?? ReadShipped<PkBundleInfoList>(GetShippedListPath(GetPlatform()), "bundle info list");

    private T ReadShipped<T>(string path, string what) where T : class, new()
    {
        if (Assets.Load<TextAsset>(path) is { } file && PkJsonIO.LoadFromMemory<T>(file.Bytes, Crypto) is { } document) return document;
        PkDebug.LogError(nameof(PkRuntimeSystem), $"Failed to read {what}: {path}");
        return new T();
    }
}
