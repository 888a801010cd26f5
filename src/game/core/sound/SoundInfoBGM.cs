/*
 * Runs one music track as a state machine that SoundManager steps once per Update. Play and
 * Preload only request a piece; Update polls until it has loaded, hands the clip to the sound
 * source and starts it if playing was asked for. Fades and changes of the track's own volume also
 * advance in Update, by frame time. A stopped track keeps its clip and number until Release or the
 * load of another piece, so the same piece can start again without loading.
 */
namespace Quorel;

/// <summary>One track of music: loads a piece, plays it and lets it fade.</summary>
internal sealed class SoundInfoBGM
{
    private readonly SoundSource mAudioSource;
    private int mBgmId = -1;
    private STATE mState;
    private bool mIsLoaded;

    /// <summary>Whether the piece plays as soon as it is there.</summary>
    private bool mPlayOnLoad;

    /// <summary>Whether the piece only pauses when it has faded out.</summary>
    private bool mIsResume;
    private float mFadeSec, mFadeTime;

    private bool mIsChangingVolume;

    /// <summary>The track's own volume, and the way on which it changes.</summary>
    private float mVolume = 1, mInitVolume, mTargetVolume, mChangeVolumeSec, mChangeVolumeTime;

    public SoundInfoBGM(SceneObject holder)
    {
        mAudioSource = SceneObject.Create("BGM", holder).Add<SoundSource>();
        mAudioSource.Loop = true;
    }

    private enum STATE { NONE, LOAD, PLAY, PAUSE, FADE_IN, FADE_OUT, STOP }

    private float FullVolume => mVolume * SoundManager.mBGMVolumeMaster;

    private string Path => CSoundBgmResourceData.GetData(mBgmId).mResourcePath ?? "";

    /// <summary>The piece that the track holds, also after it has stopped; -1 for none.</summary>
    public int GetBgmId() => mBgmId;

    public void Preload(int bgm_id)
    {
        // Asking again for the piece already held does nothing, so a late preload can't withdraw
        // the automatic start that Play requested.
        if (bgm_id != mBgmId) Load(bgm_id, auto_play: false);
    }

    public void Play(int bgm_id, float fade_second)
    {
        // Stored before the piece is there, because StartPlay reads it, perhaps many frames later
        // when loading ends.
        mFadeSec = fade_second;
        mFadeTime = 0;
        if (bgm_id == mBgmId && mIsLoaded) StartPlay();
        else Load(bgm_id, auto_play: true);
    }

    public void Pause(float fade_second) => FadeOut(fade_second, isResume: true);

    public void Stop(float fade_second) => FadeOut(fade_second, isResume: false);

    public void UnPause(float fade_second)
    {
        mAudioSource.Unpause();
        FadeIn(fade_second);
    }

    public void ChangeVolume(float volume, float change_second)
    {
        // Starts from the volume reached so far, so a new change that interrupts another one goes
        // on without a jump.
        mInitVolume = mVolume;
        mTargetVolume = Math.Clamp(volume, 0, 1);
        mChangeVolumeSec = change_second;
        mChangeVolumeTime = 0;
        mIsChangingVolume = change_second > 0;
        if (mIsChangingVolume) return;
        mVolume = mTargetVolume;
        mAudioSource.Volume = FullVolume;
    }

    /// <summary>Lets go of the piece.</summary>
    public void Release()
    {
        if (mAudioSource.Clip is { } clip) SoundResourceManager.ReleaseImmediate(clip);
        mAudioSource.Clip = null;
        mIsLoaded = false;
        mBgmId = -1;
        mState = STATE.NONE;
    }

    public void Update()
    {
        // Must come before the fade: it writes the full volume to the source, which ProcessFade
        // then scales down in the same frame.
        if (mIsChangingVolume) UpdateVolume();
        if (mState == STATE.LOAD) ProcessLoad();
        else if (mState is STATE.FADE_IN or STATE.FADE_OUT) ProcessFade();
    }

    private void Load(int bgm_id, bool auto_play)
    {
        // Set before the early return, so that Play on a piece still being preloaded only turns on
        // the automatic start and makes no second request.
        mPlayOnLoad = auto_play;
        if (bgm_id == mBgmId && mState == STATE.LOAD) return;
        // Must precede the assignment below, since Release resets the number to -1, and Path needs
        // the new number for the request.
        if (mIsLoaded) Release();
        mBgmId = bgm_id;
        mState = STATE.LOAD;
        SoundResourceManager.Load(Path);
    }

    private void ProcessLoad()
    {
        string path = Path;
        if (!SoundResourceManager.IsLoadEnd(path)) return;
        mAudioSource.Clip = SoundResourceManager.GetAudioClip(path);
        mIsLoaded = true;
        mState = STATE.STOP;
        if (mPlayOnLoad) StartPlay();
        // The source holds the piece now; nobody else needs it.
        SoundResourceManager.Release(path);
        ResourceLoader.ReleaseUnusedAssets();
    }

    private void StartPlay()
    {
        mAudioSource.Play();
        FadeIn(mFadeSec);
    }

    private void FadeIn(float fade_second)
    {
        mFadeSec = fade_second;
        mFadeTime = 0;
        // Without a fade time the fade state is skipped, which also keeps ProcessFade from
        // dividing by zero.
        mState = fade_second > 0 ? STATE.FADE_IN : STATE.PLAY;
        mAudioSource.Volume = fade_second > 0 ? 0 : FullVolume;
    }

    private void FadeOut(float fade_second, bool isResume)
    {
        mFadeSec = fade_second;
        mFadeTime = 0;
        mIsResume = isResume;
        if (fade_second > 0) mState = STATE.FADE_OUT;
        else Halt();
    }

    private void Halt()
    {
        if (mIsResume) mAudioSource.Pause();
        else mAudioSource.Stop();
        mState = mIsResume ? STATE.PAUSE : STATE.STOP;
    }

    private void ProcessFade()
    {
        mFadeTime += Clock.FrameTime;
        // Capped at 1 so that a late frame can't overshoot: 0.5 of 2 seconds gives 0.25, thus a
        // quarter of the volume fading in and three quarters fading out, while 2.1 seconds gives 1
        // and not 1.05.
        float part = Math.Min(1, mFadeTime / mFadeSec);
        mAudioSource.Volume = FullVolume * (mState == STATE.FADE_IN ? part : 1 - part);
        if (part < 1) return;
        if (mState == STATE.FADE_IN) mState = STATE.PLAY;
        else Halt();
    }

    private void UpdateVolume()
    {
        mChangeVolumeTime += Clock.FrameTime;
        mIsChangingVolume = mChangeVolumeTime < mChangeVolumeSec;
        mVolume = Maths.Lerp(mInitVolume, mTargetVolume, mChangeVolumeTime / mChangeVolumeSec);
        mAudioSource.Volume = FullVolume;
    }
}
