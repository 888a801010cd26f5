using System.Runtime.Intrinsics;

namespace Quorel.Content;

/// <summary>What vibrates inside a tone, before loudness and filters shape it.</summary>
public static class ToneSources
{
    /// <summary>Samples for which a pitch stands still.</summary>
    private const int Step = 32;

    private const int PeriodLength = 2048;

    /// <summary>Partials above this (Hz) would fold back into the sound.</summary>
    private const double Highest = 17000;

    /// <summary>Where the finger pulls a string, as a share of its length.</summary>
    private const double Finger = 0.21;

    /// <summary>A body that was struck or plucked once: each of its partials dies away on its own.</summary>
    /// <param name="pitch">Hz at a time; null when it never changes.</param>
    public static void Ring(float[] sound, Timbres.Partial[] partials, double frequency, double ring, Func<double, double>? pitch)
    {
        // Eight partials turn side by side, each a pointer whose height is heard.
        int lanes = Vector256<float>.Count;
        Span<float> cosines = stackalloc float[lanes];
        Span<float> turnSines = stackalloc float[lanes];
        Span<float> turnCosines = stackalloc float[lanes];
        for (int first = 0; first < partials.Length; first += lanes)
        {
            var group = partials.AsSpan(first, Math.Min(lanes, partials.Length - first));
            cosines.Clear();
            double longest = 0;
            for (int p = 0; p < group.Length; p++)
            {
                cosines[p] = (float)group[p].Level;
                longest = Math.Max(longest, group[p].Ring * ring);
            }
            var sine = Vector256<float>.Zero;
            var cosine = Vector256.Create<float>(cosines);
            // Below a ten-thousandth nobody hears it.
            int end = Math.Min(sound.Length, (int)(longest * OggFile.Rate * 4 / 3));
            for (int start = 0; start < end; start += Step)
            {
                if (start == 0 || pitch is not null)
                    Turn(group, pitch?.Invoke((double)start / OggFile.Rate) ?? frequency, ring, turnSines, turnCosines);
                var turnSine = Vector256.Create<float>(turnSines);
                var turnCosine = Vector256.Create<float>(turnCosines);
                foreach (ref float value in sound.AsSpan(start, Math.Min(Step, end - start)))
                {
                    (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
                    value += Vector256.Sum(sine);
                }
            }
        }
    }

    /// <summary>How far each partial turns in a sample, and what it loses; one too high to hear falls silent.</summary>
    private static void Turn(
        Span<Timbres.Partial> partials, double frequency, double ring, Span<float> sines, Span<float> cosines)
    {
        sines.Clear();
        cosines.Clear();
        for (int p = 0; p < partials.Length; p++)
        {
            double hertz = frequency * partials[p].Ratio;
            if (hertz > Highest) continue;
            double loss = Math.Pow(10, -3 / (partials[p].Ring * ring * OggFile.Rate));
            var (sine, cosine) = Math.SinCos(2 * Math.PI * hertz / OggFile.Rate);
            sines[p] = (float)(sine * loss);
            cosines[p] = (float)(cosine * loss);
        }
    }

    /// <summary>The partials of a plucked string; stiffness drives the upper ones a little apart.</summary>
    public static Timbres.Partial[] String(double bright)
    {
        var partials = new Timbres.Partial[24];
        double fall = 2.1 - 1.2 * bright;
        for (int n = 1; n <= partials.Length; n++)
        {
            double level = Math.Sin(n * Math.PI * Finger) / Math.Pow(n, fall);
            partials[n - 1] = new Timbres.Partial(n * (1 + 0.00006 * n * n), level, 1 / (1 + (0.35 - 0.25 * bright) * (n - 1)));
        }
        return partials;
    }

    /// <summary>The partials of a struck body, the upper ones stronger the brighter it is; 50 % leaves them as they are.</summary>
    public static Timbres.Partial[] Body(Timbres.Partial[] material, double bright) =>
        [.. material.Select((partial, i) => i == 0 ? partial : partial with { Level = partial.Level * 2 * bright })];

    /// <summary>A tone that lasts as long as it is blown or bowed, of harmonics that keep their levels.</summary>
    public static void Sustain(float[] sound, double[] levels, double frequency, Func<double, double>? pitch)
    {
        float[] period = Period(levels, Math.Clamp((int)(Highest / frequency), 1, levels.Length));
        double phase = 0;
        for (int start = 0; start < sound.Length; start += Step)
        {
            double turn = (pitch?.Invoke((double)start / OggFile.Rate) ?? frequency) * PeriodLength / OggFile.Rate;
            foreach (ref float value in sound.AsSpan(start, Math.Min(Step, sound.Length - start)))
            {
                int at = (int)phase;
                value = period[at] + (period[at + 1] - period[at]) * (float)(phase - at);
                phase += turn;
                if (phase >= PeriodLength) phase -= PeriodLength;
            }
        }
    }

    /// <summary>One period of a wave, its first value again at the end.</summary>
    private static float[] Period(double[] levels, int harmonics)
    {
        var period = new float[PeriodLength + 1];
        for (int i = 0; i < period.Length; i++)
        {
            double sum = 0;
            for (int n = 1; n <= harmonics; n++) sum += levels[n - 1] * Math.Sin(2 * Math.PI * n * i / PeriodLength);
            period[i] = (float)sum;
        }
        return period;
    }

    public static void Noise(float[] sound, string colour, Random random)
    {
        double slow = 0, middle = 0, quick = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double white = random.NextDouble() * 2 - 1;
            switch (colour)
            {
                case "soft":
                    slow = 0.99765 * slow + white * 0.099046;
                    middle = 0.963 * middle + white * 0.2965164;
                    quick = 0.57 * quick + white * 1.0526913;
                    sound[i] = (float)((slow + middle + quick + white * 0.1848) * 0.3);
                    break;
                case "deep":
                    slow = 0.995 * slow + white * 0.1;
                    sound[i] = (float)slow;
                    break;
                default:
                    sound[i] = (float)white;
                    break;
            }
        }
    }
}
