/*
 * Runs the windows for giving a present as a small state machine, stepped by UpdateGame.
 * SetStatePresentSelect opens the list, from which the player can go to the sort popup and back,
 * or on to the confirmation, where PresentItem has the server take the item. The conversation
 * polls IsWait and then reads GetSelectedItemId. Initialize has to run before the list is opened,
 * as it registers the states and gathers the orders.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CItemShopSortCategoryData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Lets the player choose one of the treasures as a present, and bring them into order. Then the conversation learns what it was.
/// </summary>
public sealed class PresentItemWindowManager
{
    private readonly StateManager<PRESENT_ITEM_STATE> mStateManager = new();
    /// <summary>
    /// The orders offered for presents; mSelectedSortIndex is a place in this list and not an
    /// order's id.
    /// </summary>
    private readonly List<int> mListSortId = [];
    private UIPresentItemShoppingController? mList;
    /// <summary>
    /// Kept in the same order as the list on the screen, so that an index chosen there finds its
    /// item here.
    /// </summary>
    private List<PlayerItemParameter> mListItemParam = [];
    /// <summary>
    /// The two selections are -1 for none. The chosen order and its direction outlast the closing
    /// of the list and are used when it opens again.
    /// </summary>
    private int mSelectedPresentIndex = -1, mSelectedPresentItemId = -1, mSelectedSortIndex;
    private bool mIsDownSort;
    private Action? mFuncClose;

    /// <summary>
    /// PRESENT_CONFIRM also covers the time in which the server takes the item.
    /// </summary>
    public enum PRESENT_ITEM_STATE
    {
        NONE = -1,
        WAIT = 0,
        PRESENT_SELECT = 1,
        PRESENT_SORT = 2,
        PRESENT_CONFIRM = 3,
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Load() => UIManager.Load(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING);

    public void Initialize()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(PRESENT_ITEM_STATE.WAIT, static () => { });
        mStateManager.RegistState(PRESENT_ITEM_STATE.PRESENT_SELECT, ProcessPresentSelect);
        mStateManager.RegistState(PRESENT_ITEM_STATE.PRESENT_SORT, ProcessPresentSort);
        mStateManager.RegistState(PRESENT_ITEM_STATE.PRESENT_CONFIRM, ProcessPresentConfirm);
        mStateManager.SetInitState(PRESENT_ITEM_STATE.WAIT);
        mSelectedPresentIndex = mSelectedPresentItemId = -1;
        mSelectedSortIndex = 0;
        mIsDownSort = false;
        mListSortId.Clear();
        // Gathers the orders marked for presents, in the table's sequence, which gives each its
        // index in the popup.
        foreach (var sort in mItemShopSortCategoryDataStructDic.Values)
        {
            if (sort.mFlagPresent) mListSortId.Add(sort.mITEM_SORT_CATEGORY);
        }
    }

    public void UpdateGame() => mStateManager.Update();

    /// <summary>
    /// A registered change counts as not waiting. Just after SetStatePresentSelect the current
    /// state is still WAIT, and without the second test the conversation would take the opened list
    /// for a closed one.
    /// </summary>
    public bool IsWait() => mStateManager.GetStateEnum() == PRESENT_ITEM_STATE.WAIT && !mStateManager.IsRegistNextState();

    /// <summary>Runs when the player leaves without giving anything.</summary>
    public void SetCloseFunc(Action action) => mFuncClose = action;

    /// <summary>What was given since the list was opened; -1 for nothing.</summary>
    public int GetSelectedItemId() => mSelectedPresentItemId;

    public void SetStateWait() => mStateManager.SetNextState(PRESENT_ITEM_STATE.WAIT);

    public void SetStatePresentSelect()
    {
        // Forgets an earlier gift, also when the player comes back from the confirmation, so that
        // leaving afterwards reports -1.
        mSelectedPresentItemId = -1;
        var window = UIManager.Open<UIPresentItemShoppingManager>()!;
        window.GetWindowMenuController().SetReturn(Leave);
        mList = window.GetPresentItemShoppingController();
        mList.Open();
        mList.SetFuncToggleFavorite(ChangeFavorite);
        mList.SetFuncButtonConfirm(SelectPresent);
        mList.SetFuncButtonSort(SetStatePresentSort);
        // Fills the list in the order used last. It needs mList, set above, and comes before the
        // selected index is read.
        ProcessSort(mSelectedSortIndex, mIsDownSort);
        mSelectedPresentIndex = mList.GetSelectedIndex();
        mStateManager.SetNextState(PRESENT_ITEM_STATE.PRESENT_SELECT);
    }

    /// <summary>
    /// The popup gets the present order as its start and hands the player's choice to ProcessSort.
    /// </summary>
    public void SetStatePresentSort()
    {
        SortPopup.AskOrder(mListSortId, ItemOrders.NameOf, mSelectedSortIndex, mIsDownSort, ProcessSort);
        mStateManager.SetNextState(PRESENT_ITEM_STATE.PRESENT_SORT);
    }

    /// <param name="index">One of the orders that are offered.</param>
    public void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        mIsDownSort = is_down_sort;
        // With three orders, 0 to 2 are valid. Any other index leaves the shown items as they
        // were.
        if (index < 0 || index >= mListSortId.Count)
        {
            SystemLog.OutputLogError("ソート番号の指定が不正です.");
            return;
        }
        // Fetched anew at each sorting. The result reaches the field and the screen together, and
        // just when the sort has worked, so the two don't drift apart.
        var items = Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.TREASURE);
        if (!ItemOrders.Sort(items, (ITEM_SORT_CATEGORY)mListSortId[index], is_down_sort))
        {
            SystemLog.OutputLogError("ソート項目の指定が不正です.");
            return;
        }
        mListItemParam = items;
        mList?.SetStatus(
            items, mListSortId[index], is_down_sort, CCommonUiText.COMMON_UI_TEXT.UI_TEXT_ITEM_LIST_NOTHING_09);
    }

    private static void ChangeFavorite(bool b, int item_id)
    {
        Player.SetItemFavorite(item_id, b);
        SoundManager.PlaySE(b ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
    }

    /// <summary>
    /// The conversation is told first: its EndEvent registers a next state before this manager
    /// comes to rest, and so it doesn't treat the closed list as a second ending.
    /// </summary>
    private void Leave()
    {
        mFuncClose?.Invoke();
        SetStateWait();
        mSelectedPresentIndex = -1;
        UIManager.Close(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING);
    }

    /// <summary>
    /// The index is read while the list is still open. The confirmation registers the next state in
    /// the same call, so the moment without windows isn't taken for leaving.
    /// </summary>
    private void SelectPresent()
    {
        mSelectedPresentIndex = mList!.GetSelectedIndex();
        UIManager.Close(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING);
        SetStatePresentConfirm();
    }

    private void SetStatePresentConfirm()
    {
        int item = mListItemParam[mSelectedPresentIndex].mItemId;
        string? description = CItemDescriptionText.GetData(CItemData.GetData(item).mItemDescriptionId).mItemDescription;
        mStateManager.SetNextState(PRESENT_ITEM_STATE.PRESENT_CONFIRM);
        var window = UIManager.Open<UIConfirmationManager>()!;
        window.GetConfirmationController().SetUpPresent(item, PresentItem);
        // Going back opens the list again through SetStatePresentSelect, with nothing given.
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.ITEM_CONFIRMATION, SetStatePresentSelect);
        window.GetMessageSystemController().Describe(description);
    }

    /// <summary>
    /// Remembers the item, then asks the server to take the number the player confirmed. WAIT is
    /// registered in the answer, so the conversation goes on when the item is gone. Saving is held
    /// until the conversation's StartPresentTalk resumes it.
    /// </summary>
    private void PresentItem(int num)
    {
        mSelectedPresentItemId = mListItemParam[mSelectedPresentIndex].mItemId;
        SoundManager.PlaySE(COMMON_SE_ENTER_03);
        // The deal ends with what the villager gives back.
        Player.HoldSaving();
        Player.NetworkRequestConsumeUserItems([new() { item_id = mSelectedPresentItemId, num = num }], () =>
        {
            mSelectedPresentIndex = -1;
            UIManager.Close(UI_CALL_DEFINITION.ITEM_CONFIRMATION);
            SetStateWait();
        });
    }

    /// <summary>
    /// Comes to rest if the windows were closed by some other way than Leave or SelectPresent; a
    /// change already registered goes first.
    /// </summary>
    private void ProcessPresentSelect()
    {
        if (!mStateManager.IsRegistNextState() && UIManager.IsClosedAll()) SetStateWait();
    }

    /// <summary>
    /// Waits for the popup to close. If the list is still open behind it, choosing goes on;
    /// otherwise the manager comes to rest.
    /// </summary>
    private void ProcessPresentSort()
    {
        if (mStateManager.IsRegistNextState() || !UIManager.IsClosed(UI_CALL_DEFINITION.SORT_FILTER)) return;
        if (UIManager.IsClosed(UI_CALL_DEFINITION.PRESENT_ITEM_SHOPPING)) SetStateWait();
        else mStateManager.SetNextState(PRESENT_ITEM_STATE.PRESENT_SELECT);
    }

    /// <summary>
    /// Closed windows don't count as leaving while the server is being asked, since its answer
    /// brings the manager to rest.
    /// </summary>
    private void ProcessPresentConfirm()
    {
        if (!mStateManager.IsRegistNextState() && UIManager.IsClosedAll() && !Player.IsWaitingForServer) SetStateWait();
    }
}
