namespace Quorel.Engine;

/// <summary>
/// What the player does, as it stands in this frame: touches, pointer, wheel, keys and text. Every change can be seen for
/// one whole frame; <see cref="Devices"/> holds back what came too quickly for that.
/// </summary>
public static class Input
{
    public const int Slots = 10;

    private static readonly Touch[] touches = new Touch[Slots];
    private static int touchCount;

    /// <summary>The fingers on the screen by their numbers; the left mouse button is finger 0.</summary>
    public static ReadOnlySpan<Touch> Touches => touches.AsSpan(0, touchCount);

    /// <summary>Where the mouse points, or where a finger last touched, also while nothing is pressed.</summary>
    public static Vector2 Pointer { get; internal set; }

    /// <summary>Notches that the wheel turned over something that scrolls: x to the right, y away from the player.</summary>
    public static Vector2 Wheel { get; internal set; }

    /// <summary>The way that the window was last pushed: a desktop's stand-in for a device that feels itself moved.</summary>
    public static Vector2 Acceleration { get; internal set; }

    /// <summary>
    /// Tells whether something under a point of the screen scrolls by itself. The wheel then moves that; elsewhere it
    /// acts as a pinch of two fingers.
    /// </summary>
    public static Func<Vector2, bool>? ScrollsAt { get; set; }

    /// <summary>What was typed in this frame. In a frame with text and a pressed key, the text came first.</summary>
    public static string Text { get; internal set; } = "";

    /// <summary>What an input method has composed so far and may still change; shown at the caret, underlined.</summary>
    public static string Composition { get; internal set; } = "";

    /// <summary>
    /// The rectangle (logical pixels from the bottom left) in which somebody edits text; none when nobody does. Text
    /// comes only while it is set, and input methods open their lists beside it.
    /// </summary>
    public static (Vector2 Min, Vector2 Max)? TextArea { get; set; }

    /// <summary>The key that went down in this frame, or that repeats while held; at most one a frame.</summary>
    public static Key Pressed { get; internal set; }

    internal static uint HeldKeys { get; set; }

    public static bool IsPressed(Key key) => Pressed == key;

    public static bool IsHeld(Key key) => (HeldKeys & 1u << (int)key) != 0;

    /// <summary>Hides this frame's key and text from all who ask later, as a field being edited does.</summary>
    public static void TakeKeys()
    {
        Pressed = Key.None;
        Text = "";
    }

    internal static void SetTouches(ReadOnlySpan<Touch?> slots)
    {
        touchCount = 0;
        foreach (var slot in slots)
        {
            if (slot is { } touch) touches[touchCount++] = touch;
        }
    }

    internal static void Reset()
    {
        touchCount = 0;
        Pointer = Wheel = Acceleration = Vector2.Zero;
        Composition = "";
        TextArea = null;
        ScrollsAt = null;
        HeldKeys = 0;
        TakeKeys();
    }
}
