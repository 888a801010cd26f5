namespace Quorel.Engine;

/// <summary>
/// A picture that cameras draw and that materials and images can show. It begins opaque black, and keeps what was drawn
/// until a camera wipes it.
/// </summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(string name, int width, int height) : base(name, width, height) => HasBareEdges = true;

    /// <summary>Copies a part of the picture, counted in pixels from the bottom left, for storing it or keeping it.</summary>
    public Texture Read(int x, int y, int width, int height)
    {
        x = Math.Clamp(x, 0, Width);
        y = Math.Clamp(y, 0, Height);
        width = Math.Clamp(width, 0, Width - x);
        height = Math.Clamp(height, 0, Height - y);
        var pixels = new byte[width * height * 4];
        if (Camera.Painter is { } painter) painter.Read(this, x, y, width, height, pixels);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return new(Name, width, height, pixels) { HasBareEdges = true };
    }
}
