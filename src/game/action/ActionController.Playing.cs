namespace Quorel;

/// <summary>Starting, changing, halting and resuming an action.</summary>
public sealed partial class ActionController
{
    public void Play(string name) => ChangeActionState(name);

    /// <inheritdoc cref="ChangeActionState(string, List{bool}?, float)"/>
    public void Play(string name, List<bool>? list_miss, float speed) => ChangeActionState(name, list_miss, speed);

    public void ChangeActionState(string name) => ChangeActionState(name, null, 1);

    /// <summary>Starts a registered action from its beginning.</summary>
    /// <param name="name">The name under which it was registered.</param>
    /// <param name="list_miss">Hit by hit, whether it misses; a missing one shows neither effects nor sound.</param>
    /// <param name="speed">1 for its own pace.</param>
    public void ChangeActionState(string name, List<bool>? list_miss, float speed)
    {
        if (!mDictionaryActionData.TryGetValue(name, out var data))
        {
            SystemLog.OutputLogMessage("！！　不正なアクション指定です　！！ action : " + name);
            return;
        }
        if (mIsPause)
        {
            SystemLog.OutputLogWarning("！！　Pause中はアクション変更禁止　！！");
            return;
        }
        StopEffectAll();
        ForgetTargets();
        mActionNameBefore = mActionNameNow;
        mActionNameNow = name;
        elapsedTime = 0;
        uniqueEffectCount = 0;
        SetActionDataPlayFlag(data, false);
        mListMiss.Clear();
        if (list_miss is not null) mListMiss.AddRange(list_miss);
        mIsActionCancellation = isCameraCancellation = false;
        if (animation.Exists())
        {
            for (int i = 0; i < animation.States.Count; i++) animation.States[i].Speed = speed;
        }
        if (data.camAnimUse)
        {
            EndCameraFlight(data);
            StartCameraFlight(data);
        }
        mProcessState = ACTION_PROC_STATE.ACTION_STATE_MAIN;

        // The same action once more: its clips start with its next step.
        if (mActionNameNow == mActionNameBefore) return;
        EndShake();
        PlayFirstClips(data);
    }

    public void Pause() => Pause(!mIsPause);

    /// <summary>Halts the action with its clip, its sounds and all effects, or lets it go on.</summary>
    public void Pause(bool flag)
    {
        if (string.IsNullOrEmpty(mActionNameNow))
        {
            SystemLog.OutputLogMessage("[Action Pause]----Action してない！----");
            return;
        }
        mIsPause = flag;
        float speed = flag ? 0 : 1;
        if (GetPlayingAnimationClip() is { } clip) clip.Speed = speed;
        if (Current is { camAnimUse: true } data && camAnim.Exists()) camAnim.SetSpeed(data.camAnimPath, speed);
        if (flag)
        {
            EffectManager.PauseAll();
            foreach (int id in seList) SoundManager.PauseSE(id);
        }
        else
        {
            if (camShake.Exists()) camShake.Restart();
            EffectManager.ReplayAll();
            foreach (int id in seList) SoundManager.ReplaySE(id);
        }
    }

    /// <summary>Gives the camera back before the action ends.</summary>
    public void CameraAnimationEnd()
    {
        if (Current is { camAnimUse: true } data) EndCameraFlight(data);
    }

    /// <summary>Says of everything on the time line whether it has had its turn.</summary>
    public void SetActionDataPlayFlag(ActionTimeData actData, bool flag)
    {
        foreach (var clip in actData.animationData) clip.played = clip.ended = flag;
        foreach (var effect in actData.effectFileData) effect.played = effect.ended = flag;
        foreach (var sound in actData.seFileData) sound.played = sound.ended = flag;
        foreach (var hit in actData.collisionData) hit.played = flag;
        foreach (var status in actData.addStatusData) status.played = flag;
        foreach (var pace in actData.timeControllData) pace.played = flag;
        foreach (var unique in actData.uniqueEffectData) unique.played = flag;
        foreach (var camera in actData.cameraData) camera.played = camera.playedFov = camera.playedCoordinate = flag;
        actData.camAnimPlayed = flag;
    }

    /// <summary>Starts a clip; another one that plays goes over into it.</summary>
    public void PlayAnimation(ActionFileDataLight animData, int type)
    {
        if (MotionPathOf(animData, type) is not { } path || animation?[path] is not { } state) return;
        // What isn't meant to repeat holds its last pose until the next clip.
        state.Wrap = animData.isLoop ? ClipWrap.Loop : ClipWrap.Hold;
        if (playingAnimation == path && !animData.isLoop) animation.Stop();
        state.Time = 0;
        if (animation.IsPlaying) animation.CrossFade(path);
        else animation.Play(path);
        playingAnimation = path;
    }

    /// <summary>Stops the character's movement if it has this clip.</summary>
    public void StopAnimation(ActionFileDataLight animData, int type)
    {
        if (MotionPathOf(animData, type) is not { } path || animation is not { IsPlaying: true } || animation[path] is null) return;
        animation.Stop();
        playingAnimation = null;
    }

    private void PlayFirstClips(ActionTimeData data)
    {
        foreach (var clip in data.animationData)
        {
            if (!clip.use || clip.targetTime > 0) continue;
            PlayAnimation(clip, data.type);
            clip.played = true;
        }
    }

    private void EndShake()
    {
        if (isShakeUser && camShake.Exists()) camShake.ShakeEnd();
        isShakeUser = false;
    }

    /// <summary>Lets the camera fly from where the character stands. Without the clip it stays where it is.</summary>
    private void StartCameraFlight(ActionTimeData data)
    {
        if (!camAnim.Exists() || Camera.Main is not { } camera) return;
        mainCamAnim = camera.Object.GetOrAdd<CameraAnimationTracking>();
        camAnim.StartFrom(Object);
        camAnim.Play(data.camAnimPath);
        if (camAnim.IsPlayingAnimation()) mainCamAnim.TrackingStart();
    }

    private void EndCameraFlight(ActionTimeData data)
    {
        if (mainCamAnim.Exists()) mainCamAnim.TrackingEnd();
        if (camAnim.Exists()) camAnim.End(data.camAnimPath);
    }
}
