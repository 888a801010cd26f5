using System.Diagnostics;

namespace Quorel;

/// <summary>What the loading of resources may take of a frame: little while somebody plays, much while everybody waits for it.</summary>
internal readonly struct FrameBudget
{
    private const double PlayingMilliseconds = 8, WaitingMilliseconds = 25;

    private readonly long start = Stopwatch.GetTimestamp();
    private readonly double milliseconds;

    public FrameBudget(bool isAwaited) => milliseconds = isAwaited ? WaitingMilliseconds : PlayingMilliseconds;

    /// <summary>Tests switch the limit off, so that what happens in a frame doesn't depend on the machine's speed.</summary>
    public static bool IsUnlimited { get; set; }

    public bool IsSpent => !IsUnlimited && Stopwatch.GetElapsedTime(start).TotalMilliseconds >= milliseconds;
}
