namespace Quorel.Desktop;

/// <summary>Adds up all voices that sound at once. It knows no device: whoever has one asks for the next stretch.</summary>
public sealed class Mixer : ISoundOutput
{
    /// <summary>Pairs of samples a second.</summary>
    public const int Rate = 44100;

    private const int MaxVoices = 128;

    /// <summary>5 dB, which makes the game as loud as other programs while the sliders stand at half, as they do at first.</summary>
    internal const float Gain = 1.8f;

    /// <summary>Clips longer than this many seconds are decoded while they play.</summary>
    private const float LongestWhole = 12;

    private readonly List<Voice> voices = new(MaxVoices);
    private readonly float[] scratch = new float[4096];

    /// <summary>How many voices sound, wait or pause.</summary>
    public int VoiceCount
    {
        get
        {
            lock (voices) return voices.Count;
        }
    }

    public ISoundVoice? Play(SoundClip clip, bool loop, float volume, float delay)
    {
        var voice = new Voice(Open(clip, loop), volume, (int)(delay * Rate) * 2);
        lock (voices)
        {
            if (voices.Count == MaxVoices) return null;
            voices.Add(voice);
        }
        return voice;
    }

    /// <summary>Writes the next stretch of sound as pairs of samples, left and right.</summary>
    public void Mix(Span<float> pairs)
    {
        pairs.Clear();
        lock (voices)
        {
            for (int start = 0; start < pairs.Length; start += scratch.Length)
            {
                var stretch = pairs[start..Math.Min(start + scratch.Length, pairs.Length)];
                foreach (var voice in voices) voice.AddTo(stretch, scratch);
            }
            voices.RemoveAll(static v => v.IsOver);
        }
        foreach (ref float sample in pairs) sample = Soften(sample * Gain);
    }

    internal static ISamples Open(SoundClip clip, bool loop) =>
        clip.Length > LongestWhole ? new StreamedSound(clip, loop) : WholeSound.Of(clip).Read(loop);

    /// <summary>Many loud voices together bend towards the limit instead of breaking off at it.</summary>
    private static float Soften(float sample)
    {
        const float knee = 0.8f;
        float size = MathF.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
    }
}
