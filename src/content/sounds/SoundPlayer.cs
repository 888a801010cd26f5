namespace Quorel.Content;

/// <summary>Plays all that an effect's source says, and brings it to its loudness.</summary>
public static class SoundPlayer
{
    /// <summary>The highest peak; a coded sound overshoots a little.</summary>
    private const float Ceiling = 0.85f;

    /// <summary>Above this, peaks are rounded.</summary>
    private const float Knee = 0.55f;

    /// <summary>Semitones by which chance moves a note at the most.</summary>
    private const double WidestVariation = 7;

    /// <summary>The pitch of a layer that names none.</summary>
    private const double MiddleC = 261.63;

    public static float[] Play(SoundPatch patch)
    {
        var notes = new List<(int Start, float[] Sound)>();
        var random = new Random(1);
        foreach (var tone in patch.Tones) Play(tone, notes, random);

        int length = patch.Loop > 0 ? (int)(patch.Loop * OggFile.Rate) : notes.Max(note => note.Start + note.Sound.Length);
        var dry = new float[length];
        foreach (var (start, sound) in notes) Add(dry, start, sound, 1);

        var wet = patch.Space.Around([dry], patch.Loop > 0);
        Level(wet, Loudness.OfMoment(wet), patch.Loudness);
        return wet[0];
    }

    /// <summary>Adds a note; what reaches past the end goes on at the start.</summary>
    public static void Add(float[] sound, int start, float[] note, float level)
    {
        int at = (start % sound.Length + sound.Length) % sound.Length;
        foreach (float value in note)
        {
            sound[at] += value * level;
            if (++at == sound.Length) at = 0;
        }
    }

    /// <summary>Brings a sound to a loudness; peaks that would rise too high are rounded off.</summary>
    public static void Level(float[][] sound, double from, double to)
    {
        float gain = Loudness.Gain(from, to);
        foreach (float[] channel in sound)
            for (int i = 0; i < channel.Length; i++) channel[i] = Round(channel[i] * gain);
    }

    private static float Round(float value)
    {
        float over = Math.Abs(value) - Knee;
        return over <= 0 ? value : Math.Sign(value) * (Knee + (Ceiling - Knee) * MathF.Tanh(over / (Ceiling - Knee)));
    }

    private static void Play(Tone tone, List<(int Start, float[] Sound)> notes, Random random)
    {
        double[][] chords = tone.Notes.Count > 0 ? [.. tone.Notes] : [[MiddleC]];
        for (int time = 0; time < tone.Times; time++)
        {
            for (int i = 0; i < chords.Length; i++)
            {
                double start = tone.Start + time * tone.TimesStep + i * tone.NoteStep;
                start += Chance(random, tone) * Math.Max(tone.TimesStep, tone.NoteStep) * 0.5;
                double bend = Math.Pow(2, Chance(random, tone) * WidestVariation / 12);
                float level = 1 - (float)Math.Abs(Chance(random, tone));
                foreach (double frequency in chords[i])
                {
                    float[] sound = TonePlayer.Play(tone, frequency * bend, null, random);
                    for (int s = 0; s < sound.Length; s++) sound[s] *= level;
                    notes.Add(((int)(Math.Max(0, start) * OggFile.Rate), sound));
                }
            }
        }
    }

    private static double Chance(Random random, Tone tone) => tone.Vary == 0 ? 0 : (random.NextDouble() * 2 - 1) * tone.Vary;
}
