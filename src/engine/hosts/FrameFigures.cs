using System.Diagnostics;

namespace Quorel.Engine;

/// <summary>Measures a host's frames: what their logic takes and allocates, and what drawing takes.</summary>
public sealed class FrameFigures
{
    private readonly List<float> logic = [];
    private readonly List<float> drawing = [];
    private readonly List<float> allocated = [];
    private long startTime, startBytes;

    /// <summary>To be called when the devices' news are in.</summary>
    public void BeginLogic()
    {
        startBytes = GC.GetAllocatedBytesForCurrentThread();
        startTime = Stopwatch.GetTimestamp();
    }

    /// <summary>To be called before drawing.</summary>
    public void EndLogic()
    {
        logic.Add((float)Stopwatch.GetElapsedTime(startTime).TotalMilliseconds);
        allocated.Add(GC.GetAllocatedBytesForCurrentThread() - startBytes);
    }

    public void AddDrawing(TimeSpan time) => drawing.Add((float)time.TotalMilliseconds);

    /// <summary>
    /// All in one line: medians, and after the stroke what one frame in a hundred exceeds. Bytes are a median too, which
    /// shows steady play; the share of frames that allocate at all includes taps and the loading of scenes.
    /// </summary>
    public override string ToString()
    {
        using var process = Process.GetCurrentProcess();
        double share = allocated.Count(static bytes => bytes > 0) / Math.Max(allocated.Count, 1.0);
        return FormattableString.Invariant($"frames={logic.Count} logic_ms={Spread(logic)} draw_ms={Spread(drawing)}")
            + FormattableString.Invariant($" bytes_per_frame={At(allocated, 0.5):0} allocating={share:0%}")
            + FormattableString.Invariant($" peak_mb={process.PeakWorkingSet64 >> 20}");
    }

    private static string Spread(List<float> values) =>
        FormattableString.Invariant($"{At(values, 0.5):0.00}/{At(values, 0.99):0.00}");

    private static float At(List<float> values, double part)
    {
        if (values.Count == 0) return 0;
        var sorted = values.Order().ToArray();
        return sorted[(int)((sorted.Length - 1) * part)];
    }
}
