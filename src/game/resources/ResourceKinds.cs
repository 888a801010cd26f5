namespace Quorel;

/// <summary>The game asks for a path and names no kind: this finds what there is under it.</summary>
internal static class ResourceKinds
{
    private static readonly Func<string, object?>[] kinds =
    [
        Find<SceneObject>, Find<TextAsset>, Find<SoundClip>, Find<MotionClip>, Find<Texture>, Find<Material>, Find<Mesh>,
    ];

    public static object? Find(string path)
    {
        foreach (var kind in kinds)
        {
            if (kind(path) is { } asset) return asset;
        }
        return null;
    }

    public static SpriteSheet? FindSheet(string path) => Find<SpriteSheet>(path);

    private static T? Find<T>(string path) where T : class => Assets.Has<T>(path) ? Assets.Load<T>(path) : null;
}
