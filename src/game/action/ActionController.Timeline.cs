/*
 * Moves the running action forward one frame at a time while OnStep finds the main state. MainProc
 * advances elapsedTime, then hands the action's data to the Step methods, which compare each
 * entry's target time with it. The played flags sit in the action data itself, so a new round
 * depends on SetActionDataPlayFlag clearing them. The lists of hits, statuses and unique effects
 * are refilled in place, so callers have to read them before the next step. Close to the action's
 * length, MainProc either begins another round or ends the action.
 */
using System.Runtime.InteropServices;

namespace Quorel;

/// <summary>One step along the time line: what has come due since the last one has its turn, once in each round.</summary>
public sealed partial class ActionController
{
    private void MainProc()
    {
        if (Current is not { } data) return;
        nowTime = Clock.Time;
        isActionEvent = false;
        // A pause only stops the clock. The steps below still run, so the hits of the previous
        // step don't stay in the list.
        if (!mIsPause) elapsedTime += Clock.FrameTime * Pace;
        if (data.cancellationTime > 0 && data.cancellationTime < elapsedTime) mIsActionCancellation = true;

        StepCameraFlight(data);
        StepClips(data);
        StopEndedEffects();
        StepEffects(data);
        StepSounds(data);
        StepHits(data);
        StepStatuses(data);
        StepCamera(data);
        StepUniqueEffects(data);

        // With a length of 1 and a time scale of 1 the end is reached at 0.97, with a time scale
        // of 2 at 0.94.
        if (elapsedTime + GameSystem.GetTimeScale() * ACT_SHORTCUT_TIME < data.actionLength)
        {
            mIsActionEnd = false;
        }
        else if (!isActionEvent)
        {
            // What has just hit must be readable for a frame, so the end waits for the next one.
            if (data.isLoop) BeginAnotherRound(data);
            else EndAction(data);
        }
    }

    /// <summary>The action runs as fast as the character's clips do.</summary>
    private float Pace => animation is { States.Count: > 0 } ? animation.States[0].Speed : 1;

    /// <summary>Plays a sound for the running action, which pauses it with itself.</summary>
    public void ActionPlaySe(string? se_path)
    {
        // A request made before the effect resources are loaded is dropped, not queued.
        if (string.IsNullOrEmpty(se_path) || !EffectResourceManager.isLoadEnd()) return;
        seList.Add(SoundManager.PlaySE(se_path));
    }

    private void StepCameraFlight(ActionTimeData data)
    {
        if (!data.camAnimUse) return;
        if (data.camEndTime > 0) isCameraCancellation = data.camEndTime < elapsedTime;
        if (data.camAnimPlayed) return;
        data.camAnimPlayed = true;
        // ChangeActionState or BeginAnotherRound has already tried to start the flight; this is
        // one more try per round if the camera isn't tracking yet.
        if (mainCamAnim.Exists() && !mainCamAnim.IsTracking()) StartCameraFlight(data);
    }

    private void StepClips(ActionTimeData data)
    {
        foreach (var clip in data.animationData)
        {
            if (!clip.use) continue;
            // An end time not after the start means no end, and a clip that another has replaced
            // is left alone. As this comes before the start, a clip from 0.5 to 0.6 reached by a
            // step from 0.4 to 0.7 starts now and stops in the next step.
            if (clip.endTime > clip.targetTime && elapsedTime >= clip.endTime && playingAnimation == MotionPathOf(clip, data.type))
                StopAnimation(clip, data.type);
            if (clip.played || elapsedTime < clip.targetTime) continue;
            PlayAnimation(clip, data.type);
            clip.played = true;
        }
    }

    private void StepEffects(ActionTimeData data)
    {
        // Nothing is marked as played here, so overdue effects appear at once if the level drops
        // to 0 during the round.
        if (effectSuppressionLevel > 0) return;
        foreach (var effect in data.effectFileData)
        {
            if (!(effect.use || effect.isRandom) || effect.played || elapsedTime < effect.targetTime) continue;
            if (effect.isRandom)
            {
                DrawOne(data.effectFileData, effect.randomGroup);
                if (!effect.isRandomDraw) continue;
            }
            // An effect that DrawEffect turns down stays unplayed and is tried again in the next
            // step.
            if (!DrawEffect(effect)) continue;
            effect.isRandomDraw = false;
            effect.played = true;
        }
    }

    private void StepSounds(ActionTimeData data)
    {
        isSePlayTiming = false;
        foreach (var sound in data.seFileData)
        {
            if (!(sound.use || sound.isRandom) || sound.played || elapsedTime < sound.targetTime) continue;
            if (sound.isRandom)
            {
                DrawOne(data.seFileData, sound.randomGroup);
                if (!sound.isRandomPlay) continue;
            }
            isSePlayTiming = true;
            sound.played = true;
            ActionPlaySe(sound.path);
        }
    }

    private void StepHits(ActionTimeData data)
    {
        mListCollisionData.Clear();
        for (int i = 0; i < data.collisionData.Count; i++)
        {
            var hit = data.collisionData[i];
            if (!hit.use || hit.played || elapsedTime < hit.targetTime) continue;
            mListCollisionData.Add(hit);
            hit.played = true;
            isActionEvent = true;
            // The index counts unused hits too: mListMiss[2] belongs to the third entry even if
            // the second is not in use. Entries past the end of the list don't miss. A miss is
            // still reported as a hit that came due.
            bool isMiss = i < mListMiss.Count && mListMiss[i];
            // The span looks into the list's own storage, so targetObjList must not change size
            // during the call.
            if (!isMiss) DrawMoment(hit, CollectionsMarshal.AsSpan(targetObjList));
        }
    }

    private void StepStatuses(ActionTimeData data)
    {
        mListAddStatusData.Clear();
        foreach (var status in data.addStatusData)
        {
            if (!status.use || status.played || elapsedTime < status.targetTime) continue;
            mListAddStatusData.Add(status);
            status.played = true;
            isActionEvent = true;
        }
    }

    private void StepCamera(ActionTimeData data)
    {
        foreach (var camera in data.cameraData)
        {
            if (!camera.use) continue;
            if (!camera.played && elapsedTime >= camera.targetTime)
            {
                // Marked even without a CameraShake, so a shake whose time has passed isn't made
                // up for later.
                camera.played = true;
                if (camShake.Exists())
                {
                    camShake.Shake(camera);
                    // Lets EndShake stop a shake only if this controller started one.
                    isShakeUser = true;
                }
            }
            if (camera.fovUse && !camera.playedFov && elapsedTime >= camera.fovTargetTime)
            {
                camera.playedFov = true;
                if (camShake.Exists()) camShake.FOV(camera);
            }
            if (camera.coordinateUse && !camera.playedCoordinate && elapsedTime >= camera.coordinateTargetTime)
            {
                camera.playedCoordinate = true;
                if (!camShake.Exists()) continue;
                if (camera.isOwnFocus) camShake.Coordinate(camera, Object.LocalPosition, true);
                else camShake.Coordinate(camera);
            }
        }
    }

    private void StepUniqueEffects(ActionTimeData data)
    {
        // Cleared before the check for suppression, so that callers don't get the previous step's
        // entries again.
        uniqueEffectData.Clear();
        if (effectSuppressionLevel > 0) return;
        foreach (var unique in data.uniqueEffectData)
        {
            if (!unique.use || unique.played || elapsedTime < unique.targetTime) continue;
            uniqueEffectCount++;
            uniqueEffectData.Add(unique);
            unique.played = true;
            if (!unique.isSpEffect && !unique.isSpEffect_2 && unique.isSpSe) ActionPlaySe(unique.sePath);
        }
    }

    private void BeginAnotherRound(ActionTimeData data)
    {
        // Has to come before PlayFirstClips, which marks the clips at time 0 as played; the other
        // way round they would start again in the next step.
        SetActionDataPlayFlag(data, false);
        TellEnd();
        KeepEndlessEffects();
        if (data.camAnimUse) EndCameraFlight(data);
        PlayFirstClips(data);
        if (data.camAnimUse) StartCameraFlight(data);
    }

    private void EndAction(ActionTimeData data)
    {
        TellEnd();
        mProcessState = ACTION_PROC_STATE.ACTION_STATE_IDLE;
        // From here on Current is null, which is why the camera flight is ended through the data
        // passed in.
        mActionNameNow = playingAnimation = "";
        EndShake();
        StopEffectAll();
        if (data.camAnimUse) EndCameraFlight(data);
    }

    private void TellEnd()
    {
        // The end flag stays true until a step short of the end clears it. MainProc never takes
        // back mIsActionCancellation, so it remains true through the later rounds of a loop.
        mIsActionEnd = mIsActionCancellation = isCameraCancellation = true;
        elapsedTime = 0;
        uniqueEffectCount = 0;
        // Targets are lost in each round, so a looping action needs them set again.
        ForgetTargets();
    }

    /// <summary>Marks the one of a random group that is to appear; all others have had their turn.</summary>
    private void DrawOne(List<ActionFileData> effects, int group)
    {
        int rank = 0;
        foreach (var effect in effects)
        {
            if (!effect.isRandom || effect.randomGroup != group) continue;
            // Ranks count only the group's members in list order: with three of them and
            // randomEffectNum 1, the second is marked and the others are done, even those due
            // later. A number outside the group leaves none to appear.
            if (rank++ == randomEffectNum) effect.isRandomDraw = true;
            else effect.played = true;
        }
    }

    /// <inheritdoc cref="DrawOne(List{ActionFileData}, int)"/>
    private void DrawOne(List<ActionFileDataLight> sounds, int group)
    {
        int rank = 0;
        foreach (var sound in sounds)
        {
            if (!sound.isRandom || sound.randomGroup != group) continue;
            sound.isRandomPlay = rank++ == randomEffectNum;
            // Only ever adds the mark, so a chosen sound that has already played doesn't become
            // due again.
            sound.played |= !sound.isRandomPlay;
        }
    }
}
