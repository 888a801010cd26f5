using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// The base of the two pages on which spirits grow. The player drags one of them from the list to its place in the panel, and
/// decides for it by the list's button; the way back leaves all as it was.
/// </summary>
public abstract class SpiritGrowthManager
{
    private readonly SpiritSorter sorter = new();
    private PlayerSpiritParameter mOriginalSpiritParam;
    private Action? mFuncReturnToTop;

    protected SpiritGrowthManager() => mOriginalSpiritParam.Initialize();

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

    /// <summary>Leads back to the first page of the spirit menu.</summary>
    public void SetFuncReturnToTop(Action action) => mFuncReturnToTop = action;

    /// <summary>Shows another spirit in the panel.</summary>
    protected abstract void ShowOriginal(PlayerSpiritParameter spirit);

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

    /// <summary>Lets the list of spirits come in.</summary>
    /// <param name="close">Runs when the player has decided.</param>
    protected void OpenSpirits(Action close)
    {
        Frame.SetReturnButtonInteractable(false);
        Spirits.Enter(sorter, () =>
        {
            mOriginalSpiritParam = Panel.GetOriginalSpiritParam();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
            close();
        });
        Spirits.SetInteractableButtonOK(mOriginalSpiritParam.mSpiritId >= 0);
        Spirits.AddListDisable(mOriginalSpiritParam.mSpiritId);
        SoundManager.PlaySE(COMMON_SE_PAGE);
    }

    /// <summary>Lets the player choose, when everything has come to rest.</summary>
    /// <param name="back">Where the return button leads.</param>
    protected void BeginChoice(Action back)
    {
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OnState");
        SetOriginalTouchable(true);
        Frame.SetReturn(back);
        Frame.SetReturnButtonInteractable(true);
    }

    /// <summary>To be called in every frame of the choice.</summary>
    protected void ProcessChoice()
    {
        var icon = Panel.GetOriginalSpiritIconController();
        if (Spirits.IsPicked()) Panel.UpdateDropManager();
        if (icon.IsPicked()) Spirits.UpdateDropManager();
        if (InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE) return;
        if (Spirits.IsPicked() && Panel.IsOriginalStatusSelected()) Put(Spirits.GetPickedSpiritParam());
        else if (icon.IsPicked() && Spirits.IsSelected()) Put(Spirits.GetDroppedSpiritParam());
        Panel.ResetDropManager();
        Spirits.ResetDropManager();
    }

    protected void CloseSpirits()
    {
        Spirits.GetAnimator().Play("UI_SpiritOrganize_List_Controller_Out", 0, 0);
        SetOriginalTouchable(false);
        Frame.SetReturnButtonInteractable(false);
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

    private void Put(PlayerSpiritParameter spirit)
    {
        Spirits.RemoveListDisable(Panel.GetOriginalSpiritParam().mSpiritId);
        Spirits.AddListDisable(spirit.mSpiritId);
        ShowOriginal(spirit);
        Spirits.SetInteractableButtonOK(true);
        SoundManager.PlaySE(COMMON_SE_SPIRIT_SET);
    }
}
