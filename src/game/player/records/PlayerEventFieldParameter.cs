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
        var midnight = TimeSupervision.GetDateTime(open_time).Date.AddDays(1);
        mNextInitializeTime = new DateTimeOffset(midnight).ToUnixTimeSeconds();
    }

    public void Close()
    {
        Initialize();
        mIsClosed = true;
    }

    /// <summary>Whether the field's day is over.</summary>
    public readonly bool ResetField(long now) => mNextInitializeTime < now;
}
