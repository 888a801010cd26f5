namespace Quorel.Engine;

/// <summary>The language of fixed texts.</summary>
public enum TextLanguage { Japanese, English }

/// <summary>
/// Writing in the system's rounded Japanese face. The tags &lt;color=…&gt;, &lt;size=…&gt; and &lt;b&gt; count unless
/// <see cref="Tags"/> is off, as it must be for what other players wrote.
/// </summary>
public sealed class Text : Graphic, IMeasured
{
    private static TextLanguage language;

    private readonly TextLayout layout = new();
    private string? content, japanese, english, read;
    private float size = 20, lineSpacing = 1, smallestSize, brokenAt = float.NaN;

    /// <summary>How much the letters are shrunk to stay in the rectangle.</summary>
    private float scale = 1;
    private int weight = 800, shownLetters = -1;
    private Align align = Align.Centre;
    private bool wraps = true, tags = true;
    private Texture? atlas;
    private bool isCrowded;

    public Text() => CatchesPointers = false;

    /// <summary>The language that <see cref="Jp"/> and <see cref="En"/> follow; shown texts change with it.</summary>
    public static TextLanguage Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            Canvas.RemakeAll();
        }
    }

    /// <summary>What is shown. Setting it takes the place of the fixed texts; none shows nothing.</summary>
    public string Value
    {
        get => content ?? (language == TextLanguage.Japanese ? japanese ?? english : english ?? japanese) ?? "";
        set => Content = value ?? "";
    }

    /// <summary>What stands in place of the fixed texts; none lets them show.</summary>
    [Authored]
    public string? Content
    {
        get => content;
        set => Set(ref content, value);
    }

    /// <summary>The fixed text in Japanese. One language alone serves for both.</summary>
    [Authored]
    public string? Jp
    {
        get => japanese;
        set => Set(ref japanese, value);
    }

    /// <summary>The fixed text in English.</summary>
    [Authored]
    public string? En
    {
        get => english;
        set => Set(ref english, value);
    }

    /// <summary>Size of the letters in UI units.</summary>
    [Authored]
    public float Size
    {
        get => size;
        set => SetLetters(ref size, value);
    }

    /// <summary>
    /// The size down to which letters shrink so that the text stays in its rectangle; 0 lets it run out.
    /// </summary>
    [Authored]
    public float SmallestSize
    {
        get => smallestSize;
        set => Set(ref smallestSize, value);
    }

    /// <summary>Thickness of the strokes, 100 to 900; notes have 700.</summary>
    [Authored]
    public int Weight
    {
        get => weight;
        set => SetLetters(ref weight, value);
    }

    [Authored]
    public Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    /// <summary>Break lines at the rectangle's width.</summary>
    [Authored]
    public bool Wraps
    {
        get => wraps;
        set => SetLetters(ref wraps, value);
    }

    [Authored]
    public bool Tags
    {
        get => tags;
        set => SetLetters(ref tags, value);
    }

    /// <summary>Distance between lines as a part of the usual one.</summary>
    [Authored]
    public float LineSpacing
    {
        get => lineSpacing;
        set => SetLetters(ref lineSpacing, value);
    }

    /// <summary>How many letters are written so far, while all keep their final places; -1 for all.</summary>
    public int ShownLetters
    {
        get => shownLetters;
        set => Set(ref shownLetters, value);
    }

    /// <summary>Number of letters of the whole text with its blanks and line ends, without its tags.</summary>
    public int LetterCount
    {
        get
        {
            Read();
            return layout.Letters.Length;
        }
    }

    public override Texture? Texture => atlas;

    internal override bool KeepsToPixels => true;

    /// <summary>Words that somebody typed, fit to stand in a text with tags: they are shown as they are.</summary>
    public static string Verbatim(string words) => words.Replace("<", "<" + TextMarkup.Joiner);

    /// <summary>The size that the text takes when its lines may have some width; without end if none is given.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        Read();
        Break(wraps ? width : float.PositiveInfinity);
        return layout.Size;
    }

    /// <summary>Where the caret stands before a character of the text, from the rectangle's left edge.</summary>
    internal float CaretAt(int place)
    {
        Arrange();
        var line = layout.Lines[0];
        float left = LeftOf(line) - Rect.Min.X;
        foreach (ref readonly var letter in layout.Letters[line.First..line.End])
        {
            if (letter.Place >= place) return left + letter.X * scale;
        }
        if (line.End <= line.First) return left;
        var last = layout.Letters[line.End - 1];
        return left + (last.X + last.Width) * scale;
    }

    /// <summary>The character of the first line before which a touch puts the caret.</summary>
    internal int PlaceAt(float x)
    {
        Arrange();
        var line = layout.Lines[0];
        float left = LeftOf(line) - Rect.Min.X;
        foreach (ref readonly var letter in layout.Letters[line.First..line.End])
        {
            if (left + (letter.X + letter.Width / 2) * scale > x) return letter.Place;
        }
        return Value.Length;
    }

    /// <summary>Puts rims of the letters behind all that the mesh holds so far.</summary>
    internal void AddRims(GraphicMesh mesh, float width, Colour colour, bool keepAlpha)
    {
        int count = mesh.Count;
        AddLetters(mesh, width, colour, keepAlpha);
        mesh.MoveBehind(count);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        // While it was hidden, the language or the window may have changed.
        Changed();
    }

    protected override void Build(GraphicMesh mesh)
    {
        atlas = GlyphPainter.Current.Atlas;
        isCrowded = false;
        Arrange();
        AddLetters(mesh, 0, Colour * Tint, keepAlpha: false);
    }

    /// <summary>A mesh can show one atlas only: when that got full on the way, all letters move to the next one.</summary>
    private protected override bool Accept()
    {
        if (isCrowded) GlyphPainter.StartAnew();
        return !isCrowded;
    }

    /// <summary>Lays the text out for the object's rectangle.</summary>
    private void Arrange()
    {
        Read();
        var room = Rect.Size;
        scale = 1;
        while (true)
        {
            Break(wraps ? room.X / scale : float.PositiveInfinity);
            var taken = layout.Size * scale;
            if (smallestSize <= 0 || size * scale <= smallestSize || (taken.X <= room.X && taken.Y <= room.Y)) break;
            scale = Math.Max(scale - 1 / size, smallestSize / size);
        }
    }

    private void Read()
    {
        string text = Value;
        if (ReferenceEquals(read, text)) return;
        read = text;
        brokenAt = float.NaN;
        layout.Read(text, tags, size, weight);
    }

    private void Break(float width)
    {
        if (brokenAt == width) return;
        brokenAt = width;
        layout.Break(width, lineSpacing, size);
    }

    private void AddLetters(GraphicMesh mesh, float rim, Colour colour, bool keepAlpha)
    {
        var painter = GlyphPainter.Current;
        float pixel = 1 / Fonts.PixelsPerUnit;
        float top = Rect.Max.Y - (Rect.Size.Y - layout.Size.Y * scale) * align.SpaceBefore().Y;
        int end = shownLetters < 0 ? int.MaxValue : shownLetters;
        mesh.Reserve(mesh.Count + layout.Letters.Length * 4);
        foreach (var line in layout.Lines)
        {
            float left = LeftOf(line), baseline = Round(top - line.Baseline * scale, pixel);
            for (int i = line.First; i < Math.Min(line.End, end); i++)
            {
                ref readonly var letter = ref layout.Letters[i];
                if (!painter.TryPaint(letter.Glyph, letter.Size * scale, rim, out var picture))
                {
                    isCrowded = true;
                    return;
                }
                if (picture.IsEmpty) continue;
                var own = colour;
                if (rim > 0)
                {
                    if (keepAlpha) own = own.WithAlpha(own.A * Colour.A * Tint.A);
                }
                else if (letter.HasColour)
                {
                    own = letter.Colour.WithAlpha(letter.Colour.A * Colour.A) * Tint;
                }
                var place = new Vector2(Round(left + letter.X * scale, pixel), baseline);
                mesh.AddQuad(place + picture.Min, place + picture.Max, picture.TopLeft, picture.BottomRight, own);
            }
        }
    }

    private float LeftOf(in TextLine line) => Rect.Min.X + (Rect.Size.X - line.Width * scale) * align.SpaceBefore().X;

    private static float Round(float value, float step) => MathF.Round(value / step) * step;

    /// <summary>Takes over a setting that changes the letters or their lines.</summary>
    private void SetLetters<T>(ref T field, T value)
    {
        Set(ref field, value);
        read = null;
    }
}
