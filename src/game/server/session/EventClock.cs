namespace Quorel;

/// <summary>The clock of the land of events: all players of a language share its days, wherever they live.</summary>
public static class EventClock
{
    /// <summary>Date and time at the server's last word.</summary>
    public static DateTime Now => At(ServerInfoManager.Instance.last_server_utime);

    public static DateTime At(long unix_time) => DateTime.UnixEpoch.AddSeconds(unix_time)
        .AddHours(GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? 9 : -5);
}
