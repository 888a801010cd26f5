/*
 * Runs deck editing as a cycle of four states: choosing a deck, opening the spirit list, dragging
 * spirits, closing the list. The SetState methods open windows, start animations and register the
 * next state; the Process methods, run through UpdateGame, wait for animations or input and move
 * on. Both windows work through the same panel fields, which Open points at the current one.
 * Changes live in the organize controller until ProcessDecideDeckOrganize stores them in the
 * player's data. Call Initialize first, then SetStateSelectDeck, before UpdateGame.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player choose the deck for the field and fill its slots by dragging spirits. A spirit stands once in a deck, in as
/// many decks as one likes, and the deck costs no more than the player's level gives.
/// </summary>
public sealed partial class SpiritOrganizeManager
{
    private readonly SpiritSorter sorter = new();
    private readonly StateManager<SPIRIT_ORGANIZE_STATE> mStateManager = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private UISpiritOrganizeController mUISpiritOrganizeController = null!;
    private UISpiritOrganizeListController mUISpiritOrganizeListController = null!;
    private UISpiritOrganizeDeckController mUISpiritOrganizeDeckController = null!;
    private UIWindowMenuController mWindowMenuController = null!;
    private Action? mFuncReturnToTop, mFuncToPartySelect;
    /// <summary>
    /// Decides which of the two callbacks Leave invokes.
    /// </summary>
    private bool mIsFromPartySelect;

    public enum SPIRIT_ORGANIZE_STATE
    {
        NONE = -1,
        SELECT_DECK = 0,
        SELECT_SPIRIT_OPEN = 1,
        SELECT_SPIRIT = 2,
        SELECT_SPIRIT_CLOSE = 3,
    }

    /// <summary>
    /// The deck as stored in the player's data, without the changes that are still unconfirmed on
    /// the panel.
    /// </summary>
    private PlayerSpiritParameter[] SelectedDeck => mPlayerDataManager.GetArraySpiritDeckParameter();

    /// <summary>What the deck, as the player has changed it, leaves of the spirit power.</summary>
    private int PowerLeft =>
        mPlayerDataManager.GetSpiritPower() - SpiritFunctions.GetSpiritDeckCost(mUISpiritOrganizeController.GetSpiritParamChanged());

    public void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mStateManager.Initialize();
        mStateManager.RegistState(SPIRIT_ORGANIZE_STATE.SELECT_DECK, ProcessSelectDeck);
        mStateManager.RegistState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT_OPEN, ProcessSelectSpiritOpen);
        mStateManager.RegistState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT, ProcessSelectSpirit);
        mStateManager.RegistState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT_CLOSE, ProcessSelectSpiritClose);
        // ProcessSelectDeck uses panels that only Open fills in, so SetStateSelectDeck must have
        // run before this state is first processed.
        mStateManager.SetInitState(SPIRIT_ORGANIZE_STATE.SELECT_DECK);
    }

    public void UpdateGame() => mStateManager.Update();

    public void SetFuncReturnToTop(Action action) => mFuncReturnToTop = action;

    /// <param name="action">Leads back to the party window, if the player has come from there.</param>
    public void SetFromPartySelect(bool b, Action? action)
    {
        mIsFromPartySelect = b;
        mFuncToPartySelect = action;
    }

    /// <summary>Shows the decks to choose from; what wasn't confirmed is forgotten.</summary>
    public void SetStateSelectDeck()
    {
        // Without a window nothing below runs, and state and panels stay as they were.
        if (!Open<UISpiritOrganizeSelectDeckManager>()) return;
        mUISpiritOrganizeController.SetPlayerStatus(mPlayerDataManager);
        mUISpiritOrganizeController.GetAnimator().Play("UI_SpiritOrganize_Controller_DeckState");
        mUISpiritOrganizeController.SetSpiritParamOriginal(SelectedDeck);
        mUISpiritOrganizeController.ResetSpiritParamChanged();
        var decks = mUISpiritOrganizeDeckController;
        decks.SetDeckIndex(mPlayerDataManager.GetSelectedSpiritDeckIndex());
        SetFuncClickedDeckActive();
        decks.SetStatusEnable(false);
        decks.SetDeck(mPlayerDataManager);
        decks.SetScrollEnable(true);
        decks.SetDragEnable(false);
        mUISpiritOrganizeListController.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OffState");
        mWindowMenuController.SetReturnButtonInteractable(true);
        mWindowMenuController.SetReturn(Leave);
        // Has to come after the tap and return actions are set above, because at the end of the
        // tutorial it replaces both.
        ExplainReturn();
        mStateManager.SetNextState(SPIRIT_ORGANIZE_STATE.SELECT_DECK);
    }

    /// <summary>Lets a tap on the decks open the chosen one.</summary>
    public void SetFuncClickedDeckActive() => SetFuncClickedDeck(ProcessDecideDeckSelect);

    public void ProcessDecideDeckSelect()
    {
        // A tap counts only while decks are being chosen and no change of state is waiting, so a
        // second tap can't open the list twice.
        if (mStateManager.GetStateEnum() != SPIRIT_ORGANIZE_STATE.SELECT_DECK || mStateManager.IsRegistNextState()) return;
        SetStateSelectSpiritOpen();
        SoundManager.PlaySE(COMMON_SE_PAGE);
    }

    /// <summary>Stores the deck as the player has changed it, and saves.</summary>
    public void ProcessDecideDeckOrganize()
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_04);
        int[] spirits = Array.ConvertAll(mUISpiritOrganizeController.GetSpiritParamChanged(), static s => s.mSpiritId);
        // Stored before the closing state is set, because SetStateSelectSpiritClose puts
        // SelectedDeck back on the panel and would otherwise show the old deck.
        mPlayerDataManager.SetArraySpiritDeck(mPlayerDataManager.GetSelectedSpiritDeckIndex(), spirits);
        mPlayerDataManager.SavePlayerData();
        SetStateSelectSpiritClose();
    }

    private void SetFuncClickedDeck(Action? action)
    {
        mUISpiritOrganizeDeckController.SetFuncDeckClicked(action);
        mUISpiritOrganizeDeckController.SetFuncButtonIconClicked(action);
    }

    /// <summary>Opens one of the two windows and takes hold of its panels, which are the same in both.</summary>
    private bool Open<T>() where T : UISpiritOrganizeManager
    {
        // The fields are replaced only once a window is there. They must be taken anew at each
        // switch, or calls would go to the panels of the other window.
        if (UIManager.Open<T>() is not { } window) return false;
        mUISpiritOrganizeController = window.GetSpiritOrganizeController();
        mUISpiritOrganizeDeckController = mUISpiritOrganizeController.GetSpiritOrganizeDeckController();
        mUISpiritOrganizeListController = window.GetSpiritOrganizeListController();
        mWindowMenuController = window.GetWindowMenuController();
        return true;
    }

    private void Leave()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_ORGANIZE_SELECT_DECK);
        if (mIsFromPartySelect) mFuncToPartySelect?.Invoke();
        else mFuncReturnToTop?.Invoke();
    }

    private void ProcessSelectDeck()
    {
        // SetStateSelectDeck enables scrolling each time, so the tutorial takes it away again
        // here.
        if (mIsTutorial) mUISpiritOrganizeDeckController.SetScrollEnable(false);
        if (!mUISpiritOrganizeDeckController.IsScrolled()) return;
        // Cleared so that one scroll is handled once and not again at the next update.
        mUISpiritOrganizeDeckController.SetScrolledFlag(false);
        // The deck on show is the one for the field.
        mPlayerDataManager.SetSelectedSpiritDeckIndex(mUISpiritOrganizeDeckController.GetSelectedDeckIndex());
        // Read only after the new index is stored, so that the panel gets the deck now on show.
        mUISpiritOrganizeController.SetSpiritParamOriginal(SelectedDeck);
    }

    private void SetStateSelectSpiritOpen()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_ORGANIZE_SELECT_DECK);
        if (!Open<UISpiritOrganizeSelectSpiritManager>()) return;
        var list = mUISpiritOrganizeListController;
        mUISpiritOrganizeController.GetAnimator().Play("UI_SpiritOrganize_Controller_ListIn", 0, 0);
        mUISpiritOrganizeController.SetSpiritParamOriginal(SelectedDeck);
        mUISpiritOrganizeController.ResetSpiritParamChanged();
        mUISpiritOrganizeDeckController.SetDeckIndex(mPlayerDataManager.GetSelectedSpiritDeckIndex());
        mUISpiritOrganizeDeckController.SetScrollEnable(false);
        list.Enter(sorter, ProcessDecideDeckOrganize);
        // Spirits already in the deck are barred from the list, which keeps each to one slot.
        // Replace lifts the bar when a spirit leaves.
        foreach (var spirit in SelectedDeck) list.AddListDisable(spirit.mSpiritId);
        // Locked while the panels move; ProcessSelectSpiritOpen unlocks them once both animations
        // have ended.
        SetInteractable(false);
        if (mIsTutorial) mTutorialManager!.PointNoMore();
        mStateManager.SetNextState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT_OPEN);
    }

    private void ProcessSelectSpiritOpen()
    {
        // Comes back at each update until the slower of the two animations is through.
        if (!IsAtRest()) return;
        mUISpiritOrganizeController.GetAnimator().Play("UI_SpiritOrganize_Controller_ListState");
        mUISpiritOrganizeListController.GetAnimator().Play("UI_SpiritOrganize_List_Controller_OnState");
        mUISpiritOrganizeDeckController.SetDragEnable(true);
        mUISpiritOrganizeDeckController.SetStatusEnable(!mIsTutorial);
        // Returning from here closes the list without storing anything, unlike the OK button.
        mWindowMenuController.SetReturn(SetStateSelectSpiritClose);
        SetInteractable(true);
        // After SetInteractable, so that the cost has the last word on the OK button.
        // ExplainDragging follows because in the tutorial it locks everything again.
        CheckCost();
        ExplainDragging();
        mStateManager.SetNextState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT);
    }

    private void SetStateSelectSpiritClose()
    {
        mUISpiritOrganizeController.GetAnimator().Play("UI_SpiritOrganize_Controller_ListOut", 0, 0);
        // Shows the stored deck: the new one after confirming, the old one if the player turned
        // back.
        mUISpiritOrganizeController.SetSpiritParamOriginal(SelectedDeck);
        mUISpiritOrganizeDeckController.SetStatusEnable(false);
        mUISpiritOrganizeListController.GetAnimator().Play("UI_SpiritOrganize_List_Controller_Out", 0, 0);
        SetInteractable(false);
        if (mIsTutorial) mTutorialManager!.PointNoMore();
        mStateManager.SetNextState(SPIRIT_ORGANIZE_STATE.SELECT_SPIRIT_CLOSE);
    }

    private void ProcessSelectSpiritClose()
    {
        if (!IsAtRest()) return;
        // Closed only when the animations have ended, or the list would vanish in the middle of
        // its way out.
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_ORGANIZE_SELECT_SPIRIT);
        SetStateSelectDeck();
    }

    /// <summary>Whether decks and list have come or gone.</summary>
    private bool IsAtRest() => mUISpiritOrganizeController.GetAnimator().NormalisedTime >= 1
        && mUISpiritOrganizeListController.GetAnimator().NormalisedTime >= 1;

    private void SetInteractable(bool b)
    {
        mWindowMenuController.SetReturnButtonInteractable(b);
        mUISpiritOrganizeListController.SetInteractable(b);
    }

    /// <summary>
    /// A cost equal to the power is allowed: with a power of 20, a deck of 20 leaves 0 and can be
    /// stored, one of 21 leaves -1 and can't. Replace calls this after each change of a slot.
    /// </summary>
    private void CheckCost() => mUISpiritOrganizeListController.SetInteractableButtonOK(PowerLeft >= 0);
}
