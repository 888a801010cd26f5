using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets a spirit become another one. It has to be as grown as its form can be, and some things and gold go into it.
/// </summary>
public sealed class SpiritEvolutionManager : SpiritGrowthManager
{
    private readonly StateManager<SPIRIT_EVOLUTION_STATE> mStateManager = new();
    private UISpiritEvolutionController mUISpiritEvolutionController = null!;
    private PlayerSpiritParameter mSpiritParamBefore, mSpiritParamAfter;
    private bool mIsFirstEnterToSelectOriginal = true;

    public enum SPIRIT_EVOLUTION_STATE
    {
        NONE = -1,
        LOADING = 0,
        TOP = 1,
        SELECT_ORIGINAL_OPEN = 2,
        SELECT_ORIGINAL = 3,
        SELECT_ORIGINAL_CLOSE = 4,
        EVOLUTION_STAGE = 5,
        EVOLUTION_STATUS = 6,
    }

    protected override UISpiritGrowthController Panel => mUISpiritEvolutionController;

    private bool IsAtTop => mStateManager.GetStateEnum() == SPIRIT_EVOLUTION_STATE.TOP && !mStateManager.IsRegistNextState();

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.TOP, static () => { });
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL_OPEN, ProcessSelectOriginalOpen);
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL, ProcessSelectOriginal);
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL_CLOSE, ProcessSelectOriginalClose);
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.EVOLUTION_STAGE, ProcessEvolutionStage);
        mStateManager.RegistState(SPIRIT_EVOLUTION_STATE.EVOLUTION_STATUS, ProcessEvolutionStatus);
        mStateManager.SetInitState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL_OPEN);
    }

    public void UpdateGame() => mStateManager.Update();

    /// <summary>To be called when the player enters the page: nobody has been chosen, and the return button leads out again.</summary>
    public void ResetFirstFlag() => mIsFirstEnterToSelectOriginal = true;

    /// <summary>Lets the list of spirits come in.</summary>
    public void SetStateSelectOriginalOpen()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_TOP);
        if (!OpenPanel<UISpiritEvolutionSelectOriginalManager>()) return;
        if (mIsFirstEnterToSelectOriginal) Forget();
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_ListIn", 0, 0);
        ShowOriginal(Original);
        OpenSpirits(SetStateSelectOriginalClose);
        foreach (var spirit in Player.GetListSpiritStock())
        {
            if (CSpiritData.GetData(spirit.mSpiritId).mEvoAfterSpiritId < 1) Spirits.AddListDisable(spirit.mSpiritId, isChosen: false);
        }
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL_OPEN);
    }

    public void MoveToSelectOriginalSpirit()
    {
        if (IsAtTop) SetStateSelectOriginalOpen();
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

    private void ProcessSelectOriginalOpen()
    {
        if (!IsAtRest(Spirits.GetAnimator())) return;
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_ListState");
        BeginChoice(SetStateSelectOriginalClose);
        // Nothing has been chosen that one could go back to.
        if (mIsFirstEnterToSelectOriginal) SetWayOut(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_SELECT_ORIGINAL);
        mIsFirstEnterToSelectOriginal = false;
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL);
    }

    private void ProcessSelectOriginal()
    {
        if (!mStateManager.IsRegistNextState()) ProcessChoice();
    }

    private void SetStateSelectOriginalClose()
    {
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_ListOut", 0, 0);
        CloseSpirits();
        ShowSelection();
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.SELECT_ORIGINAL_CLOSE);
    }

    private void ProcessSelectOriginalClose()
    {
        if (IsAtRest(Spirits.GetAnimator())) SetStateTop();
    }

    /// <summary>Shows the spirit for which the player has decided, and whether it can evolve.</summary>
    private void ShowSelection()
    {
        ShowOriginal(Original);
        int id = Original.mSpiritId;
        mUISpiritEvolutionController.SetButtonOKInteractable(id >= 0 && mUISpiritEvolutionController.IsEnableToEvolution()
            && Original.mLevel >= SpiritFunctions.GetSpiritLevelMax(id)
            && Player.GetGold() >= SpiritFunctions.GetSpiritEvolutionCost(id));
    }

    private void SetStateTop()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_SELECT_ORIGINAL);
        if (!OpenPanel<UISpiritEvolutionTopManager>()) return;
        mUISpiritEvolutionController.GetAnimator().Play("UI_SpiritEvolution_Controller_EvolveSate");
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OffState");
        SetOriginalTouchable(false);
        ShowSelection();
        SetWayOut(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_TOP);
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.TOP);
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
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.LOADING);
    }

    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        if (UIManager.Open<UISpiritEvolutionStageManager>()?.GetSpiritEvolutionStageController() is { } stage)
        {
            stage.SetSpirit(mSpiritParamBefore);
            stage.SetStateStart();
        }
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.EVOLUTION_STAGE);
    }

    private void ProcessEvolutionStage()
    {
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_STAGE)) return;
        ShowGrowth(mSpiritParamAfter, mSpiritParamAfter);
        mStateManager.SetNextState(SPIRIT_EVOLUTION_STATE.EVOLUTION_STATUS);
    }

    private void ProcessEvolutionStatus()
    {
        if (UIManager.IsClosed(UI_CALL_DEFINITION.SPIRIT_STATUS)) SetStateTop();
    }
}
