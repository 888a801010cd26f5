namespace Quorel.Engine;

/// <summary>
/// Runs the game frame by frame: news of the devices, pointer events, the scene's steps, drawing. The desktop's host
/// does so in a window 30 times a second, the headless one whenever it is told.
/// </summary>
public abstract class Host
{
    /// <summary>Seconds by which the device's clock may leap between two frames before the game is told.</summary>
    private const double Leap = 5;

    private DateTime? lastFrame;

    /// <summary>One whole frame.</summary>
    public void Step()
    {
        Clock.Advance();
        PollDevices();
        NoticeLeap();
        Scene.Step(PointerEvents.Dispatch);
        Draw();
    }

    /// <summary>Brings touches, keys and typed text up to date.</summary>
    protected abstract void PollDevices();

    protected abstract void Draw();

    /// <summary>To be called when time has passed that the game knows of, or that is none of its own.</summary>
    protected internal void ForgetTime() => lastFrame = null;

    /// <summary>
    /// Nobody tells a program that the machine has slept, or that its clock was set. For the game either is as if it had been
    /// put aside meanwhile.
    /// </summary>
    private void NoticeLeap()
    {
        var now = Clock.UtcNow;
        bool hasLeapt = lastFrame is { } before && Math.Abs((now - before).TotalSeconds) > Leap;
        lastFrame = now;
        if (!hasLeapt) return;
        Broadcast.Pause(true);
        Broadcast.Pause(false);
    }
}
