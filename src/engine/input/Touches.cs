namespace Quorel.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>
/// A finger on the screen; positions count in pixels of the logical screen from the bottom left. A finger keeps its
/// number (0 to 9, also that of its slot) until it has ended. When it ends, it may have moved since the frame before.
/// </summary>
/// <param name="IsWheel">One of the two fingers that stand for a turn of the wheel: nothing of the user interface
/// may feel it.</param>
/// <param name="IsRightButton">The right mouse button as a second finger; nor does the user interface feel that.</param>
public record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, bool IsWheel = false, bool IsRightButton = false)
{
    /// <summary>Whether this is the touch's last frame.</summary>
    public readonly bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

/// <summary>The logical display that the game sees, whatever the window is.</summary>
public static class Screen
{
    public const int Width = 1440;
    public const int Height = 810;

    /// <summary>UI units: the canvas is 960 by 540.</summary>
    public const float UnitsPerPixel = 960f / Width;

    /// <summary>A larger window is drawn with this many rows of pixels, and the picture stretched to fill it.</summary>
    public static int MostRows { get; set; } = int.MaxValue;
}
