namespace Quorel.Engine;

/// <summary>
/// Plays a clip. It tells by the host's frames how far the sound is, never by a device, so that without one (or with one
/// that stutters) everything that waits for a sound goes on as always.
/// </summary>
public sealed class SoundSource : Component
{
    private SoundClip? clip;
    private bool loop;
    private float volume = 1;
    private ISoundVoice? voice;
    private State state;

    /// <summary>When the clip began, or will begin, in seconds of the host's clock; while paused, how far it has come.</summary>
    private double mark;

    private enum State { Stopped, Playing, Paused }

    /// <summary>Where sources are heard; without an output they play silently.</summary>
    public static ISoundOutput? Output { get; set; }

    /// <summary>Another clip ends the one that plays.</summary>
    [Authored]
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value)) return;
            Stop();
            clip = value;
        }
    }

    [Authored]
    public bool Loop
    {
        get => loop;
        set
        {
            if (loop == value) return;
            if (state == State.Playing && !IsPlaying) Stop();
            // A loop that is switched off plays its present round to the end.
            if (loop && clip is { Length: > 0 } && Elapsed > 0) Elapsed %= clip.Length;
            loop = value;
            if (voice is not null) voice.Loop = value;
        }
    }

    /// <summary>0 to 1.</summary>
    [Authored]
    public float Volume
    {
        get => volume;
        set
        {
            if (volume == value) return;
            volume = value;
            if (voice is not null) voice.Volume = Heard;
        }
    }

    /// <summary>Whether the clip sounds or waits for its delay; not while paused.</summary>
    public bool IsPlaying => state == State.Playing && clip is not null && (loop || Elapsed < clip.Length - 1e-4);

    /// <summary>Sounds play as fast as ever while the game runs at a higher time scale.</summary>
    private static double Now => (double)Clock.Frame / Clock.StepsPerSecond;

    /// <summary>How far the clip has come; below 0 while it waits for its delay.</summary>
    private double Elapsed
    {
        get => state == State.Paused ? mark : Now - mark;
        set => mark = state == State.Paused ? value : Now - value;
    }

    private float Heard => float.IsNaN(volume) ? 0 : Math.Clamp(volume, 0, 1);

    /// <summary>Plays from the start, at once or after some seconds.</summary>
    public void Play(float delay = 0)
    {
        Stop();
        if (clip is null) return;
        delay = Math.Max(0, delay);
        state = State.Playing;
        Elapsed = -delay;
        voice = Output?.Play(clip, loop, Heard, delay);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        double elapsed = Elapsed;
        state = State.Paused;
        Elapsed = elapsed;
        if (voice is not null) voice.IsPaused = true;
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Unpause()
    {
        if (state != State.Paused) return;
        double elapsed = Elapsed;
        state = State.Playing;
        Elapsed = elapsed;
        if (voice is not null) voice.IsPaused = false;
    }

    public void Stop()
    {
        // What has ended by the frames may still ring out on a device that lags a little.
        if (state == State.Paused || IsPlaying) voice?.Stop();
        voice = null;
        state = State.Stopped;
    }

    protected internal override void OnDisabled() => Stop();
}
