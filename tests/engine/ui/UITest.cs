/*
 * Drives input without real hardware: Down, MoveTo and Up hand a finger's state to Devices in
 * pixels, then run Frame so that the scene reacts before the test goes on. Device state is static
 * and would outlive a test, so it is reset before the canvas is made and again after the scene is
 * disposed of.
 */
namespace Quorel.Tests.Engine;

/// <summary>A test with an empty canvas that is played by hand: points count in UI units from the canvas's centre.</summary>
public abstract class UITest : SceneTest
{
    protected UITest()
    {
        Devices.Reset();
        Canvas = SceneObject.Create("Canvas").Add<Canvas>();
    }

    protected Canvas Canvas { get; }

    public override void Dispose()
    {
        base.Dispose();
        Devices.Reset();
        PointerEvents.Reset();
        GC.SuppressFinalize(this);
    }

    protected static SceneObject Box(SceneObject parent, string name, float x, float y, float width, float height)
    {
        var item = SceneObject.Create(name, parent);
        var rect = item.AddRect();
        rect.AnchoredPosition = new(x, y);
        rect.Size = new(width, height);
        return item;
    }

    protected SceneObject Area(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var item = Box(parent ?? Canvas.Object, name, x, y, width, height);
        item.Add<Image>();
        return item;
    }

    /// <summary>
    /// Shifts the origin from the centre to a corner, then scales units to pixels: (0, 0) becomes
    /// (720, 405), and (-480, -270) becomes (0, 0).
    /// </summary>
    protected static Vector2 Pixel(float x, float y) => (new Vector2(x, y) + new Vector2(480, 270)) * 1.5f;

    protected static void Frame()
    {
        // Input advances first, so that the frames run next work with the press, move or release
        // just made.
        Devices.Advance();
        Frames();
    }

    protected static void Down(float x, float y, int finger = 1)
    {
        Devices.Press(finger, Pixel(x, y));
        Frame();
    }

    protected static void MoveTo(float x, float y, int finger = 1)
    {
        Devices.Move(finger, Pixel(x, y));
        Frame();
    }

    protected static void Up(float x, float y, int finger = 1)
    {
        Devices.Release(finger, Pixel(x, y));
        Frame();
    }

    protected static void Tap(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }
}
