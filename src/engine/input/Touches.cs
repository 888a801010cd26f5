namespace Quorel.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>A finger on the screen; positions count in pixels of the logical screen from the bottom left.</summary>
public record struct Touch(int Finger, TouchPhase Phase, Vector2 Position);

/// <summary>The logical display that the game sees, whatever the window is.</summary>
public static class Screen
{
    public const int Width = 1440;
    public const int Height = 810;

    /// <summary>UI units: the canvas is 960 by 540.</summary>
    public const float UnitsPerPixel = 960f / Width;
}
