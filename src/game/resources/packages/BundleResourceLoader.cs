using static Quorel.ResourceLoader;

namespace Quorel;

/// <summary>
/// The packaged half of <see cref="ResourceLoader"/>: knows which of the game's paths lie in packages, and takes them out of
/// there. How long they stay is for the other half to say.
/// </summary>
public static class BundleResourceLoader
{
    /// <summary>What was asked of the asset loader for each path, its own asset first; the list may change meanwhile.</summary>
    private static readonly Dictionary<string, string[]> requests = [];

    private static PkBundleLoader? bundleLoader;
    private static PkMlBundledAssetLoader? assetLoader;
    private static BundledAssetPathEstimator? assetPathEstimator;

    public static void Initialize()
    {
        requests.Clear();
        bundleLoader = PkBundleLoader.Instantiate();
        // The player's language chooses whole packages, by their address.
        assetLoader = PkMlBundledAssetLoader.Instantiate(bundleLoader, PkLanguage.JA);
        ReloadBundleInfoList();
    }

    public static void Terminate()
    {
        assetLoader?.Object.Destroy();
        bundleLoader?.Object.Destroy();
        (bundleLoader, assetLoader, assetPathEstimator) = (null, null, null);
        requests.Clear();
    }

    /// <summary>To be called when other packages are in use than before.</summary>
    public static void ReloadBundleInfoList() => assetPathEstimator =
        PkRuntimeSystem.Instance is { } system ? new(system.InfoList, system.Preferences) : null;

    /// <summary>Chooses the packages for Japanese or for English players, from the next fetch on.</summary>
    public static void SetBundleLanguageType(BinaryDataSetter.LANGUAGE_TYPE language_type) =>
        PkRuntimeSystem.Instance?.SetLanguageType(language_type);

    /// <summary>Whether a resource lies in a package.</summary>
    public static bool IsBundled(string path) => Estimate(path) is not null;

    /// <summary>Asks for a packaged resource, which stays until its <see cref="Release"/>.</summary>
    /// <param name="is_atlas">Whether it is a sheet of pictures: what lies below its path comes with it.</param>
    /// <returns>0 if it is on its way or there, else -1.</returns>
    public static int Load(string path, bool is_atlas)
    {
        if (requests.ContainsKey(path)) return 0;
        if (Estimate(path) is not { } own) return Complain("");
        string[] assets = requests[path] = is_atlas ? [own, .. assetPathEstimator!.EstimateUnder(path + "/")] : [own];
        int result = 0;
        foreach (string asset in assets)
        {
            if (!assetLoader!.StartLoad(asset)) result = Complain(asset);
        }
        return result;

        static int Complain(string asset)
        {
            SystemLog.OutputLogError(asset + " のロードを開始できませんでした");
            return -1;
        }
    }

    /// <summary>What nobody asked for doesn't exist, and neither does what lies in a package that couldn't be opened.</summary>
    public static REGIST_STATE GetLoadState(string path)
    {
        if (!requests.TryGetValue(path, out string[]? assets)) return REGIST_STATE.NOT_EXIST;
        foreach (string asset in assets)
        {
            if (!assetLoader!.IsLoaded(asset)) return assetLoader.IsLoading(asset) ? REGIST_STATE.LODING : REGIST_STATE.NOT_EXIST;
        }
        return REGIST_STATE.COMPLETE;
    }

    public static object? GetData(string path)
    {
        if (GetLoadState(path) != REGIST_STATE.COMPLETE) return null;
        return assetPathEstimator!.Estimate(path) is null ? ResourceKinds.Find(path) : assetLoader!.GetAsset(requests[path][0]);
    }

    public static SpriteSheet? GetDataAsAtlas(string path) =>
        requests.TryGetValue(path, out string[]? assets) ? assetLoader!.GetAssetWithSubAssets(assets[0]) : null;

    public static void Release(string path)
    {
        if (!requests.Remove(path, out string[]? assets)) return;
        foreach (string asset in assets) assetLoader!.Unload(asset);
    }

    /// <summary>Closes the packages that are open although none of their assets is wanted.</summary>
    public static void ReleaseUnusedBundles() => bundleLoader!.UnloadAllBut(assetLoader!.GetUsingBundleNames());

    /// <summary>Where there is no English twin or no mask, the asset store makes do with the asset that they would belong to.</summary>
    private static string? Estimate(string path) =>
        assetPathEstimator?.Estimate(path) ?? EstimateWithout("_en", path) ?? EstimateWithout("_m", path);

    private static string? EstimateWithout(string ending, string path) =>
        path.EndsWith(ending, StringComparison.OrdinalIgnoreCase) ? assetPathEstimator?.Estimate(path[..^ending.Length]) : null;
}
