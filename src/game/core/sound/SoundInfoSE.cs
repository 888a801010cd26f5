namespace Quorel;

/// <summary>One sound effect that plays.</summary>
internal sealed class SoundInfoSE
{
    private readonly SceneObject mAudioObject;
    private readonly SoundSource mAudioSource;
    private SceneObject? mLinkedObject;
    private float mVolume = 1;
    private bool mPause;

    public SoundInfoSE(int track_id, SceneObject? holder)
    {
        mTrackID = track_id;
        mAudioObject = SceneObject.Create("SE_" + track_id, holder);
        mAudioSource = mAudioObject.Add<SoundSource>();
    }

    public int mTrackID { get; }

    public bool IsLoop => mAudioSource.Loop;

    /// <summary>Whether the object that the sound belongs to has been hidden. One that is gone ends nothing.</summary>
    public bool IsLinkHidden => mLinkedObject.Exists() && !mLinkedObject.IsActive;

    /// <summary>A paused track waits for being played on, even if it has been stopped meanwhile.</summary>
    public bool HasEnded => !mPause && !mAudioSource.IsPlaying;

    public bool Plays(SoundClip clip) => mAudioSource.Clip?.Name == clip.Name;

    public void Play(SoundClip? clip, bool is_loop, SceneObject? linked_object, float delay)
    {
        mAudioSource.Clip = clip;
        mAudioSource.Loop = is_loop;
        mAudioSource.Volume = mVolume * SoundManager.mSEVolumeMaster;
        mAudioSource.Play(delay);
        mLinkedObject = linked_object;
    }

    public void Play()
    {
        mPause = false;
        mAudioSource.Unpause();
        if (!mAudioSource.IsPlaying) mAudioSource.Play();
    }

    public void Pause()
    {
        mPause = true;
        mAudioSource.Pause();
    }

    public void Stop() => mAudioSource.Stop();

    public void ChangeVolume(float volume)
    {
        mVolume = Math.Clamp(volume, 0, 1);
        mAudioSource.Volume = mVolume * SoundManager.mSEVolumeMaster;
    }

    public void Delete() => mAudioObject.Destroy();
}
