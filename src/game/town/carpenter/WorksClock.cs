namespace Quorel;

/// <summary>Counts down to the end of a building work, by the server's clock.</summary>
internal sealed class WorksClock
{
    private double now;
    private long shown = -1;

    /// <summary>When the work is over.</summary>
    public long End { get; set; }

    /// <summary>Whole seconds that are left; 0 when the work is over.</summary>
    public long Left => Math.Max(0, End - (long)now);

    /// <param name="current_time">The server's time now.</param>
    public void Start(double current_time, long end_time)
    {
        now = current_time;
        End = end_time;
        shown = -1;
    }

    /// <summary>To be called once a frame.</summary>
    /// <returns>Whether another second has begun.</returns>
    public bool Step()
    {
        now += Clock.FrameTime;
        if (Left == shown) return false;
        shown = Left;
        return true;
    }
}
