namespace Quorel.Engine;

/// <summary>
/// Takes the devices' news from a host and deals it out to <see cref="Input"/> frame by frame: a second change of the
/// same finger or key within a frame waits for the next one, so that the quickest tap is seen.
/// </summary>
public static class Devices
{
    /// <summary>The left mouse button among the fingers.</summary>
    public const long Mouse = -1;

    /// <summary>The right mouse button: a second finger while the left one is held, and nothing by itself.</summary>
    public const long RightMouse = -3;

    private const long Keyboard = -2;

    private static readonly List<News> queue = [];

    /// <summary>The devices' own names of the fingers, by the numbers that they have here.</summary>
    private static readonly long[] sources = new long[Input.Slots];

    private static readonly Touch?[] slots = new Touch?[Input.Slots];

    private static readonly WheelPinch pinch = new();

    private static Vector2 wheel;

    private enum Change { Press, Move, Release, Cancel, KeyDown, KeyRepeat, KeyUp, Type, Compose }

    /// <param name="finger">The device's own name for the finger, or <see cref="Mouse"/>.</param>
    /// <param name="position">In pixels of the logical screen from the bottom left.</param>
    public static void Press(long finger, Vector2 position) => queue.Add(new(Change.Press, finger, position));

    /// <inheritdoc cref="Press"/>
    public static void Move(long finger, Vector2 position)
    {
        // Mice tell of many moves a frame; the last one says it all.
        if (queue.Count > 0 && queue[^1] is { Change: Change.Move } last && last.Source == finger) queue.RemoveAt(queue.Count - 1);
        queue.Add(new(Change.Move, finger, position));
    }

    /// <inheritdoc cref="Press"/>
    public static void Release(long finger, Vector2 position) => queue.Add(new(Change.Release, finger, position));

    /// <summary>Ends a touch without a click, as when the system takes the screen for itself.</summary>
    public static void Cancel(long finger) => queue.Add(new(Change.Cancel, finger, default));

    /// <param name="notches">x to the right, y away from the player.</param>
    /// <param name="position">Where the pointer is.</param>
    public static void TurnWheel(Vector2 notches, Vector2 position)
    {
        if (Input.ScrollsAt?.Invoke(position) == true) wheel += notches;
        else pinch.Add(notches.Y);
    }

    /// <param name="way">How far the window has moved on the desktop.</param>
    public static void Push(Vector2 way) => Input.Acceleration = way;

    /// <param name="isRepeat">The key is held and strikes again.</param>
    public static void KeyDown(Key key, bool isRepeat = false) =>
        queue.Add(new(isRepeat ? Change.KeyRepeat : Change.KeyDown, Keyboard, default, key));

    public static void KeyUp(Key key) => queue.Add(new(Change.KeyUp, Keyboard, default, key));

    public static void Type(string text) => queue.Add(new(Change.Type, Keyboard, default, Text: text));

    /// <summary>What an input method shows before it is settled; empty when it is settled or given up.</summary>
    public static void Compose(string text) => queue.Add(new(Change.Compose, Keyboard, default, Text: text));

    /// <summary>Ends all touches and lets go of all keys: the window has lost the player's attention.</summary>
    public static void LetGo()
    {
        queue.Clear();
        for (int finger = 0; finger < slots.Length; finger++)
        {
            if (slots[finger] is { IsWheel: false }) Cancel(sources[finger]);
        }
        Input.HeldKeys = 0;
        Input.Composition = "";
    }

    /// <summary>Brings <see cref="Input"/> to the next frame; a host calls it once before each step.</summary>
    public static void Advance()
    {
        BeginFrame();
        int kept = 0;
        for (int i = 0; i < queue.Count; i++)
        {
            if (IsBehind(kept, queue[i].Source) || !Apply(queue[i])) queue[kept++] = queue[i];
        }
        queue.RemoveRange(kept, queue.Count - kept);
        pinch.Advance(slots);
        Input.SetTouches(slots);
        ScreenKeyboard.Take();
    }

    internal static void Reset()
    {
        queue.Clear();
        Array.Clear(slots);
        pinch.Reset();
        ScreenKeyboard.Close();
        Input.Reset();
    }

    private static void BeginFrame()
    {
        for (int finger = 0; finger < slots.Length; finger++)
        {
            if (slots[finger] is not { } touch) continue;
            slots[finger] = touch.IsOver ? null : touch with { Phase = TouchPhase.Stationary };
        }
        Input.TakeKeys();
        Input.Wheel = wheel;
        wheel = Vector2.Zero;
    }

    /// <summary>Whether earlier news of the same source waits already: their order stays.</summary>
    private static bool IsBehind(int kept, long source)
    {
        for (int i = 0; i < kept; i++)
        {
            if (queue[i].Source == source) return true;
        }
        return false;
    }

    /// <returns>False when the news has to wait for the next frame.</returns>
    private static bool Apply(in News news) => news.Source == Keyboard ? ApplyKey(news) : ApplyTouch(news);

    private static bool ApplyTouch(in News news)
    {
        int finger = FingerOf(news.Source);
        if (news.Change == Change.Press) return ApplyPress(news, finger);
        if (finger >= 0 && slots[finger] is { IsOver: false } touch)
        {
            if (touch.Phase == TouchPhase.Began) return false;
            if (news.Change == Change.Cancel)
            {
                slots[finger] = touch with { Phase = TouchPhase.Cancelled };
                return true;
            }
            var phase = news.Change == Change.Release ? TouchPhase.Ended
                : news.Position != touch.Position ? TouchPhase.Moved
                : touch.Phase;
            slots[finger] = touch with { Phase = phase, Position = news.Position };
        }
        if (news.Change == Change.Move && (finger == 0 || news.Source == Mouse)) Input.Pointer = news.Position;
        return true;
    }

    private static bool ApplyPress(in News news, int finger)
    {
        if (pinch.IsActive)
        {
            pinch.Stop();
            return false;
        }
        if (finger >= 0) return slots[finger] is { IsOver: false };
        if (news.Source == RightMouse && FingerOf(Mouse) < 0) return true;
        finger = Array.IndexOf(slots, null);
        if (finger < 0) return true;
        sources[finger] = news.Source;
        slots[finger] = new Touch(finger, TouchPhase.Began, news.Position, IsRightButton: news.Source == RightMouse);
        if (finger == 0) Input.Pointer = news.Position;
        return true;
    }

    /// <summary>One key a frame, and text only before it: so an editor never mixes up their order.</summary>
    private static bool ApplyKey(in News news)
    {
        uint bit = 1u << (int)news.Key;
        switch (news.Change)
        {
            case Change.KeyDown when news.Key is Key.Shift or Key.Alt:
                Input.HeldKeys |= bit;
                return true;
            case Change.KeyDown or Change.KeyRepeat:
                if (Input.Pressed != Key.None) return news.Change == Change.KeyRepeat;
                Input.Pressed = news.Key;
                Input.HeldKeys |= bit;
                return true;
            case Change.KeyUp:
                if (Input.Pressed == news.Key) return false;
                Input.HeldKeys &= ~bit;
                return true;
            default:
                if (Input.Pressed != Key.None) return false;
                if (news.Change == Change.Type) Input.Text += news.Text;
                else Input.Composition = news.Text;
                return true;
        }
    }

    private static int FingerOf(long source)
    {
        for (int finger = 0; finger < slots.Length; finger++)
        {
            if (slots[finger] is { IsWheel: false } && sources[finger] == source) return finger;
        }
        return -1;
    }

    private readonly record struct News(Change Change, long Source, Vector2 Position, Key Key = default, string Text = "");
}
