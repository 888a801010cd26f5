/*
 * Carries the player from a finished action to the end of his turn. ProcessFinish applies the
 * ground and starts a chain of checks for hidden enemies, mana and warp; each check either passes
 * on to the next at once or sets a state whose Process method continues the chain later. EndAction
 * closes it. Opening a box runs through its own states and joins the chain at ProcessFinish,
 * unless an item is found. The timed states share mTimeCount, which must be 0 when one of them
 * begins.
 */
using static Quorel.CAddStatusData;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>
/// What follows when the player has acted: the ground under him, enemies that hid beside him, a spring of mana, a warp, and then
/// the end of the turn. Opening a box belongs here too.
/// </summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>
    /// Looked up anew at each use, so it follows mHexIdAvatar and means another hex once the player
    /// has moved.
    /// </summary>
    private FieldHexController OwnHex => mHexManager.GetHexController(mHexIdAvatar);

    /// <summary>
    /// Needs a target list whose first hex holds a box, and is read again in each frame of the
    /// opening, so that list must stay unchanged until the box has been dealt with.
    /// </summary>
    private FieldTreasureBoxController Box => mHexManager.GetHexController(mListSkillTargetHex[0]).GetTreasureBoxController()!;

    /// <summary>The player has acted; now it is the board's turn to act on him.</summary>
    public void ProcessFinish()
    {
        RemoveSkillTargetAndExtentEffect();
        mHexManager.ResetSelectedHex();
        ResetHexState();
        // An angel takes nothing from the ground; for others poison and fire are tested apart, so
        // a hex with both gives both.
        if (!IsAngel())
        {
            if (OwnHex.mIsPoison) CatchFromGround(ADD_STATUS.POISON, 7);
            if (OwnHex.mIsBurn) CatchFromGround(ADD_STATUS.BURNED, 10);
        }
        CheckEnemyAppear();
    }

    public void CheckEnemyAppear()
    {
        bool isAnyThere = false;
        foreach (var enemy in mEnemyManager.mListEnemyAppearedController)
        {
            // The loop doesn't stop at the first find: all hidden neighbours come out together,
            // and the chain waits for them once.
            if (!enemy.mIsHidden || !OwnHex.IsNeighbor(enemy.mHexId)) continue;
            enemy.SetActiveFromHidden();
            isAnyThere = true;
        }
        if (!isAnyThere)
        {
            CheckManaPoint();
            return;
        }
        mStateManager!.SetNextState(ENEMY_APPEAR);
        mCameraController.SetStateWatch();
    }

    public void CheckManaPoint()
    {
        // The object is checked besides the flag because it is removed when the mana is taken; a
        // hex without it is passed over.
        if (!OwnHex.mIsManaPoint || !OwnHex.mManaPointObject.Exists())
        {
            CheckWarpPoint();
            return;
        }
        mStateManager!.SetNextState(MANA_POINT);
        mCameraController.SetStateWatch();
        SoundManager.PlaySE(COMMON_SE_KIRAKIRA_GET);
        OwnHex.RemoveManaPointObject();
        // If an old time were left here, the moments in ProcessManaPoint might already lie behind
        // it, and the state would never end.
        mTimeCount = 0;
    }

    public void CheckWarpPoint()
    {
        if (!OwnHex.mIsWarp)
        {
            EndAction();
            return;
        }
        mStateManager!.SetNextState(WARP);
        mCameraController.SetStateWatch();
        SoundManager.PlaySE(COMMON_SE_WARP);
        ResetHexState();
        mTimeCount = 0;
    }

    /// <summary>Opens the box that the player has chosen.</summary>
    public void SetStateTreasureBox()
    {
        mStateManager!.SetNextState(TREASURE_BOX);
        mPlayerAvatarRootController.SetRotating(mHexManager.GetHexPosition(mListSkillTargetHex[0]));
        // Counted when the opening starts, so trapped and empty boxes count as well.
        mFieldPlayerParameter.mTreasureBoxCount++;
        mCameraController.SetStateWatch();
        mUIFieldRingController.Object.IsActive = false;
        mPlayerAvatarController.StartBoxOpenAnimation();
    }

    /// <summary>Whoever sat in the box comes out round the player.</summary>
    public void SetStateTreasureBoxTrap()
    {
        mStateManager!.SetNextState(TREASURE_BOX_TRAP);
        mTimeCount = 0;
        var box = Box;
        // The loop relies on GetTrapEnemyId taking an id off the list; nothing else here shortens
        // it.
        while (box.mListTrapEnemyId.Count > 0)
        {
            int hex = mHexManager.GetEnemyGenerateHex(mHexIdAvatar);
            // With no hex left, the remaining enemies stay in the box. The state is already set,
            // so the turn still goes on after the wait.
            if (hex < 0) return;
            EffectManager.Play(CEffectDefine.EFFECT_ENUM.FIELD_GENERATE_ENEMY).Under(mHexManager.GetHexController(hex).Object);
            mEnemyManager.SetEnemyWithHide(hex, box.GetTrapEnemyId(), mHexManager.GetHexPosition(hex));
            // The flag is set inside the loop, so the next search for a hex can take this enemy
            // into account.
            mHexManager.SetFlagEnemy(hex, true);
        }
    }

    /// <summary>The turn is over, unless the dice minigame has something on this hex.</summary>
    private void EndAction()
    {
        // The minigame's check ends the turn itself when the hex holds nothing, so both branches
        // can lead to the end of the phase.
        if (IsMinigame01) CheckTreasurePointMinigame01();
        else SetStatePhaseEnd();
    }

    private void CatchFromGround(ADD_STATUS status, int power)
    {
        CheckAddStatus(status, 100, power, 3);
        CreateAddStatusObject();
    }

    private void ProcessEnemyAppear()
    {
        if (mEnemyManager.IsIdleAll()) CheckManaPoint();
    }

    private void ProcessManaPoint()
    {
        // The time before and after the frame shows which moments were crossed: from 0.49 to 0.52
        // the moment 0.5 passes in this frame, and in the next one, with 0.52 before, it doesn't.
        float before = mTimeCount;
        mTimeCount += Clock.FrameTime;
        if (IsPassing(0.5f, before)) mUIFieldMenuController.PlayManaGet();
        if (!IsPassing(1, before)) return;

        var spring = CFieldManaPointData.GetData(OwnHex.mHexData.mManaPointId);
        bool isZombie = IsAddStatus(ADD_STATUS.ZOMBIE);
        // A full spring empties a zombie's mana and fills anyone else's; a zombie's gauge also
        // jumps to its value at once.
        if (spring.mIsGaugeFull) mFieldPlayerParameter.mMana = isZombie ? 0 : UIFieldMenuController.ManaMax;
        else GainMana(spring.mManaIncrement);
        if (isZombie) mUIFieldMenuController.SetManaNextImmediately(mFieldPlayerParameter.mMana);
        else mUIFieldMenuController.SetManaNext(mFieldPlayerParameter.mMana);
        SoundManager.PlaySE(COMMON_SE_HEX_MANA);
        CheckWarpPoint();
    }

    private void ProcessWarp()
    {
        float before = mTimeCount;
        mTimeCount += Clock.FrameTime;
        // Read before the move, so one long frame that crosses both 0.1 and 0.5 still uses the
        // right hex. After the move it comes from the new hex, but neither step that uses it runs
        // again.
        int destination = OwnHex.mHexData.mWarpDestinationHexId;
        if (IsPassing(0.1f, before))
        {
            OwnHex.WarpStart();
            mHexManager.GetHexController(destination).WarpEnd();
            mPlayerAvatarRoot.IsActive = false;
        }
        if (IsPassing(0.5f, before))
        {
            MoveHexId(destination);
            mPlayerAvatarRoot.Position = mHexManager.GetHexPosition(destination);
            mCameraController.SetFocusOnSceneObject(OwnHex.Object);
        }
        if (!IsPassing(1, before)) return;
        mPlayerAvatarRoot.IsActive = true;
        mPlayerAvatarController.StartIdleAnimation();
        SoundManager.PlaySE(COMMON_SE_DEATH_02);
        // What waits at the other end does nothing in this turn.
        EndAction();
    }

    private void ProcessTreasureBox()
    {
        var box = Box;
        // The opening waits for the moment in the player's animation that carries collision data,
        // so lid and hand go together.
        if (mPlayerAvatarController.GetActionController().GetListAttackCollisionData().Count > 0) box.SetStateOpening();
        if (!box.IsOpened()) return;
        if (box.mIsTrap)
        {
            SetStateTreasureBoxTrap();
        }
        else if (box.GetDropItemId() is >= 0 and var item)
        {
            // An id below 0 means that the box holds no item.
            AddItem(item);
            SetStateItemGet();
        }
        else
        {
            // An empty box is an action like any other.
            ProcessFinish();
            // ProcessFinish has already cleared hexes and effects, and may have set the next
            // state.
            return;
        }
        ResetHexState();
        RemoveSkillTargetAndExtentEffect();
    }

    private void ProcessTreasureBoxTrap()
    {
        float before = mTimeCount;
        mTimeCount += Clock.FrameTime;
        if (!IsPassing(1.5f, before)) return;
        // The enemies were placed hidden; they are woken before ProcessFinish, whose own check
        // looks for hidden neighbours.
        mEnemyManager.SetActiveAll();
        ProcessFinish();
    }

    /// <summary>Whether a moment of the present state comes in this frame.</summary>
    private bool IsPassing(float moment, float before) => before < moment && mTimeCount >= moment;
}
