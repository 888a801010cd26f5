namespace Quorel.Desktop;

/// <summary>One sound being played. Its loudness never jumps, since that would be heard as a click.</summary>
internal sealed class Voice(ISamples samples, float volume, int delay) : ISoundVoice
{
    /// <summary>
    /// The part of the way to a new loudness that each sample makes: most of it within a hundredth of a second.
    /// </summary>
    private const float Glide = 1f / (0.01f * Mixer.Rate);

    private const float Silence = 0.0005f;

    private volatile float target = volume;
    private volatile bool isPaused, isStopped;
    private float gain = volume;
    private int delay = delay;
    private bool isHeard;

    public bool Loop { set => samples.Loop = value; }

    public float Volume { set => target = value; }

    public bool IsPaused { set => isPaused = value; }

    /// <summary>Whether nothing will come from it any more.</summary>
    public bool IsOver => samples.IsOver || (isStopped && IsSilent);

    private bool IsSilent => !isHeard || gain < Silence;

    public void Stop() => isStopped = true;

    /// <summary>Adds this voice's next stretch to the mix.</summary>
    public void AddTo(Span<float> mix, Span<float> scratch)
    {
        bool fades = isPaused || isStopped;
        if (fades && IsSilent) return;
        float goal = fades ? 0 : target;
        int silent = Math.Min(delay, mix.Length);
        delay -= silent;
        mix = mix[silent..];
        int count = samples.Read(scratch[..mix.Length]);
        isHeard |= count > 0;
        for (int i = 0; i + 1 < count; i += 2)
        {
            gain += (goal - gain) * Glide;
            mix[i] += scratch[i] * gain;
            mix[i + 1] += scratch[i + 1] * gain;
        }
    }
}
