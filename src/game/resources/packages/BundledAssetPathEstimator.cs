namespace Quorel;

/// <summary>
/// Finds the paths of the package list, with their root and ending, by the paths by which the game asks, in small or capital
/// letters.
/// </summary>
internal sealed class BundledAssetPathEstimator
{
    /// <summary>By the asset's path up to and with its last point.</summary>
    private readonly Dictionary<string, string> assetPaths = [];

    private readonly string inputRootDirPath;

    public BundledAssetPathEstimator(PkBundleInfoList infoList, PkRuntimePreferences prefs)
    {
        inputRootDirPath = prefs.inputRootDirPath;
        foreach (string assetPath in infoList.itemsForSerialize.SelectMany(static info => info.assetPaths))
        {
            int point = PkAssetPath.IndexOfExtension(assetPath);
            if (point == assetPath.Length)
            {
                PkDebug.LogWarning(nameof(BundledAssetPathEstimator),
                    $"assetPath '{assetPath}' does not contain extension separator char.");
            }
            assetPaths[KeyOf(assetPath[..point] + ".")] = assetPath;
        }
    }

    /// <summary>The asset path of a resource; none if no package holds it.</summary>
    public string? Estimate(string path) =>
        assetPaths.Count == 0 ? null : assetPaths.GetValueOrDefault(KeyOf($"{inputRootDirPath}{path}."));

    /// <summary>What an asset path is found by: small letters, up to and with the point.</summary>
    public string? EstimateInverse(string assetPath) => assetPaths.FirstOrDefault(entry => entry.Value == assetPath).Key;

    /// <summary>The asset paths of all resources whose paths begin like this.</summary>
    public string[] EstimateUnder(string path)
    {
        string prefix = KeyOf(PkAssetPath.Combine(inputRootDirPath, path));
        return [.. assetPaths.Where(entry => entry.Key.StartsWith(prefix, StringComparison.Ordinal)).Select(static entry => entry.Value)];
    }

    private static string KeyOf(string path) => path.ToLowerInvariant().Replace('\\', '/');
}
