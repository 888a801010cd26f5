namespace Quorel;

/// <summary>
/// The server's time, by which all building and growing goes: its last answer, and what the device's clock has run since.
/// </summary>
/// <param name="answered_at">The device's clock at that answer, in ticks.</param>
internal readonly struct TownClock(long answered_at)
{
    /// <summary>What the server's clock said then.</summary>
    public long LastAnswer { get; init; } = ServerInfoManager.Instance.last_server_utime;

    /// <summary>In whole seconds.</summary>
    public long Now => LastAnswer + (Clock.UtcNow.Ticks - answered_at) / TimeSpan.TicksPerSecond;
}
