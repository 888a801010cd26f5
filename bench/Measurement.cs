/*
 * Times actions one run at a time and sums the runs up as a median, a near-worst time and the
 * share of runs that allocated. Every run goes through Run; OfBoth alternates two actions and
 * Summary condenses each list.
 */
using System.Diagnostics;

namespace Quorel.Bench;

/// <summary>How long something takes, in milliseconds, and in what part of its runs it allocates on this thread.</summary>
internal sealed record Measurement(double Median, double Worst, double Allocating)
{
    /// <summary>
    /// With no second action its arrays stay zero, and that summary is dropped here.
    /// </summary>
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

    /// <summary>Milliseconds that a single run takes.</summary>
    public static double Once(Action action) => Run(action).Time;

    public override string ToString() => $"{Median:0.00} ms, one in a hundred {Worst:0.00} ms";

    private static (double Time, long Bytes) Run(Action action)
    {
        // The clock starts after the first count of bytes and stops before the second, so counting
        // is not timed.
        long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        action();
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (time, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static Measurement Summary(double[] times, long[] bytes)
    {
        Array.Sort(times);
        // Of 900 sorted times these are numbers 450 and 891; of 60, number 59 is simply the
        // slowest. At least one run is needed.
        return new(times[times.Length / 2], times[times.Length * 99 / 100], bytes.Count(static b => b > 0) / (double)bytes.Length);
    }
}
