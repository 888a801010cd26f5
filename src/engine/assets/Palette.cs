namespace Quorel.Engine;

/// <summary>The colours of the toy town, by the names that templates use. Tint and shade these; add no others.</summary>
public static class Palette
{
    private static readonly Dictionary<string, Colour> colours = new(StringComparer.Ordinal)
    {
        ["ink"] = Of(0x4A3323), ["paper"] = Of(0xFFF6E0), ["card"] = Of(0xFFFDF5), ["thread"] = Of(0xDDB67F),
        ["toffee"] = Of(0x946337), ["wood"] = Of(0xB98250), ["dark-wood"] = Of(0x7A5230), ["honey"] = Of(0xFAC14C),
        ["burnt-honey"] = Of(0xC77F1F), ["leaf"] = Of(0x6DB24F), ["deep-leaf"] = Of(0x3F7F3A), ["coral"] = Of(0xEE7A5B),
        ["stone"] = Of(0xD3CCBD), ["sky"] = Of(0x6EC1E4), ["berry"] = Of(0xB4558A), ["night"] = Of(0x33406B),
        ["fire"] = Of(0xEE6A4A), ["water"] = Of(0x4FA8DE), ["wind"] = Of(0x63BE7B), ["light"] = Of(0xF7CF4D),
        ["dark"] = Of(0x7C62B5),
    };

    /// <summary>Reads a name of this palette, "#RRGGBB", "#RRGGBBAA" or a plain colour name.</summary>
    public static bool TryParse(string text, out Colour colour) =>
        colours.TryGetValue(text, out colour) || Colour.TryParse(text, out colour);

    public static Colour Get(string name) => colours[name];

    private static Colour Of(int rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
}
