using System.Diagnostics;

namespace Quorel.Engine;

/// <summary>
/// Counts the web requests under way. A host that runs faster than real time waits for them, since they give up after
/// some seconds of game time.
/// </summary>
public static class WebActivity
{
    /// <summary>A server that stays silent longer than this is left to the request's own time limit.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    private static int pending;

    public static int Pending => Volatile.Read(ref pending);

    /// <summary>To be called when a request is sent, from any thread.</summary>
    public static void Begin() => Interlocked.Increment(ref pending);

    /// <summary>To be called exactly once when that request has ended, failed or been abandoned.</summary>
    public static void End() => Interlocked.Decrement(ref pending);

    /// <summary>Returns when no request is under way any more.</summary>
    public static void AwaitAll()
    {
        if (Pending == 0) return;
        long start = Stopwatch.GetTimestamp();
        var spinner = new SpinWait();
        while (Pending > 0 && Stopwatch.GetElapsedTime(start) < patience) spinner.SpinOnce();
    }
}
