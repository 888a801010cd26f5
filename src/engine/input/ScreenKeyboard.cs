namespace Quorel.Engine;

/// <summary>
/// A bar over the window in which the player types a line, as phones have it. While it is open it takes all keys.
/// Enter ends it as done, Escape as cancelled.
/// </summary>
public static class ScreenKeyboard
{
    private static readonly TextEditing editing = new();

    public static bool IsOpen { get; private set; }

    /// <summary>Whether the last use ended with Enter; stays so until it is opened again.</summary>
    public static bool IsDone { get; private set; }

    /// <summary>Whether the last use ended with Escape.</summary>
    public static bool IsCancelled { get; private set; }

    public static string Text => editing.Text;

    /// <summary>Place of the caret among the characters.</summary>
    public static int Caret => editing.Caret;

    /// <param name="text">What stands in the bar at first.</param>
    /// <param name="limit">Most characters that may be typed; 0 for no limit.</param>
    /// <param name="kind">Which characters may be typed.</param>
    public static void Open(string text = "", int limit = 0, InputKind kind = InputKind.Any)
    {
        editing.Kind = kind;
        editing.Text = text;
        editing.Limit = limit;
        IsOpen = true;
        IsDone = IsCancelled = false;
    }

    /// <summary>Puts the bar away; counts as cancelled.</summary>
    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        IsCancelled = true;
    }

    /// <summary>Takes the frame's keys before anybody else asks for them.</summary>
    internal static void Take()
    {
        if (!IsOpen) return;
        editing.Take();
        if (Input.IsPressed(Key.Escape)) Close();
        if (Input.IsPressed(Key.Enter))
        {
            IsOpen = false;
            IsDone = true;
        }
        Input.TakeKeys();
    }
}
