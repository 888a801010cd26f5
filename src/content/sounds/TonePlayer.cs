namespace Quorel.Content;

/// <summary>Plays a single note of a tone.</summary>
public static class TonePlayer
{
    /// <summary>Samples between two looks at the curves of a filter.</summary>
    private const int Step = 16;

    private const double ShortestFade = 0.004;

    /// <param name="hold">Seconds until the note ends; null leaves it to the tone.</param>
    /// <param name="random">Chance in noise; the same seed gives the same note.</param>
    public static float[] Play(Tone tone, double frequency, double? hold, Random random)
    {
        hold = tone.Hold ?? hold;
        double fade = Math.Max(ShortestFade, tone.Fade ?? (tone.RingsOut ? 0 : 0.05));
        // A plucked or struck body needs nobody to hold it; it ends early only if its tone says how.
        double end = tone.RingsOut && (hold is null || tone.Fade is null) ? tone.Ring * 1.2 : Math.Max(hold ?? 0, tone.Rise);
        if (tone.RingsOut) end = Math.Min(end, tone.Ring * 1.2);

        var sound = new float[(int)((end + fade) * OggFile.Rate)];
        Fill(sound, tone, frequency, random);
        foreach (var filter in tone.Filters) Apply(filter, sound, frequency);
        Shape(sound, tone, end, fade);
        return sound;
    }

    private static void Fill(float[] sound, Tone tone, double frequency, Random random)
    {
        bool isSteady = tone.Bend is null && tone.Vibrato.Depth == 0;
        Func<double, double>? pitch = isSteady ? null : time => frequency * Bend(tone, time);
        switch (tone.Model)
        {
            case ToneModel.Pluck:
                ToneSources.Ring(sound, ToneSources.String(tone.Bright), frequency, tone.Ring, pitch);
                break;
            case ToneModel.Strike:
                var body = ToneSources.Body(Timbres.Materials[tone.Timbre], tone.Bright);
                ToneSources.Ring(sound, body, frequency, tone.Ring, pitch);
                break;
            case ToneModel.Blow:
                ToneSources.Sustain(sound, Timbres.Pipes[tone.Timbre], frequency, pitch);
                Blow(sound, tone.Breath, frequency, random);
                break;
            case ToneModel.Wave:
                ToneSources.Sustain(sound, Timbres.Waves[tone.Timbre], frequency, pitch);
                break;
            default:
                ToneSources.Noise(sound, tone.Timbre, random);
                break;
        }
    }

    /// <summary>The factor by which a note has left its pitch. Vibrato sets in late, as a player's does.</summary>
    private static double Bend(Tone tone, double time)
    {
        double semitones = tone.Bend?.At(time) ?? 0;
        semitones += tone.Vibrato.Depth * Math.Clamp((time - 0.12) / 0.3, 0, 1) * Math.Sin(2 * Math.PI * tone.Vibrato.Rate * time);
        return Math.Pow(2, semitones / 12);
    }

    /// <summary>Air that whistles round the tone, most of it while the tone speaks.</summary>
    private static void Blow(float[] sound, double breath, double frequency, Random random)
    {
        var air = new SweptFilter(FilterKind.Band, 3);
        air.Tune(frequency * 2);
        double burst = 1;
        for (int i = 0; i < sound.Length; i++)
        {
            burst *= 0.9992;
            sound[i] += (float)(air.Next(random.NextDouble() * 2 - 1) * breath * (1 + 3 * burst));
        }
    }

    private static void Apply(ToneFilter settings, float[] sound, double frequency)
    {
        var filter = new SweptFilter(settings.Kind, settings.Sharpness);
        for (int i = 0; i < sound.Length; i++)
        {
            if (i == 0 || i % Step == 0 && !settings.Frequency.IsFlat)
                filter.Tune(Math.Pow(2, settings.Frequency.At((double)i / OggFile.Rate)) * (settings.IsRelative ? frequency : 1));
            sound[i] = (float)filter.Next(sound[i]);
        }
    }

    private static void Shape(float[] sound, Tone tone, double end, double fade)
    {
        double rise = Math.Max(tone.Rise, 1.0 / OggFile.Rate);
        double settling = tone.Settle.Time > 0 ? Math.Exp(-4 / (tone.Settle.Time * OggFile.Rate)) : 0;
        double above = 1 - tone.Settle.Level;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = (double)i / OggFile.Rate;
            double level = tone.Volume * (tone.Settle.Level + above);
            if (time < rise) level *= time / rise;
            else above *= settling;
            if (time > end)
            {
                double left = Math.Max(0, 1 - (time - end) / fade);
                level *= left * left;
            }
            if (tone.Tremble.Depth > 0)
                level *= 1 - tone.Tremble.Depth * (0.5 - 0.5 * Math.Cos(2 * Math.PI * tone.Tremble.Rate * time));
            sound[i] *= (float)level;
        }
    }
}
