using System.Security.Cryptography;

namespace Quorel;

/// <summary>
/// Brings a package: out of the cache if it lies there whole and is the right one, else from the server, which fills the cache.
/// </summary>
internal sealed class PkBundleGetRequest : PkWebGetRequest
{
    /// <summary>Seconds that a package may take, also over a slow line.</summary>
    private const double PATIENCE = 120;

    private readonly PkRuntimeSystem system;
    private readonly PkBundleInfo info;
    private PkBundle? bundle;

    private PkBundleGetRequest(PkRuntimeSystem system, PkBundleInfo info, PkBundle? cached)
        : base(cached is null ? Get(system.ResolveRemoteUrl(info.name), PATIENCE) : null) =>
        (this.system, this.info, bundle) = (system, info, cached);

    public static PkBundleGetRequest Create(PkRuntimeSystem system, PkBundleInfo info) =>
        new(system, info, LoadBundleFromCache(system, info));

    /// <summary>The package, once the answer is there; none if it didn't come. It stays open when the request is disposed of.</summary>
    public PkBundle? GetBundle()
    {
        if (bundle is not null || GetData() is not { } data) return bundle;
        bundle = Open(system, info, data);
        if (bundle is null) PkDebug.LogError(nameof(PkBundleGetRequest), $"Failed to load downloaded bundle: {Request!.Url}");
        else SaveBundleToCache(data);
        return bundle;
    }

    private static string CacheFileOf(PkBundleInfo info) =>
        PkAssetPath.ToNative(PkAssetPath.Combine(PkSystem.ResolveCacheStoragePath(), info.name.Replace("/", "__")));

    private static PkBundle? LoadBundleFromCache(PkRuntimeSystem system, PkBundleInfo info)
    {
        string file = CacheFileOf(info);
        try
        {
            return File.Exists(file) ? Open(system, info, File.ReadAllBytes(file)) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(fault);
            return null;
        }
    }

    private static PkBundle? Open(PkRuntimeSystem system, PkBundleInfo info, byte[] data)
    {
        try
        {
            return PkBundle.Open(system.Crypto.Decrypt(data), info.crc);
        }
        catch (CryptographicException)
        {
            // Cut off, so not whole blocks.
            return null;
        }
    }

    /// <summary>A package that can't be kept is used all the same, and fetched again next time.</summary>
    private void SaveBundleToCache(byte[] data)
    {
        try
        {
            SafeFile.Write(CacheFileOf(info), data);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(fault);
            PkDebug.LogError(nameof(PkBundleGetRequest), $"Failed to save bundle to cache: {info.name}");
        }
    }
}
