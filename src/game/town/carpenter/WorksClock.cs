namespace Quorel;

/// <summary>Counts down to the end of a building work: by the server's clock, which the device's carries on.</summary>
internal sealed class WorksClock
{
    /// <summary>How far the server's clock is ahead of the device's.</summary>
    private double ahead;

    private long shown = -1;

    /// <summary>Whose record says when the work is over, if one does.</summary>
    private int? site;

    /// <summary>When the work is over.</summary>
    public long End { get; set; }

    /// <summary>Whole seconds that are left; 0 when the work is over.</summary>
    public long Left => Math.Max(0, End - (long)(TimeSupervision.GetUnixTimeOfDouble() + ahead));

    /// <param name="current_time">The server's time now.</param>
    public void Start(double current_time, long end_time)
    {
        ahead = current_time - TimeSupervision.GetUnixTimeOfDouble();
        End = end_time;
        shown = -1;
    }

    /// <summary>Counts down for a site. Its work may come to end at another time, as when a device's clock is set right.</summary>
    /// <inheritdoc cref="Start"/>
    public void Follow(int anchor_id, double current_time)
    {
        site = anchor_id;
        Start(current_time, EndOf(anchor_id));
    }

    /// <summary>To be called once a frame.</summary>
    /// <returns>Whether another second has begun.</returns>
    public bool Step()
    {
        if (site is { } known) End = EndOf(known);
        long left = Left;
        if (left == shown) return false;
        shown = left;
        return true;
    }

    private static long EndOf(int anchor_id) => PlayerManager.GetPlayerDataManager()!.GetBuildingParam(anchor_id).mTimeEnd;
}
