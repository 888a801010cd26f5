/*
 * Runs the feeding screen, from choosing a spirit and its food to the stage that shows the result.
 * SetStateTop opens the window, hands its own methods to the panel as handlers and shows the
 * current choice. The OK button leads to SetStatePowerUpStage, which has the food consumed with
 * Eat as the follow-up. Eat takes the gold, adds the experience and moves on to loading, after
 * which OpenStage and OpenStatus present what Eat stored. The chosen spirit and the food list are
 * shared by all these steps and must stay unchanged until Finish replaces them.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player feed a spirit: it eats up to eight pieces of food, costs some gold, and grows. Once in ten times the food does
/// it twice as much good.
/// </summary>
public sealed partial class SpiritPowerUpManager : SpiritGrowthManager
{
    /// <summary>
    /// A roll below this is special: of the whole numbers from 0, the rolls 0 to 9 win and 10 does
    /// not.
    /// </summary>
    private const int SpecialPercent = 10;

    private UISpiritPowerUpController mUISpiritPowerUpController = null!;
    private UISpiritItemListController mUISpiritItemListController = null!;
    /// <summary>
    /// Holds one entry for each piece, so the same item can stand in it several times.
    /// </summary>
    private List<PlayerItemParameter> mListMaterialItemParam = [];
    /// <summary>
    /// Rolled once in Eat and kept, so that OpenStage plays the variant that matches the experience
    /// already given.
    /// </summary>
    private bool mIsSpecialPowerUp;

    protected override UISpiritGrowthController Panel => mUISpiritPowerUpController;

    protected override string ListOutClip => "UI_SpiritPowerUp_Controller_ListOut_Original";

    protected override UI_CALL_DEFINITION Stage => UI_CALL_DEFINITION.SPIRIT_POWER_UP_STAGE;

    public void Initialize()
    {
        Initialize(GROWTH_STATE.TOP);
        mStateManager.RegistState(GROWTH_STATE.SELECT_MATERIAL_OPEN, ProcessSelectMaterialOpen);
        mStateManager.RegistState(GROWTH_STATE.SELECT_MATERIAL, ProcessSelectMaterial);
        mStateManager.RegistState(GROWTH_STATE.SELECT_MATERIAL_CLOSE, ProcessSelectMaterialClose);
    }

    /// <summary>Forgets who was going to eat what.</summary>
    public void ResetSelectParam()
    {
        Forget();
        mListMaterialItemParam = [];
    }

    public override void SetStateTop()
    {
        // Without a window the method ends here, before any controller is replaced or the state
        // changes.
        if (!Open<UISpiritPowerUpTopManager, UISpiritPowerUpController>(out var window)) return;
        mUISpiritPowerUpController = window.GetSpiritPowerUpController();
        mUISpiritItemListController = window.GetSpiritItemListController();
        mUISpiritPowerUpController.SetFuncButtonOK(SetStatePowerUpStage);
        mUISpiritPowerUpController.SetFuncOriginalStatusClicked(MoveToSelectOriginalSpirit);
        mUISpiritPowerUpController.Material.SetFuncClicked(MoveToSelectMaterialItem);
        // At the top the plate is only for touching, which leads to the choice of food; its pieces
        // cannot be dragged.
        mUISpiritPowerUpController.Material.SetDragEnable(false);
        SetOriginalTouchable(false);
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_PowerUpState");
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OffState");
        mUISpiritItemListController.GetAnimator().Play("UI_Spirit_ItemList_Controller_OffState");
        ShowSelection();
        SetWayOut(UI_CALL_DEFINITION.SPIRIT_POWER_UP_TOP);
        mStateManager.SetNextState(GROWTH_STATE.TOP);
    }

    public void MoveToSelectMaterialItem()
    {
        // A touch on the plate counts only at the top, so it cannot start a second choice while
        // another step is running.
        if (IsAtTop) SetStateSelectMaterialOpen();
    }

    protected override void ShowOriginal(PlayerSpiritParameter spirit) => mUISpiritPowerUpController.SetOriginalSpiritParam(spirit);

    /// <summary>Shows what the player has decided for, and whether the meal can begin.</summary>
    protected override void ShowSelection()
    {
        // The spirit comes before the food, because showing it sets the rune item by which the
        // plate marks its pieces, and the plate renews those marks only when it is given food.
        ShowOriginal(Original);
        ShowFood(mListMaterialItemParam);
        // The cost is worked out only once there are both a spirit and food. Gold equal to the
        // cost is enough: with 500 gold a meal for 500 can begin, one for 501 cannot.
        mUISpiritPowerUpController.SetButtonOKInteractable(Original.mSpiritId >= 1 && mListMaterialItemParam.Count > 0
            && Player.GetGold() >= SpiritFunctions.GetSpiritPowerUpCost(Original, mListMaterialItemParam));
    }

    public override void SetStateSelectOriginalOpen()
    {
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_ListIn_Original", 0, 0);
        OpenSpirits();
    }

    protected override void BeginChoice()
    {
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_OriginalListState");
        base.BeginChoice();
    }

    /// <summary>Lets the server take the food, and then the spirit.</summary>
    private void SetStatePowerUpStage()
    {
        // Ignores a press that comes after the screen has left the top, so one meal is not asked
        // for twice.
        if (!IsAtTop) return;
        var food = new List<UserItem>();
        foreach (var item in mListMaterialItemParam)
        {
            // Pieces of the same item are merged into one entry with a count: items 7, 7, 9 become
            // 7 with num 2 and 9 with num 1. The entry found is the one in the list, so raising
            // its num is enough.
            if (food.Find(f => f.item_id == item.mItemId) is { } known) known.num++;
            else food.Add(new() { item_id = item.mItemId, num = 1 });
        }
        Consume(food, Eat);
    }

    /// <summary>
    /// Handed to Consume as the step that follows the taking of the food. It works on the same
    /// Original and food list that were used for the request.
    /// </summary>
    private void Eat()
    {
        int id = Original.mSpiritId;
        mSpiritParamBefore = Original;
        // Original still describes the spirit before the meal, so this is the same price that the
        // button was checked against.
        Pay(SpiritFunctions.GetSpiritPowerUpCost(Original, mListMaterialItemParam));
        mIsSpecialPowerUp = Dice.Range(0, 100) < SpecialPercent;
        int exp = SpiritFunctions.GetSpiritExpGrowth(id, mListMaterialItemParam);
        // Only the spirit's experience is doubled. A meal worth 120 gives 240 when special, while
        // the skill experience below stays the same.
        Player.IncreaseSpiritExp(id, mIsSpecialPowerUp ? exp * 2 : exp);
        Player.IncreaseSpiritSkillExp(id, SpiritFunctions.GetSpiritSkillExpGrowth(id, mListMaterialItemParam));
        // Read again after both increases, so that it holds the new level and the new skill values
        // together.
        mSpiritParamAfter = Player.GetSpiritParameter(id);
        // The stage needs these pictures loaded before it can show the spirit, so they are
        // requested before the loading state begins.
        UIManager.LoadSpriteSpiritImage(id);
        UIManager.LoadSpriteSpiritImageBG(id);
        mStateManager.SetNextState(GROWTH_STATE.LOADING);
    }

    protected override void OpenStage()
    {
        if (UIManager.Open<UISpiritPowerUpStageManager>()?.GetSpiritPowerUpStageController() is not { } stage) return;
        // The spirit must be set before the start, since the stage picks its message by the
        // spirit's id.
        stage.SetSpirit(mSpiritParamAfter);
        if (mIsSpecialPowerUp) stage.SetStateStartSpecial();
        else stage.SetStateStart();
    }

    protected override void OpenStatus() => ShowGrowth(mSpiritParamBefore, mSpiritParamAfter);

    protected override void Finish()
    {
        // The grown spirit becomes the chosen one and the eaten food is dropped before the base
        // finishes, so the next meal is reckoned from the new values.
        Original = mSpiritParamAfter;
        mListMaterialItemParam = [];
        base.Finish();
    }
}
