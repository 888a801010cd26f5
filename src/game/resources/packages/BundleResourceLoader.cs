namespace Quorel;

/// <summary>The packaged half of <see cref="ResourceLoader"/>: knows what lies in which package and has packages opened.</summary>
public static class BundleResourceLoader
{
    private static PkBundleLoader? bundleLoader;
    private static BundledAssetPathEstimator? assetPathEstimator;

    public static void Initialize()
    {
        bundleLoader = SceneObject.Create(nameof(PkBundleLoader)).Add<PkBundleLoader>();
        Assets.Mount(bundleLoader);
        ReloadBundleInfoList();
    }

    public static void Terminate()
    {
        bundleLoader?.Object.Destroy();
        bundleLoader = null;
        assetPathEstimator = null;
    }

    /// <summary>To be called when other packages are in use than before.</summary>
    public static void ReloadBundleInfoList() => assetPathEstimator =
        PkRuntimeSystem.Instance is { } system ? new(system.InfoList, system.InputRootDirPath) : null;

    /// <summary>Chooses the packages for Japanese or for English players, from the next fetch on.</summary>
    public static void SetBundleLanguageType(BinaryDataSetter.LANGUAGE_TYPE language_type)
    {
        if (PkRuntimeSystem.Instance is { } system) system.LanguageType = language_type;
    }

    /// <summary>Name of the package that a resource lies in; none if it is in the program's own content.</summary>
    internal static string? GetBundleName(string path) => assetPathEstimator?.Estimate(path)?.name;

    /// <summary>Whether a resource lies in a package.</summary>
    public static bool IsBundled(string path) => GetBundleName(path) is not null;

    /// <summary>Has a package opened; each call needs its <see cref="Release"/>.</summary>
    internal static void Load(string bundle)
    {
        if (bundleLoader?.StartLoad(bundle) != true) SystemLog.OutputLogError(bundle + " のロードを開始できませんでした");
    }

    internal static ResourceLoader.REGIST_STATE GetLoadState(string bundle) =>
        bundleLoader is null ? ResourceLoader.REGIST_STATE.NOT_EXIST
        : bundleLoader.IsLoaded(bundle) ? ResourceLoader.REGIST_STATE.COMPLETE
        : bundleLoader.IsLoading(bundle) ? ResourceLoader.REGIST_STATE.LODING
        : ResourceLoader.REGIST_STATE.NOT_EXIST;

    internal static void Release(string bundle) => bundleLoader?.Unload(bundle);
}
