namespace Quorel.Engine;

/// <summary>What makes sources heard: the mixer of a host with a sound device.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a clip from its start.</summary>
    /// <param name="delay">Seconds of silence before it.</param>
    /// <returns>None when no further voice can sound.</returns>
    ISoundVoice? Play(SoundClip clip, bool loop, float volume, float delay);
}

/// <summary>One sound that an output plays. It falls silent by itself when its clip has ended.</summary>
public interface ISoundVoice
{
    bool Loop { set; }

    float Volume { set; }

    bool IsPaused { set; }

    void Stop();
}
