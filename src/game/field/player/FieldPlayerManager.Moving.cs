using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>
/// The way over the board. Steps always count from the hex where the turn began: whoever walks back gets them back, and may walk
/// as often as he likes.
/// </summary>
public sealed partial class FieldPlayerManager
{
    private readonly Queue<int> mListHexToVisit = new();

    /// <summary>Finds out how far the player can go and what he can reach there, and marks it on the board.</summary>
    public void SetHexStateMoveRange()
    {
        int steps = IsAddStatus(ADD_STATUS.NO_MOVE) ? 0 : mPhaseInitialActionPoint;
        CountSteps(mDictionaryHexCanMove, mPhaseInitialHexId, steps, null);
        CountSteps(mDictionaryDistanceFromAvatar, mHexIdAvatar, int.MaxValue, mDictionaryHexCanMove);

        mListAttackTargetHex.Clear();
        bool canStrike = !IsAddStatus(ADD_STATUS.NO_ACTION), isDuck = IsAddStatus(ADD_STATUS.KUACKA);
        foreach (int hex in mDictionaryHexCanMove.Keys)
        {
            foreach (int neighbor in mHexManager.GetListNeighbors(hex))
            {
                var there = mHexManager.GetHexController(neighbor);
                bool isTarget = there.mIsEnemy ? canStrike && !IsMinigame01
                    : there.mIsTree ? canStrike && !isDuck
                    : there.mIsTreasureBox && !isDuck;
                if (isTarget && !mListAttackTargetHex.Contains(neighbor)) mListAttackTargetHex.Add(neighbor);
            }
        }
        mHexManager.SetHexStatesCanMove(mPhaseInitialHexId, mDictionaryHexCanMove, mListAttackTargetHex);
    }

    /// <summary>Forgets what was in reach, and clears the board of all marks.</summary>
    public void ResetHexState()
    {
        mDictionaryHexCanMove.Clear();
        mListMoveTrackHex.Clear();
        mListAttackTargetHex.Clear();
        mListSkillExtentHex.Clear();
        mListSkillTargetHex.Clear();
        mHexManager.SetHexStatesNormal();
    }

    /// <summary>Chooses the way to a hex in reach.</summary>
    public void UpdateRouteToTargetHex(int target_hex)
    {
        mListMoveTrackHex.Clear();
        mListMoveTrackHex.Add(target_hex);
        while (mListMoveTrackHex[^1] != mHexIdAvatar) mListMoveTrackHex.Add(NextTowardsAvatar(mListMoveTrackHex[^1]));
        mListMoveTrackHex.Reverse();
        mActionPoint = mPhaseInitialActionPoint - mDictionaryHexCanMove[target_hex];
        if (IsMinigame01) mUIFieldScoreMinigame01Controller.SetStepAdd(mDictionaryHexCanMove[target_hex]);
        mPlayerAvatarRootController.mListHexRoute = mListMoveTrackHex;
    }

    /// <summary>Chooses the way to the nearest hex beside an enemy, a tree or a box.</summary>
    public void UpdateRouteToObject(int target_hex_id)
    {
        int best = -1;
        (int Way, int Cost) bestWay = (int.MaxValue, int.MaxValue);
        foreach (int hex in mHexManager.GetListNeighbors(target_hex_id))
        {
            if (!mDictionaryHexCanMove.TryGetValue(hex, out int cost)) continue;
            var way = (mDictionaryDistanceFromAvatar[hex], cost);
            if (way.CompareTo(bestWay) >= 0) continue;
            best = hex;
            bestWay = way;
        }
        UpdateRouteToTargetHex(best);
    }

    public void SetStateMoveAvatar()
    {
        mStateManager!.SetNextState(MOVE_AVATAR);
        mCameraController.SetStateWatch();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        mCameraController.mTargetFieldOfView = ViewOfWay;
        mUIFieldRingController.Object.IsActive = false;
        RemoveSkillTargetAndExtentEffect();
        mHexManager.ResetSelectedHex();
        SetHexStateMoveRange();
        SetButtonDiceInteractable(false);
    }

    /// <summary>Lets another hex be the one that the player stands on.</summary>
    public void MoveHexId(int hex_id)
    {
        mHexManager.SetFlagPlayer(mHexIdAvatar, false);
        mHexIdAvatar = hex_id;
        mHexManager.SetFlagPlayer(hex_id, true);
    }

    /// <summary>Steps to every hex that can be entered, the nearest first.</summary>
    /// <param name="within">Stay on these hexes; none for the whole board.</param>
    private void CountSteps(Dictionary<int, int> steps, int start, int limit, Dictionary<int, int>? within)
    {
        steps.Clear();
        steps[start] = 0;
        mListHexToVisit.Enqueue(start);
        while (mListHexToVisit.TryDequeue(out int hex))
        {
            if (steps[hex] >= limit) continue;
            foreach (int neighbor in mHexManager.GetListNeighbors(hex))
            {
                if (!mHexManager.TryPlayerCanMove(neighbor) || within?.ContainsKey(neighbor) == false) continue;
                if (steps.TryAdd(neighbor, steps[hex] + 1)) mListHexToVisit.Enqueue(neighbor);
            }
        }
    }

    private int NextTowardsAvatar(int hex)
    {
        int distance = mDictionaryDistanceFromAvatar[hex];
        foreach (int neighbor in mHexManager.GetListNeighbors(hex))
        {
            if (mDictionaryDistanceFromAvatar.TryGetValue(neighbor, out int nearer) && nearer < distance) return neighbor;
        }
        throw new InvalidOperationException($"No way leads from the player to hex {hex}.");
    }

    private void ProcessMoveIdle()
    {
        if (!InputManager.IsClick(0) || TouchedHex() is not { } touched) return;
        int hex = touched.GetHexId();
        if (mDictionaryHexCanMove.ContainsKey(hex))
        {
            UpdateRouteToTargetHex(hex);
        }
        else if (mListAttackTargetHex.Contains(hex))
        {
            UpdateRouteToObject(hex);
            if (mListMoveTrackHex.Count < 2)
            {
                TouchObject(touched);
                return;
            }
        }
        else
        {
            return;
        }
        if (mListMoveTrackHex.Count >= 2) StartWalk();
        else TouchOwnHex(touched);
    }

    /// <summary>The hex under the finger, or the one whose sign is there.</summary>
    private FieldHexController? TouchedHex()
    {
        if (!TouchFunctions.IsRaycastEnable()) return null;
        if (PointerEvents.Hit(InputManager.GetTouchPos(0))?.GetAbove<UIFieldClearController>() is { } sign) return sign.Hex ?? OwnHex;
        if (!TouchFunctions.GetTouchedRaycastHit(out var hit) || hit.Object.Tag != "Hex") return null;
        return hit.Object.GetAbove<FieldHexController>();
    }

    /// <summary>The first touch turns to what stands beside the player, the second one acts on it.</summary>
    private void TouchObject(FieldHexController touched)
    {
        int hex = touched.GetHexId();
        if (!touched.mIsSelected)
        {
            Select(hex);
            mPlayerAvatarRootController.SetRotating(mHexManager.GetHexPosition(hex));
            return;
        }
        mListMoveTrackHex.Clear();
        mListSkillTargetHex.Clear();
        mListSkillTargetHex.Add(hex);
        if (touched.mIsEnemy) UseNormalAttackEnemySkill();
        else if (touched.mIsTree) UseNormalAttackTreeSkill();
        else SetStateTreasureBox();
    }

    /// <summary>
    /// The second touch of his own hex ends what the player does in this turn. One of "Tap!" is enough: the sign goes with it, and
    /// a second one there could meet another hex.
    /// </summary>
    private void TouchOwnHex(FieldHexController own)
    {
        if (!own.mIsSelected && !mUITapController.IsTouched) Select(own.GetHexId());
        else if (own.IsMapClear() || own.IsAdvance()) SetStateClearCommand();
        else ProcessFinish();
    }

    private void Select(int hex)
    {
        // It would cover the tick.
        mUITapController.Object.IsActive = false;
        mHexManager.SetSelectedHex(hex);
        SetHexStateMoveRange();
    }

    private void StartWalk()
    {
        SetStateMoveAvatar();
        mPlayerAvatarRootController.StartMoving();
        mPlayerAvatarController.StartRunAnimation();
        if (!IsAngel()) mMoveEffectIndex = mPlayerAvatarController.StartMoveEffect(MoveEffect(mListMoveTrackHex[1]));
        ShowActionPoint();
    }

    private void ProcessMoveAvatar()
    {
        var walker = mPlayerAvatarRootController;
        if (!walker.TryReachTargetPosition()) return;
        int hex = walker.mMoveTargetHexId;
        PlayStep(hex);
        int next = mListMoveTrackHex.IndexOf(hex) + 1;
        if (next < mListMoveTrackHex.Count)
        {
            walker.SetMoveTargetHex(mListMoveTrackHex[next]);
            bool isNewGround = IsAnother(hex) != IsAnother(mListMoveTrackHex[next]);
            if (!isNewGround || IsAngel()) return;
            EffectManager.Stop(mMoveEffectIndex);
            mMoveEffectIndex = mPlayerAvatarController.StartMoveEffect(MoveEffect(mListMoveTrackHex[next]));
            return;
        }
        walker.StopMoving();
        if (mMoveEffectIndex >= 0) EffectManager.Stop(mMoveEffectIndex);
        mMoveEffectIndex = -1;
        mPlayerAvatarController.StartIdleAnimation();
        MoveHexId(hex);
        SetStateMoveIdle();
    }

    private bool IsAnother(int hex) => mHexManager.GetHexController(hex).mIsAnother;

    /// <summary>What feet or webs stir up on a hex.</summary>
    private int MoveEffect(int hex)
    {
        bool isDuck = IsAddStatus(ADD_STATUS.KUACKA);
        int usual = isDuck ? mHexManager.mFieldMoveKuackaEffectId_01 : mHexManager.mFieldMoveNormalEffectId_01;
        int other = isDuck ? mHexManager.mFieldMoveKuackaEffectId_02 : mHexManager.mFieldMoveNormalEffectId_02;
        return IsAnother(hex) && other >= 0 ? other : usual;
    }

    private void PlayStep(int hex)
    {
        if (IsAngel())
        {
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_EVENT_MOTION_12);
            return;
        }
        bool isDuck = IsAddStatus(ADD_STATUS.KUACKA);
        int usual = isDuck ? mHexManager.mFieldMoveKuackaSeId_01 : mHexManager.mFieldMoveNormalSeId_01;
        int other = isDuck ? mHexManager.mFieldMoveKuackaSeId_02 : mHexManager.mFieldMoveNormalSeId_02;
        int sound = IsAnother(hex) && other >= 0 ? other : usual;
        if (sound >= 0) SoundManager.PlaySE(CSoundSeResourceData.GetData(sound).mResourcePath);
    }
}
