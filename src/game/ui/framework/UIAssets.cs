namespace Quorel;

/// <summary>What windows need of the resource loader, in their own words.</summary>
internal static class UIAssets
{
    /// <param name="stays">Keep it when scenes change.</param>
    public static void Request(string path, bool stays, bool isAtlas = false) { }

    public static SceneObject? Template(string path) => Assets.Load<SceneObject>(path);

    public static T? Get<T>(string path) where T : class => Assets.Load<T>(path);

    public static IReadOnlyList<Sprite> Sprites(string path) => Assets.Load<SpriteSheet>(path)?.Sprites ?? [];

    public static void Release(string path) { }
}
