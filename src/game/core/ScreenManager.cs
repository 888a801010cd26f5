namespace Quorel;

/// <summary>
/// The two measures of the screen: pixels of the logical screen, 1440 × 810 from the bottom left, as touches and cameras have
/// them, and UI-screen units, 960 × 540 from the top left. The host fits the whole picture into the window.
/// </summary>
public static class ScreenManager
{
    public static float GetWidth() => Screen.Width;

    public static float GetHeight() => Screen.Height;

    /// <summary>A place in pixels, in UI-screen units.</summary>
    public static Vector2 GetUIScreenPos(float x, float y) => new Vector2(x, Screen.Height - y) * Screen.UnitsPerPixel;

    /// <summary>A size in UI-screen units, in pixels.</summary>
    public static Vector2 GetUIScreenSize(float x, float y) => new Vector2(x, y) / Screen.UnitsPerPixel;
}
