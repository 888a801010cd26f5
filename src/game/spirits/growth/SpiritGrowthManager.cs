using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// The base of the two pages on which spirits grow. The player drags one of them from the list to its place in the panel, and
/// decides for it by the list's button; the way back leaves all as it was. Once it has grown, a stage celebrates that and its
/// status shows the new numbers.
/// </summary>
public abstract class SpiritGrowthManager
{
    protected readonly StateManager<GROWTH_STATE> mStateManager = new();
    protected PlayerSpiritParameter mSpiritParamBefore, mSpiritParamAfter;
    private readonly SpiritSorter sorter = new();
    private PlayerSpiritParameter mOriginalSpiritParam;
    private Action? mFuncReturnToTop;

    protected SpiritGrowthManager() => mOriginalSpiritParam.Initialize();

    protected enum GROWTH_STATE
    {
        /// <summary>The spirit has grown, and the pictures of its stage are on their way.</summary>
        LOADING,

        TOP,
        SELECT_ORIGINAL_OPEN,
        SELECT_ORIGINAL,
        SELECT_ORIGINAL_CLOSE,
        SELECT_MATERIAL_OPEN,
        SELECT_MATERIAL,
        SELECT_MATERIAL_CLOSE,
        STAGE,
        STATUS,
    }

    /// <summary>The spirit for which the player has decided; below 0 for none.</summary>
    protected PlayerSpiritParameter Original
    {
        get => mOriginalSpiritParam;
        set => mOriginalSpiritParam = value;
    }

    protected PlayerDataManager Player { get; } = PlayerManager.GetPlayerDataManager()!;

    protected UISpiritOrganizeListController Spirits { get; private set; } = null!;

    protected UIWindowMenuController Frame { get; private set; } = null!;

    protected abstract UISpiritGrowthController Panel { get; }

    /// <summary>How the panel moves while the list of spirits goes.</summary>
    protected abstract string ListOutClip { get; }

    /// <summary>The window that <see cref="OpenStage"/> opens.</summary>
    protected abstract DefineUI.UI_CALL_DEFINITION Stage { get; }

    protected bool IsAtTop => mStateManager.GetStateEnum() == GROWTH_STATE.TOP && !mStateManager.IsRegistNextState();

    public void UpdateGame() => mStateManager.Update();

    /// <summary>Shows what the player has decided for, and waits for a touch.</summary>
    public abstract void SetStateTop();

    /// <summary>Lets the list of spirits come in.</summary>
    public abstract void SetStateSelectOriginalOpen();

    public void MoveToSelectOriginalSpirit()
    {
        if (IsAtTop) SetStateSelectOriginalOpen();
    }

    /// <summary>Leads back to the first page of the spirit menu.</summary>
    public void SetFuncReturnToTop(Action action) => mFuncReturnToTop = action;

    /// <summary>Shows another spirit in the panel.</summary>
    protected abstract void ShowOriginal(PlayerSpiritParameter spirit);

    protected abstract void ShowSelection();

    protected abstract void OpenStage();

    protected abstract void OpenStatus();

    /// <summary>Goes on after the player has seen the new numbers.</summary>
    protected virtual void Finish() => SetStateTop();

    protected void Initialize(GROWTH_STATE first)
    {
        mStateManager.Initialize();
        mStateManager.RegistState(GROWTH_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(GROWTH_STATE.TOP, static () => { });
        mStateManager.RegistState(GROWTH_STATE.SELECT_ORIGINAL_OPEN, ProcessSelectOriginalOpen);
        mStateManager.RegistState(GROWTH_STATE.SELECT_ORIGINAL, ProcessSelectOriginal);
        mStateManager.RegistState(GROWTH_STATE.SELECT_ORIGINAL_CLOSE, ProcessSelectOriginalClose);
        mStateManager.RegistState(GROWTH_STATE.STAGE, ProcessStage);
        mStateManager.RegistState(GROWTH_STATE.STATUS, ProcessStatus);
        mStateManager.SetInitState(first);
    }

    protected void Forget() => mOriginalSpiritParam.Initialize();

    protected bool Open<TWindow, TPanel>(out TWindow window)
        where TWindow : UISpiritListedManager<TPanel> where TPanel : UISpiritGrowthController, new()
    {
        window = UIManager.Open<TWindow>()!;
        if (window is null) return false;
        Spirits = window.GetSpiritOrganizeListController();
        Frame = window.GetWindowMenuController();
        return true;
    }

    protected void OpenSpirits()
    {
        Frame.SetReturnButtonInteractable(false);
        Spirits.Enter(sorter, () =>
        {
            mOriginalSpiritParam = Panel.GetOriginalSpiritParam();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
            SetStateSelectOriginalClose();
        });
        Spirits.SetInteractableButtonOK(mOriginalSpiritParam.mSpiritId >= 0);
        Spirits.AddListDisable(mOriginalSpiritParam.mSpiritId);
        SoundManager.PlaySE(COMMON_SE_PAGE);
        mStateManager.SetNextState(GROWTH_STATE.SELECT_ORIGINAL_OPEN);
    }

    /// <summary>Lets the player choose, when everything has come to rest.</summary>
    protected virtual void BeginChoice()
    {
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OnState");
        SetOriginalTouchable(true);
        Frame.SetReturn(SetStateSelectOriginalClose);
        Frame.SetReturnButtonInteractable(true);
        mStateManager.SetNextState(GROWTH_STATE.SELECT_ORIGINAL);
    }

    /// <summary>Whether the spirit in the panel can be dragged, and tells about itself.</summary>
    protected void SetOriginalTouchable(bool b)
    {
        var icon = Panel.GetOriginalSpiritIconController();
        icon.SetDragEnable(b);
        icon.SetStatusEnable(b);
    }

    /// <summary>Lets the return button lead out of the page.</summary>
    protected void SetWayOut(DefineUI.UI_CALL_DEFINITION window)
    {
        Frame.SetReturnButtonInteractable(true);
        Frame.SetReturn(window, () => mFuncReturnToTop?.Invoke());
    }

    /// <summary>Whether the panel and a list have come or gone.</summary>
    protected bool IsAtRest(UIAnimator list) => list.NormalisedTime >= 1 && Panel.GetAnimator().NormalisedTime >= 1;

    /// <summary>Lets the server take what goes into the spirit; the panel's button waits meanwhile.</summary>
    protected void Consume(List<UserItem> items, Action grow)
    {
        Player.NetworkRequestConsumeUserItems(items, grow);
        Panel.SetButtonOKInteractable(false);
    }

    /// <summary>Takes the price away, before the player's eyes.</summary>
    protected void Pay(int cost)
    {
        Player.DecreaseGold(cost);
        UIStatusBarController.CountMoney();
    }

    /// <summary>Opens the spirit's status, where its numbers grow.</summary>
    protected static void ShowGrowth(PlayerSpiritParameter before, PlayerSpiritParameter after)
    {
        if (UIManager.Open<UISpiritStatusManager>()?.GetSpiritStatusController() is not { } status) return;
        status.OpenExpGauge(before, after);
        status.SetSpiritParamWithoutScroll(before);
    }

    private void ProcessSelectOriginalOpen()
    {
        if (IsAtRest(Spirits.GetAnimator())) BeginChoice();
    }

    private void ProcessSelectOriginal()
    {
        if (mStateManager.IsRegistNextState()) return;
        var icon = Panel.GetOriginalSpiritIconController();
        if (Spirits.IsPicked()) Panel.UpdateDropManager();
        if (icon.IsPicked()) Spirits.UpdateDropManager();
        if (InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE) return;
        if (Spirits.IsPicked() && Panel.IsOriginalStatusSelected()) Put(Spirits.GetPickedSpiritParam());
        else if (icon.IsPicked() && Spirits.IsSelected()) Put(Spirits.GetDroppedSpiritParam());
        Panel.ResetDropManager();
        Spirits.ResetDropManager();
    }

    private void SetStateSelectOriginalClose()
    {
        Panel.GetAnimator().Play(ListOutClip, 0, 0);
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_Out", 0, 0);
        SetOriginalTouchable(false);
        Frame.SetReturnButtonInteractable(false);
        ShowSelection();
        mStateManager.SetNextState(GROWTH_STATE.SELECT_ORIGINAL_CLOSE);
    }

    private void ProcessSelectOriginalClose()
    {
        if (IsAtRest(Spirits.GetAnimator())) SetStateTop();
    }

    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        OpenStage();
        mStateManager.SetNextState(GROWTH_STATE.STAGE);
    }

    private void ProcessStage()
    {
        if (!UIManager.IsClosed(Stage)) return;
        OpenStatus();
        mStateManager.SetNextState(GROWTH_STATE.STATUS);
    }

    private void ProcessStatus()
    {
        if (UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.SPIRIT_STATUS)) Finish();
    }

    private void Put(PlayerSpiritParameter spirit)
    {
        Spirits.RemoveListDisable(Panel.GetOriginalSpiritParam().mSpiritId);
        Spirits.AddListDisable(spirit.mSpiritId);
        ShowOriginal(spirit);
        Spirits.SetInteractableButtonOK(true);
        SoundManager.PlaySE(COMMON_SE_SPIRIT_SET);
    }
}
