/*
 * Splits a signal into low, band and high parts and returns the one that kind asks for. Tune must
 * come before the first Next, as share is 0 until then; later calls keep both memories, so the
 * sound runs on.
 */
namespace Quorel.Content;

/// <summary>A filter of second order whose frequency may move while it works.</summary>
public struct SweptFilter(FilterKind kind, double sharpness)
{
    private readonly double damping = 1 / Math.Max(0.3, sharpness);
    private double tuning;
    private double feedback;
    private double share;
    private double first;
    private double second;

    public void Tune(double hertz)
    {
        // The tangent grows without bound towards half the sample rate, so the frequency stops at
        // 45 % of it.
        tuning = Math.Tan(Math.PI * Math.Clamp(hertz, 10, OggFile.Rate * 0.45) / OggFile.Rate);
        feedback = damping + tuning;
        share = 1 / (1 + tuning * feedback);
    }

    public double Next(double input)
    {
        double high = (input - feedback * first - second) * share;
        double band = tuning * high + first;
        double low = tuning * band + second;
        first = tuning * high + band;
        second = tuning * band + low;
        // The factor brings the band to a gain of 1 at its centre, whatever the sharpness.
        return kind switch { FilterKind.Low => low, FilterKind.High => high, _ => band * damping };
    }
}
