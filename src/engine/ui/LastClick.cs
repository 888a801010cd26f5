namespace Quorel.Engine;

/// <summary>
/// Watches the place of the last click. Whoever clicks twice means what lay there at the first click, not what has come in its
/// place before he could see it; whoever goes on clicking is answered after a moment.
/// </summary>
internal static class LastClick
{
    /// <summary>Frames in which the place is watched, in which something new is seen, and which a double click takes.</summary>
    private const int WatchFrames = 60, SeenFrames = 20, DoubleFrames = 12;

    /// <summary>The same as for what is seen, while the clicks come as quickly as those of a double click.</summary>
    private const int HastyFrames = 35;

    /// <summary>Units of the screen within which a touch is one of the same place.</summary>
    private const int Nearness = 30;

    /// <summary>When the finger went down, when it last did so for nothing, and when something new came there.</summary>
    private static int pressed = -WatchFrames, repeated, changed;

    private static Vector2 place;
    private static Component? target, now;

    /// <summary>Whether the target has been destroyed; it isn't held then, as it would hold the whole place that was left.</summary>
    private static bool isGone;

    /// <summary>Whether a touch at a point of the screen would be meant for something that is gone, as far as was watched.</summary>
    public static bool IsBelated(Vector2 screenPoint)
    {
        // Whoever goes on to a neighbour may have seen it all the time.
        if (Clock.Frame - pressed >= WatchFrames || Vector2.Distance(screenPoint, place) * Screen.UnitsPerPixel >= Nearness)
            return false;
        // Steps over the world, and those back out of windows, are taken one after another.
        if (IsWayBack(target) && IsWayBack(now)) return Clock.Frame - pressed < DoubleFrames;
        if (!isGone && IsStep(target, now)) return !ReferenceEquals(target, now) && Clock.Frame - pressed < DoubleFrames;
        bool isHasty = Clock.Frame - repeated <= DoubleFrames;
        return changed > pressed && Clock.Frame - changed < (isHasty ? HastyFrames : SeenFrames);
    }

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

    /// <summary>The finger has come down there for nothing.</summary>
    public static void Repeat() => repeated = Clock.Frame;

    /// <param name="clicked">What lay there when the finger went down.</param>
    public static void Set(int frame, Vector2 screenPoint, Component? clicked)
    {
        pressed = repeated = changed = frame;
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

    private static bool IsWayBack(Component? item) => item?.Get<IWayBack>() is not null;
}
