namespace Quorel;

/// <summary>
/// Lets a camera float: it swings softly from one place near its own to another, each far enough from the last to be noticed.
/// </summary>
internal sealed class CameraSway
{
    private const int Tries = 1999;

    private Vector2 least, most, now, start, target;
    private float distance, duration, time;
    private bool isEnding;

    public bool IsRunning { get; private set; }

    /// <param name="least">How far a swing goes at least, and</param>
    /// <param name="most">at most, to either side. Nothing at least ends the floating at once.</param>
    /// <param name="seconds">What a swing takes.</param>
    public void Start(Vector2 least, Vector2 most, float seconds)
    {
        IsRunning = least != Vector2.Zero;
        if (!IsRunning) return;
        this.least = least = Vector2.Min(least, most);
        this.most = most;
        now = start = Vector2.Zero;
        target = new(Dice.Range(least.X, most.X), Dice.Range(-least.Y, most.Y));
        distance = 2 * least.Length();
        duration = seconds;
        time = 0;
    }

    /// <summary>Swings back to the middle and stays there.</summary>
    public void Stop(float seconds)
    {
        start = now;
        target = Vector2.Zero;
        time = 0;
        duration = seconds;
        isEnding = true;
    }

    /// <summary>How far from its place the camera is in this frame.</summary>
    public Vector2 Next()
    {
        if (!IsRunning) return Vector2.Zero;
        time += Clock.FrameTime;
        now = start + (target - start) * EventCameraController.Easing(
            MathF.Min(time, duration), duration, EventCameraController.CURVE.EASE_INOUT);
        if (time <= duration) return now;
        start = now;
        if (isEnding) IsRunning = isEnding = false;
        else ChooseTarget();
        return now;
    }

    private void ChooseTarget()
    {
        time = 0;
        for (int i = 0; i < Tries; i++)
        {
            target = new(Choose(least.X, most.X), Choose(least.Y, most.Y));
            if (Vector2.Distance(now, target) > distance) return;
        }
        SystemLog.OutputLogWarning("ループ抜けなかったです…");
        target = Vector2.Zero;
    }

    private static float Choose(float least, float most)
    {
        float reach = Dice.Range(least, most);
        return Dice.Range(0, 9) <= 4 ? reach : -reach;
    }
}
