namespace Quorel.Engine;

/// <summary>
/// Watches the place of the last click. Whoever clicks twice means what lay there at the first click, not what has come in its
/// place before he could see it; whoever goes on clicking is answered after a moment.
/// </summary>
internal static class LastClick
{
    /// <summary>Two seconds, in which the place is watched.</summary>
    private const int WatchFrames = 2 * Clock.StepsPerSecond;

    /// <summary>0.4 s, which a double click takes from one press to the other.</summary>
    private const int DoubleFrames = 2 * Clock.StepsPerSecond / 5;

    /// <summary>0.2 s: nobody answers sooner to what has only just come.</summary>
    private const int SeenFrames = Clock.StepsPerSecond / 5;

    /// <summary>When the finger went down, and when something new came there.</summary>
    private static int pressed = -WatchFrames, changed;

    private static Vector2 place;
    private static Component? target, now;

    /// <summary>Whether the target has been destroyed; it isn't held then, as it would hold the whole place that was left.</summary>
    private static bool isGone;

    /// <summary>Whether a touch at a point of the screen would be meant for something that is gone, as far as was watched.</summary>
    public static bool IsBelated(Vector2 screenPoint)
    {
        // Whoever goes on to a neighbour may have seen it all the time.
        if (Clock.Frame - pressed >= WatchFrames || !IsNear(screenPoint, place)) return false;
        bool isDouble = Clock.Frame - pressed < DoubleFrames;
        // Steps over the world are taken one after another.
        if (!isGone && IsStep(target, now)) return isDouble && !ReferenceEquals(target, now);
        return changed > pressed && (isDouble || Clock.Frame - changed < SeenFrames);
    }

    /// <summary>Whether two points of the screen are the same place for a finger: less than 30 units apart.</summary>
    public static bool IsNear(Vector2 a, Vector2 b) => Vector2.Distance(a, b) * Screen.UnitsPerPixel < 30;

    /// <summary>Notices what has come there, once a frame.</summary>
    public static void Watch()
    {
        if (Clock.Frame - pressed >= WatchFrames)
        {
            Forget();
            return;
        }
        if (target is { IsRemoved: true }) (target, isGone) = (null, true);
        var before = now;
        now = FindTarget(place);
        // People may walk past. What was hidden and is shown again is something new, too.
        if (IsStep(before, now)) return;
        if (!ReferenceEquals(now?.Object, before?.Object) || before?.LiveSince >= Clock.Frame - 1) changed = Clock.Frame;
    }

    /// <param name="clicked">What lay there when the finger went down.</param>
    public static void Set(int frame, Vector2 screenPoint, Component? clicked)
    {
        pressed = changed = frame;
        place = screenPoint;
        target = now = clicked;
        isGone = false;
    }

    public static void Forget() => Set(-WatchFrames, default, null);

    /// <summary>What a press at a point of the screen is for: something of the interface, or of the world behind it.</summary>
    /// <returns>The canvas, where a window has nothing to press.</returns>
    public static Component? FindTarget(Vector2 screenPoint)
    {
        if (PointerEvents.Hit(screenPoint) is { } hit)
            return PointerEvents.FindListener<IPointerDown>(hit) ?? PointerEvents.FindListener<IPointerClick>(hit) ?? hit.GetAbove<Canvas>();
        return Camera.Main is { } camera && Rays.Cast(camera.RayThrough(screenPoint), out var met) ? met.Collider : null;
    }

    /// <summary>Whether one follows on the other without a control, and without a window that has covered the world.</summary>
    private static bool IsStep(Component? before, Component? after) =>
        IsWorld(before) && IsWorld(after) && (before is not Canvas || after is Canvas);

    /// <summary>Whether it is no control, nor something that has gone since.</summary>
    private static bool IsWorld(Component? item) => item is null or Canvas or Collider { IsLive: true };
}
