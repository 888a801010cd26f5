using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorel.Engine;

/// <summary>Where a painted letter lies, in UI units from its place on the base line, and where on the atlas.</summary>
internal readonly record struct GlyphPicture(Vector2 Min, Vector2 Max, Vector2 TopLeft, Vector2 BottomRight)
{
    public bool IsEmpty => Max.X <= Min.X;
}

/// <summary>
/// Paints letters into an atlas, each once for a size and rim. A full atlas is left to the texts that use it, and a new one
/// begun.
/// </summary>
internal sealed class GlyphPainter
{
    private const int AtlasSize = 2048;

    /// <summary>Sizes are told apart by quarters of a pixel.</summary>
    private const float Steps = 4;

    private static readonly SKPaint filling = new() { IsAntialias = true, Color = SKColors.White };

    private readonly Dictionary<(Glyph Glyph, int Size, int Rim), GlyphPicture> pictures = [];
    private readonly SKSurface surface;

    private GlyphPainter()
    {
        Atlas = new GlyphAtlas(AtlasSize);
        var format = new SKImageInfo(AtlasSize, AtlasSize, SKColorType.Alpha8, SKAlphaType.Premul);
        surface = SKSurface.Create(format, Marshal.UnsafeAddrOfPinnedArrayElement(Atlas.Pixels!, 0), AtlasSize);
    }

    /// <summary>The painter of all texts that are drawn from now on.</summary>
    public static GlyphPainter Current { get; private set; } = new();

    public GlyphAtlas Atlas { get; }

    /// <summary>Begins a new atlas and leaves the present one to the texts that it holds.</summary>
    public static void StartAnew() => Current = new GlyphPainter();

    /// <summary>Forgets all letters, which is only right when every text is made anew.</summary>
    public void Clear()
    {
        if (pictures.Count == 0) return;
        pictures.Clear();
        surface.Canvas.Clear();
        Atlas.Clear();
    }

    /// <param name="size">Letter size in UI units.</param>
    /// <param name="rim">Width of a rim round the letter in UI units; with one, the letter is painted fatter by it.</param>
    /// <returns>False when the atlas is full.</returns>
    public bool TryPaint(Glyph glyph, float size, float rim, out GlyphPicture picture)
    {
        float scale = Fonts.PixelsPerUnit;
        var key = (glyph, (int)MathF.Round(size * scale * Steps), (int)MathF.Round(rim * scale * Steps));
        if (pictures.TryGetValue(key, out picture)) return true;
        if (!TryPaint(glyph, key.Item2 / Steps, key.Item3 / Steps, scale, out picture)) return false;
        pictures.Add(key, picture);
        return true;
    }

    private bool TryPaint(Glyph glyph, float pixelSize, float pixelRim, float scale, out GlyphPicture picture)
    {
        picture = default;
        using var outline = glyph.Face?.OutlineOf(glyph.Id, pixelSize);
        if (outline is null) return true;
        if (glyph.IsCentred) outline.Offset(0, -pixelSize * TextLayout.MiddleToBaseline - outline.Bounds.MidY);
        var bounds = outline.Bounds;
        bounds.Inflate(pixelRim, pixelRim);
        // One more pixel all round holds the soft edge.
        int left = (int)MathF.Floor(bounds.Left) - 1, top = (int)MathF.Floor(bounds.Top) - 1;
        int right = (int)MathF.Ceiling(bounds.Right) + 1, bottom = (int)MathF.Ceiling(bounds.Bottom) + 1;
        int width = right - left, height = bottom - top;
        if (!Atlas.TryReserve(width, height, out var place))
        {
            if (width < AtlasSize && height < AtlasSize) return false;
            Log.ErrorOnce($"A letter of {pixelSize} pixels is too large to be drawn.");
            return true;
        }
        Paint(outline, place.X - left, place.Y - top, pixelRim);
        Atlas.Changed(place.Y, height);
        picture = new(
            new Vector2(left, -bottom) / scale, new Vector2(right, -top) / scale,
            new Vector2(place.X, place.Y) / AtlasSize, new Vector2(place.X + width, place.Y + height) / AtlasSize);
        return true;
    }

    private void Paint(SKPath outline, int x, int y, float rim)
    {
        var canvas = surface.Canvas;
        canvas.ResetMatrix();
        canvas.Translate(x, y);
        canvas.DrawPath(outline, filling);
        if (rim <= 0) return;
        using var stroke = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = rim * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(outline, stroke);
    }
}
