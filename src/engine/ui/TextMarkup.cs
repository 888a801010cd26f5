/*
 * Turns a string into the flat list of letters that TextLayout breaks into lines. Read walks the
 * text once and hands bracketed stretches to ReadTag, which changes the running colour, size and
 * boldness that later letters take. Outer colours and sizes wait on static stacks shared by all
 * calls, so two texts can't be read at once.
 */
using System.Globalization;
using System.Text;

namespace Quorel.Engine;

/// <summary>
/// Reads a text with its tags &lt;color=…&gt;, &lt;size=…&gt; and &lt;b&gt; into letters. What is no such tag is text.
/// </summary>
internal static class TextMarkup
{
    /// <summary>A sign that is never drawn; behind a bracket it keeps that from beginning a tag.</summary>
    public const char Joiner = '\u2060';

    private static readonly Stack<Colour?> colours = [];
    private static readonly Stack<float> sizes = [];

    public static void Read(string text, bool hasTags, float size, int weight, List<TextLetter> into)
    {
        // Tags left open by the previous text must not reach into this one.
        colours.Clear();
        sizes.Clear();
        Colour? colour = null;
        int bold = 0;
        bool hasKana = false;
        // Looks ahead over the whole text, so that an ellipsis before the first kana is centred
        // too.
        foreach (char letter in text) hasKana |= letter is >= 'ぁ' and <= 'ヶ';
        for (int i = 0; i < text.Length;)
        {
            if (hasTags && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end)
            {
                var tag = text.AsSpan(i + 1, end - i - 1);
                // In "<a <b>" the stretch "a <b" is refused, its bracket becomes a letter, and <b>
                // is still found later.
                if (ReadTag(tag, ref colour, ref size, ref bold))
                {
                    i = end + 1;
                    continue;
                }
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out int length);
            if (rune.Value is not ('\r' or Joiner))
            {
                // Nested <b> adds nothing more: 400 becomes 600 at any depth, 800 stops at 900.
                int strokes = bold > 0 ? Math.Min(900, weight + 200) : weight;
                int shape = rune.Value switch { '\t' => ' ', '…' when hasKana => Fonts.CentredEllipsis, var other => other };
                into.Add(new TextLetter
                {
                    Rune = rune.Value,
                    Place = i,
                    Glyph = Fonts.Find(shape, strokes),
                    Size = size,
                    HasColour = colour.HasValue,
                    Colour = colour.GetValueOrDefault(),
                });
            }
            i += length;
        }
    }

    private static bool ReadTag(ReadOnlySpan<char> tag, ref Colour? colour, ref float size, ref int bold)
    {
        if (tag.StartsWith("color=") && Palette.TryParse(tag[6..].Trim('"').ToString(), out var named))
        {
            // The outermost push is null, which brings back "no colour" at the end.
            colours.Push(colour);
            colour = named;
        }
        else if (tag.StartsWith("size=")
            && float.TryParse(tag[5..].Trim('"'), CultureInfo.InvariantCulture, out float wanted) && wanted > 0)
        {
            sizes.Push(size);
            size = wanted;
        }
        else if (tag is "b")
        {
            bold++;
        }
        else if (tag is "/b")
        {
            // A surplus </b> must not cancel a later <b>.
            bold = Math.Max(0, bold - 1);
        }
        else if (tag is "/color")
        {
            colours.TryPop(out colour);
        }
        else if (tag is "/size")
        {
            // A failed pop yields 0, which would make the letters vanish.
            if (sizes.TryPop(out float outer)) size = outer;
        }
        else
        {
            return false;
        }
        return true;
    }
}
