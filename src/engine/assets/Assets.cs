namespace Quorel.Engine;

/// <summary>
/// Finds assets by path (without extension) and by exact kind: <see cref="SceneObject"/> for templates,
/// <see cref="TextAsset"/>, <see cref="Texture"/>, <see cref="SpriteSheet"/>, <see cref="Material"/>, <see cref="Mesh"/>,
/// <see cref="SoundClip"/>, <see cref="MotionClip"/>. A missing file and one of another kind count as none.
/// </summary>
public static class Assets
{
    public static T? Load<T>(string path) where T : class => null;
}

/// <summary>A file of the game's own, as bytes and as text. One of 0 bytes is an asset like any other.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    public string Name { get; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);
}
