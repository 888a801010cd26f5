using System.Globalization;

namespace Quorel.Content;

/// <summary>
/// What models are painted with: the pots of the <see cref="Palette"/>, a few things' own colours, and mixtures, which a
/// source writes as "leaf 30% honey": leaf with a third of honey in it.
/// </summary>
public static class Paints
{
    public static readonly Colour
        Ink = Palette.Get("ink"), Paper = Palette.Get("paper"), DarkWood = Palette.Get("dark-wood"),
        Honey = Palette.Get("honey"), Leaf = Palette.Get("leaf"), DeepLeaf = Palette.Get("deep-leaf"), Coral = Palette.Get("coral"),
        Stone = Palette.Get("stone"), Sky = Palette.Get("sky"), Berry = Palette.Get("berry"), Night = Palette.Get("night"),
        Fire = Palette.Get("fire"), Water = Palette.Get("water"), Light = Palette.Get("light"), Dark = Palette.Get("dark"),
        Card = Of("#FFFDF5"), Wood = Of("#B98250");

    private static readonly Dictionary<string, Colour> own = new()
    {
        ["card"] = Card,
        ["wood"] = Wood,
        ["skin-pale"] = Of("#FCDDC5"),
        ["skin-fair"] = Of("#FBD9BC"),
        ["skin-warm"] = Of("#F3C49F"),
        ["skin-tan"] = Of("#C98F63"),
        ["skin-brown"] = Of("#9C6640"),
    };

    /// <summary>This colour with a share of another stirred in.</summary>
    public static Colour With(this Colour colour, Colour other, float share) => Colour.Lerp(colour, other, share);

    /// <summary>Lighter, towards white card.</summary>
    public static Colour Tinted(this Colour colour, float share) => colour.With(Card, share);

    /// <summary>Darker.</summary>
    public static Colour Shaded(this Colour colour, float share) => colour.With(Colour.Black, share);

    /// <summary>
    /// Reads "leaf", "leaf 30% honey" or "leaf 30% honey 10% card"; each share goes into what stands before it.
    /// </summary>
    /// <exception cref="FormatException">Says which word is wrong.</exception>
    public static Colour Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length % 2 == 0)
            throw new FormatException($"\"{text}\" is no colour; one is written \"leaf\" or \"leaf 30% honey\"");
        var colour = Pot(words[0]);
        for (int i = 1; i < words.Length; i += 2)
        {
            string share = words[i].TrimEnd('%');
            if (share == words[i] || !float.TryParse(share, CultureInfo.InvariantCulture, out float percent))
                throw new FormatException($"\"{words[i]}\" in \"{text}\" is no share like 30%");
            colour = colour.With(Pot(words[i + 1]), percent / 100);
        }
        return colour;
    }

    private static Colour Pot(string name)
    {
        if (own.TryGetValue(name, out var colour) || Palette.TryParse(name, out colour)) return colour;
        string others = string.Join(", ", own.Keys);
        throw new FormatException($"there is no colour \"{name}\"; besides those of the palette there are {others}");
    }

    private static Colour Of(string rgb) => Colour.TryParse(rgb, out var colour) ? colour : throw new FormatException(rgb);
}
