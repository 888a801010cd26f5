/*
 * Does arithmetic on colours and turns them from text into floats and from floats into packed
 * bytes. Channels may leave 0..1 between steps; ToBytes brings them back into range. TryParse
 * takes hex forms apart itself and looks up a text without a leading # in the table of names.
 */
using System.Globalization;

namespace Quorel.Engine;

/// <summary>A colour of four floats; it is clamped only when drawn, so that tints can be multiplied and divided back.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Colour operator /(Colour a, Colour b) => new(a.R / b.R, a.G / b.G, a.B / b.B, a.A / b.A);

    public static Colour operator *(Colour a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    public static Colour Lerp(Colour a, Colour b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA" or one of the plain colour names of marked-up texts.</summary>
    public static bool TryParse(string text, out Colour colour)
    {
        colour = White;
        // A name that isn't in the table leaves all four floats at 0, whereas a broken hex text
        // leaves White.
        if (!text.StartsWith('#')) return Named.TryGetValue(text, out colour);
        if (text.Length is not (7 or 9)
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value)) return false;
        // Without alpha digits the colour is opaque: FF8000 becomes FF8000FF, so that red sits in
        // the top byte either way.
        if (text.Length == 7) value = value << 8 | 0xFF;
        colour = new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    /// <summary>Four bytes as the graphics card reads them: red first.</summary>
    public uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>
    /// Adding a half rounds to the nearest step, as the cast only cuts off: 0.5 gives 127.5, then
    /// 128.
    /// </summary>
    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    /// <summary>
    /// Must stay below White and Black: static fields are filled in the order of the text, and
    /// these entries copy them.
    /// </summary>
    private static readonly Dictionary<string, Colour> Named = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = White, ["black"] = Black, ["red"] = new(1, 0, 0), ["green"] = new(0, 0.5f, 0), ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 1, 0), ["orange"] = new(1, 0.65f, 0), ["purple"] = new(0.5f, 0, 0.5f), ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["lime"] = new(0, 1, 0), ["cyan"] = new(0, 1, 1), ["magenta"] = new(1, 0, 1), ["brown"] = new(0.65f, 0.16f, 0.16f),
    };
}
