using static Quorel.CFieldMinigame01RemarkConditionEnum;
using static Quorel.FieldPlayerManager.PLAYER_STATE;

namespace Quorel;

/// <summary>
/// The board of the dice minigame: treasures that make every step worth more, dice that come and go, and how the steps count. Its
/// guide hears of everything.
/// </summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>What each turn adds to the score.</summary>
    public const int PointsOfTurn = 100;

    /// <summary>Every treasure makes the steps worth more, those before it too.</summary>
    public int CalculateTotalScoreMinigame01()
    {
        ref readonly var player = ref mFieldPlayerParameter;
        return player.mTurnCount * PointsOfTurn + player.mStepCountMinigame01 * (player.mItemCountMinigame01 + 1);
    }

    /// <summary>A monster will come in the next turn.</summary>
    public void SetEnemySignMinigame01()
    {
        if (IsMinigame01) Remark(FIELD_MINIGAME01_REMARK_CONDITION.MONSTER_SIGN);
    }

    /// <summary>A monster has come.</summary>
    public void SetEnemyAppearanceMinigame01()
    {
        if (!IsMinigame01) return;
        mUIFieldSpeachMinigame01Controller.RemoveTask(FIELD_MINIGAME01_REMARK_CONDITION.MONSTER_SIGN);
        Remark(FIELD_MINIGAME01_REMARK_CONDITION.MONSTER_APPEARANCE);
    }

    /// <summary>The player has come to rest on a hex: it may hold a treasure or a die; else the turn ends.</summary>
    public void CheckTreasurePointMinigame01()
    {
        if (OwnHex.mIsTreasurePointMinigame01)
        {
            mFieldPlayerParameter.mItemCountMinigame01++;
            OwnHex.SetFlagTreasurePointMinigame01(false);
            PickUp(TREASURE_POINT_MINIGAME_01);
        }
        else if (mListDicePointController.Find(die => die.IsEnable() && die.GetHexId() == mHexIdAvatar) is { } die)
        {
            mHasDiceMinigame01 = true;
            TakeAway(die);
            mUIFieldSpeachMinigame01Controller.RemoveTask(FIELD_MINIGAME01_REMARK_CONDITION.DICE_APPEARANCE);
            PickUp(DICE_POINT_MINIGAME_01);
        }
        else
        {
            SetStatePhaseEnd();
        }
    }

    /// <summary>A turn begins: dice may appear, and the guide has a word to say.</summary>
    private void StartPhaseMinigame01()
    {
        int turn = mFieldPlayerParameter.mTurnCount;
        mUIFieldScoreMinigame01Controller.SetTurnNum(turn);
        foreach (var die in mListDicePointController)
        {
            int since = turn - die.GetInitialAppearTurn();
            if (since >= 0 && since % Math.Max(die.GetAppearInterval(), 1) == 0) Appear(die, turn);
        }
        mUIFieldSpeachMinigame01Controller.Play();
    }

    /// <summary>A turn ends: steps are counted, dice go, and treasures come again when all are found.</summary>
    private void EndPhaseMinigame01()
    {
        ref var player = ref mFieldPlayerParameter;
        player.mStepCountMinigame01 += mPhaseInitialActionPoint - mActionPoint;
        // A turn without a throw has no steps of its own.
        mPhaseInitialActionPoint = mActionPoint;
        ShowSteps();
        foreach (var die in mListDicePointController)
        {
            if (die.IsEnable() && die.GetAppearedTurnCount() + die.GetDisappearInterval() <= player.mTurnCount) TakeAway(die);
        }
        if (mHexManager.UpdateTreasurePointMinigame01())
        {
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SPIRIT_SUMMONS);
            Remark(FIELD_MINIGAME01_REMARK_CONDITION.TREASURE_APPEARANCE);
        }
        mSavedActionPoint = 0;
        SetButtonDiceInteractable(false);
        if (!mHasDiceMinigame01) mUIFieldButtonDiceMinigame01Controller.Object.IsActive = false;

        var record = mPlayerDataManager.GetMinigameHighscore();
        RemarkOnce(ref mIsStepCountUpdated, player.mStepCountMinigame01, record?.step,
            FIELD_MINIGAME01_REMARK_CONDITION.STEP_COUNT_UPDATE);
        RemarkOnce(ref mIsTurnCountUpdated, player.mTurnCount, record?.turn, FIELD_MINIGAME01_REMARK_CONDITION.TURN_UPDATE);
        RemarkOnce(ref mIsScoreUpdated, CalculateTotalScoreMinigame01(), record?.score,
            FIELD_MINIGAME01_REMARK_CONDITION.HIGH_SCORE_UPDATE);
    }

    private void ProcessTreasurePointMinigame01() => LetFly(isTreasure: true);

    private void ProcessDicePointMinigame01() => LetFly(isTreasure: false);

    /// <summary>What the player holds up flies to its place. From there the turn goes on.</summary>
    private void LetFly(bool isTreasure)
    {
        if (mPlayerAvatarController.GetActionController().GetListAttackCollisionData().Count == 0) return;
        mUIFieldItemGetMinigame01Controller.SetMoveUp(isTreasure);
        mUIFieldItemGetMinigame01Controller.SetStateStart();
    }

    private void PickUp(PLAYER_STATE state)
    {
        mStateManager!.SetNextState(state);
        mCameraController.SetStateWatch();
        ResetHexState();
        SetButtonDiceInteractable(false);
        mPlayerAvatarController.StartGetAnimation();
        if (EffectManager.Play(CEffectDefine.EFFECT_ENUM.FIELD_POINT_DISAPPEAR_MINIGAME01).Under(mPlayerAvatarRoot) is { } effect)
            effect.LocalPosition = new(0, 0.6f, 0);
    }

    private void Appear(FieldMinigame01DicePointController die, int turn)
    {
        if (die.IsEnable()) TakeAway(die);
        int place = mHexManager.GetDicePointHexMinigame01();
        if (place < 0) return;
        var hex = mHexManager.GetHexController(place);
        die.SetEnable(true);
        die.SetHexId(place);
        die.SetAppearedTurnCount(turn);
        die.Object.SetParent(hex.Object);
        die.Object.IsActive = true;
        hex.SetFlagDicePointMinigame01(true);
        Remark(FIELD_MINIGAME01_REMARK_CONDITION.DICE_APPEARANCE);
    }

    private void TakeAway(FieldMinigame01DicePointController die)
    {
        mHexManager.GetHexController(die.GetHexId()).SetFlagDicePointMinigame01(false);
        die.SetEnable(false);
        die.Object.IsActive = false;
    }

    private void Remark(FIELD_MINIGAME01_REMARK_CONDITION condition) => mUIFieldSpeachMinigame01Controller.AddTask(condition);

    /// <summary>A record of the player is worth a word when it falls, and not again on this stage.</summary>
    private void RemarkOnce(ref bool isSaid, int value, uint? record, FIELD_MINIGAME01_REMARK_CONDITION condition)
    {
        if (isSaid || value <= (record ?? 0)) return;
        isSaid = true;
        Remark(condition);
    }
}
