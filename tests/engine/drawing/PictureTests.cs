/*
 * Renders small scenes through OpenGL into a hidden window and compares single pixels with the
 * expected colours. The constructor opens the window and then the renderer. WindowCamera or
 * WorldCamera sets the view, Window and Model place things in it, and Draw renders them and
 * returns a function that looks up colours. Points are chosen by hand to lie well inside one shape
 * or in an overlap.
 */
using Quorel.Desktop;
using static SDL.SDL3;

namespace Quorel.Tests.Engine;

/// <summary>Looks at real pictures, drawn without a display.</summary>
public sealed class PictureTests : SceneTest
{
    private const int Width = 480, Height = 270;

    /// <summary>
    /// Pure colours come back as bytes 0 or 255, which divide to exactly 0 or 1, so they can be
    /// compared without a tolerance.
    /// </summary>
    private static readonly Colour red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1), black = new(0, 0, 0);

    private readonly GameWindow window;
    private readonly SceneRenderer renderer;

    public PictureTests()
    {
        try
        {
            window = new GameWindow("pictures", Width, Height, isShown: false);
        }
        catch (DesktopException reason)
        {
            // Where no window can be opened the test is skipped, not failed. Skip throws by
            // itself; the throw below shows the compiler that the constructor doesn't go on
            // without a window.
            Assert.Skip(reason.Message);
            throw;
        }
        // The window comes first, as SDL looks up OpenGL functions for a context that exists.
        renderer = new SceneRenderer(static name => SDL_GL_GetProcAddress(name));
    }

    public override void Dispose()
    {
        base.Dispose();
        // The renderer lets go of its OpenGL objects while the window is still there.
        renderer.Dispose();
        window.Dispose();
    }

    [Fact]
    public void AModelStandsBetweenTwoWindows()
    {
        var camera = WindowCamera();
        // Red covers x from -300 to 300, blue from -400 to 0 and the cube from -100 to 100. At
        // (-50, 0) the three overlap and blue, the front window, must win; at (-50, 80) blue has
        // ended and the cube shows.
        Window("UI_CANVAS_05", new(0, 0), new(600, 400), red);
        Window("UI_CANVAS_04", new(-200, 0), new(400, 100), blue);
        var cube = Model(Cube(green), "Flat", new(0, 0, 0), 200);
        cube.SortingLayer = "UI_CANVAS_05_3D";
        // The camera draws just the UI layer, so the cube would be missing without this.
        cube.Object.Layer = camera.Object.Layer;

        var seen = Draw();
        Assert.Equal(black, seen(-400, 150));
        Assert.Equal(red, seen(-200, 150));
        Assert.Equal(green, seen(50, 0));
        Assert.Equal(green, seen(-50, 80));
        Assert.Equal(blue, seen(-50, 0));

        // Windows alone take a shorter way to the screen.
        cube.Object.IsActive = false;
        seen = Draw();
        Assert.Equal(red, seen(50, 0));
        Assert.Equal(blue, seen(-50, 0));
        renderer.Render(Width * 2, Height);
        // The picture keeps 16 to 9: 270 rows allow 480 columns, however wide the window is.
        Assert.Equal((Width, Height), (renderer.PictureWidth, renderer.PictureHeight));
    }

    [Fact]
    [Provokes("画質指定が不正です.")]
    public void ALowerQualityDrawsFewerPixelsButNeverMoreThanTheWindowHas()
    {
        try
        {
            GameSystem.SetImageQuality(DefineCommon.IMAGE_QUALITY.LOW);
            // NONE is refused with an error, and the limit set by LOW stays in force.
            GameSystem.SetImageQuality(DefineCommon.IMAGE_QUALITY.NONE);
            renderer.Render(1920, 1200);
            // In 1920 by 1200 a picture of 16 to 9 would have 1080 rows; the limit brings it down
            // to 540.
            Assert.Equal((960, 540), (renderer.PictureWidth, renderer.PictureHeight));
            renderer.Render(Width, Height);
            Assert.Equal((Width, Height), (renderer.PictureWidth, renderer.PictureHeight));
        }
        finally
        {
            // The limit is static and would otherwise shrink the pictures of later tests.
            Screen.MostRows = int.MaxValue;
        }
    }

    [Fact]
    public void AFigureStandsBeforeAndBehindFurniture()
    {
        WorldCamera();
        // A board whose right half, seen from the front, is cut out.
        var board = Model(Quad(new("board", 2, 1, [255, 0, 0, 255, 0, 0, 0, 0])), "CutOut", new(0, 0, 0), 4);
        // The number sets when the board is drawn, but depth still decides what hides what: the
        // green cube at z = 1 stays before it and the blue ones at z = -1 behind.
        board.SortingOrder = 3;
        Model(Cube(green), "Flat", new(1.2f, 0.8f, 1), 0.6f);
        Model(Cube(blue), "Flat", new(1.2f, -0.8f, -1), 0.6f);
        Model(Cube(blue), "Flat", new(-1.2f, -0.8f, -1), 0.6f);

        var seen = Draw();
        Assert.Equal(red, seen(-120, 0));
        Assert.Equal(black, seen(120, 0));
        Assert.Equal(green, seen(-120, 80));
        Assert.Equal(red, seen(-120, -80));
        // The second blue cube shows through the cut-out half, so those pixels must not have left
        // any depth behind.
        Assert.Equal(blue, seen(120, -80));

        // Draw has already rendered this scene once, so whatever is set up on first use is there;
        // a further frame must allocate nothing on this thread.
        long before = GC.GetAllocatedBytesForCurrentThread();
        renderer.Render(Width, Height);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void APhotoShowsTheMomentInWhichItIsTaken()
    {
        var camera = WorldCamera();
        var cube = Model(Cube(green), "Flat", new(1, 1, 0), 0.5f);
        var target = new RenderTexture("photo", 256, 256);
        camera.Target = target;
        // Of 256 rows the viewport starts at 0.21875 * 256 = 56 and takes 0.5625 * 256 = 144, the
        // part that is read below.
        camera.Viewport = new(0, 0.21875f, 1, 0.5625f);
        camera.Clear = CameraClear.DepthOnly;
        camera.Enabled = false;
        camera.Render();
        cube.Object.Position = new(-1, -1, 0);
        camera.Render();

        // What was drawn before stays where only the depth is wiped. The photo is upright: its top row comes first.
        var photo = target.Read(0, 56, 256, 144);
        Assert.Equal((256, 144), (photo.Width, photo.Height));
        // A unit is about 28 pixels here, as 144 rows stand for the 540 of the picture. The first
        // cube, at x = 1 and y = 1, is therefore up and to the left of the middle.
        Assert.Equal(green, At(photo, 128 - 27, 72 - 27));
        Assert.Equal(green, At(photo, 128 + 27, 72 + 27));
        Assert.Equal(black, At(photo, 128 + 27, 72 - 27));
        Assert.Equal([0x89, (byte)'P', (byte)'N', (byte)'G'], photo.ToPng()[..4]);
    }

    private static Camera WindowCamera()
    {
        var item = SceneObject.Create("window camera");
        item.Position = new(0, 0, -500);
        item.Layer = Layers.UI;
        var camera = item.Add<Camera>();
        camera.IsOrthographic = true;
        // Half the height, so the view is 540 units high and 960 wide.
        camera.OrthographicSize = 270;
        camera.LayerMask = 1 << Layers.UI;
        return camera;
    }

    /// <summary>Looks from the front, as the cameras of the world do: +x is on the left. A unit is 106 of the picture.</summary>
    private static Camera WorldCamera()
    {
        var item = SceneObject.Create("world camera");
        item.Position = new(0, 0, 10);
        item.LocalAngles = new(0, 180, 0);
        var camera = item.Add<Camera>();
        camera.FieldOfView = 28.56f;
        return camera;
    }

    private static void Window(string sortingLayer, Vector2 place, Vector2 size, Colour colour)
    {
        var canvas = SceneObject.Create(sortingLayer).Add<Canvas>();
        canvas.Object.Layer = Layers.UI;
        canvas.SortingLayer = sortingLayer;
        var image = SceneObject.Create("area", canvas.Object).Add<Image>();
        image.Rect.AnchoredPosition = place;
        image.Rect.Size = size;
        image.Colour = colour;
    }

    private static MeshRenderer Model(Mesh mesh, string shader, Vector3 place, float scale)
    {
        var item = SceneObject.Create("model");
        item.Position = place;
        item.LocalScale = new(scale);
        var renderer = item.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        // The new material replaces that of the mesh, so its picture has to be carried over or the
        // board would lose its cut-out.
        renderer.Material = new Material("", shader) { MainTexture = mesh.Materials[0].MainTexture };
        return renderer;
    }

    private static Mesh Cube(Colour colour)
    {
        var corners = new MeshVertex[8];
        for (int i = 0; i < 8; i++)
        {
            // The bits of i are x, y and z: 5 is 101 in binary and gives (1, 0, 1), moved to (0.5,
            // -0.5, 0.5) so that the cube lies around its own middle.
            var place = new Vector3(i & 1, i >> 1 & 1, i >> 2) - new Vector3(0.5f);
            corners[i] = new() { Position = place, Normal = Vector3.Normalize(place), Colour = colour.ToBytes() };
        }
        return new("cube", corners,
        [
            0, 2, 3, 0, 3, 1, 5, 7, 6, 5, 6, 4, 4, 6, 2, 4, 2, 0,
            1, 3, 7, 1, 7, 5, 2, 6, 7, 2, 7, 3, 4, 0, 1, 4, 1, 5,
        ]);
    }

    private static Mesh Quad(Texture picture)
    {
        // It faces +z, where the camera stands, so that its left is at +x.
        var corners = new MeshVertex[4];
        for (int i = 0; i < 4; i++)
        {
            var uv = new Vector2(i & 1, i >> 1);
            corners[i] = new() { Position = new(0.5f - uv.X, uv.Y - 0.5f, 0), UV = uv, Colour = uint.MaxValue };
        }
        var mesh = new Mesh("quad", corners, [0, 2, 3, 0, 3, 1]);
        mesh.Materials[0].MainTexture = picture;
        return mesh;
    }

    /// <summary>Draws the scene; the answer gives the colour at a point counted in window units from the middle, y up.</summary>
    private Func<int, int, Colour> Draw()
    {
        renderer.Render(Width, Height);
        var picture = new Texture("picture", Width, Height, renderer.ReadPixels());
        // Two units make a pixel and rows run downwards: (0, 0) becomes (240, 135). The range is
        // -480 to 479 across and -269 to 270 up.
        return (x, y) => At(picture, (x + 480) / 2, (270 - y) / 2);
    }

    private static Colour At(Texture picture, int x, int y)
    {
        // Four bytes a pixel, row after row. An x beyond the width would read on into the next row
        // unnoticed.
        var pixel = picture.Pixels!.AsSpan((y * picture.Width + x) * 4, 4);
        return new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }
}
