namespace Quorel;

/// <summary>
/// A timer of whole seconds, and the ways between Unix time and the player's calendar. <see cref="ServerInfo"/> carries the
/// server's time on with one.
/// </summary>
public sealed class TimeSupervision
{
    private DateTime mCheckStartTime;
    private int mSeconds;
    private int mOffsetSeconds;

    private TimeSupervision() { }

    /// <summary>Makes a timer that counts from now on, until <see cref="TimeManager.Remove"/>.</summary>
    public static TimeSupervision Create()
    {
        var timer = new TimeSupervision();
        timer.Initialize();
        TimeManager.Add(timer);
        return timer;
    }

    public void Initialize()
    {
        mCheckStartTime = Clock.UtcNow;
        mOffsetSeconds = 0;
    }

    public void Update() => mSeconds = mOffsetSeconds + (int)(Clock.UtcNow - mCheckStartTime).TotalSeconds;

    /// <summary>The count as of this frame.</summary>
    public int GetSeconds() => mSeconds;

    public void ResetCheckTime()
    {
        mCheckStartTime = Clock.UtcNow;
        mSeconds = 0;
    }

    /// <summary>Sets what is added to the count from the next frame on.</summary>
    public void SetOffsetSeconds(int offset) => mOffsetSeconds = offset;

    public static long GetUnixTime() => (long)GetUnixTimeOfDouble();

    public static double GetUnixTimeOfDouble() => (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The player's date and time at a Unix time.</summary>
    public static DateTime GetDateTime(long unix_time) => GetDateTime((double)unix_time);

    /// <inheritdoc cref="GetDateTime(long)"/>
    public static DateTime GetDateTime(double unix_time) => DateTime.UnixEpoch.AddSeconds(unix_time).ToLocalTime();
}
