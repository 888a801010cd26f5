namespace Quorel;

/// <summary>
/// The measures of the screen: pixels of the logical screen, 1440 × 810 from the bottom left, as touches and cameras have them;
/// the game's area in it, the largest of 16 to 9; and UI-screen units, 960 × 540 from that area's top left. The host fits the
/// whole picture into the window.
/// </summary>
public static class ScreenManager
{
    private const float GameRate = 16f / 9;

    private static readonly ScreenInfo mInfoDevice = new(Screen.Width, Screen.Height);
    private static readonly ScreenInfo mInfo = GameAreaOf(mInfoDevice);

    /// <summary>A size in pixels, with its edges seen from its centre.</summary>
    public readonly record struct ScreenInfo(float mWidth, float mHeight)
    {
        public float mLeft => -mWidth / 2;

        public float mTop => mHeight / 2;
    }

    public static float GetWidth() => mInfo.mWidth;

    public static float GetHeight() => mInfo.mHeight;

    public static Vector2 GetSize() => new(mInfo.mWidth, mInfo.mHeight);

    public static ScreenInfo GetScreenInfoDevice() => mInfoDevice;

    /// <summary>The largest part in the middle of a surface that has a proportion: x, y, width and height from 0 to 1.</summary>
    /// <param name="rate">The part's width by its height.</param>
    public static Vector4 calcAspect(ScreenInfo surface, float rate = GameRate)
    {
        float r = surface.mWidth / surface.mHeight / rate;
        return r < 1 ? new(0, (1 - r) / 2, 1, r) : new((1 - 1 / r) / 2, 0, 1 / r, 1);
    }

    /// <summary>A place in pixels, in UI-screen units; one in a bar lies outside 960 × 540.</summary>
    public static Vector2 GetUIScreenPos(float x, float y) =>
        new Vector2(x + mInfoDevice.mLeft - mInfo.mLeft, mInfoDevice.mTop + mInfo.mTop - y) * Canvas.Reference / GetSize();

    /// <summary>A size in UI-screen units, in pixels.</summary>
    public static Vector2 GetUIScreenSize(float x, float y) => new Vector2(x, y) * GetSize() / Canvas.Reference;

    private static ScreenInfo GameAreaOf(ScreenInfo screen)
    {
        var area = calcAspect(screen);
        return new(screen.mWidth * area.Z, screen.mHeight * area.W);
    }
}
