namespace Quorel;

/// <summary>A field of the world that opens for some hours, once a day.</summary>
[SavedRecord]
public struct PlayerEventFieldParameter
{
    public bool mIsOpen;
    public bool mIsClosed;
    public long mOpenTime;
    public long mCloseTime;

    /// <summary>From then on the field can be opened anew.</summary>
    public long mNextInitializeTime;

    public void Initialize()
    {
        mIsOpen = false;
        mIsClosed = false;
        mOpenTime = -1;
        mCloseTime = -1;
    }

    /// <summary>Opens the field; the day after begins with the player's midnight.</summary>
    public void Open(long open_time, long close_time)
    {
        mIsOpen = true;
        mIsClosed = false;
        mOpenTime = open_time;
        mCloseTime = close_time;
        mNextInitializeTime = MidnightAfter(open_time, 1);
    }

    public void Close()
    {
        Initialize();
        mIsClosed = true;
    }

    /// <summary>Whether the field's day is over.</summary>
    public readonly bool ResetField(long now) => mNextInitializeTime < now;

    /// <summary>A field that was opened later than tomorrow was opened today.</summary>
    internal void ComeBackFromFuture(long now)
    {
        if (mNextInitializeTime > MidnightAfter(now, 2)) mNextInitializeTime = MidnightAfter(now, 1);
    }

    private static long MidnightAfter(long time, int days) =>
        new DateTimeOffset(TimeSupervision.GetDateTime(time).Date.AddDays(days)).ToUnixTimeSeconds();
}
