namespace Quorel;

/// <summary>
/// Loads single assets by their paths in the package list: has the package opened, takes the asset out when it is first wanted,
/// and lets the package go with the last who asked.
/// </summary>
public class PkBundledAssetLoader : Component
{
    private readonly Dictionary<string, Wanted> assets = [];

    protected PkBundleLoader BundleLoader { get; init; } = null!;

    protected static PkBundleInfoList InfoList => PkRuntimeSystem.GetInstance()!.InfoList;

    public static string? GetBundleName(string assetPath) => InfoList.GetItemContainsAsset(assetPath)?.name;

    public static bool IsBundledAsset(string assetPath) => GetBundleName(assetPath) is not null;

    /// <summary>Asks for an asset; each call needs its <see cref="Unload"/>.</summary>
    /// <returns>Whether a package holds it.</returns>
    public bool StartLoad(string assetPath)
    {
        assetPath = Resolve(assetPath);
        if (assets.TryGetValue(assetPath, out var known))
        {
            known.Uses++;
            return true;
        }
        if (GetBundleName(assetPath) is not { } bundle) return false;
        string root = PkRuntimeSystem.GetInstance()!.Preferences.inputRootDirPath;
        assets[assetPath] = new(bundle, assetPath[root.Length..PkAssetPath.IndexOfExtension(assetPath)]);
        return BundleLoader.StartLoad(bundle);
    }

    public bool IsLoading(string assetPath) => Find(assetPath) is { } wanted && BundleLoader.IsLoading(wanted.Bundle);

    public bool IsLoaded(string assetPath) => Find(assetPath) is { } wanted && BundleLoader.IsLoaded(wanted.Bundle);

    /// <summary>The asset; none unless it was asked for and its package is open.</summary>
    public object? GetAsset(string assetPath) =>
        IsLoaded(assetPath) && Find(assetPath) is { } wanted ? wanted.Asset ??= ResourceKinds.Find(wanted.Path) : null;

    /// <summary>The same as a sheet with all its pictures.</summary>
    public SpriteSheet? GetAssetWithSubAssets(string assetPath) =>
        IsLoaded(assetPath) && Find(assetPath) is { } wanted ? wanted.Sheet ??= ResourceKinds.FindSheet(wanted.Path) : null;

    /// <returns>Whether the asset had been asked for.</returns>
    public bool Unload(string assetPath)
    {
        if (Find(assetPath) is not { } wanted) return false;
        if (--wanted.Uses > 0) return true;
        assets.Remove(Resolve(assetPath));
        BundleLoader.Unload(wanted.Bundle);
        return true;
    }

    /// <summary>Forgets all that was asked of a package. It stays open until <see cref="PkBundleLoader.UnloadAllBut"/>.</summary>
    public void UnloadBundle(string bundleName)
    {
        foreach (var (assetPath, wanted) in assets)
        {
            if (wanted.Bundle == bundleName) assets.Remove(assetPath);
        }
    }

    public void UnloadAll()
    {
        foreach (var wanted in assets.Values) BundleLoader.Unload(wanted.Bundle);
        assets.Clear();
    }

    /// <summary>The packages of which somebody has asked for an asset.</summary>
    public string[] GetUsingBundleNames() => [.. assets.Values.Select(static wanted => wanted.Bundle).Distinct()];

    /// <summary>The path of the asset that is given for a path.</summary>
    protected virtual string Resolve(string assetPath) => assetPath;

    protected override void OnRemoved() => UnloadAll();

    private Wanted? Find(string assetPath) => assets.GetValueOrDefault(Resolve(assetPath));

    /// <param name="Path">Its path inside the package.</param>
    private sealed record Wanted(string Bundle, string Path)
    {
        public int Uses { get; set; } = 1;

        public object? Asset { get; set; }

        public SpriteSheet? Sheet { get; set; }
    }
}
