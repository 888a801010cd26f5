using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Quorel.Engine;

/// <summary>
/// The letters of the system's rounded Japanese faces, or of whichever face has a letter at all. Widths don't depend on the
/// window, so text is laid out alike everywhere; pictures of the letters are made only when they are drawn.
/// </summary>
public static class Fonts
{
    /// <summary>The three dots as Japanese writes them; some faces have only those on the base line.</summary>
    internal const char CentredEllipsis = '⋯';

    private static readonly string[] families =
    [
        "M PLUS 1", "M PLUS Rounded 1c", "M PLUS 1p", "Hiragino Maru Gothic ProN", "Yu Gothic UI", "BIZ UDPGothic",
        "Noto Sans CJK JP", "Noto Sans JP", "Source Han Sans JP",
    ];

    /// <summary>Common marks that even Japanese faces may lack, and what is written for them rather than an empty box.</summary>
    private static readonly Dictionary<int, int> standIns = new() { ['【'] = '[', ['】'] = ']', ['～'] = '〜' };

    private static readonly Dictionary<(int Rune, int Weight), Glyph> glyphs = [];
    private static readonly Dictionary<int, List<FontFace>> faces = [];
    private static float pixelsPerUnit = 1.5f;

    /// <summary>Pixels of the real window to a UI unit; all texts are drawn anew when it changes.</summary>
    public static float PixelsPerUnit
    {
        get => pixelsPerUnit;
        set
        {
            if (pixelsPerUnit == value || !(value > 0)) return;
            pixelsPerUnit = value;
            GlyphPainter.Current.Clear();
            Canvas.RemakeAll();
        }
    }

    /// <param name="weight">100 to 900.</param>
    internal static Glyph Find(int rune, int weight)
    {
        if (glyphs.TryGetValue((rune, weight), out var glyph)) return glyph;
        glyph = IsUnseen(rune) ? new Glyph(null, 0, 0) : Make(rune, weight);
        glyphs.Add((rune, weight), glyph);
        return glyph;
    }

    private static Glyph Make(int rune, int weight)
    {
        if (rune == CentredEllipsis)
        {
            var dots = Find('…', weight);
            return new Glyph(dots.Face, dots.Id, dots.Advance) { IsCentred = true };
        }
        if (FaceWith(rune, weight) is { } face) return face.Make(rune);
        if (standIns.TryGetValue(rune, out int like)) return Find(like, weight);
        // Japanese keyboards type Latin letters and signs at full width, which not every face has.
        return rune is >= '！' and <= '～' ? Find(rune - '！' + '!', weight) : faces[weight][0].Make(rune);
    }

    private static FontFace? FaceWith(int rune, int weight)
    {
        if (!faces.TryGetValue(weight, out var known)) faces.Add(weight, known = Installed(weight));
        foreach (var face in known)
        {
            if (face.Has(rune)) return face;
        }
        using var style = StyleOf(weight);
        var other = SKFontManager.Default.MatchCharacter(null, style, ["ja", "en"], rune);
        if (other is null) return null;
        known.Add(new FontFace(other));
        return known[^1];
    }

    private static List<FontFace> Installed(int weight)
    {
        using var style = StyleOf(weight);
        var found = new List<FontFace>();
        foreach (string family in families)
        {
            // Some platforms answer with their default face instead of none.
            if (SKFontManager.Default.MatchFamily(family, style) is { } face && face.FamilyName == family) found.Add(new(face));
        }
        if (found.Count == 0) found.Add(new(SKFontManager.Default.MatchFamily(null, style) ?? SKTypeface.Default));
        return found;
    }

    private static SKFontStyle StyleOf(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    /// <summary>Marks that only tell how to treat their neighbours, like joiners and selectors.</summary>
    private static bool IsUnseen(int rune) =>
        !Rune.TryCreate(rune, out var valid)
        || Rune.GetUnicodeCategory(valid) is UnicodeCategory.Control or UnicodeCategory.Format
        || rune is >= 0xFE00 and <= 0xFE0F;
}
