namespace Quorel.Engine;

/// <summary>
/// A picture for drawing: rows of RGBA bytes with alpha multiplied in, the top row first. The window's side keeps its
/// own copy on the graphics card and renews it when <see cref="Version"/> changes.
/// </summary>
public class Texture(string name, int width, int height, byte[]? pixels = null)
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>The bytes; none for a picture that only the graphics card holds, like a camera's target.</summary>
    public byte[]? Pixels { get; } = pixels;

    /// <summary>Repeat beyond the edges instead of stretching the last row.</summary>
    public bool Repeats { get; init; }

    public int Version { get; private set; }

    /// <summary>What the renderer keeps for this texture; its finalizer hands the graphics memory back.</summary>
    public object? RendererData { get; set; }

    /// <summary>To be called after the pixels were changed.</summary>
    public void Changed() => Version++;
}
