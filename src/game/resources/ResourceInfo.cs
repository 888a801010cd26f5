using static Quorel.DefineResource;
using static Quorel.ResourceLoader;

namespace Quorel;

/// <summary>An asset that somebody asked for. It holds the asset, and the package in which it lies, until it is released.</summary>
public sealed class ResourceInfo(string path, RESOURCE_CATEGORY category, bool isAtlas, bool isBundled)
{
    public string Path { get; } = path;

    /// <summary>Whether it comes out of a package, not from the program's own content.</summary>
    public bool IsBundled { get; } = isBundled;

    public RESOURCE_CATEGORY Category { get; set; } = category;

    public REGIST_STATE State { get; private set; } = REGIST_STATE.LODING;

    /// <summary>The asset, when one was asked for.</summary>
    public object? Resource { get; private set; }

    /// <summary>The pictures, when a sheet was asked for.</summary>
    public SpriteSheet? Sheet { get; private set; }

    public void Read()
    {
        if (isAtlas) Sheet = IsBundled ? BundleResourceLoader.GetDataAsAtlas(Path) : ResourceKinds.FindSheet(Path);
        else Resource = IsBundled ? BundleResourceLoader.GetData(Path) : ResourceKinds.Find(Path);
        bool isThere = Resource is not null || Sheet is { Sprites.Count: > 0 };
        State = isThere ? REGIST_STATE.COMPLETE : REGIST_STATE.FILE_NOT_FOUND;
        if (!isThere) Log.ErrorOnce($"[ResourceLoader > ResourceInfo] “{Path}” is not found!!!");
    }
}
