using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets a spirit become another one. It has to be as grown as its form can be, and some things and gold go into it.
/// </summary>
public sealed class SpiritEvolutionManager : SpiritGrowthManager
{
    private UISpiritEvolutionController mUISpiritEvolutionController = null!;
    private bool mIsFirstEnterToSelectOriginal = true;

    protected override UISpiritGrowthController Panel => mUISpiritEvolutionController;

    protected override string ListOutClip => "UI_SpiritEvolution_Controller_ListOut";

    protected override UI_CALL_DEFINITION Stage => UI_CALL_DEFINITION.SPIRIT_EVOLUTION_STAGE;

    public void Initialize() => Initialize(GROWTH_STATE.SELECT_ORIGINAL_OPEN);

    /// <summary>To be called when the player enters the page: nobody has been chosen, and the return button leads out again.</summary>
    public void ResetFirstFlag() => mIsFirstEnterToSelectOriginal = true;

    public override void SetStateSelectOriginalOpen()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_TOP);
        if (!OpenPanel<UISpiritEvolutionSelectOriginalManager>()) return;
        if (mIsFirstEnterToSelectOriginal) Forget();
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_ListIn", 0, 0);
        ShowOriginal(Original);
        OpenSpirits();
        foreach (var spirit in Player.GetListSpiritStock())
        {
            if (CSpiritData.GetData(spirit.mSpiritId).mEvoAfterSpiritId < 1) Spirits.AddListDisable(spirit.mSpiritId, isChosen: false);
        }
    }

    protected override void ShowOriginal(PlayerSpiritParameter spirit) =>
        mUISpiritEvolutionController.SetStatus(spirit, Player.GetGold());

    /// <summary>Opens one of the two windows and takes hold of its panels, which are the same in both.</summary>
    private bool OpenPanel<T>() where T : UISpiritEvolutionManager
    {
        if (!Open<T, UISpiritEvolutionController>(out var window)) return false;
        mUISpiritEvolutionController = window.GetSpiritEvolutionController();
        mUISpiritEvolutionController.SetFuncOriginalStatusClicked(MoveToSelectOriginalSpirit);
        mUISpiritEvolutionController.SetFuncButtonOK(SetStateEvolutionStage);
        return true;
    }

    protected override void BeginChoice()
    {
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_ListState");
        base.BeginChoice();
        // Nothing has been chosen that one could go back to.
        if (mIsFirstEnterToSelectOriginal) SetWayOut(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_SELECT_ORIGINAL);
        mIsFirstEnterToSelectOriginal = false;
    }

    /// <summary>Shows the spirit for which the player has decided, and whether it can evolve.</summary>
    protected override void ShowSelection()
    {
        ShowOriginal(Original);
        int id = Original.mSpiritId;
        mUISpiritEvolutionController.SetButtonOKInteractable(id >= 0 && mUISpiritEvolutionController.IsEnableToEvolution()
            && Original.mLevel >= SpiritFunctions.GetSpiritLevelMax(id)
            && Player.GetGold() >= SpiritFunctions.GetSpiritEvolutionCost(id));
    }

    public override void SetStateTop()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_SELECT_ORIGINAL);
        if (!OpenPanel<UISpiritEvolutionTopManager>()) return;
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_EvolveSate");
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OffState");
        SetOriginalTouchable(false);
        ShowSelection();
        SetWayOut(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_TOP);
        mStateManager.SetNextState(GROWTH_STATE.TOP);
    }

    /// <summary>Lets the server take what the evolution needs, and then the spirit.</summary>
    private void SetStateEvolutionStage()
    {
        if (!IsAtTop) return;
        var materials = new List<UserItem>();
        foreach (var (item, number) in CSpiritData.GetData(Original.mSpiritId).EvolutionMaterials)
        {
            if (item >= 1) materials.Add(new() { item_id = item, num = number });
        }
        Consume(materials, Evolve);
    }

    private void Evolve()
    {
        mSpiritParamBefore = Original;
        int id = Original.mSpiritId, next = CSpiritData.GetData(id).mEvoAfterSpiritId;
        Player.EvolutionSpirit(id);
        mSpiritParamAfter = Player.GetSpiritParameter(next);
        Pay(SpiritFunctions.GetSpiritEvolutionCost(id));
        Forget();
        ShowOriginal(Original);
        UIManager.LoadSpriteSpiritImage(id);
        UIManager.LoadSpriteSpiritImage(next);
        UIManager.LoadSpriteSpiritImageBG(next);
        mStateManager.SetNextState(GROWTH_STATE.LOADING);
    }

    protected override void OpenStage()
    {
        if (UIManager.Open<UISpiritEvolutionStageManager>()?.GetSpiritEvolutionStageController() is not { } stage) return;
        stage.SetSpirit(mSpiritParamBefore);
        stage.SetStateStart();
    }

    protected override void OpenStatus() => ShowGrowth(mSpiritParamAfter, mSpiritParamAfter);
}
