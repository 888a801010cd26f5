using static Quorel.DefineResource;

namespace Quorel;

/// <summary>An asset that somebody asked for. It holds the asset, and the package in which it lies, until it is released.</summary>
/// <param name="bundle">The package that must be open before the asset can be read; none for the program's own content.</param>
public sealed class ResourceInfo(string path, RESOURCE_CATEGORY category, bool isAtlas, string? bundle)
{
    private static readonly Func<string, object?>[] kinds =
    [
        Find<SceneObject>, Find<TextAsset>, Find<SoundClip>, Find<MotionClip>, Find<Texture>, Find<Material>, Find<Mesh>,
    ];

    public enum STATE { LOAD_INIT, LOAD_WAIT, LOAD_WAIT_END, LOAD_END, LOAD_CANCEL, FILE_NOT_FOUND, MAX }

    public string Path { get; } = path;

    public string? Bundle { get; } = bundle;

    public RESOURCE_CATEGORY Category { get; set; } = category;

    public STATE State { get; private set; }

    /// <summary>The asset, when one was asked for.</summary>
    public object? Resource { get; private set; }

    /// <summary>The pictures, when a sheet was asked for.</summary>
    public SpriteSheet? Sheet { get; private set; }

    public bool IsLoadEnd => State is STATE.LOAD_END or STATE.FILE_NOT_FOUND;

    /// <summary>Whether the next step reads the asset.</summary>
    public bool IsToBeRead => State == STATE.LOAD_INIT;

    /// <summary>Goes one step: first reads the asset, which takes its time, then tells in two frames that it is there.</summary>
    public void Update()
    {
        switch (State)
        {
            case STATE.LOAD_INIT: Read(); break;
            case STATE.LOAD_WAIT: State = STATE.LOAD_WAIT_END; break;
            case STATE.LOAD_WAIT_END: State = STATE.LOAD_END; break;
        }
    }

    private static object? Find<T>(string path) where T : class => Assets.Has<T>(path) ? Assets.Load<T>(path) : null;

    private void Read()
    {
        if (isAtlas)
        {
            Sheet = (SpriteSheet?)Find<SpriteSheet>(Path);
        }
        else
        {
            for (int i = 0; i < kinds.Length && Resource is null; i++) Resource = kinds[i](Path);
        }
        State = Resource is null && Sheet is not { Sprites.Count: > 0 } ? STATE.FILE_NOT_FOUND : STATE.LOAD_WAIT;
        if (State == STATE.FILE_NOT_FOUND) Log.ErrorOnce($"[ResourceLoader > ResourceInfo] “{Path}” is not found!!!");
    }
}
