/*
 * Checks the mesh that an image builds from a sprite with fixed edges: where the pieces are cut,
 * how often they repeat, how a gauge clips them and what outline and shadow add. Show makes the
 * image, and Distinct reduces its corners to the sorted coordinates of the cuts, which the tests
 * compare with numbers worked out by hand. The texture is 100 pixels wide and high, so a UV times
 * 100 reads as pixels.
 */
namespace Quorel.Tests.Engine;

public sealed class ImageTests : UITest
{
    /// <summary>The sprite has 40 by 40 units of two pixels; its edges are given from the left clockwise.</summary>
    [Fact]
    public void EdgesKeepTheirSize()
    {
        var image = Show(new Vector4(10, 12, 14, 16), repeats: false, 100, 90);
        // The edges are 10 left and 14 right, so the cuts lie at -50 + 10 and 50 - 14. Upwards it
        // is 16 from the bottom and 12 from the top.
        Assert.Equal([-50, -40, 36, 50], Distinct(image, static c => c.Position.X));
        Assert.Equal([-45, -29, 33, 45], Distinct(image, static c => c.Position.Y));
        // Two pixels a unit: 10 units on the left end at pixel 20, 14 on the right begin at 80 -
        // 28 = 52. V counts from the top, hence 12 * 2 = 24 first.
        Assert.Equal([0, 20, 52, 80], Distinct(image, static c => c.UV.X * 100));
        Assert.Equal([0, 24, 48, 80], Distinct(image, static c => c.UV.Y * 100));

        // Too small a rectangle shrinks them together.
        image.Rect.Size = new(12, 90);
        // Left and right want 24 units and get 12, so each is halved: -6 + 5 = -1.
        Assert.Equal([-6, -1, 6], Distinct(image, static c => c.Position.X));
    }

    /// <summary>The middle piece is 16 wide and 12 high: stitches repeat whole, and only along the edges.</summary>
    [Fact]
    public void StitchesRepeatWhole()
    {
        var image = Show(new Vector4(10, 12, 14, 16), repeats: true, 24 + 72, 28 + 26);
        // Four corners, top and bottom 72 / 16 = 4.5, left and right 26 / 12 = 2.2, one middle.
        Assert.Equal(4 + 2 * 4 + 2 * 2 + 1, image.Corners.Length / 4);
        // Four stitches share the 72 units between the corners, so each is stretched from 16 to
        // 18. The first starts at -48 + 10 = -38.
        Assert.Contains(-38 + 18, Distinct(image, static c => c.Position.X));
    }

    [Fact]
    public void ABandGrowsWithItsHeight()
    {
        var image = Show(new Vector4(10, 0, 14, 0), repeats: true, 20 + 64 + 28, 80);
        // Without top and bottom edges the whole sprite scales with the height, here 80 / 40 = 2.
        // The ends become 20 and 28 wide, and the middle piece of 32 fits twice into 64.
        Assert.Equal([-56, -36, -4, 28, 56], Distinct(image, static c => c.Position.X));
        Assert.Equal([-40, 40], Distinct(image, static c => c.Position.Y));
    }

    [Theory]
    [InlineData(0.25f, FillFrom.Left, -50, -25)]
    [InlineData(0.25f, FillFrom.Right, 25, 50)]
    [InlineData(7f, FillFrom.Left, -50, 50)]
    [InlineData(-1f, FillFrom.Left, 0, 0)]
    [InlineData(float.NaN, FillFrom.Left, 0, 0)]
    public void GaugeShowsItsPart(float fill, FillFrom from, float left, float right)
    {
        var image = Show(new Vector4(10, 12, 14, 16), repeats: false, 100, 90);
        image.Fill = fill;
        image.FillFrom = from;
        var x = Distinct(image, static c => c.Position.X);
        // A gauge with nothing to show has no corners at all, which is read as (0, 0).
        Assert.Equal((left, right), x.Length > 0 ? (x[0], x[^1]) : (0, 0));
        // The picture is cut, not squeezed.
        if ((fill, from) != (0.25f, FillFrom.Left)) return;
        // The cut lies 25 units from the left: 10 belong to the edge and 15 to the middle, which
        // spreads 32 pixels over 76 units. That gives about 26.3.
        Assert.Equal(20 + 32 * 15 / 76f, Distinct(image, static c => c.UV.X * 100)[^1], 3);
    }

    [Fact]
    public void EffectsWorkOnTheFinishedMesh()
    {
        var image = Show(Vector4.Zero, repeats: false, 10, 10);
        image.Colour = new(1, 1, 1, 0.5f);
        var outline = image.Object.Add<Outline>();
        outline.Colour = new(1, 0, 0);
        outline.Distance = new(2, 3);
        image.Object.Add<Shadow>().Distance = new(20, 0);

        // Shadow of five, four copies, and the image itself in front.
        Assert.Equal(10 * 4, image.Corners.Length);
        Assert.Equal(image.Colour, image.Corners[^1].Colour);
        Assert.Equal(new Colour(1, 0, 0, 0.5f), image.Corners[^5].Colour);
        var shadow = image.Corners[..20].ToArray().Select(static c => c.Position);
        // The outline's lowest corner is (-5 - 2, -5 - 3), and the shadow moves it by 20. This
        // shows that the shadow falls from the outline too, not just from the image.
        Assert.Equal(new Vector2(-7 + 20, -8), shadow.MinBy(static p => p.X + p.Y));

        outline.Enabled = false;
        Assert.Equal(2 * 4, image.Corners.Length);
    }

    /// <summary>
    /// Rounding lets corners that differ only by float error count as one cut.
    /// </summary>
    private static float[] Distinct(Image image, Func<GraphicVertex, float> of) =>
        [.. image.Corners.ToArray().Select(c => MathF.Round(of(c), 3)).Distinct().Order()];

    private Image Show(Vector4 border, bool repeats, float width, float height)
    {
        // Area's object already carries an Image, so it is fetched, not added.
        var image = Area("Image", 0, 0, width, height).Get<Image>()!;
        image.Sprite = new Sprite
        {
            Name = "s",
            Texture = new Texture("t", 100, 100),
            Width = 80,
            Height = 80,
            Density = 2,
            Border = border,
            EdgesRepeat = repeats,
        };
        return image;
    }
}
