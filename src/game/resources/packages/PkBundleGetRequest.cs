using System.Security.Cryptography;

namespace Quorel;

/// <summary>
/// Brings a package: out of the cache if it lies there whole and is the right one, else from the server, which fills the cache.
/// </summary>
internal sealed class PkBundleGetRequest : IDisposable
{
    /// <summary>Seconds that a package may take, also over a slow line.</summary>
    private const double PATIENCE = 120;

    private readonly PkRuntimeSystem system;
    private readonly PkBundleInfo info;
    private readonly WebRequest? request;
    private PkBundle? bundle;

    public PkBundleGetRequest(PkRuntimeSystem system, PkBundleInfo info)
    {
        this.system = system;
        this.info = info;
        bundle = LoadBundleFromCache();
        if (bundle is null) request = system.Send(info.name, PATIENCE);
    }

    /// <summary>What a routine has to wait for; nothing for a package out of the cache.</summary>
    public IAwaited? Answer => request;

    /// <summary>Abandons what is still on its way; a package that was handed out stays open.</summary>
    public void Dispose() => request?.Dispose();

    /// <summary>The package, once the answer is there; none, with a word in the log, if it didn't come.</summary>
    public PkBundle? GetBundle()
    {
        if (bundle is not null || request is null) return bundle;
        if (request.Error is not null)
        {
            PkDebug.LogError(nameof(PkBundleGetRequest), $"Failed to load bundle from cache or remote: {request.Error}");
            return null;
        }
        bundle = Open(request.Body);
        if (bundle is null) PkDebug.LogError(nameof(PkBundleGetRequest), $"Failed to load downloaded bundle: {request.Url}");
        else SaveBundleToCache(request.Body);
        return bundle;
    }

    private PkBundle? LoadBundleFromCache()
    {
        string file = PkRuntimeSystem.GetCacheFile(info);
        try
        {
            return File.Exists(file) ? Open(File.ReadAllBytes(file)) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(nameof(PkBundleGetRequest), fault);
            return null;
        }
    }

    /// <summary>A package that can't be kept is used all the same, and fetched again next time.</summary>
    private void SaveBundleToCache(byte[] data)
    {
        try
        {
            SafeFile.Write(PkRuntimeSystem.GetCacheFile(info), data);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(nameof(PkBundleGetRequest), fault);
            PkDebug.LogError(nameof(PkBundleGetRequest), $"Failed to save bundle to cache: {info.name}");
        }
    }

    private PkBundle? Open(byte[] data)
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
}
