using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>A letter of a laid out text.</summary>
internal struct TextLetter
{
    public int Rune;

    /// <summary>Index of its first unit in the text, tags counted.</summary>
    public int Place;

    public Glyph Glyph;
    public float Size;
    public bool HasColour;
    public Colour Colour;

    /// <summary>Distance from the start of its line.</summary>
    public float X;

    public readonly float Width => Glyph.Advance * Size;
}

/// <summary>A line of a laid out text: its letters, its width without blanks at the end, its base line from the top.</summary>
internal readonly record struct TextLine(int First, int End, float Width, float Baseline);

/// <summary>The letters of a text, dealt into lines.</summary>
internal sealed class TextLayout
{
    /// <summary>Height of a line as a part of its letter size.</summary>
    public const float LineHeight = 1.35f;

    /// <summary>
    /// The base line's distance from the middle of the line: kanji and capitals alike then stand in the middle of a button,
    /// whatever the typeface says of itself.
    /// </summary>
    public const float MiddleToBaseline = 0.37f;

    private readonly List<TextLetter> letters = [];
    private readonly List<TextLine> lines = [];

    public ReadOnlySpan<TextLetter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public Vector2 Size { get; private set; }

    public void Read(string text, bool hasTags, float size, int weight)
    {
        letters.Clear();
        TextMarkup.Read(text, hasTags, size, weight, letters);
    }

    /// <param name="width">Most that a line may take; infinite for none.</param>
    /// <param name="spacing">Line distance as a part of the usual one.</param>
    /// <param name="emptySize">Letter size of lines without letters.</param>
    public void Break(float width, float spacing, float emptySize)
    {
        lines.Clear();
        Size = Vector2.Zero;
        var all = CollectionsMarshal.AsSpan(letters);
        for (int start = 0, stop; start <= all.Length; start = stop + 1)
        {
            stop = start;
            while (stop < all.Length && all[stop].Rune != '\n') stop++;
            do
            {
                int end = start + BestLine(all[start..stop], width);
                float x = 0;
                foreach (ref var letter in all[start..end])
                {
                    letter.X = x;
                    x += letter.Width;
                }
                if (end == stop && stop < all.Length) all[stop].X = x;
                Add(start, end, spacing, emptySize);
                start = end;
            }
            while (start < stop);
        }
    }

    /// <summary>
    /// How many letters of a paragraph its first line takes. It gives up as much as half of them to end at a better place or to
    /// keep the last word company, but never so that the paragraph needs one more line.
    /// </summary>
    private static int BestLine(ReadOnlySpan<TextLetter> text, float width)
    {
        int fullest = FullestLine(text, width);
        if (fullest == text.Length) return fullest;
        int rest = CountLines(text[fullest..], width), best = fullest, bestMerit = int.MinValue;
        for (int end = fullest; end * 2 >= fullest; end--)
        {
            int before = text[end - 1].Rune, after = text[end].Rune;
            if (!LineBreaking.MayBreak(before, after)) continue;
            int merit = LineBreaking.IsLone(text[end..]) ? -1 : LineBreaking.Merit(before, text[end..]);
            if (merit <= bestMerit) continue;
            if (CountLines(text[end..], width) > rest) break;
            (best, bestMerit) = (end, merit);
        }
        return best;
    }

    private static int FullestLine(ReadOnlySpan<TextLetter> text, float width)
    {
        int mayBreak = 0;
        float x = 0;
        for (int i = 0; i < text.Length; i++)
        {
            x += text[i].Width;
            if (i == 0) continue;
            if (LineBreaking.MayBreak(text[i - 1].Rune, text[i].Rune)) mayBreak = i;
            // A word longer than the line breaks anywhere.
            if (x > width + 0.01f && !LineBreaking.IsBlank(text[i].Rune)) return mayBreak > 0 ? mayBreak : i;
        }
        return text.Length;
    }

    private static int CountLines(ReadOnlySpan<TextLetter> text, float width)
    {
        int count = 0;
        for (; !text.IsEmpty; count++) text = text[FullestLine(text, width)..];
        return count;
    }

    private void Add(int first, int end, float spacing, float emptySize)
    {
        float size = 0;
        int last = end - 1;
        while (last >= first && LineBreaking.IsBlank(letters[last].Rune)) last--;
        float width = last >= first ? letters[last].X + letters[last].Width : 0;
        for (int i = first; i < end; i++) size = Math.Max(size, letters[i].Size);
        if (size == 0) size = emptySize;
        float height = size * LineHeight;
        // The space between lines belongs to the lower one, so that a single line has none.
        float top = lines.Count == 0 ? 0 : Size.Y + height * (spacing - 1);
        lines.Add(new(first, end, width, top + height / 2 + size * MiddleToBaseline));
        Size = new(Math.Max(Size.X, width), top + height);
    }
}
