/*
 * Builds a collage of drawings and a photographed model from small source files, then checks the
 * finished pixels. The sources must be written before Build runs, and Sheet then pairs the texture
 * and sheet stored under one path. Colour reduces a point to one letter, so a row of points can be
 * compared as a short string.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Pictures put together of drawings and photos, on a small world in a folder of its own.</summary>
public sealed class CollageKindTests : ContentTest
{
    [Fact]
    public void LayersLieOverOneAnotherAndPiecesMakeUpTheWhole()
    {
        Write("collages/ground.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 20"><rect width="40" height="20" fill="#0000FF"/></svg>""");
        Write("collages/spot.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><rect width="10" height="10" fill="#00FF00"/></svg>""");
        Write("models/post.xml", """<model tones="false"><box size="1 4 1" at="0 2 0" colour="#FF0000" vary="0"/></model>""");
        Write("models/torn.xml", "<model>");
        Write("collages/all.collage", """
            <collages folder="cards" size="40 20" density="1" pieces="Icons/Parts" cut="2 1">
              <collage name="a">
                <drawing file="ground"/>
                <photo model="post" at="10 20" size="10 20"/>
                <drawing file="spot" at="30 0"/>
                <drawing file="moon"/>
                <photo model="torn"/>
              </collage>
            </collages>
            """);
        var output = Build(new CollageKind());

        Assert.Equal("collages/all.collage:6: there is no collages/moon.svg", Assert.Single(output.Faults));
        var whole = Sheet(output, "cards/a").Sprites[0];
        // The post stands on its point, the spot hangs by its upper left corner.
        Assert.Equal("RBGB", string.Concat(Colour(whole, 10, 12), Colour(whole, 24, 12), Colour(whole, 35, 5), Colour(whole, 35, 15)));
        // The cut of 2 by 1 makes pieces 20 wide, so x 24 of the whole is x 4 of the second piece,
        // and 35 is 15.
        var pieces = Sheet(output, "Icons/Parts").Sprites;
        Assert.Equal(["a-01", "a-02"], pieces.Select(static p => p.Name));
        Assert.Equal("RBGB",
            string.Concat(Colour(pieces[0], 10, 12), Colour(pieces[1], 4, 12), Colour(pieces[1], 15, 5), Colour(pieces[1], 15, 15)));
    }

    /// <summary>Which of red, green and blue a point of a sprite has most of.</summary>
    private static char Colour(Sprite sprite, int x, int y)
    {
        // Sprite coordinates are moved by the sprite's corner in the texture, then multiplied by
        // four bytes a pixel. On a tie IndexOf takes the earlier letter.
        int at = ((sprite.Y + y) * sprite.Texture.Width + sprite.X + x) * 4;
        var pixel = sprite.Texture.Pixels.AsSpan(at, 3);
        return "RGB"[pixel.IndexOf(Math.Max(pixel[0], Math.Max(pixel[1], pixel[2])))];
    }

    private static SpriteSheet Sheet(ContentOutput output, string path)
    {
        byte[] Data(AssetKind kind) => output.Assets.Single(a => a.Kind == kind && a.Path == path).Data;
        return PictureFile.ReadSheet(Data(AssetKind.Sheet), PictureFile.ReadTexture(path, Data(AssetKind.Texture)));
    }
}
