/*
 * Runs the spirit menu as a state machine that UpdateGame steps. SetStateTop opens the first page,
 * asks for its pictures and passes through LOADING to TOP; the page's buttons lead to the other
 * SetState methods, which close that page, make the manager of their area on first use and switch
 * the state. Those managers are kept and lead back through SetStateTop. Initialize comes first,
 * then SetStateTop or SetStateOrganizeFromPartySelect before the first step, since LOADING has no
 * target until one of them names it in mNextState.
 */
using static Quorel.CCharacterDefine;
using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The spirit menu. Its owner steps it once a frame and hears when the player leaves it: by the first page, or, when the player
/// came from the party window to make a deck, back to there.
/// </summary>
public sealed partial class SpiritMenuManager
{
    private readonly StateManager<SPIRIT_MENU_STATE> mStateManager = new();
    /// <summary>
    /// Where ProcessLoading goes once the pictures are there. LoadThen sets it, and NONE means that
    /// no target is waiting.
    /// </summary>
    private SPIRIT_MENU_STATE mNextState;
    private PlayerDataManager mPlayerDataManager = null!;
    /// <summary>
    /// Set by SetStateTop, not by Initialize, so the first page must have been opened before
    /// SetStatePowerUp or SetStateEvolution touches the return button.
    /// </summary>
    private UIWindowMenuController mWindowMenuController = null!;
    private UIMessageSystemController mMessageSystemController = null!;
    private UISpiritTopController mUISpiritTopController = null!;
    private SpiritOrganizeManager? mSpiritOrganizeManager;
    private SpiritListManager? mSpiritListManager;
    private SpiritPowerUpManager? mSpiritPowerUpManager;
    private SpiritEvolutionManager? mSpiritEvolutionManager;
    private Action? mFuncClosed, mFuncToPartySelect;

    /// <summary>The spirit on the first page; -1 for the keeper of the menu.</summary>
    private int mTopSpiritId = -1;

    /// <summary>
    /// The order of the numbers counts: ProcessLoading takes everything below TOP as no valid
    /// target, so a state that is to follow loading needs a number of 1 or more.
    /// </summary>
    public enum SPIRIT_MENU_STATE
    {
        NONE = -1,
        LOADING = 0,
        TOP = 1,
        ORGANIZE = 2,
        SPIRIT_LIST = 3,
        POWER_UP = 4,
        EVOLUTION = 5,
        ORGANIZE_FROM_PARTY_SELECT = 6,
    }

    /// <summary>Who receives the player when no spirit does.</summary>
    internal static int KeeperId => CCharacterDefine.GetData((int)CHARACTER_ENUM.SPIRIT_MENU).mCharacterId;

    public void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mNextState = SPIRIT_MENU_STATE.NONE;
        mIsTutorial = false;
        mStateManager.Initialize();
        mStateManager.RegistState(SPIRIT_MENU_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(SPIRIT_MENU_STATE.TOP, ProcessTop);
        // The lambdas read the manager fields when they are stepped. At this point the managers
        // don't exist yet; each is made by the SetState method that leads to its state.
        mStateManager.RegistState(SPIRIT_MENU_STATE.ORGANIZE, () => mSpiritOrganizeManager!.UpdateGame());
        // The list gets no step from here. It is left through the two callbacks that
        // SetStateSpiritList gives it.
        mStateManager.RegistState(SPIRIT_MENU_STATE.SPIRIT_LIST, static () => { });
        mStateManager.RegistState(SPIRIT_MENU_STATE.POWER_UP, () => mSpiritPowerUpManager!.UpdateGame());
        mStateManager.RegistState(SPIRIT_MENU_STATE.EVOLUTION, () => mSpiritEvolutionManager!.UpdateGame());
        mStateManager.RegistState(SPIRIT_MENU_STATE.ORGANIZE_FROM_PARTY_SELECT, () => mSpiritOrganizeManager!.UpdateGame());
        mStateManager.SetInitState(SPIRIT_MENU_STATE.LOADING);
    }

    public void UpdateGame() => mStateManager.Update();

    /// <summary>Runs when the player leaves by the first page.</summary>
    public void SetFuncClosed(Action? action) => mFuncClosed = action;

    /// <summary>Leads back to the party window.</summary>
    public void SetFuncToPartySelect(Action? action) => mFuncToPartySelect = action;

    /// <summary>Opens the first page.</summary>
    public void SetStateTop()
    {
        // If the window doesn't open, nothing else happens: the state, the target and the
        // controllers stay as they were.
        if (UIManager.Open<UISpiritTopManager>() is not { } window) return;
        mUISpiritTopController = window.GetSpiritTopController();
        mWindowMenuController = window.GetWindowMenuController();
        mMessageSystemController = window.GetMessageSystemController();
        // During the tutorial the four buttons get no action, so a tap on them can't lead away
        // from the page.
        mUISpiritTopController.SetFuncButtonOrganize(mIsTutorial ? null : SetStateOrganize);
        mUISpiritTopController.SetFuncButtonSpiritList(mIsTutorial ? null : SetStateSpiritList);
        mUISpiritTopController.SetFuncButtonPowerUp(mIsTutorial ? null : SetStatePowerUp);
        mUISpiritTopController.SetFuncButtonEvolution(mIsTutorial ? null : SetStateEvolution);
        mWindowMenuController.SetReturnButtonInteractable(true);
        mWindowMenuController.SetReturn(Close);
        // Comes after SetReturn, because it takes back the listener that was just set; the other
        // way round, Close would stay on the button during the tutorial.
        if (mIsTutorial) mWindowMenuController.ResetReturnListener();
        mIsWayShown = false;
        LoadResource();
        SetTopSpirit();
        // The picture comes when it is loaded.
        mUISpiritTopController.SetTopSpiritImageActive(false);
        LoadThen(SPIRIT_MENU_STATE.TOP);
    }

    /// <summary>Asks for the pictures of everybody who may receive the player.</summary>
    public void LoadResource()
    {
        // Stays true when the deck has no spirit with an id of 0 or more. The keeper's pictures
        // are then loaded in place of the spirits'. For ids 12, -1 and 7 the pictures of 12 and 7
        // are asked for and the keeper's are not.
        bool isEmpty = true;
        foreach (var spirit in mPlayerDataManager.GetArraySpiritDeckParameter())
        {
            if (spirit.mSpiritId < 0) continue;
            UIManager.LoadSpriteSpiritImage(spirit.mSpiritId);
            UIManager.LoadSpriteSpiritImageBG(spirit.mSpiritId);
            isEmpty = false;
        }
        if (!isEmpty) return;
        UIManager.LoadSpriteCharacterImage(KeeperId);
        UIManager.LoadSpriteElementImageBG((int)CElementData.ELEMENT.LIGHT);
    }

    /// <summary>Lets one of the selected deck's spirits say something, or the keeper if there is none.</summary>
    public void SetTopSpirit()
    {
        // Leaves out the same empty slots as LoadResource, so whichever spirit is drawn here has
        // had its pictures asked for. The id is kept in mTopSpiritId because ProcessLoading shows
        // the picture only later, and it must belong to the one who speaks.
        var spirits = UISpiritStatusController.ListOf(mPlayerDataManager.GetArraySpiritDeckParameter());
        string? line;
        if (spirits.Count == 0)
        {
            mTopSpiritId = -1;
            mMessageSystemController.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON);
            mMessageSystemController.SetCharacter(CHARACTER_ENUM.SPIRIT_MENU);
            line = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SPIRIT_TOP_NOTHING);
        }
        else
        {
            mTopSpiritId = spirits[Dice.Range(0, spirits.Count)].mSpiritId;
            mMessageSystemController.SetMessageSpirit(mTopSpiritId);
            line = CSpiritTopMenuText.GetData(CSpiritData.GetData(mTopSpiritId).mSpiritTopMenuTextId).mSpiritTopMenu;
        }
        mMessageSystemController.SetMessage(line);
        mMessageSystemController.SetWriting();
    }

    public void SetStateOrganize()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_TOP);
        OpenDecks(isFromPartySelect: false);
        ExplainDecks();
        mStateManager.SetNextState(SPIRIT_MENU_STATE.ORGANIZE);
    }

    /// <summary>Opens the decks for the party window. The first page isn't seen on this way.</summary>
    public void SetStateOrganizeFromPartySelect()
    {
        // Unlike SetStateOrganize this goes through LOADING, so the deck manager gets its first
        // step from this menu after the resources have been loaded.
        OpenDecks(isFromPartySelect: true);
        LoadThen(SPIRIT_MENU_STATE.ORGANIZE_FROM_PARTY_SELECT);
    }

    public void SetStateSpiritList()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_TOP);
        if (mSpiritListManager is null)
        {
            // Made once and then reused, so the callbacks are set only here, while Open runs at
            // each visit.
            mSpiritListManager = new();
            mSpiritListManager.SetFuncReturnToTop(SetStateTop);
            mSpiritListManager.SetFuncMoveToOrganize(MoveListToOrganize);
        }
        mSpiritListManager.Open();
        TutorialManager.ExplainOnce(TUTORIAL_TYPE.TUTORIAL_SPIRIT_LIST_01);
        mStateManager.SetNextState(SPIRIT_MENU_STATE.SPIRIT_LIST);
    }

    public void MoveListToOrganize()
    {
        // The list window must be closed here, as SetStateOrganize closes only the first page.
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_LIST);
        SetStateOrganize();
    }

    public void SetStatePowerUp()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_TOP);
        if (mSpiritPowerUpManager is null)
        {
            mSpiritPowerUpManager = new();
            mSpiritPowerUpManager.Initialize();
            mSpiritPowerUpManager.SetFuncReturnToTop(SetStateTop);
        }
        // The manager survives from visit to visit, so the earlier selection is cleared before its
        // own first page is opened. SetStateTop here belongs to the power-up manager, not to this
        // menu.
        mSpiritPowerUpManager.ResetSelectParam();
        mSpiritPowerUpManager.SetStateTop();
        mWindowMenuController.SetReturnButton(true);
        TutorialManager.ExplainOnce(TUTORIAL_TYPE.TUTORIAL_SPIRIT_POWER_UP_01);
        mStateManager.SetNextState(SPIRIT_MENU_STATE.POWER_UP);
    }

    public void SetStateEvolution()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_TOP);
        if (mSpiritEvolutionManager is null)
        {
            mSpiritEvolutionManager = new();
            mSpiritEvolutionManager.Initialize();
            mSpiritEvolutionManager.SetFuncReturnToTop(SetStateTop);
        }
        // Resets what the kept manager still holds from an earlier visit before it opens the
        // selection again.
        mSpiritEvolutionManager.ResetFirstFlag();
        mSpiritEvolutionManager.SetStateSelectOriginalOpen();
        mWindowMenuController.SetReturnButton(true);
        TutorialManager.ExplainOnce(TUTORIAL_TYPE.TUTORIAL_SPIRIT_EVOLUTION_01);
        mStateManager.SetNextState(SPIRIT_MENU_STATE.EVOLUTION);
    }

    private void OpenDecks(bool isFromPartySelect)
    {
        if (mSpiritOrganizeManager is null)
        {
            mSpiritOrganizeManager = new();
            mSpiritOrganizeManager.Initialize();
            mSpiritOrganizeManager.SetFuncReturnToTop(SetStateTop);
        }
        // Set at every opening, because one manager serves both ways in: coming from the first
        // page, null removes the way to the party window that an earlier visit may have left. The
        // callback is read now, so SetFuncToPartySelect has to be called before the decks are
        // opened.
        mSpiritOrganizeManager.SetFromPartySelect(isFromPartySelect, isFromPartySelect ? mFuncToPartySelect : null);
        mSpiritOrganizeManager.SetStateSelectDeck();
    }

    private void Close()
    {
        UIManager.Close(UI_CALL_DEFINITION.SPIRIT_TOP);
        mFuncClosed?.Invoke();
    }

    private void LoadThen(SPIRIT_MENU_STATE next)
    {
        // The target is kept apart from the state manager, whose own next state is LOADING.
        mNextState = next;
        mStateManager.SetNextState(SPIRIT_MENU_STATE.LOADING);
    }

    private void ProcessLoading()
    {
        // The player may have gone on without waiting for the picture.
        if (!ResourceLoader.IsEndAll() || mStateManager.IsRegistNextState()) return;
        // Reached when LOADING runs without a target, for example when the menu is stepped before
        // a page was chosen. The menu stays in LOADING until a state is set.
        if (mNextState < SPIRIT_MENU_STATE.TOP)
        {
            SystemLog.OutputLogError("精霊メニューの, 次に移行するべき状態の登録が不正です.");
            return;
        }
        // Only the way to TOP has a picture to show. On the way from the party window the first
        // page may never have been opened, and its controller would still be null.
        if (mNextState == SPIRIT_MENU_STATE.TOP)
        {
            mUISpiritTopController.SetTopSpiritImageActive(true);
            mUISpiritTopController.SetTopSpiritImage(mTopSpiritId);
        }
        mStateManager.SetNextState(mNextState);
        // Cleared so that a later stay in LOADING can't reuse an old target.
        mNextState = SPIRIT_MENU_STATE.NONE;
    }
}
