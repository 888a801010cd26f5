using System.Diagnostics;

namespace Quorel.Bench;

/// <summary>How long something takes, in milliseconds, and what it usually allocates on this thread.</summary>
internal sealed record Measurement(double Median, double Worst, long Bytes)
{
    public static Measurement Of(int times, Action action) => OfBoth(times, action, null).First;

    /// <summary>Measures two actions that take turns.</summary>
    public static (Measurement First, Measurement Second) OfBoth(int times, Action first, Action? second)
    {
        double[] firstTimes = new double[times], secondTimes = new double[times];
        long[] firstBytes = new long[times], secondBytes = new long[times];
        for (int i = 0; i < times; i++)
        {
            (firstTimes[i], firstBytes[i]) = Run(first);
            if (second is not null) (secondTimes[i], secondBytes[i]) = Run(second);
        }
        return (Summary(firstTimes, firstBytes), Summary(secondTimes, secondBytes));
    }

    public override string ToString() => $"{Median,7:0.00} ms, one in a hundred {Worst,7:0.00} ms, {Bytes} bytes";

    private static (double Time, long Bytes) Run(Action action)
    {
        long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        action();
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (time, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static Measurement Summary(double[] times, long[] bytes)
    {
        Array.Sort(times);
        Array.Sort(bytes);
        return new(times[times.Length / 2], times[(times.Length - 1) * 99 / 100], bytes[bytes.Length / 2]);
    }
}
