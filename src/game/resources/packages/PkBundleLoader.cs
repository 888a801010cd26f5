using System.Collections;

namespace Quorel;

/// <summary>
/// Opens packages for those who need something in them, each after the packages that it leans on, and closes them when the
/// last user is done. What lies in open packages is found by <see cref="Assets"/> like all other content.
/// </summary>
public sealed class PkBundleLoader : Component, IAssetSource
{
    private readonly Dictionary<string, Package> packages = [];

    /// <summary>Waiting to be opened; the first is being fetched.</summary>
    private readonly Queue<Package> queue = new();

    public static PkBundleLoader Instantiate()
    {
        var loader = SceneObject.Create(nameof(PkBundleLoader)).Add<PkBundleLoader>();
        Assets.Mount(loader);
        return loader;
    }

    /// <summary>Asks for a package; each call needs its <see cref="Unload"/>.</summary>
    /// <returns>Whether there is such a package.</returns>
    public bool StartLoad(string name)
    {
        if (packages.TryGetValue(name, out var known))
        {
            known.Uses++;
            return true;
        }
        if (PkRuntimeSystem.GetInstance()?.InfoList.GetItem(name) is not { } info) return false;
        var package = packages[name] = new(info);
        foreach (string needed in info.dependBundleNames) StartLoad(needed);
        queue.Enqueue(package);
        if (queue.Count == 1) StartRoutine(OpenQueued());
        return true;
    }

    /// <summary>Whether a package is on its way.</summary>
    public bool IsLoading(string name) => packages.TryGetValue(name, out var package) && queue.Contains(package);

    public bool IsAnyLoading() => queue.Count > 0;

    public bool IsLoaded(string name) => packages.TryGetValue(name, out var package) && package.Bundle is not null;

    public void Unload(string name)
    {
        if (!packages.TryGetValue(name, out var package) || --package.Uses > 0) return;
        packages.Remove(name);
        package.Bundle?.Dispose();
        package.Bundle = null;
        foreach (string needed in package.Info.dependBundleNames) Unload(needed);
    }

    /// <summary>Closes packages however often they were asked for, except these and the ones that they lean on.</summary>
    public void UnloadAllBut(string[] used)
    {
        while (packages.Keys.FirstOrDefault(IsSpare) is { } name) Unload(name);

        bool IsSpare(string name) => !used.Contains(name) && !packages.Values.Any(other => other.Info.dependBundleNames.Contains(name));
    }

    public bool Has(AssetKind kind, string path) => Find(kind, path) is not null;

    public byte[] Read(AssetKind kind, string path) => Find(kind, path)!.Read(kind, path);

    protected override void OnRemoved()
    {
        foreach (var package in packages.Values) package.Bundle?.Dispose();
        packages.Clear();
    }

    private static void Complain(PkWebRequest request, string name) => PkDebug.LogError(nameof(PkBundleLoader), request.IsError()
        ? $"Failed to download bundle from cache or remote: {request.GetError()}"
        : $"Failed to download bundle: {name}");

    private PkBundle? Find(AssetKind kind, string path)
    {
        foreach (var package in packages.Values)
        {
            if (package.Bundle?.Has(kind, path) == true) return package.Bundle;
        }
        return null;
    }

    private IEnumerator OpenQueued()
    {
        while (queue.TryPeek(out var package))
        {
            yield return null;
            for (var budget = new FrameBudget(isAwaited: true); package is not null && !budget.IsSpent; queue.TryPeek(out package))
            {
                // Nobody may want it any more, now or when it has come; and without what it needs it is worth nothing.
                if (package.Uses > 0 && package.Info.dependBundleNames.TrueForAll(IsLoaded))
                {
                    using var request = PkBundleGetRequest.Create(PkRuntimeSystem.GetInstance()!, package.Info);
                    if (request.Send() is { } answer) yield return answer;
                    var bundle = request.GetBundle();
                    if (bundle is null) Complain(request, package.Info.name);
                    if (package.Uses > 0) package.Bundle = bundle;
                    else bundle?.Dispose();
                }
                queue.Dequeue();
            }
        }
    }

    private sealed class Package(PkBundleInfo info)
    {
        public PkBundleInfo Info { get; } = info;

        public int Uses { get; set; } = 1;

        public PkBundle? Bundle { get; set; }
    }
}
