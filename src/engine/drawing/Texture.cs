using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorel.Engine;

/// <summary>
/// A picture for drawing: rows of RGBA bytes with alpha multiplied in, the top row first. The window's side keeps its
/// own copy on the graphics card and renews it when <see cref="Version"/> changes.
/// </summary>
public class Texture(string name, int width, int height, byte[]? pixels = null)
{
    private int changedFrom = int.MaxValue, changedTo;

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>The bytes; none for a picture that only the graphics card holds, like a camera's target.</summary>
    public virtual byte[]? Pixels { get; } = pixels;

    /// <summary>White that is more or less opaque, like letters: a byte a pixel instead of four.</summary>
    public bool IsWhite { get; init; }

    /// <summary>Repeat beyond the edges instead of stretching the last row.</summary>
    public bool Repeats { get; init; }

    /// <summary>Whether it stays smooth when drawn much smaller than it is. Not for pictures that change often.</summary>
    public bool Shrinks { get; init; }

    /// <summary>Opaque up to its edges, like a photo: these are smoothed where it lies askew in a window.</summary>
    public bool HasBareEdges { get; init; }

    public int Version { get; private set; }

    /// <summary>What the renderer keeps for this texture; its finalizer hands the graphics memory back.</summary>
    public object? RendererData { get; set; }

    /// <summary>To be called after the pixels were changed.</summary>
    public void Changed() => Changed(0, Height);

    /// <summary>To be called after some rows were changed; only they go to the graphics card.</summary>
    public void Changed(int firstRow, int rows)
    {
        Version++;
        changedFrom = Math.Min(changedFrom, Math.Max(firstRow, 0));
        changedTo = Math.Max(changedTo, Math.Min(firstRow + rows, Height));
    }

    /// <summary>The rows changed since the last call.</summary>
    public (int First, int Count) TakeChangedRows()
    {
        var rows = changedTo > changedFrom ? (changedFrom, changedTo - changedFrom) : (0, 0);
        (changedFrom, changedTo) = (int.MaxValue, 0);
        return rows;
    }

    /// <summary>The picture as a PNG file.</summary>
    public byte[] ToPng()
    {
        if (Pixels is null) throw new InvalidOperationException($"The pixels of {Name} must first be read.");
        var info = new SKImageInfo(Width, Height, IsWhite ? SKColorType.Alpha8 : SKColorType.Rgba8888, SKAlphaType.Premul);
        var handle = GCHandle.Alloc(Pixels, GCHandleType.Pinned);
        try
        {
            using var picture = SKImage.FromPixels(info, handle.AddrOfPinnedObject());
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        }
        finally
        {
            handle.Free();
        }
    }
}
