/*
 * Runs the player's turn as a state machine that UpdateGame steps once a frame. The SetState
 * methods ask for the next state and set up the die, the camera and the menus for it, while the
 * Process methods, tied to their states in RegisterStates, wait until something is finished and
 * then lead on. A turn usually goes PHASE_START, DICE_IDLE, DICE_ROLL, CAMERA_MOVE, MOVE_IDLE,
 * PHASE_END and WAIT, where the enemies take over. RIGHT_SIDE and ITEM_LIST interrupt the die or
 * walking and lead back through SetStatePrev. RegisterStates has to come first, since the state
 * methods use mStateManager without checking it for null.
 */
using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>The course of a turn: it begins, the die is thrown, the player acts, it ends.</summary>
public sealed partial class FieldPlayerManager
{
    // How near the camera comes while the die rolls and while the player walks.
    private const float ViewOfDie = 35, ViewOfWay = 30;

    /// <summary>One frame of the player's turn.</summary>
    public void UpdateGame()
    {
        // Asked before Update, so the buttons already fit a new state when its handler runs for
        // the first time. RefreshButtons therefore runs when a state begins, not in every frame.
        if (mStateManager!.IsCurrentStateBegin()) RefreshButtons(mStateManager.GetStateEnum());
        mStateManager.Update();
    }

    /// <summary>Whether the player has nothing to do and stands still.</summary>
    public bool IsWaiting() => mStateManager!.GetStateEnum() == WAIT && mPlayerAvatarController.IsIdle();

    public void SetStateWait() => mStateManager!.SetNextState(WAIT);

    /// <summary>
    /// Prepares the turn in one go; ProcessPhaseStart then waits for damage and the banner. The
    /// turn is counted first, since the alert, the turn displays and later the limit in
    /// SetStatePhaseEnd read the new number.
    /// </summary>
    public void SetStatePhaseStart()
    {
        ref var player = ref mFieldPlayerParameter;
        player.mTurnCount++;
        mListAttackTargetHex.Clear();
        // In the dice minigame no mana is gained and the list is left empty here. Otherwise
        // targets are looked for in range 1 around the player, with the statuses as they stand
        // before ProcessAddStatusTurn.
        if (!IsMinigame01)
        {
            GainMana(1);
            mUIFieldMenuController.SetManaNext(player.mMana);
            mListAttackTargetHex.AddRange(mHexManager.GetAttackHexInRange(
                mHexIdAvatar, 1, IsAddStatus(ADD_STATUS.NO_ACTION), IsAddStatus(ADD_STATUS.KUACKA)));
        }
        mCameraController.SetStateWatch();
        ProcessAddStatusTurn();
        for (int i = 0; i < player.mArrayFieldVillagerId.Length; i++)
        {
            // Slots whose id is 0 or less are passed over.
            if (player.mArrayFieldVillagerId[i] >= 1) ProcessVillagerTalk(i);
        }

        int limit = Stage.mLimitTurn;
        if (UIFieldTurnController.IsAlert(player.mTurnCount, limit)) mUIFieldTurnController.SetStateOpenAlert();
        else mUIFieldTurnController.SetStateOpen();
        mUIFieldTurnController.SetStatus(player.mTurnCount);
        mUIFieldTurnAlwaysController.SetStatus(player.mTurnCount, limit);
        mHexManager.CountTurn();
        if (IsMinigame01) StartPhaseMinigame01();
        mStateManager!.SetNextState(PHASE_START);
    }

    /// <summary>
    /// This is also the way back from a menu, so it sets the die, the camera and the mana anew
    /// rather than rely on the start of the turn.
    /// </summary>
    public void SetStateDiceIdle()
    {
        mStateManager!.SetNextState(DICE_IDLE);
        mDiceController.SetStateTouchPre();
        mCameraController.SetStateFree();
        mUIFieldMenuController.SetManaEnable(false);
    }

    public void SetStateDiceRoll() => mStateManager!.SetNextState(DICE_ROLL);

    /// <summary>
    /// Entered after the throw and again after a menu, so it builds the picture from scratch: old
    /// skill marks and the selected hex go first, then the hexes in reach and the marks on targets
    /// are set. If the removal came after the loop, the new marks would vanish as well.
    /// </summary>
    public void SetStateMoveIdle()
    {
        mStateManager!.SetNextState(MOVE_IDLE);
        mUIFieldMenuController.SetManaEnable(true);
        mDiceController.SetActive(true);
        ShowActionPoint();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        mCameraController.SetStateFree();
        RemoveSkillTargetAndExtentEffect();
        mHexManager.ResetSelectedHex();
        SetHexStateMoveRange();
        // Of the targets in mListAttackTargetHex, those right beside the player get a mark.
        foreach (int hex in mHexManager.GetListNeighbors(mHexIdAvatar))
        {
            if (mListAttackTargetHex.Contains(hex)) SetSkillTargetEffect(hex);
        }
        mUIFieldDescriptionController.Close();
        SetButtonDiceInteractable(true);
    }

    /// <summary>The side menu comes out.</summary>
    /// <returns>Whether it may; not when something else has begun.</returns>
    public bool SetStateRightSide()
    {
        // Refused before anything is changed, so false means that the turn goes on as it was.
        if (!IsReadyForMenu()) return false;
        mStateManager!.SetNextState(RIGHT_SIDE);
        mUIFieldRightSideController.SetUp(mPlayerDataManager, this);
        mUIFieldRightSideController.SetFieldStageId(mHexManager.mFieldStageId);
        mCameraController.SetStateWatch();
        SetButtonDiceInteractable(false);
        return true;
    }

    /// <summary>Shows what has been picked up.</summary>
    public void SetStateItemList()
    {
        if (!IsReadyForMenu()) return;
        mStateManager!.SetNextState(ITEM_LIST);
        var list = UIManager.Open<UIFieldItemListManager>()!.GetFieldItemListController();
        list.Open(mFieldPlayerParameter.mListItemId, 0);
        list.SetStateLeft();
        // Closing the list goes through SetStatePrev, which sets up the interrupted state again.
        list.SetFuncClose(SetStatePrev);
    }

    /// <summary>Goes back to the die or to walking, whichever a menu interrupted.</summary>
    public void SetStatePrev()
    {
        // The side menu comes out at any time, but doesn't always interrupt something.
        if (mStateManager!.GetStateEnum() is not (RIGHT_SIDE or ITEM_LIST)) return;
        // IsReadyForMenu lets both menus open from these two states. Their full SetState methods
        // are called because the side menu has set the camera to watching, which a bare change of
        // state wouldn't undo.
        switch (mStateManager.GetPrevStateEnum())
        {
            case DICE_IDLE:
                SetStateDiceIdle();
                break;
            case MOVE_IDLE:
                SetStateMoveIdle();
                break;
        }
    }

    public void SetStatePhaseEnd()
    {
        mStateManager!.SetNextState(PHASE_END);
        if (IsMinigame01) EndPhaseMinigame01();
        // mTurnCount rose when the turn began, so with a limit of 10 the turn that made it 10 is
        // the last. Running out of turns clears the minigame and marks the stage as attained; in
        // other stages it means giving up, and the steps below still run.
        if (mFieldPlayerParameter.mTurnCount >= Stage.mLimitTurn)
        {
            if (IsMinigame01)
            {
                SetStateStageClear();
                mPlayerDataManager.SetAttainStage(mHexManager.mFieldStageId, true);
                return;
            }
            GiveUp();
        }
        mDiceController.Reset();
        mDiceController.SetActive(false);
        mCameraController.SetStateWatch();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        ResetHexState();
    }

    private void RegisterStates()
    {
        // A second call keeps the manager and its current state.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(LINK_SKILL, ProcessLinkSkill);
        // Nothing leads on from here; the state lasts until a SetState method is called from
        // outside.
        mStateManager.RegistState(WAIT, static () => { });
        mStateManager.RegistState(PHASE_START, ProcessPhaseStart);
        mStateManager.RegistState(DICE_IDLE, ProcessDiceIdle);
        mStateManager.RegistState(DICE_ROLL, ProcessDiceRoll);
        mStateManager.RegistState(CAMERA_MOVE, ProcessCameraMove);
        mStateManager.RegistState(MOVE_IDLE, ProcessMoveIdle);
        // The menu, the list and the ring decide themselves when it goes on.
        mStateManager.RegistState(RIGHT_SIDE, static () => { });
        mStateManager.RegistState(ITEM_LIST, static () => { });
        mStateManager.RegistState(CLEAR_COMMAND, static () => { });
        mStateManager.RegistState(MOVE_AVATAR, ProcessMoveAvatar);
        mStateManager.RegistState(SKILL_TARGET, ProcessSkillTarget);
        mStateManager.RegistState(SKILL_USE, ProcessSkillUse);
        mStateManager.RegistState(WARP, ProcessWarp);
        mStateManager.RegistState(TREASURE_POINT_MINIGAME_01, ProcessTreasurePointMinigame01);
        mStateManager.RegistState(DICE_POINT_MINIGAME_01, ProcessDicePointMinigame01);
        mStateManager.RegistState(TREASURE_BOX, ProcessTreasureBox);
        mStateManager.RegistState(TREASURE_BOX_TRAP, ProcessTreasureBoxTrap);
        mStateManager.RegistState(MANA_POINT, ProcessManaPoint);
        mStateManager.RegistState(ENEMY_APPEAR, ProcessEnemyAppear);
        mStateManager.RegistState(PHASE_END, ProcessPhaseEnd);
        mStateManager.RegistState(ITEM_GET, ProcessItemGet);
        mStateManager.RegistState(STAGE_ADVANCE, static () => { });
        mStateManager.RegistState(STAGE_CLEAR, ProcessStageClear);
        mStateManager.SetInitState(WAIT);
    }

    /// <summary>What may be touched follows the state that begins.</summary>
    private void RefreshButtons(PLAYER_STATE state)
    {
        bool isMoving = state is MOVE_IDLE or SKILL_TARGET;
        mUIFieldMenuController.SetSpiritEnable(
            isMoving && !IsAddStatus(ADD_STATUS.SEALED) && !IsAddStatus(ADD_STATUS.KUACKA));
        // Outside SKILL_TARGET no spirit may look chosen.
        if (state != SKILL_TARGET) mUIFieldMenuController.ResetButtonSpiritSelect();
        mUIFieldRightSideController.SetInteractable(state is DICE_IDLE or MOVE_IDLE or RIGHT_SIDE);
        mUIFieldItemController.SetButtonInteractable(state is DICE_IDLE or MOVE_IDLE);
        // Worked out when MOVE_IDLE begins, so the state must be entered anew before the pointer
        // can follow a change in steps or targets.
        bool isTurnSpent = state == MOVE_IDLE && IsTurnSpent();
        mUITapController.SetActive(state == DICE_IDLE || isTurnSpent);
        // Before the throw every touch is for the die, and nothing new under the finger may hold it up.
        mUITapController.Get<CanvasGroup>()!.CatchesPointers = isTurnSpent;
    }

    /// <summary>Whether somebody on the first stage has nothing left to do but to end the turn, which is new to him.</summary>
    private bool IsTurnSpent() => mHexManager.mFieldStageId == 1011 && mActionPoint == 0
        && !mHexManager.GetListNeighbors(mHexIdAvatar).Exists(mListAttackTargetHex.Contains);

    /// <summary>A menu may interrupt the die and walking, but nothing that has begun already.</summary>
    private bool IsReadyForMenu() => mStateManager!.GetStateEnum() is DICE_IDLE or MOVE_IDLE
        && (!mStateManager.IsRegistNextState() || mStateManager.GetNextStateEnum() is DICE_IDLE or MOVE_IDLE);

    private void ProcessPhaseStart()
    {
        // Damage comes first, one entry at a time: each waits until the figure is idle, and the
        // phase goes no further until the list is empty. An entry of 0 or less pops up without the
        // damage motion.
        if (mListDamage.Count > 0)
        {
            if (!mPlayerAvatarController.IsIdle()) return;
            if (mListDamage[0] > 0) StartDamageAnimation();
            CreateDamagePop();
            return;
        }
        var banner = mUIFieldTurnController.Object;
        if (banner.IsActive)
        {
            // The click that shuts the banner ends the step here, so it isn't also taken as the
            // throw; the die waits for a click in a later frame.
            if (InputManager.IsClick(0)) banner.IsActive = false;
            return;
        }
        // Sleep skips the throw and the walking.
        if (IsAddStatus(ADD_STATUS.SLEEP)) SetStatePhaseEnd();
        else SetStateDiceIdle();
    }

    private void ProcessDiceIdle()
    {
        if (!TouchFunctions.IsRaycastEnable() || !InputManager.IsClick(0)) return;
        SetStateDiceRoll();
        mDiceController.SetStateRolling();
        mCameraController.SetStateWatch();
        mCameraController.mTargetFieldOfView = ViewOfDie;
    }

    private void ProcessDiceRoll()
    {
        if (!mDiceController.IsStopped()) return;
        // Runs before the points are read, so whatever it does to the die counts in them.
        ProcessDiceStatusAfterRoll();
        mPhaseInitialHexId = mHexIdAvatar;
        // Both start equal: a throw worth 4 makes each of them 4. The first is what
        // ShowActionPoint shows as left, the second goes with the hex above as the measure of the
        // whole turn.
        mActionPoint = mPhaseInitialActionPoint = mDiceController.GetActionPoint();
        mStateManager!.SetNextState(CAMERA_MOVE);
    }

    private void ProcessCameraMove()
    {
        // SetStateMoveIdle makes the camera jump to the player, so it waits until a movement under
        // way is over.
        if (!mCameraController.mIsMoving) SetStateMoveIdle();
    }

    private void ProcessPhaseEnd()
    {
        // The enemies' turn waits until the camera has come to rest.
        if (mCameraController.mIsMoving) return;
        ResetHexState();
        mCameraController.SetStateWatch();
        // WAIT is asked for before the stage is told, so the player has already given up his turn
        // when the enemy phase is set up.
        SetStateWait();
        mFieldGameManager.SetStateEnemyPhase();
    }

    /// <summary>Lets the die show the steps that are left.</summary>
    private void ShowActionPoint()
    {
        mDiceController.mActionPointGoal = mActionPoint;
        mDiceController.SetStateRotate();
    }

    /// <summary>Mana comes, or goes while the player is a sleepy ghost.</summary>
    private void GainMana(int amount)
    {
        // The sign is turned before the sum is held between 0 and ManaMax: with 3 mana, a gain of
        // 1 leaves a zombie with 2, and with 0 he stays at 0.
        if (IsAddStatus(ADD_STATUS.ZOMBIE)) amount = -amount;
        mFieldPlayerParameter.mMana = Math.Clamp(mFieldPlayerParameter.mMana + amount, 0, UIFieldMenuController.ManaMax);
    }
}
