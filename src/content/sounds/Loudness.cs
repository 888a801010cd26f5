namespace Quorel.Content;

/// <summary>
/// How loud a sound seems: its power after a filter that hears like an ear (deep tones count less, high ones more), in dB.
/// </summary>
public static class Loudness
{
    private const double Window = 0.2;

    /// <summary>Stretches this much (dB) below the mean don't count: pauses don't make a piece quieter.</summary>
    private const double Gate = 10;

    /// <summary>The loudest moment; for effects.</summary>
    public static double OfMoment(params float[][] channels) => Decibels(Powers(channels).Max());

    /// <summary>The mean of what isn't a pause; for music.</summary>
    public static double OfPiece(params float[][] channels)
    {
        var powers = Powers(channels);
        double gate = powers.Average() / Math.Pow(10, Gate / 10);
        return Decibels(powers.Where(power => power >= gate).DefaultIfEmpty(0).Average());
    }

    /// <summary>The factor that brings one loudness to another.</summary>
    public static float Gain(double from, double to) => (float)Math.Pow(10, (to - from) / 20);

    private static double Decibels(double power) => 10 * Math.Log10(Math.Max(power, 1e-12)) - 0.691;

    /// <summary>An ear hears what lies above 1.7 kHz 4 dB louder, and little below 38 Hz.</summary>
    private static List<double> Powers(float[][] channels)
    {
        int step = (int)(Window * OggFile.Rate / 4);
        int steps = channels[0].Length / step + 1;
        var sums = new double[steps + 3];
        foreach (float[] channel in channels)
        {
            var shelf = Tuned(FilterKind.High, 1682, 0.707);
            var floor = Tuned(FilterKind.High, 38, 0.5);
            for (int i = 0; i < steps; i++)
            {
                foreach (float value in channel.AsSpan(i * step, Math.Min(step, channel.Length - i * step)))
                {
                    double heard = floor.Next(value + 0.585 * shelf.Next(value));
                    sums[i] += heard * heard;
                }
            }
        }
        var powers = new List<double>();
        for (int i = 0; i < steps; i++) powers.Add((sums[i] + sums[i + 1] + sums[i + 2] + sums[i + 3]) / (4 * step));
        return powers;
    }

    private static SweptFilter Tuned(FilterKind kind, double hertz, double sharpness)
    {
        var filter = new SweptFilter(kind, sharpness);
        filter.Tune(hertz);
        return filter;
    }
}
