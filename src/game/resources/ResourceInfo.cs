using static Quorel.DefineResource;
using static Quorel.ResourceLoader;

namespace Quorel;

/// <summary>An asset that somebody asked for. It holds the asset, and the package in which it lies, until it is released.</summary>
/// <param name="bundle">The package that must be open before the asset can be read; none for the program's own content.</param>
public sealed class ResourceInfo(string path, RESOURCE_CATEGORY category, bool isAtlas, string? bundle)
{
    private static readonly Func<string, object?>[] kinds =
    [
        Find<SceneObject>, Find<TextAsset>, Find<SoundClip>, Find<MotionClip>, Find<Texture>, Find<Material>, Find<Mesh>,
    ];

    public string Path { get; } = path;

    public string? Bundle { get; } = bundle;

    public RESOURCE_CATEGORY Category { get; set; } = category;

    public REGIST_STATE State { get; private set; } = REGIST_STATE.LODING;

    /// <summary>The asset, when one was asked for.</summary>
    public object? Resource { get; private set; }

    /// <summary>The pictures, when a sheet was asked for.</summary>
    public SpriteSheet? Sheet { get; private set; }

    public void Read()
    {
        if (isAtlas)
        {
            Sheet = (SpriteSheet?)Find<SpriteSheet>(Path);
        }
        else
        {
            for (int i = 0; i < kinds.Length && Resource is null; i++) Resource = kinds[i](Path);
        }
        bool isThere = Resource is not null || Sheet is { Sprites.Count: > 0 };
        State = isThere ? REGIST_STATE.COMPLETE : REGIST_STATE.FILE_NOT_FOUND;
        if (!isThere) Log.ErrorOnce($"[ResourceLoader > ResourceInfo] “{Path}” is not found!!!");
    }

    private static object? Find<T>(string path) where T : class => Assets.Has<T>(path) ? Assets.Load<T>(path) : null;
}
