/*
 * Checks how text is broken into lines, tagged, translated, aligned and drawn. The line breaking
 * tests use TextLayout directly; most of the others make a Text with Label and look at its value,
 * its measured size or the corners of its mesh, which has four for each visible letter and none
 * for blanks. Language and pixels per unit are static settings shared by all texts, so the tests
 * that change them put them back in a finally block.
 */
namespace Quorel.Tests.Engine;

public sealed class TextTests : UITest
{
    private const float Size = 20;

    /// <summary>Widths count in Japanese letters, which are square in every typeface.</summary>
    [Theory]
    [InlineData(5, "あいうえおかき", "あいうえお|かき")]
    [InlineData(5, "あいうえお。かき", "あいう|えお。かき")]
    [InlineData(5, "あいうえ（かき）", "あいうえ|（かき）")]
    [InlineData(5, "あいうちゃった", "あいう|ちゃった")]
    [InlineData(3, "まあ……そうか", "まあ|……|そうか")]
    [InlineData(8, "ともだちの、家に行けるよ", "ともだちの、|家に行けるよ")]
    [InlineData(8, "それにはさわるなよ、ね", "それには|さわるなよ、ね")]
    [InlineData(6, "あいう、えおかきくけこさ", "あいう、えお|かきくけこさ")]
    [InlineData(9, "まんまるパンのベッド", "まんまるパンの|ベッド")]
    [InlineData(5, "あいうえおだ。", "あいうえ|おだ。")]
    [InlineData(10, "Go out in the wide world.\nNow!", "Go out in the |wide world.|Now!")]
    [InlineData(4, "一行\n\n三行め", "一行||三行め")]
    [InlineData(3, "いう　えお", "いう　|えお")]
    [InlineData(6, "The long cellar", "The long |cellar")]
    [InlineData(5, "It costs 1,860 (gold)", "It costs |1,860 |(gold)")]
    [InlineData(4, "畑のFarmへ", "畑の|Farmへ")]
    public void LinesBreakAsReadersExpect(int width, string text, string expected)
    {
        var layout = new TextLayout();
        layout.Read(text, hasTags: true, Size, 800);
        // A width of 5 gives 5 * 20 = 100 units, so seven square letters break after the fifth
        // unless a rule moves the break.
        layout.Break(width * Size, 1, Size);
        // Turns each line back into the piece of source text it covers. End is the first letter
        // after the line, and a line keeps its own newline, which is trimmed here. Blanks at its
        // end stay, so the expected texts contain them.
        var lines = layout.Lines.ToArray().Select(line => text[PlaceOf(line.First)..PlaceOf(line.End)].TrimEnd('\n'));
        Assert.Equal(expected, string.Join('|', lines));
        Assert.True(layout.Size.X <= width * Size + 0.01f);

        // The end of the last line lies one past the last letter, where there is no place to look
        // up.
        int PlaceOf(int letter) => letter < layout.Letters.Length ? layout.Letters[letter].Place : text.Length;
    }

    [Fact]
    public void TagsCountOnlyWhereTheyMayAndAreWellFormed()
    {
        var text = Label("<color=red>あ</color><size=40>い</size> <b>う</b> <3 <i>");
        // The tags that are opened and closed vanish. "<3" is no tag and "<i>" is never closed, so
        // both stay as letters.
        Assert.Equal("あい う <3 <i>".Length, text.LetterCount);
        Assert.Equal([new Colour(1, 0, 0), Colour.White], ColoursOf(text).Distinct());
        float height = text.Measure().Y;

        text.Tags = false;
        Assert.Equal(text.Value.Length, text.LetterCount);
        // The letter of size 40 had made the line twice as high as one of size 20. Read as plain
        // text, the same value has no large letter.
        Assert.Equal(height / 2, text.Measure().Y, 3);
    }

    [Fact]
    public void FixedTextsFollowTheLanguageUntilCodeSpeaks()
    {
        // Without a content of its own the text shows Jp or En, depending on the language.
        var text = Label(null);
        (text.Jp, text.En) = ("はい", "Yes");
        var hidden = Label(null);
        (hidden.Jp, hidden.En) = ("はい", "Yes");
        var alone = Label(null);
        alone.Jp = "1";
        // The picture is drawn once in Japanese, so the change of language has to replace
        // something already built.
        _ = Canvas.Picture;
        hidden.Object.IsActive = false;
        Text.Language = TextLanguage.English;
        try
        {
            // A text without an English version falls back to the Japanese one.
            Assert.Equal(("Yes", "1"), (text.Value, alone.Value));
            // Six indices make a letter: three for "Yes" and one for "1". The hidden text adds its
            // three only once it is shown, and must have followed the language by then.
            Assert.Equal(3 + 1, Canvas.Picture.Indices.Length / 6);
            hidden.Object.IsActive = true;
            Assert.Equal(3 + 3 + 1, Canvas.Picture.Indices.Length / 6);

            // A copy keeps following; one of a text that was set keeps that.
            var copy = Scene.Instantiate(text.Object, Canvas.Object).Get<Text>()!;
            text.Value = "42";
            Text.Language = TextLanguage.Japanese;
            Assert.Equal(("42", "はい"), (text.Value, copy.Value));
            text.Value = null!;
            Assert.Equal("", text.Value);
        }
        finally
        {
            Text.Language = TextLanguage.Japanese;
        }
    }

    /// <summary>Speech is written letter by letter: none may jump to the next line when its word grows too long.</summary>
    [Fact]
    public void WrittenLettersKeepTheirPlaces()
    {
        var text = Label("The long cellar");
        text.Rect.Size = new(110, 100);
        // Taken while the whole text is shown, with "cellar" already on the second line.
        var whole = text.Corners.ToArray();
        // Eleven letters reach as far as "The long ce": nine with corners and two blanks without.
        // They must equal the start of the full mesh, so "ce" already stands on the second line.
        text.ShownLetters = 11;
        // Ten letters that can be seen, and two blanks.
        Assert.Equal(whole[..(9 * 4)], text.Corners.ToArray());
        text.ShownLetters = -1;
        Assert.Equal(whole.Length, text.Corners.Length);
    }

    [Fact]
    public void TextStandsWhereItIsAligned()
    {
        var text = Label("あ\nああ");
        text.Rect.Size = new(200, 200);
        Assert.Equal(new Vector2(2 * Size, 2 * Size * TextLayout.LineHeight), text.Measure());

        text.Align = Align.BottomRight;
        var (min, max) = BoxOf(text);
        // The rectangle reaches from -100 to 100. The ranges leave room because the drawn shape
        // doesn't fill its letter's square exactly.
        Assert.InRange(max.X, 95, 102);
        Assert.InRange(min.Y, -102, -90);
        text.Align = Align.TopLeft;
        (min, max) = BoxOf(text);
        Assert.InRange(min.X, -102, -95);
        Assert.InRange(max.Y, 90, 102);

        // Letters shrink as far as they may, then the text runs out.
        text.Value = "ながいながいながいながい";
        text.Wraps = false;
        text.SmallestSize = 12;
        text.Rect.Size = new(12 * 15, 40);
        (min, max) = BoxOf(text);
        // Twelve letters in 180 units shrink from 20 to 15 and just fit.
        Assert.InRange(max.X - min.X, 12 * 14, 12 * 15 + 2);
        text.Rect.Size = new(60, 40);
        (min, max) = BoxOf(text);
        // Fitting 60 would take a size of 5, but 12 is the limit, so the line becomes about 144
        // wide and runs over.
        Assert.InRange(max.X - min.X, 12 * 11, 12 * 12 + 2);
    }

    /// <summary>
    /// Glyph 0 is what a typeface gives for a character it doesn't have, usually drawn as an empty
    /// box.
    /// </summary>
    [Fact]
    public void MarksThatTheTypefaceLacksAreNoEmptyBoxes() =>
        Assert.All("【】～Ａ＋", static mark => Assert.NotEqual(0, Fonts.Find(mark, 800).Id));

    [Theory]
    [InlineData("あ…", true)]
    [InlineData("A…", false)]
    public void ThreeDotsStandHalfWayUpInJapaneseOnly(string words, bool areRaised)
    {
        var text = Label(words);
        var corners = text.Corners.ToArray();
        // The first four corners belong to the letter and the last four to the dots; their average
        // height is the middle of each.
        float letter = corners[..4].Average(static corner => corner.Position.Y);
        float dots = corners[^4..].Average(static corner => corner.Position.Y);
        // Raised dots share the letter's middle to within two units. After a Latin letter they
        // stay down at the baseline.
        Assert.Equal(areRaised, MathF.Abs(letter - dots) < text.Size / 10);
    }

    [Fact]
    public void ALetterOfAnotherScriptComesFromAnotherTypeface()
    {
        const char Armenian = 'Ա';
        // Which typefaces are installed depends on the machine, so without one for this script
        // there is nothing to check.
        Assert.SkipWhen(SkiaSharp.SKFontManager.Default.MatchCharacter(Armenian) is null, "No typeface here has the letter.");
        var glyph = Fonts.Find(Armenian, 800);
        Assert.NotEqual(0, glyph.Id);
        Assert.NotSame(Fonts.Find('あ', 800).Face, glyph.Face);
    }

    [Fact]
    public void LettersAreDrawnForTheWindowsSize()
    {
        var text = Label("あ");
        float before = Fonts.PixelsPerUnit;
        var size = text.Measure();
        try
        {
            Fonts.PixelsPerUnit = 1;
            float small = Pixels();
            Fonts.PixelsPerUnit = 3;
            // Three times the pixels per unit makes the letter's piece of the texture about three
            // times as wide, while its measured size must stay exactly the same.
            Assert.InRange(Pixels() / small, 2.5f, 3.5f);
            Assert.Equal(size, text.Measure());
        }
        finally
        {
            Fonts.PixelsPerUnit = before;
        }

        float Pixels()
        {
            // Asking for the picture comes first, so that the letter is drawn anew at the current
            // setting before its corners are read.
            _ = Canvas.Picture;
            // Corners 0 and 2 lie opposite each other, so their distance in U times the texture's
            // width is the letter's width in pixels.
            return (text.Corners[2].UV.X - text.Corners[0].UV.X) * text.Texture!.Width;
        }
    }

    private static IEnumerable<Colour> ColoursOf(Text text) => text.Corners.ToArray().Select(static corner => corner.Colour);

    private static (Vector2 Min, Vector2 Max) BoxOf(Text text)
    {
        // Starts inside out so that the first corner sets both ends. A text without corners would
        // return this reversed box.
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in text.Corners) (min, max) = (Vector2.Min(min, corner.Position), Vector2.Max(max, corner.Position));
        return (min, max);
    }

    private Text Label(string? value)
    {
        var text = Box(Canvas.Object, "Text", 0, 0, 400, 100).Add<Text>();
        text.Content = value;
        return text;
    }
}
