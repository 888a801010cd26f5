using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>
/// Leads from a touched land to a stage: the window in which one is chosen, its details, and the companions. It keeps in mind
/// which field was chosen last in each land.
/// </summary>
public sealed partial class WorldLandWindowManager
{
    private static readonly UI_CALL_DEFINITION[] windows =
    [
        WORLD_SELECTION, WORLD_SELECTION_PARTY, WORLD_EVENT_SELECTION, WORLD_SELECTION_DETAILS, NPC_STATUS,
        SPIRIT_ORGANIZE_SELECT_DECK, SPIRIT_ORGANIZE_SELECT_SPIRIT,
        WORLD_MINIGAME_RANKING, WORLD_MINIGAME_CARD, WORLD_MINIGAME_AWARD_CONFIRM, WORLD_MINIGAME_REWARD,
    ];

    /// <summary>A guided tour runs: the player can't turn back from the party window.</summary>
    public bool mIsTutorial;

    /// <summary>Called when the window of a land is ready, and when that of the party is.</summary>
    public Action? mSetTutorialWorldSelection, mSetTutorialSelectionPartyDelegate;

    private readonly StateManager<LAND_WINDOW_STATE> mStateManager = new();
    private readonly Dictionary<int, int> mDictionarySelectIndex = [];
    private UIWorldSelectionController? mUIWorldSelectionController;
    private Action? mClosedDelegate;
    private Action<int, int, int>? mStageDelegate;
    private UIWorldSelectionController.IsAdjoinDelegate? mIsAdjoinDelegate;
    private LAND_WINDOW_STATE mStatePrev = LAND_WINDOW_STATE.LOADING_SELECTION;
    private int mSelectingLandId, mSelectingAreaId, mSelectingStageId;

    /// <summary>The day of the <see cref="EventClock"/> on which the window of the land of events was opened.</summary>
    private DateTime openEventDay;

    public enum LAND_WINDOW_STATE
    {
        LOADING_SELECTION = 0,
        LOADING_EVENT_SELECTION = 1,
        NORMAL = 2,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Asks for everything but the maps of the lands.</summary>
    public void LoadResource()
    {
        foreach (var window in windows) UIManager.Load(window);
        foreach (int id in Player.GetDictionaryLoveParam().Keys)
        {
            if (PlayerDataManager.IsFieldVillager(id)) UIManager.LoadSpriteCharacterImage(id);
        }
        foreach (var row in CFieldEventResourceData.mFieldEventResourceDataStructDic.Values)
        {
            if (row.mBannerTexturePath is { } banner) ResourceLoader.Load(banner, DefineResource.RESOURCE_CATEGORY.TEMP);
        }
    }

    /// <summary>Asks for the maps of a land.</summary>
    public void LoadWorldSelection(int land_id)
    {
        mSelectingLandId = land_id;
        foreach (string map in MapsOf(land_id)) ResourceLoader.Load(map, DefineResource.RESOURCE_CATEGORY.TEMP);
    }

    /// <param name="stage_func">Starts a stage, given its land, its field and itself.</param>
    /// <param name="closed_func">Called when the player is back on the world map.</param>
    /// <param name="adjoin_func">Whether two lands lie side by side.</param>
    public void Initialize(
        Action<int, int, int> stage_func, Action closed_func, UIWorldSelectionController.IsAdjoinDelegate adjoin_func)
    {
        mStageDelegate = stage_func;
        mClosedDelegate = closed_func;
        mIsAdjoinDelegate = adjoin_func;
        mStateManager.Initialize();
        mStateManager.RegistState(LAND_WINDOW_STATE.LOADING_SELECTION, ProcessLoading);
        mStateManager.RegistState(LAND_WINDOW_STATE.LOADING_EVENT_SELECTION, ProcessEventLoading);
        mStateManager.RegistState(LAND_WINDOW_STATE.NORMAL, ProcessNormal);
        mStateManager.SetInitState(LAND_WINDOW_STATE.NORMAL);
    }

    public void Update() => mStateManager.Update();

    public void SetTutorial(bool is_tutorial, Action? func)
    {
        mIsTutorial = is_tutorial;
        mSetTutorialSelectionPartyDelegate = func;
    }

    public void SetTutoriarlWorldSelectionDelegate(Action? func) => mSetTutorialWorldSelection = func;

    /// <summary>Opens the stages of a land.</summary>
    /// <param name="is_open">True for a touched land, false for the way back from the party window.</param>
    public void SetWorldSelection(int land_id, bool is_open)
    {
        if (!is_open)
        {
            OpenSelection(mSelectingLandId);
            return;
        }
        if (!Chapter.HasLand(land_id))
        {
            DisableWorld();
            return;
        }
        LoadWorldSelection(land_id);
        mStateManager.SetNextState(LAND_WINDOW_STATE.LOADING_SELECTION);
    }

    /// <summary>Opens the fields of the land of events.</summary>
    /// <inheritdoc cref="SetWorldSelection"/>
    public void SetEventWorldSelection(int land_id, bool is_open)
    {
        if (is_open)
        {
            LoadWorldSelection(land_id);
            mStateManager.SetNextState(LAND_WINDOW_STATE.LOADING_EVENT_SELECTION);
            return;
        }
        // It stays locked until the server has told the time.
        var frame = UIManager.Open<UIWorldEventSelectionManager>()!.GetWindowMenuController();
        frame.SetReturnButtonInteractable(false);
        OpenEventSelection(land_id, false, null, null);
    }

    /// <summary>Opens the stages of a land whose maps are loaded.</summary>
    public void OpenSelection(int land_id)
    {
        mSelectingLandId = land_id;
        var window = UIManager.Open<UIWorldSelectionManager>()!;
        var selection = mUIWorldSelectionController = window.GetWorldSelectionController();
        window.GetWindowMenuController().SetReturn(() =>
        {
            UIManager.Close(WORLD_SELECTION);
            mClosedDelegate?.Invoke();
            AddSelectIndex(land_id, selection.GetSelectAreaId());
        });
        bool isKnown = mDictionarySelectIndex.TryGetValue(land_id, out int field);
        selection.SetLand(land_id, Decide, ShowItems, mIsAdjoinDelegate, !isKnown, isKnown ? field : -1);
        mSetTutorialWorldSelection?.Invoke();
        mStateManager.SetNextState(LAND_WINDOW_STATE.NORMAL);

        void Decide(int area, int stage)
        {
            AddSelectIndex(land_id, area);
            Choose(LAND_WINDOW_STATE.LOADING_SELECTION, WORLD_SELECTION, area, stage);
        }
    }

    /// <summary>Chooses a stage in the open window.</summary>
    public void ChooseStage(int stage_id) => mUIWorldSelectionController?.ChooseStage(stage_id);

    /// <summary>Opens the fields of the land of events, once its maps are loaded.</summary>
    /// <param name="is_time_known">Whether the server has just told the time; else it is asked first.</param>
    /// <param name="open_date_time">Not needed: the day follows from the server's last word.</param>
    /// <param name="opened_func">Called when the window shows everything.</param>
    public void OpenEventSelection(int land_id, bool is_time_known, string? open_date_time, Action? opened_func)
    {
        mSelectingLandId = land_id;
        if (is_time_known) ShowEvents(land_id, opened_func);
        else Player.NetworkRequestHello(() => ShowEvents(land_id, opened_func));
        mStateManager.SetNextState(LAND_WINDOW_STATE.NORMAL);
    }

    /// <summary>Keeps in mind which field was chosen in a land.</summary>
    public void AddSelectIndex(int land_id, int field_id) => mDictionarySelectIndex[land_id] = field_id;

    /// <summary>Shows what the chosen stage holds.</summary>
    public void SetItemGet() => UIManager.Open<UIWorldSelectionDetailsManager>()!.GetItemGetController()
        .SetStageItem(mSelectingLandId, mSelectingStageId, static () => UIManager.Close(WORLD_SELECTION_DETAILS));

    /// <summary>Tells the player that a field of the land of events can't be entered any more.</summary>
    public void AttentionField(Action? close_action) => Tell(ID_UI_TEXT_0601015, close_action);

    /// <summary>Tells the player that a land can't be entered yet, and leaves them on the world map.</summary>
    public void DisableWorld() => Tell(ID_UI_TEXT_0601017, mClosedDelegate);

    /// <summary>The pages of a land's map.</summary>
    internal static string[] MapsOf(int land_id)
    {
        var pictures = CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId);
        string?[] pages = [pictures.mAreaSelectionMapPath1, pictures.mAreaSelectionMapPath2, pictures.mAreaSelectionMapPath3];
        return [.. pages.OfType<string>().Where(static path => path != "")];
    }

    private static void Tell(CCommonUiText.COMMON_UI_TEXT text, Action? read) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell(UIManager.GetCommonUIText(text), read);

    private bool IsLoaded() => Array.TrueForAll(MapsOf(mSelectingLandId), ResourceLoader.IsLoadEnd);

    private void ProcessLoading()
    {
        if (IsLoaded()) OpenSelection(mSelectingLandId);
    }

    private void ProcessEventLoading()
    {
        if (IsLoaded()) OpenEventSelection(mSelectingLandId, false, null, null);
    }

    private void ProcessNormal() => mSpiritManager?.UpdateGame();

    private void ShowEvents(int land_id, Action? opened)
    {
        var window = UIManager.Open<UIWorldEventSelectionManager>()!;
        var selection = window.GetWorldEventSelectionController();
        var frame = window.GetWindowMenuController();
        frame.SetReturn(() =>
        {
            UIManager.Close(WORLD_EVENT_SELECTION);
            mClosedDelegate?.Invoke();
            Remember();
        });
        frame.SetReturnButtonInteractable(true);
        openEventDay = EventClock.Now.Date;
        int field = mDictionarySelectIndex.GetValueOrDefault(land_id, -1);
        selection.SetInfo(land_id, Decide, ShowItems, EventClock.Now, HearTime, ReOpen, field);
        opened?.Invoke();

        void Remember() => AddSelectIndex(land_id, selection.GetSelectAreaId());

        void Decide(int area, int stage)
        {
            Remember();
            Choose(LAND_WINDOW_STATE.LOADING_EVENT_SELECTION, WORLD_EVENT_SELECTION, area, stage);
        }

        // Another day offers other fields. Behind another window, the way back shows them.
        void HearTime()
        {
            if (EventClock.Now.Date == openEventDay || window.IsClosed()) return;
            Remember();
            ShowEvents(land_id, null);
        }

        void ReOpen(Action close)
        {
            Remember();
            OpenEventSelection(land_id, false, null, close);
        }
    }

    private void Choose(LAND_WINDOW_STATE from, UI_CALL_DEFINITION window, int area, int stage)
    {
        (mSelectingAreaId, mSelectingStageId, mStatePrev) = (area, stage, from);
        UIManager.Close(window);
        SetWorldSelectionParty();
    }

    private void ShowItems(int stage)
    {
        mSelectingStageId = stage;
        SetItemGet();
    }
}
