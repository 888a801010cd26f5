using static Quorel.CCommonSoundDefine;

namespace Quorel;

/// <summary>
/// Music and sound effects. Two music tracks take turns, so that one piece can fade out while the next fades in; a third
/// carries the sounds of a place. Each effect has a track of its own, which goes when the sound has ended.
/// </summary>
public static class SoundManager
{
    /// <summary>Seconds that callers take for a change of music.</summary>
    public const float CROSS_FADE_SEC = 1;

    private const int BGM_TRACK_ENV = 2;
    private const int SE_TRACK_MAX = 64;
    private const int SE_ID_MAX = 9999;

    private static readonly List<SoundInfoSE> mSETrackList = [];

    /// <summary>The object under which all tracks hang.</summary>
    private static SceneObject? holder;

    /// <summary>What has started since the last frame: of many equal sounds in one frame, one is heard.</summary>
    private static readonly List<string> mListStartedSE = [];

    private static SoundInfoBGM[] mBGMTrack = [];
    private static int mBGMTrackNow;
    private static int mSETrackID;

    /// <summary>What the player chose, 0 to 1. It reaches a track when that track's own volume is set next.</summary>
    public static float mSEVolumeMaster = 1, mBGMVolumeMaster = 1;

    private static SoundInfoBGM Music => mBGMTrack[mBGMTrackNow];

    public static void Initialize()
    {
        holder = SceneObject.Create("SoundManager", GameMain.Instance?.Object);
        mSETrackList.Clear();
        mBGMTrack = [new(holder), new(holder), new(holder)];
        mBGMTrackNow = 0;
        mSETrackID = 0;
        mSEVolumeMaster = mBGMVolumeMaster = 1;
    }

    public static void Update()
    {
        for (int i = mSETrackList.Count - 1; i >= 0; i--)
        {
            var track = mSETrackList[i];
            if (track.IsLinkHidden) StopSE(track.mTrackID);
            if (track.HasEnded) Remove(i);
        }
        foreach (var track in mBGMTrack) track.Update();
        mListStartedSE.Clear();
    }

    /// <inheritdoc cref="PlaySE(string, bool, SceneObject?, float)"/>
    public static int PlaySE(COMMON_SOUND_ENUM sound_define, bool is_loop = false, SceneObject? linked_object = null) =>
        PlaySE(PathOf(sound_define), is_loop, linked_object);

    /// <summary>Starts a sound that has been loaded.</summary>
    /// <param name="linked_object">Hiding this object ends the sound.</param>
    /// <param name="delay">Seconds of silence before it.</param>
    /// <returns>The number of its track; -1 when the same sound has already started in this frame.</returns>
    public static int PlaySE(string? sound_path, bool is_loop = false, SceneObject? linked_object = null, float delay = 0)
    {
        if (string.IsNullOrEmpty(sound_path) || mListStartedSE.Contains(sound_path)) return -1;
        mListStartedSE.Add(sound_path);
        return Start(SoundResourceManager.GetAudioClip(sound_path), is_loop, linked_object, delay);
    }

    public static int PlaySE(SoundClip clip, bool is_loop = false) => Start(clip, is_loop, null, 0);

    /// <summary>Plays a paused sound on, or one that stopped while paused from its beginning.</summary>
    public static void ReplaySE(int id) => Search(id)?.Play();

    /// <inheritdoc cref="ReplaySE(int)"/>
    public static void ReplaySE(COMMON_SOUND_ENUM sound_define) => Search(sound_define)?.Play();

    public static void PauseSE(int id) => Search(id)?.Pause();

    public static void PauseSE(COMMON_SOUND_ENUM sound_define) => Search(sound_define)?.Pause();

    /// <summary>Stops every track with this number.</summary>
    public static void StopSE(int id)
    {
        foreach (var track in mSETrackList)
        {
            if (track.mTrackID == id) track.Stop();
        }
    }

    /// <summary>Stops the sound wherever it plays.</summary>
    public static void StopSE(COMMON_SOUND_ENUM sound_define)
    {
        if (ClipOf(sound_define) is not { } clip) return;
        foreach (var track in mSETrackList)
        {
            if (track.Plays(clip)) track.Stop();
        }
    }

    public static void StopAllSE()
    {
        foreach (var track in mSETrackList) track.Stop();
    }

    public static void ChangeSEVolume(int id, float volume) => Search(id)?.ChangeVolume(volume);

    public static void ChangeAllSEVolume(float volume)
    {
        foreach (var track in mSETrackList) track.ChangeVolume(volume);
    }

    /// <summary>Loads a piece that a later call will play.</summary>
    public static int PreloadBGM(int bgm_id)
    {
        Music.Preload(bgm_id);
        return mBGMTrackNow;
    }

    /// <summary>Plays a piece from its beginning as soon as it is loaded.</summary>
    /// <returns>The number of its track.</returns>
    public static int PlayBGM(int bgm_id, float fade_second)
    {
        Music.Play(bgm_id, fade_second);
        return mBGMTrackNow;
    }

    /// <summary>Fades from the present piece to another.</summary>
    /// <returns>The number of its track; -1 when the track has this piece already, playing or not.</returns>
    public static int PlayBGM_CrossFade(int bgm_id, float fade_second)
    {
        if (Music.GetBgmId() == bgm_id) return -1;
        Music.Stop(fade_second);
        mBGMTrackNow = mBGMTrackNow == 0 ? 1 : 0;
        return PlayBGM(bgm_id, fade_second);
    }

    /// <summary>Plays the sounds of a place beside the music.</summary>
    public static int PlayEnvBGM(int bgm_id, float fade_second)
    {
        mBGMTrack[BGM_TRACK_ENV].Play(bgm_id, fade_second);
        return BGM_TRACK_ENV;
    }

    public static void StopBGM(float fade_second) => Music.Stop(fade_second);

    public static void PauseBGM(float fade_second) => Music.Pause(fade_second);

    public static void UnPauseBGM(float fade_second) => Music.UnPause(fade_second);

    public static void ChangeBGMVolume(float volume, float fade_second) => Music.ChangeVolume(volume, fade_second);

    /// <summary>Stops all music and forgets it.</summary>
    public static void ReleaseAllBGM()
    {
        foreach (var track in mBGMTrack)
        {
            track.Stop(0);
            track.Release();
        }
    }

    private static int Start(SoundClip? clip, bool is_loop, SceneObject? linked_object, float delay)
    {
        if (mSETrackList.Count > SE_TRACK_MAX)
        {
            int oldest = mSETrackList.FindIndex(static track => !track.IsLoop);
            if (oldest >= 0) Remove(oldest);
        }
        mSETrackID = mSETrackID < SE_ID_MAX ? mSETrackID + 1 : 1;
        var started = new SoundInfoSE(mSETrackID, holder);
        mSETrackList.Add(started);
        started.Play(clip, is_loop, linked_object, delay);
        return mSETrackID;
    }

    private static void Remove(int index)
    {
        mSETrackList[index].Delete();
        mSETrackList.RemoveAt(index);
    }

    private static SoundInfoSE? Search(int id)
    {
        foreach (var track in mSETrackList)
        {
            if (track.mTrackID == id) return track;
        }
        return null;
    }

    private static SoundInfoSE? Search(COMMON_SOUND_ENUM sound_define)
    {
        if (ClipOf(sound_define) is not { } clip) return null;
        foreach (var track in mSETrackList)
        {
            if (track.Plays(clip)) return track;
        }
        return null;
    }

    private static SoundClip? ClipOf(COMMON_SOUND_ENUM sound_define) =>
        PathOf(sound_define) is { Length: > 0 } path ? SoundResourceManager.GetAudioClip(path) : null;

    private static string? PathOf(COMMON_SOUND_ENUM sound_define) =>
        CSoundSeResourceData.GetData(CCommonSoundDefine.GetData((int)sound_define).mSeResourceID).mResourcePath;
}
