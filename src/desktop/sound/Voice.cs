namespace Quorel.Desktop;

/// <summary>One sound being played. Its loudness never jumps, since that would be heard as a click.</summary>
internal sealed class Voice(ISamples samples, float volume, int delay) : ISoundVoice
{
    /// <summary>The part of the way to a new loudness that is made with each sample: most of it within a hundredth of a second.</summary>
    private const float Glide = 1f / (0.01f * Mixer.Rate);

    private const float Silence = 0.0005f;

    private volatile float target = volume;
    private volatile bool isPaused, isStopped;
    private float gain = volume;
    private int delay = delay;

    public bool Loop { set => samples.Loop = value; }

    public float Volume { set => target = value; }

    public bool IsPaused { set => isPaused = value; }

    /// <summary>Whether nothing will come from it any more.</summary>
    public bool IsOver => samples.IsOver || (isStopped && (gain < Silence || delay > 0));

    public void Stop() => isStopped = true;

    /// <summary>Adds this voice's next stretch to the mix.</summary>
    public void AddTo(Span<float> mix, Span<float> scratch)
    {
        float goal = isPaused || isStopped ? 0 : target;
        if (isPaused && (gain < Silence || delay > 0)) return;
        int silent = Math.Min(delay, mix.Length);
        delay -= silent;
        mix = mix[silent..];
        int count = samples.Read(scratch[..mix.Length]);
        for (int i = 0; i + 1 < count; i += 2)
        {
            gain += (goal - gain) * Glide;
            mix[i] += scratch[i] * gain;
            mix[i + 1] += scratch[i + 1] * gain;
        }
    }
}
