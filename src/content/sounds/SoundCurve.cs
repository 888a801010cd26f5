/*
 * Keeps points in order of time, the first at 0 s; Read gathers them from a line and At draws
 * straight lines between them.
 */
namespace Quorel.Content;

/// <summary>A value that moves from point to point and then stays, written "100 to 400 in 80ms to 200 in 1s".</summary>
public sealed class SoundCurve
{
    private readonly List<(double Time, double Value)> points = [];

    private SoundCurve(double start) => points.Add((0, start));

    public bool IsFlat => points.Count == 1;

    public static SoundCurve Read(SoundLine line, Func<double> value)
    {
        var curve = new SoundCurve(value());
        while (line.Takes("to"))
        {
            double target = value();
            line.Expect("in");
            // Durations are summed into times: the example above has points at 0, 0.08 and 1.08 s.
            curve.points.Add((curve.points[^1].Time + line.Seconds(), target));
        }
        return curve;
    }

    public double At(double time)
    {
        for (int i = 1; i < points.Count; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            // At 0.04 s the example gives 250. From time 0 on, a step "in 0s" is passed over as a
            // jump, without dividing by zero.
            if (time < to.Time) return from.Value + (to.Value - from.Value) * (time - from.Time) / (to.Time - from.Time);
        }
        return points[^1].Value;
    }
}
