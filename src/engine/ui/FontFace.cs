using SkiaSharp;

namespace Quorel.Engine;

/// <summary>One typeface at one weight.</summary>
internal sealed class FontFace(SKTypeface typeface)
{
    private const float Em = 1000;

    private readonly SKFont measured = Open(typeface), drawn = Open(typeface);

    public bool Has(int rune) => measured.ContainsGlyph(rune);

    public Glyph Make(int rune)
    {
        ushort id = measured.GetGlyph(rune);
        Span<float> widths = stackalloc float[1];
        measured.GetGlyphWidths([id], widths, []);
        return new Glyph(this, id, MathF.Round(widths[0] / Em, 4));
    }

    /// <summary>The outline, y down from the base line; none for blanks.</summary>
    public SKPath? OutlineOf(ushort id, float pixelSize)
    {
        drawn.Size = pixelSize;
        return drawn.GetGlyphPath(id) is { IsEmpty: false } path ? path : null;
    }

    /// <summary>Outlines are taken as they were drawn: the same shapes and widths at every size.</summary>
    private static SKFont Open(SKTypeface typeface) =>
        new(typeface, Em) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
}
