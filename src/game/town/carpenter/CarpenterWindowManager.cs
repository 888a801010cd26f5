using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineUI;
using static Quorel.UIShopFrontController;

namespace Quorel;

/// <summary>
/// Leads the player through everything that the carpenter does: each step opens one window, and its answer leads to the next
/// step. What has been decided stands in the player's record; the owner hears of it and lets it be seen in the town.
/// </summary>
public sealed partial class CarpenterWindowManager
{
    private static readonly UI_CALL_DEFINITION[] windows =
    [
        UI_CALL_DEFINITION.SHOP_FRONT, UI_CALL_DEFINITION.ITEM_HINT, UI_CALL_DEFINITION.DIALOG_WINDOW_02,
        UI_CALL_DEFINITION.CARPENTER_HOME, UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION, UI_CALL_DEFINITION.CARPENTER_SHOPPING,
        UI_CALL_DEFINITION.CARPENTER_MAP, UI_CALL_DEFINITION.CARPENTER_MOVE, UI_CALL_DEFINITION.CARPENTER_INFO,
        UI_CALL_DEFINITION.INFORMATION, UI_CALL_DEFINITION.WORKING,
    ];

    private readonly StateManager<CARPENTER_WINDOW_STATE> mStateManager = new();
    private Action<int>? mBuildDelegate, mExtendDelegate, mRebuildingDelegate;
    private Action<int, int>? mRelocateDelegate;
    private BuildEventDelegate? mBuildEventDelegate;
    private Action? mGoHomeDelegate, mClosedDelegate, mCloseInfoDelegate;

    /// <summary>The building and the site that the player has chosen in the present flow.</summary>
    private int mSelectingBuildingId, mSelectingAnchorId;

    public CarpenterWindowManager()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(CARPENTER_WINDOW_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(CARPENTER_WINDOW_STATE.NORMAL, static () => { });
        mStateManager.RegistState(CARPENTER_WINDOW_STATE.WAITING_INFO, ProcessWaitingInfo);
        mStateManager.SetInitState(CARPENTER_WINDOW_STATE.NORMAL);
    }

    /// <summary>Hears which house a villager moves into.</summary>
    public delegate void SettleDelegate(int anchor_id);

    /// <summary>Plays the scene in which a work begins.</summary>
    /// <param name="end_fade_wait_func">Runs when the screen is covered.</param>
    /// <param name="end_func">Runs when the scene is over.</param>
    public delegate void BuildEventDelegate(Action end_fade_wait_func, Action end_func);

    public enum CARPENTER_WINDOW_STATE
    {
        LOADING = 0,
        NORMAL = 1,

        /// <summary>A line of information waits for a touch.</summary>
        WAITING_INFO = 2,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int Keeper => CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.CARPENTER).mCharacterId;

    /// <summary>Tells whether the town's ground has a site. A work on another could never be finished, so none begins there.</summary>
    public Func<int, bool> HasSite { get; set; } = static _ => true;

    public void LoadResource()
    {
        foreach (var window in windows) UIManager.Load(window);
        LoadPictures();
    }

    /// <summary>Takes the actions by which the owner lets works be seen. Events use nothing but the map and have none.</summary>
    /// <param name="build_func">A building has been begun on a site.</param>
    /// <param name="relocate_func">Two sites have exchanged what stands on them.</param>
    /// <param name="home_func">The player goes home.</param>
    /// <param name="closed_func">The player leaves the shop.</param>
    public void Initialize(
        Action<int>? build_func, Action<int>? extend_func, Action<int, int>? relocate_func, Action<int>? rebuilding_func,
        BuildEventDelegate? build_event_func, Action? home_func, Action? closed_func)
    {
        mBuildDelegate = build_func;
        mExtendDelegate = extend_func;
        mRelocateDelegate = relocate_func;
        mRebuildingDelegate = rebuilding_func;
        mBuildEventDelegate = build_event_func;
        mGoHomeDelegate = home_func;
        mClosedDelegate = closed_func;
    }

    public void Update() => mStateManager.Update();

    /// <summary>Shows what the carpenter has to offer.</summary>
    /// <param name="is_open">The player comes in from the street.</param>
    /// <param name="is_message">Whether the carpenter greets.</param>
    public void SetShopFrontTop(bool is_open, bool is_message)
    {
        if (!is_open)
        {
            OpenTop(is_message);
            return;
        }
        LoadPictures();
        UIManager.LoadSpriteCharacterBodyImage(Keeper);
        mStateManager.SetNextState(CARPENTER_WINDOW_STATE.LOADING);
    }

    /// <summary>Shows what the carpenter does for villagers.</summary>
    /// <inheritdoc cref="SetShopFrontTop"/>
    public void SetShopFrontOthers(bool is_message)
    {
        var front = OpenFront(BUTTON_LAYOUT.CARPENTER2, is_message);
        Offer(front.SetButtonA, front.SetInteractableButtonA, front.SetIconLockA, CARPENTER_BUILD, OPEN_BUILD,
            () => SetCarpenterShoppingBuild(true));
        Offer(front.SetButtonB, front.SetInteractableButtonB, front.SetIconLockB, CARPENTER_EXTEND, OPEN_EXTEND,
            () => SetCarpenterMapExtend(true));
        Offer(front.SetButtonC, front.SetInteractableButtonC, front.SetIconLockC, CARPENTER_RELOCATE, OPEN_RELOCATE,
            () => SetCarpenterMapSrcRelocate(true));
        Offer(front.SetButtonD, front.SetInteractableButtonD, front.SetIconLockD, CARPENTER_REBUILD, OPEN_REBUILD,
            () => SetCarpenterMapRebuilding(true));
        front.SetButtonReturn(() =>
        {
            SetShopFrontTop(false, false);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
        }, UIManager.GetCommonUIText(ID_UI_TEXT_0000013));

        static void Offer(Action<ButtonDelegate, string> set, Action<bool> allow, Action bar, COMMON_UI_TEXT text,
            CQuestEventDefine.QUEST_EVENT_ENUM milestone, Action next)
        {
            set(() =>
            {
                UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
                next();
                SoundManager.PlaySE(COMMON_SE_ENTER_01);
            }, UIManager.GetCommonUIText(text));
            if (Milestone.IsReached(milestone)) allow(true);
            else bar();
        }
    }

    /// <summary>Shows a line of information until the screen is touched.</summary>
    public void SetInformation(string text, Action close_info_func)
    {
        var banner = UIManager.Open<UIInformationManager>()!.GetInformationController();
        banner.SetStateOpening();
        banner.SetMessage(text);
        mCloseInfoDelegate = close_info_func;
        mStateManager.SetNextState(CARPENTER_WINDOW_STATE.WAITING_INFO);
    }

    /// <summary>Whether any villager's house has been begun.</summary>
    public static bool ExistVillagerBuilding() =>
        Player.GetListBuildingParam().Exists(static site => Carpentry.IsVillagersHouse(site.mBuildingId));

    private static void LoadPictures()
    {
        foreach (var building in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            if (Carpentry.CategoryOf(building.mBUILDING_ID) is CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME
                or CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER) Carpentry.LoadPicture(building);
        }
        foreach (var room in CHomeRoomResourceData.mHomeRoomResourceDataStructDic.Values)
            MaskedPicture.Load(room.mIconTexturePath, room.mIconMaskTexturePath);
    }

    private static UIShopFrontController OpenFront(BUTTON_LAYOUT layout, bool isGreeted)
    {
        var window = UIManager.Open<UIShopFrontManager>()!;
        var front = window.GetShopFrontController();
        front.SetButtonLayout(layout);
        front.SetDwarfText(Figures.OutOf(Player.GetCanUseDwarf(), Player.GetDwarfNum()));
        front.SetInteractableButtonReturn(true);
        if (!isGreeted) return front;
        window.GetMessageSystemController()
            .Greet(CCharacterDefine.CHARACTER_ENUM.CARPENTER, UIManager.GetCommonUIText(ID_UI_TEXT_0502002));
        return front;
    }

    /// <summary>Lets the carpenter say a word about what a window shows.</summary>
    private static void Comment(UIMessageSystemController message, string text)
    {
        message.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF);
        message.SetMessage(text);
        message.SetWriting();
    }

    private static void Comment(UIMessageSystemController message, COMMON_UI_TEXT text) =>
        Comment(message, UIManager.GetCommonUIText(text));

    private static UIWindowDialog02Controller OpenDialog() =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller();

    private void OpenTop(bool isGreeted)
    {
        var front = OpenFront(BUTTON_LAYOUT.CARPENTER1, isGreeted);
        front.SetButtonA(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
            SetCarpenterHome(true);
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }, UIManager.GetCommonUIText(CARPENTER_HOME));
        front.SetButtonB(() =>
        {
            SetShopFrontOthers(false);
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        }, UIManager.GetCommonUIText(CARPENTER_VILLAGER));
        front.SetButtonReturn(() =>
        {
            UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
            mClosedDelegate?.Invoke();
        }, UIManager.GetCommonUIText(ID_UI_TEXT_0000013));
        front.SetInteractableButtonA(true);
        if (ExistVillagerBuilding()) front.SetInteractableButtonB(true);
        else front.SetIconLockB();
    }

    private void ProcessLoading()
    {
        if (!ResourceLoader.IsEndAll()) return;
        OpenTop(true);
        var upstairs = CQuestEventDefine.GetData((int)OPEN_2F);
        if (!TutorialManager.ExplainOnce(TUTORIAL_CARPENTER_01) && Milestone.IsReached(OPEN_2F)
            && Chapter.IsOpen(upstairs.mChapterId, upstairs.mChapterIdEn)) TutorialManager.ExplainOnce(TUTORIAL_BUILDING_CHAPTER_02);
        mStateManager.SetNextState(CARPENTER_WINDOW_STATE.NORMAL);
    }

    private void ProcessWaitingInfo()
    {
        // A touch on a button takes the banner away, too.
        bool isTouched = !PointerEvents.IsBelated && InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.RELEASE;
        if (!isTouched && !UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION)) return;
        UIManager.Close(UI_CALL_DEFINITION.INFORMATION);
        mStateManager.SetNextState(CARPENTER_WINDOW_STATE.NORMAL);
        mCloseInfoDelegate?.Invoke();
    }

    /// <summary>Tells why a window is of no use now, and leaves it.</summary>
    private void Refuse(UIWindowMenuController frame, UI_CALL_DEFINITION window, COMMON_UI_TEXT reason, Action next)
    {
        // The touch that takes the information away must not lead back twice.
        frame.ResetReturnListener();
        frame.AddReturnListener(static () => UIManager.Close(UI_CALL_DEFINITION.INFORMATION));
        SetInformation(UIManager.GetCommonUIText(reason), () =>
        {
            UIManager.Close(window);
            next();
        });
    }

    /// <summary>Tells the owner of a work on the chosen site, and lets it begin with a short scene.</summary>
    /// <param name="covered">Windows that close behind the curtain.</param>
    private void Begin(Action<int>? tell, Action end, params UI_CALL_DEFINITION[] covered)
    {
        tell?.Invoke(mSelectingAnchorId);
        mBuildEventDelegate?.Invoke(() =>
        {
            foreach (var window in covered) UIManager.Close(window);
        }, end);
    }
}
