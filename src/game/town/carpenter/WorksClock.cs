namespace Quorel;

/// <summary>
/// Counts down to the end of a site's work. That may come to lie at another time, as when a device's clock is set right.
/// </summary>
internal sealed class WorksClock
{
    private long shown = -1;
    private int site;

    /// <summary>Whole seconds that are left; 0 when the work is over.</summary>
    public long Left => Math.Max(
        0, PlayerManager.GetPlayerDataManager()!.GetBuildingParam(site).mTimeEnd - ServerInfoManager.Instance.present_utime);

    public void Follow(int anchor_id)
    {
        site = anchor_id;
        shown = -1;
    }

    /// <summary>To be called once a frame.</summary>
    /// <returns>Whether another second has begun.</returns>
    public bool Step()
    {
        long left = Left;
        if (left == shown) return false;
        shown = left;
        return true;
    }
}
