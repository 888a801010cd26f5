using System.Globalization;

namespace Quorel.Content;

/// <summary>
/// The game's paint pots. Everything in the world is painted with one of them or with a mixture, which a source writes as
/// "leaf 30% honey": leaf with a third of honey in it.
/// </summary>
public static class Palette
{
    public static readonly Colour
        Ink = Hex(0x4A3323), Paper = Hex(0xFFF6E0), Card = Hex(0xFFFDF5), Thread = Hex(0xDDB67F), Toffee = Hex(0x946337),
        Wood = Hex(0xB98250), DarkWood = Hex(0x7A5230), Honey = Hex(0xFAC14C), BurntHoney = Hex(0xC77F1F),
        Leaf = Hex(0x6DB24F), DeepLeaf = Hex(0x3F7F3A), Coral = Hex(0xEE7A5B), Stone = Hex(0xD3CCBD), Sky = Hex(0x6EC1E4),
        Berry = Hex(0xB4558A), Night = Hex(0x33406B),
        Fire = Hex(0xEE6A4A), Water = Hex(0x4FA8DE), Wind = Hex(0x63BE7B), Light = Hex(0xF7CF4D), Dark = Hex(0x7C62B5);

    private static readonly Dictionary<string, Colour> pots = new()
    {
        ["ink"] = Ink, ["paper"] = Paper, ["card"] = Card, ["thread"] = Thread, ["toffee"] = Toffee, ["wood"] = Wood,
        ["dark-wood"] = DarkWood, ["honey"] = Honey, ["burnt-honey"] = BurntHoney, ["leaf"] = Leaf, ["deep-leaf"] = DeepLeaf,
        ["coral"] = Coral, ["stone"] = Stone, ["sky"] = Sky, ["berry"] = Berry, ["night"] = Night, ["fire"] = Fire,
        ["water"] = Water, ["wind"] = Wind, ["light"] = Light, ["dark"] = Dark,
        ["black"] = Colour.Black, ["white"] = Colour.White,
        ["skin-pale"] = Hex(0xFCDDC5), ["skin-fair"] = Hex(0xFBD9BC), ["skin-warm"] = Hex(0xF3C49F),
        ["skin-tan"] = Hex(0xC98F63), ["skin-brown"] = Hex(0x9C6640),
    };

    /// <summary>This colour with a share of another stirred in.</summary>
    public static Colour With(this Colour colour, Colour other, float share) => Colour.Lerp(colour, other, share);

    /// <summary>Lighter, towards white card.</summary>
    public static Colour Tinted(this Colour colour, float share) => colour.With(Card, share);

    /// <summary>Darker.</summary>
    public static Colour Shaded(this Colour colour, float share) => colour.With(Colour.Black, share);

    /// <summary>Reads "leaf", "leaf 30% honey" or "leaf 30% honey 10% card"; each share goes into what stands before it.</summary>
    /// <exception cref="FormatException">Says which word is wrong and which pots there are.</exception>
    public static Colour Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length % 2 == 0) throw new FormatException($"\"{text}\" is no colour; one is written \"leaf\" or \"leaf 30% honey\"");
        var colour = Pot(words[0]);
        for (int i = 1; i < words.Length; i += 2)
        {
            if (!words[i].EndsWith('%')
                || !float.TryParse(words[i].AsSpan(0, words[i].Length - 1), NumberStyles.Float, CultureInfo.InvariantCulture, out float share))
            {
                throw new FormatException($"\"{words[i]}\" in \"{text}\" is no share like 30%");
            }
            colour = colour.With(Pot(words[i + 1]), share / 100);
        }
        return colour;
    }

    private static Colour Pot(string name) => pots.TryGetValue(name, out var colour) ? colour
        : throw new FormatException($"there is no colour \"{name}\"; there are {string.Join(", ", pots.Keys)}");

    private static Colour Hex(int rgb) => new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
}
