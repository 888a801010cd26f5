/*
 * Takes the player off a floor in one of three ways: clearing the stage, advancing to the next
 * floor, or going home. SetStateClearCommand opens the ring for the hex he stands on, and the
 * other public methods carry out an exit. Each exit ends up in Store, which writes the outcome
 * into mFieldPlayerParameter and passes it to the player data manager, so rewards and mission
 * results have to be in there beforehand. After a clear, ProcessStageClear holds the game back
 * until the hero's animation is over.
 */
using static Quorel.CFieldMinigameEnum;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>The ways out of a floor: on to the next one, through the goal, or home before the end.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>What the hero does first when he is through; other shapes are ready at once.</summary>
    private static string? ClearAction => ResourceLoader.ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(
        CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId,
        (int)CPlayerActionEnum.PLAYER_ACTION.CLEAR_START_01, 0);

    /// <summary>Asks whether the player goes on or waits here.</summary>
    public void SetStateClearCommand()
    {
        mStateManager!.SetNextState(CLEAR_COMMAND);
        // The hex under the player decides: a goal hex offers the clear, any other the next floor.
        if (mHexManager.GetHexController(mHexIdAvatar).IsMapClear()) mUIFieldRingController.OpenClear();
        else mUIFieldRingController.OpenAdvance();
        mCameraController.SetStateWatch();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
    }

    public void SetStateStageClear()
    {
        mStateManager!.SetNextState(STAGE_CLEAR);
        SetUIEnable(false);
        mEnemyManager.SetGaugeEnable(false);
        RemoveSkillTargetAndExtentEffect();
        ResetHexState();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        mCameraController.SetStateClear();
        // Only the normal game pays out and judges missions here; a cleared minigame skips
        // straight to the animation and the storing.
        if (mMinigameType == FIELD_MINIGAME_ENUM.NORMAL)
        {
            var stage = Stage;
            mFieldPlayerParameter.mExpGained += stage.mExp;
            // The bonus falls on the whole sum, not just the stage's money: 300 found plus 200
            // from the stage at 150 percent makes 750. Running this twice would multiply the gold
            // again.
            mFieldPlayerParameter.mGoldGained = WithVillagersBonus(mFieldPlayerParameter.mGoldGained + stage.mMoney);
            CheckMissionTree();
            CheckMissionItem();
            CheckMissionEnemy();
            CheckMissionClear();
        }
        mPlayerAvatarRoot.LocalRotation = Quaternion.Identity;
        mPlayerAvatarController.StartClearAnimation();
        mHexManager.GetHexController(mHexIdAvatar).ProcessStageClear();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_RESULT);
        SoundManager.ChangeBGMVolume(0.5f, 0);
        Store(isClear: true);
    }

    public void SetStateStageAdvance()
    {
        // Reaching the limit is enough: with a limit of 20, a player on turn 20 goes home, and the
        // saved layout stays where it was.
        if (mFieldPlayerParameter.mTurnCount >= Stage.mLimitTurn)
        {
            ProcessRetire();
            return;
        }
        mStateManager!.SetNextState(STAGE_ADVANCE);
        SetUIEnable(false);
        ResetHexState();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        // Must come before the scene change, since the next floor is looked up from the layout
        // saved now.
        mPlayerDataManager.SetNextStageLayoutId(
            CFieldStageLayoutData.GetData(mPlayerDataManager.GetNextStageLayoutId()).mNextStageLayoutId);
        Store(isClear: false);
        SceneStateManager.ChangeScene(DefineScene.SCENE.FIELD);
    }

    /// <summary>The player goes home with what he has.</summary>
    public void ProcessRetire()
    {
        mDiceController.SetActive(false);
        mCameraController.SetStateWatch();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        SetButtonDiceInteractable(false);
        GiveUp();
    }

    /// <summary>Time is up, or the player is tired of it.</summary>
    private void GiveUp()
    {
        // He gets his normal shape back first, so that the time-up animation starts on that
        // avatar.
        if (IsAddStatus(CAddStatusData.ADD_STATUS.KUACKA)) ReturnAvatarNormalFromKuacka();
        mPlayerAvatarController.StartTimeUpAnimation();
        Store(isClear: false);
        mFieldGameManager.SetStateGameOver();
    }

    private void Store(bool isClear)
    {
        mFieldPlayerParameter.mIsClear = isClear;
        // A stage id is kept only for a clear; 0 stands for none.
        mFieldPlayerParameter.mClearedStageId = isClear ? mHexManager.mFieldStageId : 0;
        mPlayerDataManager.SetLastFieldPlayerParameter(mFieldPlayerParameter);
    }

    private void ProcessStageClear()
    {
        // Does nothing while the action still plays, so it has to be called repeatedly until the
        // action ends.
        if (!mPlayerAvatarController.GetActionController().IsPlayingAction(ClearAction)) mFieldGameManager.SetStateStageClear();
    }

    /// <summary>Companions with a nose for gold find more of it.</summary>
    private int WithVillagersBonus(int gold)
    {
        int percent = 0;
        for (int i = 0; i < mFieldPlayerParameter.mArrayFieldVillagerId.Length; i++)
        {
            int skill = mFieldPlayerParameter.mArrayFieldVillagerSkillId[i];
            // An id below 1 is an empty place and a negative skill is none; both are passed over
            // before the skill table is read.
            if (mFieldPlayerParameter.mArrayFieldVillagerId[i] < 1 || skill < 0) continue;
            int multiply = CVillagersSkillData.GetData(skill).mMoneyMultiply;
            // Multipliers of 100 or less add nothing, the others are summed whole: 120 and 150
            // make 270 percent.
            if (multiply > 100) percent += multiply;
        }
        // Multiplying as float keeps a large product from overflowing int, and the cast drops the
        // fraction: 150 percent of 33 is 49.
        return percent > 100 ? (int)((float)percent * gold / 100) : gold;
    }
}
