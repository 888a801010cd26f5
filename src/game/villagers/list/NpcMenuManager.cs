/*
 * Drives the villager menu as a state machine whose states are the list, the pages and two close
 * views. Initialize registers the states and has to run before Update, which steps the current
 * one. A touch in the list leads through OpenStatus to the pages, and their buttons lead through
 * OpenImage or OpenModel to Watch, which starts a close view. When that view's window is closed,
 * its state calls OpenStatus again, so the player returns to the pages at the same villager.
 */
using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The villager menu: the list of everybody, their pages, and from there a closer look at their picture or model. The menu bar
/// makes one at each opening and steps it until the list closes.
/// </summary>
public sealed class NpcMenuManager
{
    private readonly StateManager<NPC_LIST_STATE> mStateManager = new();
    private UINpcListController mUINpcListController = null!;
    private UINpcStatusManager mUINpcStatusManager = null!;
    private UI2DWatchController mUI2DWatchController = null!;
    private UINpc3DWatchManager mUINpc3DWatchManager = null!;
    private int mWatchCharacterId;
    /// <summary>
    /// These two walk a close view through its steps: wait for the pages and ask for the resources,
    /// wait for the loading, then show the result once.
    /// </summary>
    private bool mIsWatchObjectLoadEnd, isAskedFor;
    private Action? mFuncClosed;

    public enum NPC_LIST_STATE
    {
        /// <summary>The list is open; it answers touches by itself.</summary>
        LIST,

        STATUS,
        WATCH_IMAGE,
        WATCH_3D,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// True from about 0.7 seconds after a page cell was last filled.
    /// </summary>
    private bool ArePagesAtRest => mUINpcStatusManager.GetUINpcStatusBaseController().IsPageWait();

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(NPC_LIST_STATE.LIST, static () => { });
        mStateManager.RegistState(NPC_LIST_STATE.STATUS, ProcessStatus);
        mStateManager.RegistState(NPC_LIST_STATE.WATCH_IMAGE, ProcessWatchImage);
        mStateManager.RegistState(NPC_LIST_STATE.WATCH_3D, ProcessWatch3D);
        mStateManager.SetInitState(NPC_LIST_STATE.LIST);
    }

    /// <param name="action">Runs when the player has closed the list.</param>
    public void SetFuncClosed(Action? action) => mFuncClosed = action;

    public void OpenVillagerList()
    {
        if (UIManager.Open<UINpcListManager>() is not { } window)
        {
            // With no window there is nothing for the player to close, so the callback runs at
            // once and the caller isn't left waiting.
            mFuncClosed?.Invoke();
            return;
        }
        // The window takes the callback as it is now, so SetFuncClosed has to be called before
        // this method.
        window.SetFuncClose(mFuncClosed);
        mUINpcListController = window.GetUINpcListController();
        mUINpcListController.SetOnClickIcon(OpenStatus);
        mUINpcListController.OpenTableView();
        TutorialManager.ExplainOnce(TUTORIAL_TYPE.TUTORIAL_VILLAGER_MENU_01);
    }

    public void Update() => mStateManager.Update();

    /// <summary>Opens the pages of all whom the list shows and the player knows, at one of them.</summary>
    private void OpenStatus(int character_id)
    {
        if (UIManager.Open<UINpcStatusManager>() is not { } window) return;
        mUINpcStatusManager = window;
        var pages = window.GetUINpcStatusBaseController();
        pages.SetOnClickClose(CloseStatus);
        pages.SetOnClick2DWatchMode(OpenImage);
        pages.SetOnClick3DWatchMode(OpenModel);
        // FindAll keeps the order of the list, so the pages follow the sorting and filtering that
        // the player chose.
        window.SetNpcList(mUINpcListController.GetListCharacterId().FindAll(Player.GetListDiscoveredVillager().Contains));
        window.SetTableViewByCharacterId(character_id);
        // ProcessStatus reacts to a change of page, and the opening page is already noted as the
        // current one when the pages are filled, so it has to be counted here.
        Player.AddListVillagerCheckedCharacter(character_id);
        mStateManager.SetNextState(NPC_LIST_STATE.STATUS);
    }

    private void CloseStatus()
    {
        UIManager.Close(UI_CALL_DEFINITION.NPC_STATUS);
        // Several villagers may have been looked at by turning pages, so all icons check their
        // marks anew.
        mUINpcListController.SetListActiveNew();
        mStateManager.SetNextState(NPC_LIST_STATE.LIST);
    }

    /// <summary>Whoever's page is turned to counts as looked at.</summary>
    private void ProcessStatus()
    {
        var pages = mUINpcStatusManager.GetUINpcStatusBaseController();
        int page = pages.GetUITableViewController().GetNearIndex();
        if (page == pages.GetTableViewNearIndex()) return;
        // Noting the page lets each turn count once: from page 2 to 3, the villager at 3 is added,
        // and the next step finds 3 equal to 3 and returns.
        pages.ChangeNearIndex();
        if (page >= 0 && page < pages.GetListCharacterId().Count)
            Player.AddListVillagerCheckedCharacter(pages.GetListCharacterId()[page]);
    }

    private void OpenImage(int character_id)
    {
        if (UIManager.Open<UI2DWatchManager>() is not { } window) return;
        mUI2DWatchController = window.GetUI2DWatchController();
        mUI2DWatchController.SetCharacterImage(character_id);
        Watch(character_id, NPC_LIST_STATE.WATCH_IMAGE);
    }

    private void OpenModel(int character_id)
    {
        if (UIManager.Open<UINpc3DWatchManager>() is not { } window) return;
        mUINpc3DWatchManager = window;
        Watch(character_id, NPC_LIST_STATE.WATCH_3D);
    }

    private void Watch(int character_id, NPC_LIST_STATE state)
    {
        mWatchCharacterId = character_id;
        // A flag left set by the last view would skip the loading for this one.
        mIsWatchObjectLoadEnd = isAskedFor = false;
        mUINpcStatusManager.SetScrollEnable(false);
        mStateManager.SetNextState(state);
    }

    private void ProcessWatchImage()
    {
        if (UIManager.IsClosed(UI_CALL_DEFINITION.WATCH_2D))
        {
            // If the pages can't be opened, the state stays as it is and the next step tries
            // again.
            OpenStatus(mWatchCharacterId);
        }
        else if (!isAskedFor)
        {
            isAskedFor = ArePagesAtRest;
            if (isAskedFor) UIManager.LoadSpriteCharacterImage(mWatchCharacterId);
        }
        else if (!mIsWatchObjectLoadEnd && ResourceLoader.IsEndAll())
        {
            mIsWatchObjectLoadEnd = true;
            mUI2DWatchController.SetCharacterImage(mWatchCharacterId);
        }
    }

    private void ProcessWatch3D()
    {
        if (UIManager.IsClosed(UI_CALL_DEFINITION.NPC_3DWATCH))
        {
            OpenStatus(mWatchCharacterId);
        }
        else if (!isAskedFor)
        {
            isAskedFor = ArePagesAtRest;
            if (isAskedFor) mUINpc3DWatchManager.LoadWatchCharacter(mWatchCharacterId);
        }
        else if (!mIsWatchObjectLoadEnd && ResourceLoader.IsEndAll())
        {
            mIsWatchObjectLoadEnd = true;
            mUINpc3DWatchManager.SetWatchCharacter();
        }
    }
}
