namespace Quorel;

/// <summary>
/// Brings the packages up to date, step by step: fetch the server's list, compare it, and if it differs, put it in use and
/// fetch the packages. Each step is started in one frame and looked at in later ones.
/// </summary>
public static class BundleUpdator
{
    private static PkBundleInfoListUpdator infoListUpdator = null!;
    private static PkBundleUpdator bundleUpdator = null!;

    public static void Initialize()
    {
        infoListUpdator = SceneObject.Create(nameof(PkBundleInfoListUpdator)).Add<PkBundleInfoListUpdator>();
        bundleUpdator = SceneObject.Create(nameof(PkBundleUpdator)).Add<PkBundleUpdator>();
    }

    public static void Terminate()
    {
        infoListUpdator.Object.Destroy();
        bundleUpdator.Object.Destroy();
    }

    public static bool StartFetch() => infoListUpdator.StartFetch();

    public static bool IsFetching() => infoListUpdator.IsFetching;

    public static float GetFetchingProgress() => infoListUpdator.FetchingProgress;

    public static bool IsFetchSucceeded() => infoListUpdator.IsFetchSuceeded;

    public static bool IsNeedToUpdate() => infoListUpdator.IsNeedToUpdate();

    public static bool StartUpdate()
    {
        string? fault = !infoListUpdator.UpdateInfoList() ? "Failed to update bundle info list."
            : !bundleUpdator.StartUpdate() ? "Failed to start update bundles." : null;
        if (fault is not null) PkDebug.LogError(nameof(BundleUpdator), fault);
        return fault is null;
    }

    /// <summary>Whether packages are being fetched; false before the start.</summary>
    public static bool IsUpdating() => bundleUpdator.Exists() && bundleUpdator.IsUpdating;

    public static float GetUpdatingProgress() => bundleUpdator.UpdatingProgress;

    public static bool IsUpdateSucceeded() => bundleUpdator.IsUpdateSucceeded;
}
