/*
 * Photographs tiny models and checks names, sizes and single pixels of the resulting sprites. The
 * constructor writes the models that the tests share, and each test adds its own list of photos
 * before it builds. SheetOf joins a stored sheet with its texture, and AcrossTheMiddle turns a
 * sprite into five zeros and ones, which tell a broad shape from a slim one.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Pictures that are taken of models, on a small world in a folder of its own.</summary>
public sealed class PhotoKindTests : ContentTest
{
    /// <summary>
    /// xUnit makes a new object for each test, so these files are written again before each one.
    /// The hat is 5 wide and the ball 2: were the hat still counted when the picture is framed, the
    /// ball would shrink and miss the outer places that the atlas test expects to be filled.
    /// </summary>
    public PhotoKindTests()
    {
        Write("models/toys/post.xml", """
            <model>
              <node name="Foot"><box size="0.2 1 0.2" at="0 0.5 0" colour="leaf"/></node>
              <node name="Head">
                <ball radius="1" at="0 2 0" colour="coral"/>
                <node name="Hat"><box size="5 0.5 0.5" at="0 3 0" colour="sky"/></node>
              </node>
            </model>
            """);
        Write("models/toys/stick.xml", """<model><node name="Head"><box size="0.1 0.6 0.1" at="0 0.3 0"/></node></model>""");
    }

    [Fact]
    public void AnAtlasShowsOnePartOfEachModelAndNothingElse()
    {
        Write("pictures/faces.photos", """
            <photos atlas="Icons/Faces" size="100 100" of="Head" without="Hat">
              <photo name="1" model="toys/post"/>
              <photo name="2" model="toys/post" of="Foot"/>
              <photo name="3" model="toys/pole"/>
              <photo name="4" model="toys/torn"/>
            </photos>
            """);
        Write("models/toys/torn.xml", "<model>");
        var output = Build(new PhotoKind());
        Assert.Equal("pictures/faces.photos:4: there is no models/toys/pole.xml", Assert.Single(output.Faults));
        // The order of the assets is compared too, not just their paths.
        Assert.Equal(["Icons/Faces", "Icons/Faces", "Icons/Materials/Faces"], output.Assets.Select(static a => a.Path));
        var sheet = SheetOf(output, "Icons/Faces");
        Assert.Equal(["1", "2"], sheet.Sprites.Select(static s => s.Name));
        // A ball is as wide as it is high, and reaches the margins on both sides; a post stays slim.
        Assert.Equal([0, 1, 1, 1, 0], AcrossTheMiddle(sheet.Sprites[0]));
        Assert.Equal([0, 0, 1, 0, 0], AcrossTheMiddle(sheet.Sprites[1]));
    }

    [Fact]
    public void AFolderHoldsWholeFiguresAtOneScale()
    {
        Write("pictures/toys.photos", """
            <photos folder="toys" size="200 300"><photo name="stick" model="toys/stick"/></photos>
            """);
        var output = Build(new PhotoKind());
        Assert.Empty(output.Faults);
        var sprite = Assert.Single(SheetOf(output, "toys/stick").Sprites);
        // Pixels divided by density give the size that was asked for, so the check holds whatever
        // density the build picks.
        Assert.Equal((200f, 300f), (sprite.Width / sprite.Density, sprite.Height / sprite.Density));
        Assert.Equal([0, 0, 1, 0, 0], AcrossTheMiddle(sprite));
    }

    /// <summary>Through a gap between two triangles the far side would be seen, with a spot of ink round it.</summary>
    [Fact]
    public void ASmoothSurfaceHasNoSpots()
    {
        // Several turns are tried because a gap might show from one side and not from another.
        int[] turns = [0, 7, 14, 21, 28, 35];
        Write("models/toys/ball.xml", """<model><ball radius="1" colour="sky"/></model>""");
        Write("pictures/balls.photos", $"""
            <photos atlas="Balls" size="200 200">
              {string.Concat(turns.Select(static turn => $"""<photo name="{turn}" model="toys/ball" turn="{turn}"/>"""))}
            </photos>
            """);
        foreach (var ball in SheetOf(Build(new PhotoKind()), "Balls").Sprites)
        {
            // Just the middle half of the picture is searched, as the ball's outline is itself
            // drawn in ink. For a ball 200 wide, x runs from 50 to 149; the corners of that square
            // are about 0.35 of the width from the centre, clear of the rim.
            int width = ball.Width / 2, height = ball.Height / 2, left = ball.X + width / 2, top = ball.Y + height / 2;
            var middle = Enumerable.Range(0, width * height).Select(i => (X: left + i % width, Y: top + i / width));
            // Ink has little blue.
            Assert.DoesNotContain(middle, at => ball.Texture.Pixels![(at.Y * ball.Texture.Width + at.X) * 4 + 2] < 128);
        }
    }

    /// <summary>Where a sprite is filled, at five places from left to right.</summary>
    private static IEnumerable<int> AcrossTheMiddle(Sprite sprite) => new[] { 0.02f, 0.2f, 0.5f, 0.8f, 0.98f }.Select(part =>
    {
        // Reads the alpha byte in the row at half height. In a sprite 100 wide the places are x 2,
        // 20, 50, 80 and 98, the outer two being in the margins.
        int x = sprite.X + (int)(sprite.Width * part), y = sprite.Y + sprite.Height / 2;
        return sprite.Texture.Pixels![(y * sprite.Texture.Width + x) * 4 + 3] > 0 ? 1 : 0;
    });

    private static SpriteSheet SheetOf(ContentOutput output, string path)
    {
        byte[] Data(AssetKind kind) => output.Assets.Single(a => a.Kind == kind && a.Path == path).Data;
        return PictureFile.ReadSheet(Data(AssetKind.Sheet), PictureFile.ReadTexture(path, Data(AssetKind.Texture)));
    }
}
