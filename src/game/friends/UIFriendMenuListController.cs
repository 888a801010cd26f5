/*
 * Loads one page of user ids, fetches their profiles and shows them in a table. Each Set...List
 * method first resets the page with SetFoot, cuts its ids with PageOf and lets IsNothing deal with
 * an empty page; otherwise Request fetches the profiles and its callback sorts and shows them.
 * ShowRows ends both routes and leaves mListUser in row order, on which the cells, the taps and
 * ReplayFriendCard rely. The tabs decide which list and page is opened, and get requests to reopen
 * it from the arrows, the tickets and the rows.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CFriendListSortCategoryData;

namespace Quorel;

/// <summary>
/// A page of users in the friend menu: those the player follows, their followers, some they might like, or the best loved of the
/// month. It asks the server for their profiles and sorts them.
/// </summary>
[Child("List/SelfBack/Text_SelfBack", Text = ID_UI_TEXT_FRIEND_MENU_RETURN)]
[Child("List/Button_TicketAll/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BATCH_SEND_TICKET)]
[Child("List/Page/Text_Page", Text = ID_UI_TEXT_FRIEND_MENU_PAGE)]
public sealed class UIFriendMenuListController : UIFriendMenuPage
{
    [Child("List/Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("List/Button_Sort")] private readonly UIButtonController mButtonSort = null!;
    [Child("List/Button_Sort/Text_Button")] private readonly Text mTextSort = null!;
    [Child("List/SelfBack")] private readonly SceneObject mObjectSelfBack = null!;
    [Child("List/SelfBack/Text_SelfBackNum")] private readonly Text mTextSelfBackNum = null!;
    [Child("List/Button_TicketAll")] private readonly UIButtonController mButtonTickectAllController = null!;
    [Child("List/Text_Nothing")] private readonly Text mTextNothing = null!;
    [Child("List/Page")] private readonly SceneObject mObjectPage = null!;
    [Child("List/Page/Button_Arrow_L")] private readonly UIButtonController mButtonPagePrevController = null!;
    [Child("List/Page/Button_Arrow_R")] private readonly UIButtonController mButtonPageNextController = null!;
    [Child("List/Page/Text_Num")] private readonly Text mTextPageNum = null!;
    /// <summary>
    /// The users of the current page; after ShowRows, index i is the user in row i.
    /// </summary>
    private readonly List<ListedUser> mListUser = [];
    /// <summary>
    /// The ids of the rows shown last, in their order. ShowRows uses them to keep users in place
    /// when a list is reloaded; empty means a fresh start.
    /// </summary>
    private string[] mShownIds = [];
    private int mSelectedSortId;
    private bool mIsDownSort, mIsRanking;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateData, UpdateData);
        mButtonSort.SetListenerOnClick(OpenSort);
        mButtonTickectAllController.SetListenerOnClick(SendTicketAll);
        // The argument is a step: -1 goes back a page, 1 goes on, and 0 elsewhere in this class
        // reloads the same one.
        mButtonPagePrevController.SetListenerOnClick(() => Tabs.ReOpenList(-1));
        mButtonPageNextController.SetListenerOnClick(() => Tabs.ReOpenList(1));
        mTextNothing.Object.IsActive = false;
        // Turns both arrows off until a list sets the real page numbers.
        CheckPageButtonInteractable(0, 0);
    }

    public int GetSelectSort() => mSelectedSortId;

    public bool GetIsDownSort() => mIsDownSort;

    /// <summary>Takes the order in which the next list is shown.</summary>
    public void SetSort(int sort, bool is_down_sort)
    {
        // A new order must not be held up by the old rows. With no ids remembered, ShowRows keeps
        // the pure sort order and scrolls to the start; the same order again leaves the rows where
        // they are.
        if ((sort, is_down_sort) != (mSelectedSortId, mIsDownSort)) mShownIds = [];
        (mSelectedSortId, mIsDownSort) = (sort, is_down_sort);
    }

    /// <summary>Shows whom the player follows.</summary>
    public void SetFollowList(int page, int count)
    {
        SetFoot(hasTickets: true, hasPages: true);
        // Shows SelfBacks less the tickets sent, but not below 0: with a limit of 10 and 12 sent
        // it shows 0. No array counts as none sent.
        CheckSelfBack();
        string[] ids = PageOf(Player.GetListFollow(), page, count);
        // Stays off until the profiles tell whether somebody here can still get a ticket.
        mButtonTickectAllController.SetInteractable(false);
        if (IsNothing(ids, ID_UI_TEXT_FRIEND_MENU_NOT_FOLLOW)) return;
        // The profiles are requested only in the callback of the hello request, so the two run one
        // after the other.
        Player.NetworkRequestHello(() => Request(ids, null, static _ => true, () =>
        {
            ShowSorted();
            mButtonTickectAllController.SetInteractable(mListUser.Exists(static user => user.CanSendTicket));
        }));
    }

    /// <summary>Shows who follows the player.</summary>
    public void SetFollowerList(int page, int count)
    {
        SetFoot(hasTickets: false, hasPages: true);
        string[] ids = PageOf(Player.GetArrayFollowerId() ?? [], page, count);
        // A missing id array is treated like an empty one and leads to the text for no followers.
        if (!IsNothing(ids, ID_UI_TEXT_FRIEND_MENU_NOT_FOLLOWER)) Request(ids, null, static _ => true, ShowSorted);
    }

    /// <summary>Shows whom the player might like.</summary>
    /// <param name="is_include_follow">Whether those stay whom the player follows by now.</param>
    public void SetRecommendList(int page, int count, bool is_include_follow)
    {
        SetFoot(hasTickets: false, hasPages: false);
        string[] ids = PageOf(Player.GetArrayRecommendUserId() ?? [], page, count);
        if (IsNothing(ids, ID_UI_TEXT_FRIEND_MENU_NOT_SUCCESS_CONECTING)) return;
        int hero = CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        // Drops users with a missing or empty name or town, or with an icon number below the
        // hero's. This happens after the page was cut, so fewer than count rows can appear.
        Request(ids, null, user => user.Info is { mName.Length: > 0, mTownName.Length: > 0 } && user.Info.mIconCharacter >= hero
            && (is_include_follow || !user.Info.mIsFollow), ShowSorted);
    }

    /// <summary>Shows who got the most love points this month, in that order.</summary>
    public void SetRankingList(int page, int count)
    {
        SetFoot(hasTickets: false, hasPages: true);
        // Has to come after SetFoot, which turns the sort button on and mIsRanking off.
        mButtonSort.Object.IsActive = false;
        mIsRanking = true;
        RankInfo[] ranks = PageOf(Player.GetArrayMonthlyLovelityPoint() ?? [], page, count);
        // Made from the same slice as ranks, so both arrays have the same user at the same index.
        string[] ids = Array.ConvertAll(ranks, static rank => rank.user_id);
        // ShowRows instead of ShowSorted, so the chosen sort category isn't applied to the
        // ranking.
        if (!IsNothing(ids, ID_UI_TEXT_FRIEND_MENU_NOT_SUCCESS_CONECTING)) Request(ids, ranks, static _ => true, ShowRows);
    }

    public void ClearList()
    {
        // Showing the empty list also empties mShownIds, so the next list starts at the top in its
        // own order.
        mListUser.Clear();
        ShowSorted();
    }

    /// <summary>Hides what belongs to the list that was shown last.</summary>
    public void ActiveFalseFriendNothing()
    {
        mTextNothing.Object.IsActive = false;
        mObjectPage.IsActive = false;
    }

    /// <param name="page_num">The last page.</param>
    public void CheckPageButtonInteractable(int page_no, int page_num)
    {
        // Pages count from 0, but the text counts from 1: page 2 with last page 4 is shown as 3
        // out of 5, with both arrows on.
        mButtonPagePrevController.SetInteractable(page_no > 0);
        mButtonPageNextController.SetInteractable(page_no < page_num);
        mTextPageNum.Value = Figures.OutOf(page_no + 1, page_num + 1);
    }

    private static string NameOf(int sort) =>
        CFriendListSortText.GetData(CFriendListSortCategoryData.GetData(sort).mTextId).mSortName ?? "";

    /// <summary>
    /// Page 2 with a count of 30 skips 60 entries and takes up to 30. A page past the end gives an
    /// empty array, not an error.
    /// </summary>
    private static T[] PageOf<T>(IEnumerable<T> all, int page, int count) => [.. all.Skip(page * count).Take(count)];

    /// <summary>Whoever was here last comes first, all else begins with the smallest; the other way round if wanted.</summary>
    private static int Compare(
        in FriendUIUtility.FriendInfo a, in FriendUIUtility.FriendInfo b, FRIENDLIST_SORT_CATEGORY sort, bool isDown)
    {
        int names = string.Compare(a.mName, b.mName, StringComparison.CurrentCulture);
        int order = sort switch
        {
            FRIENDLIST_SORT_CATEGORY.LOGIN => b.mLastLoginTime.CompareTo(a.mLastLoginTime),
            FRIENDLIST_SORT_CATEGORY.LEVEL => a.mLevel.CompareTo(b.mLevel),
            FRIENDLIST_SORT_CATEGORY.LOVEPOINT => a.mLovePoint.CompareTo(b.mLovePoint),
            _ => names,
        };
        // Only the main order is reversed. Two users of level 12, Ann and Bob, stay in the order
        // Ann, Bob in both directions.
        if (order != 0) return isDown ? -order : order;
        // Equal names are settled by level, the smaller first; ties in the other categories are
        // settled by name.
        return sort == FRIENDLIST_SORT_CATEGORY.NAME ? a.mLevel.CompareTo(b.mLevel) : names;
    }

    private void SetFoot(bool hasTickets, bool hasPages)
    {
        mIsRanking = false;
        mListUser.Clear();
        mButtonTickectAllController.Object.IsActive = mObjectSelfBack.IsActive = hasTickets;
        mObjectPage.IsActive = hasPages;
        mButtonSort.Object.IsActive = true;
    }

    /// <summary>Says so if there is nobody.</summary>
    private bool IsNothing(string[] ids, CCommonUiText.COMMON_UI_TEXT text)
    {
        // Also hides the text that an earlier empty page left behind.
        mTextNothing.Object.IsActive = ids.Length == 0;
        if (ids.Length > 0) return false;
        mTextNothing.Value = UIManager.GetCommonUIText(text);
        // SetFoot has emptied mListUser, so this clears the table, and it makes the tabs usable
        // again.
        ShowSorted();
        ReplayFriendCard();
        return true;
    }

    /// <summary>Fetches the profiles of a page.</summary>
    private void Request(string[] ids, RankInfo[]? ranks, Func<ListedUser, bool> isKept, Action done) =>
        Player.NetworkRequestGetUserInfo(() =>
        {
            // Cleared again in the callback, so that two answers in a row don't put their users
            // into the list twice.
            mListUser.Clear();
            mListUser.AddRange(ListedUser.Pair(ids, Player.GetLastUserInformationOthers() ?? [], ranks).Where(isKept));
            // Must run before ReplayFriendCard, which looks up an index that has to match the
            // final row order.
            done();
            ReplayFriendCard();
        }, ids);

    private void ShowSorted()
    {
        var direction = mIsDownSort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2;
        mTextSort.Value = $"{NameOf(mSelectedSortId)} {UIManager.GetCommonUIText(direction)}";
        var sort = (FRIENDLIST_SORT_CATEGORY)mSelectedSortId;
        mListUser.Sort((a, b) => Compare(a.Info, b.Info, sort, mIsDownSort));
        ShowRows();
    }

    /// <summary>
    /// Whoever is shown already keeps the row, though the order may have changed: a finger goes on tapping where it was.
    /// Newcomers follow.
    /// </summary>
    private void ShowRows()
    {
        // False sorts before true, so users already shown lead, in their old order. Newcomers all
        // get -1 from IndexOf and keep their sorted order, since OrderBy is stable. Shown A, B, C
        // and now sorted D, C, A gives A, C, D.
        ListedUser[] rows = [.. mListUser.OrderBy(user => !mShownIds.Contains(user.Info.mID))
            .ThenBy(user => Array.IndexOf(mShownIds, user.Info.mID))];
        mListUser.Clear();
        mListUser.AddRange(rows);
        string[] ids = Array.ConvertAll(rows, static user => user.Info.mID);
        // Keeps the scroll position if at least one user from the last list is still here; a
        // wholly different list starts at 0. It has to be read before SetData and before mShownIds
        // is replaced.
        float place = ids.Intersect(mShownIds).Any() ? mUITableViewController.GetScrollPos() : 0;
        mShownIds = ids;
        mUITableViewController.SetData(rows.Length, 0);
        mUITableViewController.SetScrollPos(place);
        Tabs.SetToggleEnable(true);
    }

    /// <summary>How many tickets are left that bring the player one too.</summary>
    private void CheckSelfBack() => mTextSelfBackNum.Value =
        UIManager.GetCommonUIText(ID_UI_TEXT_0001004)
        + Math.Max(0, FriendUIUtility.SelfBacks - (Player.GetArraySendTicketUserId()?.Length ?? 0));

    private void OpenSort() =>
        SortPopup.AskOrder((int)FRIENDLIST_SORT_CATEGORY.MAX, NameOf, mSelectedSortId, mIsDownSort, (index, isDown) =>
        {
            // Comes first, so the old rows are forgotten before the tabs react to the new order.
            SetSort(index, isDown);
            Tabs.ChangeSort(index, isDown);
        });

    /// <summary>
    /// Leaves out users already marked as sent, then reloads the page so that the rows, the button
    /// and the remaining count are up to date.
    /// </summary>
    private void SendTicketAll() => FriendUIUtility.SendFriendTicket(
        [.. mListUser.Where(static user => !user.Info.mIsTicketSend).Select(static user => user.Info.mID)], () => Tabs.ReOpenList(0));

    private void CreateData(int index, SceneObject cell)
    {
        // Listeners are attached at creation only. UpdateData later gives the row its index and
        // user, and the row passes its current index to OnClick.
        var row = cell.GetOrAdd<UIFriendMenuItemController>();
        row.Initialize();
        row.SetListeners(OnClick, () => Tabs.ReOpenList(0), Tabs.SetFriendState);
    }

    /// <summary>
    /// Needs CreateData to have run on the cell, and an index below the row count that ShowRows
    /// gave the table.
    /// </summary>
    private void UpdateData(int index, SceneObject cell) =>
        cell.Get<UIFriendMenuItemController>()!.SetInfo(index, mListUser[index], mIsRanking);

    private void OnClick(int index) => Menu.Flow.SetStateCard(mListUser, index);

    /// <summary>After a visit that began on a card, opens that card again.</summary>
    private void ReplayFriendCard()
    {
        if (!Player.IsVisitFriendHome() || Player.GetVisitUserInfo() is not { } visited) return;
        // Cleared and saved before the checks below, so the visit is used up even if it didn't
        // begin on a card or the user isn't on this page. Otherwise a later list would try to open
        // the card again.
        Player.SetIsVisitFriendHome(false);
        Player.SavePlayerData();
        if (Player.GetReplayFriendInfo().mFriendMenuState != (int)FriendManager.FRIEND_STATE.CARD) return;
        int index = mListUser.FindIndex(user => user.Info.mID == visited.pseudo_user_id);
        // A user who isn't on this page gives -1, and no card opens.
        if (index >= 0) OnClick(index);
    }
}
