namespace Quorel.Engine;

/// <summary>Game time. It moves in whole steps of 1/30 s times the time scale and never catches up lost time.</summary>
public static class Clock
{
    public const int StepsPerSecond = 30;

    private static double time;

    /// <summary>How fast game time runs against the steps: 1, or 1.5 for a player in a hurry.</summary>
    public static float TimeScale { get; set; } = 1;

    /// <summary>Length of the current frame in seconds of game time.</summary>
    public static float FrameTime => TimeScale / StepsPerSecond;

    /// <summary>Seconds of game time since the start, the same during a whole frame.</summary>
    public static float Time => (float)time;

    /// <summary>Number of the current frame.</summary>
    public static int Frame { get; private set; }

    /// <summary>The device's clock; a headless host replaces it to play through days in seconds.</summary>
    public static Func<DateTime> DeviceUtc { get; set; } = () => DateTime.UtcNow;

    public static DateTime UtcNow => DeviceUtc();

    internal static void Advance()
    {
        Frame++;
        time += FrameTime;
    }

    internal static void Reset()
    {
        time = 0;
        Frame = 0;
        TimeScale = 1;
        DeviceUtc = () => DateTime.UtcNow;
    }
}
