/*
 * Builds the dice minigame's display and lets the player trade the steps he rolled for those of
 * the stock die, and back. CreateDisplayMinigame01 ties the die button to UseStockDie and
 * PutStockDieBack, which both restart the turn through BeginTurnAgain. The rolled steps wait in
 * mSavedActionPoint in between, so the die has to be used before it can be put back.
 */
using static Quorel.CFieldMinigame01RemarkConditionEnum;

namespace Quorel;

/// <summary>What the dice minigame shows, and its die in stock: with it the player walks the turn anew, six steps far.</summary>
public sealed partial class FieldPlayerManager
{
    private const int StockDieSteps = 6;

    private void CreateDisplayMinigame01()
    {
        foreach (var row in CFieldDicePointMinigame01Data.mFieldDicePointMinigame01DataStructDic.Values)
        {
            // Without the effect an empty object takes its place, so each row of the table still
            // gets its controller in the list.
            var die = EffectManager.Play(CEffectDefine.EFFECT_ENUM.FIELD_DICE_POINT_MINIGAME01) ?? SceneObject.Create("");
            die.Name = "DicePoint";
            die.IsActive = false;
            var point = die.Add<FieldMinigame01DicePointController>();
            point.Initialize();
            point.SetTreasurePointData(row);
            mListDicePointController.Add(point);
        }

        mUIFieldSpeachMinigame01Controller = Place<UIFieldSpeachMinigame01Controller>("UI_Field_Speech_Minigame_01", "UI_Speach");
        mUIFieldSpeachMinigame01Controller.AddTask(FIELD_MINIGAME01_REMARK_CONDITION.START);
        mUIFieldScoreMinigame01Controller = Place<UIFieldScoreMinigame01Controller>("UI_Field_Score_Minigame_01", "UI_Score");
        ShowSteps();
        mUIFieldScoreMinigame01Controller.SetTurnNum(0);
        mUIFieldScoreMinigame01Controller.SetItemNum(0);

        mUIFieldButtonDiceMinigame01Controller =
            Place<UIFieldButtonDiceMinigame01Controller>("UI_Button_Dice_Minigame_01", "UI_Button_Dice");
        mUIFieldButtonDiceMinigame01Controller.SetFuncButtonOn(UseStockDie);
        mUIFieldButtonDiceMinigame01Controller.SetFuncButtonOff(PutStockDieBack);
        mUIFieldButtonDiceMinigame01Controller.SetActive(false);

        mUIFieldItemGetMinigame01Controller = Place<UIFieldItemGetMinigame01Controller>("UI_Field_ItemGet_Minigame_01", "UI_Item_Get");
        mUIFieldItemGetMinigame01Controller.Object.IsActive = false;
        // A find ends in one of two ways: this one brings up the die button, the other one raises
        // the treasure count. Both must call ProcessEndItemGet, or the player would stay in the
        // pick-up state.
        mUIFieldItemGetMinigame01Controller.SetFuncMoveCompleted(() =>
        {
            mUIFieldButtonDiceMinigame01Controller.SetActive(true);
            ProcessEndItemGet();
        });
        mUIFieldItemGetMinigame01Controller.SetFuncMoveUpCompleted(() =>
        {
            mUIFieldScoreMinigame01Controller.PlayTreasureAnimation();
            mUIFieldScoreMinigame01Controller.SetItemNum(mFieldPlayerParameter.mItemCountMinigame01);
            ProcessEndItemGet();
        });
    }

    private void UseStockDie()
    {
        // Has to be saved before BeginTurnAgain overwrites it: after a roll of 3 the turn restarts
        // with 6, and putting the die back restores 3.
        mSavedActionPoint = mPhaseInitialActionPoint;
        mHasDiceMinigame01 = false;
        mDiceController.mDiceValue = StockDieSteps;
        mDiceController.mDiceValueSub = -1;
        BeginTurnAgain(StockDieSteps);
    }

    private void PutStockDieBack()
    {
        mHasDiceMinigame01 = true;
        BeginTurnAgain(mSavedActionPoint);
    }

    /// <summary>Puts the player back where the die stopped, with so many steps.</summary>
    private void BeginTurnAgain(int steps)
    {
        // The hex changes first because the position below is read from mHexIdAvatar; only the
        // avatar's height is kept.
        MoveHexId(mPhaseInitialHexId);
        float height = mPlayerAvatarRoot.LocalPosition.Y;
        mPlayerAvatarRoot.LocalPosition = mHexManager.GetHexPosition(mHexIdAvatar) + new Vector3(0, height, 0);
        ShowSteps();
        // Both are set alike because nothing has been walked yet. Reach is measured from the
        // initial value, and a chosen route later sets the steps left to that value less its cost.
        mPhaseInitialActionPoint = mActionPoint = steps;
        SetStateMoveIdle();
    }

    /// <summary>The steps walked up to this turn.</summary>
    private void ShowSteps()
    {
        mUIFieldScoreMinigame01Controller.SetStepNum(mFieldPlayerParameter.mStepCountMinigame01);
        mUIFieldScoreMinigame01Controller.SetStepAdd(0);
    }

    private void SetButtonDiceInteractable(bool b)
    {
        // The button exists only in this minigame, while callers such as ProcessRetire run in the
        // normal game too.
        if (IsMinigame01) mUIFieldButtonDiceMinigame01Controller.SetInteractable(b);
    }
}
