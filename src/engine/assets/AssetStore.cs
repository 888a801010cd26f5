using System.Runtime.CompilerServices;

namespace Quorel.Engine;

/// <summary>
/// Makes assets from the bytes of its sources and remembers them weakly: whoever uses an asset keeps it alive, and as long
/// as it lives, everybody gets the same one.
/// </summary>
internal sealed class AssetStore
{
    private const string EnglishEnding = "_en";
    private const string MaskEnding = "_m";

    /// <summary>Answers for every mask: our pictures carry their alpha themselves.</summary>
    private static readonly Texture noMask = new("white", 1, 1, [255, 255, 255, 255]);

    /// <summary>Whoever holds a sprite holds its texture; through this, the texture holds the sheet and all its sprites.</summary>
    private static readonly ConditionalWeakTable<Texture, SpriteSheet> sheetsInUse = [];

    private readonly List<IAssetSource> sources = [];
    private readonly Dictionary<(AssetKind, string), WeakReference<object>> known = [];
    private readonly HashSet<(AssetKind, string)> underWay = [];

    public void Mount(IAssetSource source) => sources.Insert(0, source);

    /// <summary>The asset, or none with a word in the log.</summary>
    public object? Load(Type type, string path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        var kind = AssetFormats.KindOf(type) ?? throw new ArgumentException($"{type.Name} is no kind of asset.");
        var asset = Find(kind, path);
        if (asset is null) Log.ErrorOnce($"There is no {kind} \"{path}\".");
        return asset;
    }

    public object? Find(AssetKind kind, string path)
    {
        if (kind == AssetKind.Sprite) return FindSprite(path);
        if (Get(kind, path) is { } asset) return asset;
        // Templates carry the texts of both languages; only a few have an English twin.
        if (kind == AssetKind.Template && path.EndsWith(EnglishEnding, StringComparison.Ordinal))
            return Get(kind, path[..^EnglishEnding.Length]);
        bool isMask = kind == AssetKind.Texture && path.EndsWith(MaskEnding, StringComparison.Ordinal);
        return isMask && Has(kind, path[..^MaskEnding.Length]) ? noMask : null;
    }

    /// <summary>Drops the places of assets that are gone.</summary>
    public void ForgetCollected()
    {
        foreach (var (key, place) in known)
        {
            if (!place.TryGetTarget(out _)) known.Remove(key);
        }
    }

    /// <summary>A sheet's path means its first sprite, a longer one a sprite by name.</summary>
    private Sprite? FindSprite(string path)
    {
        if (Get(AssetKind.Sheet, path) is SpriteSheet whole) return whole.Sprites.FirstOrDefault();
        int slash = path.LastIndexOf('/');
        return slash < 0 ? null : (Get(AssetKind.Sheet, path[..slash]) as SpriteSheet)?.Find(path[(slash + 1)..]);
    }

    private bool Has(AssetKind kind, string path) => sources.Exists(s => s.Has(kind, path));

    private object? Get(AssetKind kind, string path)
    {
        if (known.TryGetValue((kind, path), out var place) && place.TryGetTarget(out var asset)) return asset;
        foreach (var source in sources)
        {
            if (source.Has(kind, path)) return Make(source, kind, path);
        }
        return null;
    }

    private object? Make(IAssetSource source, AssetKind kind, string path)
    {
        if (!underWay.Add((kind, path)))
        {
            Log.ErrorOnce($"The {kind} \"{path}\" contains itself.");
            return null;
        }
        try
        {
            var asset = AssetFormats.Read(kind, path, source.Read(kind, path), this);
            if (asset is SpriteSheet sheet) sheetsInUse.AddOrUpdate(sheet.Texture, sheet);
            known[(kind, path)] = new(asset);
            return asset;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Log.ErrorOnce($"The {kind} \"{path}\" can't be read: {fault.Message}");
            return null;
        }
        finally
        {
            underWay.Remove((kind, path));
        }
    }
}
