/*
 * Offers the calls for music and sound effects but plays nothing itself: its methods either have
 * empty bodies or return a fixed number. They share no state and need no order, so stopping or
 * pausing a sound that was never started does no harm here. The two master volumes are plain
 * fields that keep what is written to them; no method of this class reads them.
 */
namespace Quorel;

/// <summary>Music and sound effects.</summary>
public static class SoundManager
{
    /// <summary>Seconds that callers take for a change of music.</summary>
    public const float CROSS_FADE_SEC = 1;

    /// <summary>What the player chose, 0 to 1. It reaches a track when that track's own volume is set next.</summary>
    public static float mSEVolumeMaster = 1, mBGMVolumeMaster = 1;

    public static void Initialize() { }

    public static void Update() { }

    /// <summary>
    /// The result is -1 however the sound is named, so an id from here is negative and stands for
    /// no particular sound.
    /// </summary>
    public static int PlaySE(
        CCommonSoundDefine.COMMON_SOUND_ENUM sound_define, bool is_loop = false, SceneObject? linked_object = null) => -1;

    public static int PlaySE(string sound_path, bool is_loop = false, SceneObject? linked_object = null, float delay = 0) => -1;

    public static int PlaySE(SoundClip clip, bool is_loop = false) => -1;

    public static void ReplaySE(int id) { }

    public static void ReplaySE(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define) { }

    public static void PauseSE(int id) { }

    public static void PauseSE(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define) { }

    public static void StopSE(int id) { }

    public static void StopSE(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define) { }

    public static void ChangeSEVolume(int id, float volume) { }

    public static void ChangeAllSEVolume(float volume) { }

    public static void StopAllSE() { }

    public static int PreloadBGM(int bgm_id) => 0;

    public static int PlayBGM(int bgm_id, float fade_second) => 0;

    public static int PlayBGM_CrossFade(int bgm_id, float fade_second) => 0;

    /// <summary>
    /// Gives 2 where the other calls that play music give 0; neither the track nor the fade enters
    /// into it.
    /// </summary>
    public static int PlayEnvBGM(int bgm_id, float fade_second) => 2;

    public static void StopBGM(float fade_second) { }

    public static void PauseBGM(float fade_second) { }

    public static void UnPauseBGM(float fade_second) { }

    public static void ChangeBGMVolume(float volume, float fade_second) { }

    public static void ReleaseAllBGM() { }
}
