namespace Quorel.Content;

/// <summary>What vibrates inside a tone, before loudness and filters shape it.</summary>
public static class ToneSources
{
    /// <summary>Samples for which a pitch stands still.</summary>
    private const int Step = 32;

    private const double Highest = 17000;

    /// <summary>Where the finger pulls a string, as a share of its length.</summary>
    private const double Finger = 0.21;

    /// <summary>A body that was struck or plucked once: each of its partials dies away on its own.</summary>
    /// <param name="pitch">Hz at a time; null when it never changes.</param>
    public static void Ring(float[] sound, IEnumerable<Timbres.Partial> partials, double frequency, double ring, Func<double, double>? pitch)
    {
        foreach (var partial in partials)
        {
            double loss = Math.Pow(10, -3 / (partial.Ring * ring * OggFile.Rate));
            // Below a ten-thousandth nobody hears it.
            int end = Math.Min(sound.Length, (int)(partial.Ring * ring * OggFile.Rate * 4 / 3));
            var (sine, cosine) = (0.0, partial.Level);
            for (int start = 0; start < end; start += Step)
            {
                double hertz = (pitch?.Invoke((double)start / OggFile.Rate) ?? frequency) * partial.Ratio;
                if (hertz > Highest) break;
                var (turnSine, turnCosine) = Math.SinCos(2 * Math.PI * hertz / OggFile.Rate);
                turnSine *= loss;
                turnCosine *= loss;
                foreach (ref float value in sound.AsSpan(start, Math.Min(Step, end - start)))
                {
                    (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
                    value += (float)sine;
                }
            }
        }
    }

    /// <summary>The partials of a plucked string; stiffness drives the upper ones a little apart.</summary>
    public static IEnumerable<Timbres.Partial> String(double bright)
    {
        double fall = 2.1 - 1.2 * bright;
        for (int n = 1; n <= 24; n++)
        {
            double level = Math.Sin(n * Math.PI * Finger) / Math.Pow(n, fall);
            yield return new Timbres.Partial(n * (1 + 0.00006 * n * n), level, 1 / (1 + (0.35 - 0.25 * bright) * (n - 1)));
        }
    }

    /// <summary>The partials of a struck body, the upper ones stronger the brighter it is; 50 % is as the material has it.</summary>
    public static IEnumerable<Timbres.Partial> Body(Timbres.Partial[] material, double bright) =>
        material.Select((partial, i) => i == 0 ? partial : partial with { Level = partial.Level * 2 * bright });

    /// <summary>A tone that lasts as long as it is blown or bowed, of harmonics that keep their levels.</summary>
    public static void Sustain(float[] sound, double[] levels, double frequency, Func<double, double>? pitch)
    {
        double phase = 0;
        for (int start = 0; start < sound.Length; start += Step)
        {
            double hertz = pitch?.Invoke((double)start / OggFile.Rate) ?? frequency;
            double turn = 2 * Math.PI * hertz / OggFile.Rate;
            int count = Math.Clamp((int)(Highest / hertz), 1, levels.Length);
            var (sine, cosine) = Math.SinCos(phase);
            var (turnSine, turnCosine) = Math.SinCos(turn);
            int end = Math.Min(start + Step, sound.Length);
            for (int i = start; i < end; i++)
            {
                // The harmonic n follows from the two before it: sin(n x) = 2 cos(x) sin((n - 1) x) - sin((n - 2) x).
                double twice = 2 * cosine;
                double before = 0;
                double harmonic = sine;
                double sum = sine * levels[0];
                for (int n = 1; n < count; n++)
                {
                    (before, harmonic) = (harmonic, twice * harmonic - before);
                    sum += harmonic * levels[n];
                }
                sound[i] = (float)sum;
                (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
            }
            phase += turn * Step;
        }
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
