using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player feed a spirit: it eats up to eight pieces of food, costs some gold, and grows. Once in ten times the food does
/// it twice as much good.
/// </summary>
public sealed partial class SpiritPowerUpManager : SpiritGrowthManager
{
    private const int SpecialPercent = 10;

    private readonly StateManager<SPIRIT_POWER_UP_STATE> mStateManager = new();
    private UISpiritPowerUpController mUISpiritPowerUpController = null!;
    private UISpiritItemListController mUISpiritItemListController = null!;
    private List<PlayerItemParameter> mListMaterialItemParam = [];
    private PlayerSpiritParameter mSpiritParamBefore, mSpiritParamAfter;
    private bool mIsSpecialPowerUp;

    public enum SPIRIT_POWER_UP_STATE
    {
        NONE = -1,
        LOADING = 0,
        TOP = 1,
        SELECT_ORIGINAL_OPEN = 2,
        SELECT_ORIGINAL = 3,
        SELECT_ORIGINAL_CLOSE = 4,
        SELECT_MATERIAL_OPEN = 5,
        SELECT_MATERIAL = 6,
        SELECT_MATERIAL_CLOSE = 7,
        POWER_UP_STAGE = 8,
        POWER_UP_STATUS = 9,
    }

    protected override UISpiritGrowthController Panel => mUISpiritPowerUpController;

    private bool IsAtTop => mStateManager.GetStateEnum() == SPIRIT_POWER_UP_STATE.TOP && !mStateManager.IsRegistNextState();

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.TOP, static () => { });
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL_OPEN, ProcessSelectOriginalOpen);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL, ProcessSelectOriginal);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL_CLOSE, ProcessSelectOriginalClose);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_MATERIAL_OPEN, ProcessSelectMaterialOpen);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_MATERIAL, ProcessSelectMaterial);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.SELECT_MATERIAL_CLOSE, ProcessSelectMaterialClose);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.POWER_UP_STAGE, ProcessPowerUpStage);
        mStateManager.RegistState(SPIRIT_POWER_UP_STATE.POWER_UP_STATUS, ProcessPowerUpStatus);
        mStateManager.SetInitState(SPIRIT_POWER_UP_STATE.TOP);
    }

    public void UpdateGame() => mStateManager.Update();

    /// <summary>Forgets who was going to eat what.</summary>
    public void ResetSelectParam()
    {
        Forget();
        mListMaterialItemParam = [];
    }

    /// <summary>Shows who eats what, and waits for a touch.</summary>
    public void SetStateTop()
    {
        if (!Open<UISpiritPowerUpTopManager, UISpiritPowerUpController>(out var window)) return;
        mUISpiritPowerUpController = window.GetSpiritPowerUpController();
        mUISpiritItemListController = window.GetSpiritItemListController();
        mUISpiritPowerUpController.SetFuncButtonOK(SetStatePowerUpStage);
        mUISpiritPowerUpController.SetFuncOriginalStatusClicked(MoveToSelectOriginalSpirit);
        mUISpiritPowerUpController.Material.SetFuncClicked(MoveToSelectMaterialItem);
        mUISpiritPowerUpController.Material.SetDragEnable(false);
        SetOriginalTouchable(false);
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_PowerUpState");
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OffState");
        mUISpiritItemListController.GetAnimator().Play("UI_Spirit_ItemList_Controller_OffState");
        ShowSelection();
        SetWayOut(UI_CALL_DEFINITION.SPIRIT_POWER_UP_TOP);
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.TOP);
    }

    public void MoveToSelectOriginalSpirit()
    {
        if (IsAtTop) SetStateSelectOriginalOpen();
    }

    public void MoveToSelectMaterialItem()
    {
        if (IsAtTop) SetStateSelectMaterialOpen();
    }

    protected override void ShowOriginal(PlayerSpiritParameter spirit) => mUISpiritPowerUpController.SetOriginalSpiritParam(spirit);

    /// <summary>Shows what the player has decided for, and whether the meal can begin.</summary>
    private void ShowSelection()
    {
        ShowOriginal(Original);
        ShowFood(mListMaterialItemParam);
        mUISpiritPowerUpController.SetButtonOKInteractable(Original.mSpiritId >= 1 && mListMaterialItemParam.Count > 0
            && Player.GetGold() >= SpiritFunctions.GetSpiritPowerUpCost(Original, mListMaterialItemParam));
    }

    private void SetStateSelectOriginalOpen()
    {
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_ListIn_Original", 0, 0);
        OpenSpirits(SetStateSelectOriginalClose);
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL_OPEN);
    }

    private void ProcessSelectOriginalOpen()
    {
        if (!IsAtRest(Spirits.GetAnimator())) return;
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_OriginalListState");
        BeginChoice(SetStateSelectOriginalClose);
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL);
    }

    private void ProcessSelectOriginal()
    {
        if (!mStateManager.IsRegistNextState()) ProcessChoice();
    }

    private void SetStateSelectOriginalClose()
    {
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_ListOut_Original", 0, 0);
        CloseSpirits();
        ShowSelection();
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.SELECT_ORIGINAL_CLOSE);
    }

    private void ProcessSelectOriginalClose()
    {
        if (IsAtRest(Spirits.GetAnimator())) SetStateTop();
    }

    /// <summary>Lets the server take the food, and then the spirit.</summary>
    private void SetStatePowerUpStage()
    {
        if (!IsAtTop) return;
        var food = new List<UserItem>();
        foreach (var item in mListMaterialItemParam)
        {
            if (food.Find(f => f.item_id == item.mItemId) is { } known) known.num++;
            else food.Add(new() { item_id = item.mItemId, num = 1 });
        }
        Consume(food, Eat);
    }

    private void Eat()
    {
        int id = Original.mSpiritId;
        mSpiritParamBefore = Original;
        Pay(SpiritFunctions.GetSpiritPowerUpCost(Original, mListMaterialItemParam));
        mIsSpecialPowerUp = Dice.Range(0, 100) < SpecialPercent;
        int exp = SpiritFunctions.GetSpiritExpGrowth(id, mListMaterialItemParam);
        Player.IncreaseSpiritExp(id, mIsSpecialPowerUp ? exp * 2 : exp);
        Player.IncreaseSpiritSkillExp(id, SpiritFunctions.GetSpiritSkillExpGrowth(id, mListMaterialItemParam));
        mSpiritParamAfter = Player.GetSpiritParameter(id);
        UIManager.LoadSpriteSpiritImage(id);
        UIManager.LoadSpriteSpiritImageBG(id);
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.LOADING);
    }

    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        if (UIManager.Open<UISpiritPowerUpStageManager>()?.GetSpiritPowerUpStageController() is { } stage)
        {
            stage.SetSpirit(mSpiritParamAfter);
            if (mIsSpecialPowerUp) stage.SetStateStartSpecial();
            else stage.SetStateStart();
        }
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.POWER_UP_STAGE);
    }

    private void ProcessPowerUpStage()
    {
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.SPIRIT_POWER_UP_STAGE)) return;
        ShowGrowth(mSpiritParamBefore, mSpiritParamAfter);
        mStateManager.SetNextState(SPIRIT_POWER_UP_STATE.POWER_UP_STATUS);
    }

    private void ProcessPowerUpStatus()
    {
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.SPIRIT_STATUS)) return;
        Original = mSpiritParamAfter;
        mListMaterialItemParam = [];
        SetStateTop();
    }
}
