namespace Quorel;

/// <summary>Tells in which package a resource lies, by the path by which the game asks for it, in small or capital letters.</summary>
internal sealed class BundledAssetPathEstimator
{
    private readonly Dictionary<string, PkBundleInfo> bundles = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="inputRootDirPath">What stands before the game's paths in the list.</param>
    public BundledAssetPathEstimator(PkBundleInfoList infoList, string inputRootDirPath)
    {
        foreach (var info in infoList.GetItems())
        {
            foreach (string assetPath in info.assetPaths)
            {
                int point = assetPath.LastIndexOf('.');
                if (point < 0)
                {
                    PkDebug.LogWarning(nameof(BundledAssetPathEstimator),
                        $"assetPath '{assetPath}' does not contain extension separator char.");
                    point = assetPath.Length;
                }
                if (assetPath.StartsWith(inputRootDirPath, StringComparison.OrdinalIgnoreCase))
                    bundles[assetPath[inputRootDirPath.Length..point].Replace('\\', '/')] = info;
            }
        }
    }

    public PkBundleInfo? Estimate(string path)
    {
        path = path.Replace('\\', '/');
        return bundles.GetValueOrDefault(path) ?? EstimateWithout("_en", path) ?? EstimateWithout("_m", path);
    }

    /// <summary>Where there is no English twin or no mask, the asset store gives something else in its place.</summary>
    private PkBundleInfo? EstimateWithout(string ending, string path) =>
        path.EndsWith(ending, StringComparison.OrdinalIgnoreCase) ? bundles.GetValueOrDefault(path[..^ending.Length]) : null;
}
