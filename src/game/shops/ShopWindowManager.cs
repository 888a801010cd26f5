using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.UIShopFrontController;

namespace Quorel;

/// <summary>
/// The way through a shop: its keeper greets at the counter, and from there the player goes to shelves and back. Each window's
/// answer leads to the next window; in between nothing happens.
/// </summary>
public abstract class ShopWindowManager
{
    private readonly StateManager<SHOP_WINDOW_STATE> mStateManager = new();

    protected ShopWindowManager()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(SHOP_WINDOW_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(SHOP_WINDOW_STATE.NORMAL, static () => { });
        mStateManager.SetInitState(SHOP_WINDOW_STATE.NORMAL);
    }

    public enum SHOP_WINDOW_STATE
    {
        /// <summary>The player stands at the door until everything has been loaded.</summary>
        LOADING = 0,
        NORMAL = 1,
    }

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Runs when the player leaves the shop.</summary>
    protected Action Closed { get; private set; } = static () => { };

    /// <summary>Everything that can open in the shop.</summary>
    protected abstract UI_CALL_DEFINITION[] Windows { get; }

    protected abstract CCharacterDefine.CHARACTER_ENUM Keeper { get; }

    protected abstract COMMON_UI_TEXT Greeting { get; }

    protected virtual BUTTON_LAYOUT Layout => BUTTON_LAYOUT.FURNITURE;

    /// <summary>What the first visit explains.</summary>
    protected virtual CTutorialData.TUTORIAL_TYPE? Tutorial => null;

    public virtual void LoadResource()
    {
        foreach (var window in Windows) UIManager.Load(window);
    }

    public void Initialize(Action closed_func) => Closed = closed_func;

    public virtual void Update() => mStateManager.Update();

    /// <summary>Sets what can be done at the counter.</summary>
    protected abstract void SetButtons(UIShopFrontController front);

    /// <summary>Lets the player in from the street.</summary>
    protected void Enter()
    {
        UIManager.LoadSpriteCharacterBodyImage(CCharacterDefine.GetData((int)Keeper).mCharacterId);
        mStateManager.SetNextState(SHOP_WINDOW_STATE.LOADING);
    }

    protected virtual void OpenCounter()
    {
        var window = UIManager.Open<UIShopFrontManager>()!;
        var front = window.GetShopFrontController();
        front.SetButtonLayout(Layout);
        front.SetInteractableButtonA(true);
        front.SetInteractableButtonB(true);
        front.SetInteractableButtonC(true);
        front.SetInteractableButtonD(true);
        front.SetInteractableButtonReturn(true);
        SetButtons(front);
        front.SetButtonReturn(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
            Closed();
        }, UIManager.GetCommonUIText(ID_UI_TEXT_0000013));
        window.GetMessageSystemController().Greet(Keeper, UIManager.GetCommonUIText(Greeting));
    }

    /// <summary>What a button of the counter does that leads to a list.</summary>
    protected static ButtonDelegate LeadTo(Action list) => () =>
    {
        UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
        list();
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
    };

    /// <summary>Closes a list, and what may stand before it.</summary>
    protected static void CloseList(UI_CALL_DEFINITION list)
    {
        UIManager.Close(list);
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.SORT_FILTER)) UIManager.Close(UI_CALL_DEFINITION.SORT_FILTER);
    }

    /// <summary>Sells at once, unless the purse can't hold all the coins: then the player is asked first.</summary>
    protected static void Sell(long coins, Action sell)
    {
        if (Player.GetGold() + coins <= DefineCommon.GOLD_MAX)
        {
            sell();
            return;
        }
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
            UIManager.GetCommonUIText(UI_TEXT_DIALOG_02_OVERFLOW_COIN), sell);
    }

    /// <summary>Opens the window that shows what the player has got for his coins.</summary>
    /// <param name="next">Where the shop goes on.</param>
    protected static UIObtainingController OpenPrize(Action next)
    {
        var prize = UIManager.Open<UIObtainingManager>()!.GetObtainingController();
        prize.SetFuncButtonOK(next);
        return prize;
    }

    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        OpenCounter();
        if (Tutorial is { } tutorial) TutorialManager.ExplainOnce(tutorial);
        mStateManager.SetNextState(SHOP_WINDOW_STATE.NORMAL);
    }
}
