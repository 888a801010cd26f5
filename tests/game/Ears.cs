/*
 * Stands in as the static sound output and keeps one voice for each clip played, so that counts
 * can be asked without any sound. Heard counts voices from the past too, since stopping one
 * doesn't remove it; only Forget empties the list.
 */
namespace Quorel.Tests.Game;

/// <summary>Hears what the game plays, as long as it lives.</summary>
internal sealed class Ears : ISoundOutput, IDisposable
{
    private readonly List<Voice> voices = [];

    public Ears() => SoundSource.Output = this;

    /// <summary>How often a sound has begun.</summary>
    public int Heard(CCommonSoundDefine.COMMON_SOUND_ENUM sound) => voices.Count(voice => voice.Is(IdOf(sound)));

    public bool Loops(CCommonSoundDefine.COMMON_SOUND_ENUM sound) => Loops(IdOf(sound)) > 0;

    /// <summary>How many voices repeat a sound of the table now.</summary>
    public int Loops(int sound) => voices.Count(voice => voice.Loop && voice.Is(sound));

    public void Forget() => voices.Clear();

    public void Dispose() => SoundSource.Output = null;

    ISoundVoice ISoundOutput.Play(SoundClip clip, bool loop, float volume, float delay)
    {
        voices.Add(new(clip) { Loop = loop });
        return voices[^1];
    }

    private static int IdOf(CCommonSoundDefine.COMMON_SOUND_ENUM sound) => CCommonSoundDefine.GetData((int)sound).mSeResourceID;

    private sealed class Voice(SoundClip clip) : ISoundVoice
    {
        public bool Loop { get; set; }

        public float Volume { get; set; }

        public bool IsPaused { get; set; }

        /// <summary>
        /// Only the file name is compared, so sounds whose paths differ just by folder count as
        /// one.
        /// </summary>
        public bool Is(int sound) => clip.Name == Path.GetFileName(CSoundSeResourceData.GetData(sound).mResourcePath);

        /// <summary>
        /// The voice stays in the list: Heard still counts it, Loops no longer does.
        /// </summary>
        public void Stop() => Loop = false;
    }
}
