/*
 * Fetches and shows the lists along one path: requests run one after another, each started by the
 * callback of the one before, and the last callback calls Show and then fills the list. Show
 * settles the page, notes which list is open and unlocks the tabs that Select locked. The view
 * (mSelectState) and the list (mNowOpenList) are kept apart, because recommended users and the
 * ranking borrow the follower view. SetFriendState stores list, page and order before a visit, and
 * RePlayOpenList restores them.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.FriendUIUtility;
using static Quorel.ProtocolCommon;

namespace Quorel;

/// <summary>
/// The tabs of the friend menu. They ask the server for the users of each list, and know which page of it is shown and in which
/// order the server counts.
/// </summary>
[Child("Upper/Toggle_01/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_TOGGLE_FOLLOW)]
[Child("Upper/Toggle_02/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_TOGGLE_FOLLOWER)]
[Child("Upper/Toggle_03/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_TOGGLE_SEARCH)]
[Child("Upper/Toggle_04/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_TOGGLE_MYCARD)]
public sealed class UIFriendMenuUpperController : UIFriendMenuPage
{
    /// <summary>Users on a page.</summary>
    public const int GET_LIST_NUM = 25;

    /// <summary>
    /// At 25 users a page, 100 entries fill the pages 0 to 3.
    /// </summary>
    private const int MostFollowers = 100, LastRank = 100;

    [Child("Upper/Toggle_", Count = 4)] private readonly UIToggleController[] mToggles = null!;
    [Child("Upper/FriendNum")] private readonly SceneObject mFriendNum = null!;
    [Child("Upper/FriendNum/Text_Friend")] private readonly Text mTextFriend = null!;
    [Child("Upper/FriendNum/Text_FriendNum")] private readonly Text mTextFriendNum = null!;
    [Child("List")] private readonly SceneObject mList = null!;
    [Child("Search")] private readonly SceneObject mSearch = null!;
    [Child("MyCard")] private readonly SceneObject mMyCard = null!;
    private ANIMATION_STATE mSelectState;
    private NOW_LIST mNowOpenList;
    /// <summary>
    /// Makes the next Select keep mSelectedPage; Select clears it again, so it works once.
    /// </summary>
    private bool mIsReplayVisit;
    /// <summary>
    /// Counted from 0. It can lie outside the list until Show clamps it.
    /// </summary>
    private int mSelectedPage;
    /// <summary>
    /// Equals what SortOf gives for LOGIN when not sorted down, so choosing just that first fetches
    /// nothing.
    /// </summary>
    private UserListSortType mGetListSort = UserListSortType.LASTACCESS_ASC;

    /// <summary>What the window shows below the tabs.</summary>
    public enum ANIMATION_STATE
    {
        /// <summary>
        /// The values double as indexes into mToggles, and both lists must stay in front, because
        /// Select and ChangeAnimation test for state &lt;= FOLLOWER_LIST.
        /// </summary>
        FOLLOW_LIST,
        FOLLOWER_LIST,
        SEARCH,
        MYCARD,
    }

    /// <summary>Whom the list shows.</summary>
    public enum NOW_LIST
    {
        FOLLOW_LIST,
        FOLLOWER_LIST,
        SEARCH_LIST,
        RECOMMEND_LIST,
        RANKING_LIST,
    }

    /// <summary>Whether a list is shown that the search page led to.</summary>
    public bool IsSuggesting =>
        mSelectState == ANIMATION_STATE.FOLLOWER_LIST && mNowOpenList is NOW_LIST.RECOMMEND_LIST or NOW_LIST.RANKING_LIST;

    public override void Initialize()
    {
        base.Initialize();
        for (int i = 0; i < mToggles.Length; i++)
        {
            // A copy for each round. The listeners run after the loop, when i itself has reached 4
            // and would name no tab.
            var state = (ANIMATION_STATE)i;
            mToggles[i].SetListenerOnClick(isOn =>
            {
                // A toggle that goes off calls this as well, and that must not open its tab.
                if (isOn) Select(state);
            });
        }
        mFriendNum.IsActive = false;
        ChangeAnimation(ANIMATION_STATE.FOLLOW_LIST);
    }

    public NOW_LIST GetOpenList() => mNowOpenList;

    public void SetToggleEnable(bool b)
    {
        foreach (var toggle in mToggles) toggle.SetEnable(b);
    }

    /// <summary>Opens a tab as if the player had pressed it.</summary>
    public void ChangeToggleValue(ANIMATION_STATE state)
    {
        SetToggle(state);
        Select(state);
    }

    /// <summary>The list now counts as that of a searched user.</summary>
    public void ChangeSearch() => mNowOpenList = NOW_LIST.SEARCH_LIST;

    /// <summary>
    /// Asks for new users and so begins at the first page. Turning pages goes through
    /// ReOpenRecommendList instead, which keeps the users already fetched.
    /// </summary>
    public void OpenRecommendList()
    {
        mSelectedPage = 0;
        List.ActiveFalseFriendNothing();
        RequestFollows(() => Player.NetworkRequestGetRecommendUser(() => ShowRecommended(is_include_follow: false)));
    }

    /// <summary>
    /// Leaves the page as it is, since ReOpenList turns pages through this method and
    /// RePlayOpenList restores one before calling it.
    /// </summary>
    public void OpenRankingList()
    {
        List.ActiveFalseFriendNothing();
        RequestFollows(() => Player.NetworkRequestGetMonthlyLovePointRanking(ShowRanking, 1, LastRank));
    }

    /// <summary>Fetches the shown list again and turns it by some pages.</summary>
    public void ReOpenList(int add_page)
    {
        // The sum may leave the range, as from page 0 to -1; Show corrects it once the answers are
        // in. The list of a searched user has no case below, so nothing is fetched for it.
        mSelectedPage += add_page;
        switch (mNowOpenList)
        {
            case NOW_LIST.FOLLOW_LIST: OpenFollowList(); break;
            case NOW_LIST.FOLLOWER_LIST: OpenFollowerList(); break;
            case NOW_LIST.RECOMMEND_LIST: ReOpenRecommendList(); break;
            case NOW_LIST.RANKING_LIST: OpenRankingList(); break;
        }
    }

    /// <summary>Takes over the order that the player chose for the list.</summary>
    public void ChangeSort(int sort, bool is_down_sort)
    {
        if (!TakeSort(sort, is_down_sort)) return;
        // A page number means nothing in another order, so the list starts from the front.
        mSelectedPage = 0;
        ReOpenList(0);
    }

    /// <summary>Keeps where the menu stands, for the way back from a visit.</summary>
    public void SetFriendState() => Player.SetRePlayFriendInfo(new()
    {
        mFriendMenuState = Menu.Flow.GetReplayFriendMenuState(),
        mOpenedList = (int)mNowOpenList,
        mSelectedPageNo = mSelectedPage,
        mSelectedSortIndex = List.GetSelectSort(),
        mIsDownSort = List.GetIsDownSort(),
    });

    /// <summary>Opens the list again that the player left for a visit.</summary>
    public void RePlayOpenList(ReplayFriendInfo replay_info)
    {
        // Whether the order changed is of no interest here; it only has to be in place before a
        // list is requested below.
        TakeSort(replay_info.mSelectedSortIndex, replay_info.mIsDownSort);
        mSelectedPage = replay_info.mSelectedPageNo;
        switch ((NOW_LIST)replay_info.mOpenedList)
        {
            case NOW_LIST.FOLLOW_LIST:
                // Has to be set before the tab opens, or Select would put the restored page back
                // to 0.
                mIsReplayVisit = true;
                ChangeToggleValue(ANIMATION_STATE.FOLLOW_LIST);
                break;
            case NOW_LIST.FOLLOWER_LIST:
                mIsReplayVisit = true;
                ChangeToggleValue(ANIMATION_STATE.FOLLOWER_LIST);
                break;
            case NOW_LIST.SEARCH_LIST:
                ChangeToggleValue(ANIMATION_STATE.SEARCH);
                break;
            case NOW_LIST.RECOMMEND_LIST:
                // Only the toggle is moved. Select would open the search page and lose the
                // restored page number.
                SetToggle(ANIMATION_STATE.SEARCH);
                // What was recommended went with the last start of the game.
                if (Player.GetArrayRecommendUserId() is null) OpenRecommendList();
                else ReOpenRecommendList();
                break;
            case NOW_LIST.RANKING_LIST:
                SetToggle(ANIMATION_STATE.SEARCH);
                // A ranking still in memory is shown again without a new request; only the follows
                // are renewed.
                if (Player.GetArrayMonthlyLovelityPoint() is null) OpenRankingList();
                else RequestFollows(ShowRanking);
                break;
        }
    }

    /// <summary>
    /// Category and direction together make one order for the server. In a category without a case
    /// the direction has no effect.
    /// </summary>
    private static UserListSortType SortOf(int sort, bool is_down_sort) =>
        (CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY)sort switch
        {
            CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY.LOGIN =>
                is_down_sort ? UserListSortType.LASTACCESS_DESC : UserListSortType.LASTACCESS_ASC,
            CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY.NAME =>
                is_down_sort ? UserListSortType.NAME_DESC : UserListSortType.NAME_ASC,
            CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY.LEVEL =>
                is_down_sort ? UserListSortType.LEVEL_DESC : UserListSortType.LEVEL_ASC,
            CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY.LOVEPOINT =>
                is_down_sort ? UserListSortType.LOVEPOINT_DESC : UserListSortType.LOVEPOINT_ASC,
            _ => UserListSortType.DEFAULT,
        };

    /// <returns>Whether the order is another one than before.</returns>
    private bool TakeSort(int sort, bool is_down_sort)
    {
        var order = SortOf(sort, is_down_sort);
        if (order == mGetListSort) return false;
        mGetListSort = order;
        return true;
    }

    private void SetToggle(ANIMATION_STATE state)
    {
        // The chosen toggle goes on before the others go off, so at no moment are all of them off.
        mToggles[(int)state].SetOn(true);
        for (int i = 0; i < mToggles.Length; i++)
        {
            if (i != (int)state) mToggles[i].SetOn(false);
        }
    }

    private void Select(ANIMATION_STATE state)
    {
        if (state != ANIMATION_STATE.MYCARD && !mIsReplayVisit) mSelectedPage = 0;
        mIsReplayVisit = false;
        List.ClearList();
        List.ActiveFalseFriendNothing();
        if (state <= ANIMATION_STATE.FOLLOWER_LIST)
        {
            // The tabs stay locked until Show runs, so no other tab can be opened while the
            // answers are on their way. The view changes only then, too.
            SetToggleEnable(false);
            if (state == ANIMATION_STATE.FOLLOW_LIST) OpenFollowList();
            else OpenFollowerList();
            return;
        }
        // ShowNumber brings the count back for follows and followers only. The recommended users
        // and the ranking are reached from the search tab and so appear without one.
        mFriendNum.IsActive = false;
        PlayPage();
        if (state == ANIMATION_STATE.SEARCH) Menu.OpenSearchPage();
        else Menu.OpenMyCard();
        ChangeAnimation(state);
    }

    private void ChangeAnimation(ANIMATION_STATE state)
    {
        mSelectState = state;
        mList.IsActive = state <= ANIMATION_STATE.FOLLOWER_LIST;
        mSearch.IsActive = state == ANIMATION_STATE.SEARCH;
        mMyCard.IsActive = state == ANIMATION_STATE.MYCARD;
    }

    /// <summary>
    /// The whole list is requested in the chosen order, and mSelectedPage picks 25 of it
    /// afterwards. Everything is shown in the innermost callback, since only there all three
    /// answers have arrived.
    /// </summary>
    private void OpenFollowList() =>
        Player.NetworkRequestGetFollowList(() => Player.NetworkRequestGetFriendList(() => Player.NetworkRequestGetFriendTicketInfo(() =>
        {
            int number = Player.GetFollowNum();
            ShowNumber(ID_UI_TEXT_FRIEND_MENU_TOGGLE_FOLLOW, Figures.OutOf(number, MostFollows));
            int last = Show(NOW_LIST.FOLLOW_LIST, number);
            List.SetFollowList(mSelectedPage, GET_LIST_NUM);
            List.CheckPageButtonInteractable(mSelectedPage, last);
        })), 0, MostFollows, (int)mGetListSort);

    /// <summary>
    /// The chosen order goes to the followers alone. The follows requested after them have a fixed
    /// order, as they aren't what is listed here.
    /// </summary>
    private void OpenFollowerList() =>
        Player.NetworkRequestGetFollowerList(() => RequestFollows(() => Player.NetworkRequestGetFriendList(() =>
        {
            int number = Player.GetFollowerNum();
            ShowNumber(ID_UI_TEXT_FRIEND_MENU_TOGGLE_FOLLOWER, number.ToString());
            int last = Show(NOW_LIST.FOLLOWER_LIST, number);
            List.SetFollowerList(mSelectedPage, GET_LIST_NUM);
            List.CheckPageButtonInteractable(mSelectedPage, last);
        })), 0, MostFollowers, (int)mGetListSort);

    private void ReOpenRecommendList() => RequestFollows(() => ShowRecommended(is_include_follow: true));

    /// <summary>Asks whom the player follows, which all other lists show too.</summary>
    private static void RequestFollows(Action done) =>
        Player.NetworkRequestGetFollowList(done, 0, MostFollows, (int)UserListSortType.LEVEL_ASC);

    /// <summary>
    /// An array that isn't there counts as 0 users, which gives page 0.
    /// </summary>
    private void ShowRecommended(bool is_include_follow)
    {
        Show(NOW_LIST.RECOMMEND_LIST, Player.GetArrayRecommendUserId()?.Length ?? 0);
        List.SetRecommendList(mSelectedPage, GET_LIST_NUM, is_include_follow);
    }

    private void ShowRanking()
    {
        int last = Show(NOW_LIST.RANKING_LIST, Player.GetArrayMonthlyLovelityPoint()?.Length ?? 0);
        List.SetRankingList(mSelectedPage, GET_LIST_NUM);
        List.CheckPageButtonInteractable(mSelectedPage, last);
    }

    private void ShowNumber(CCommonUiText.COMMON_UI_TEXT title, string number)
    {
        mFriendNum.IsActive = true;
        mTextFriend.Value = UIManager.GetCommonUIText(title);
        mTextFriendNum.Value = number;
    }

    /// <summary>Leafs to a page that the list has.</summary>
    /// <returns>The last page.</returns>
    private int Show(NOW_LIST list, int number)
    {
        PlayPage();
        SetToggleEnable(true);
        // The last page, counted from 0: 0 or 25 users give 0, 26 give 1 and 100 give 3. If page 3
        // was open and 60 users are left, last is 2 and the page becomes 2.
        int last = Math.Max(0, number - 1) / GET_LIST_NUM;
        mSelectedPage = Math.Clamp(mSelectedPage, 0, last);
        mNowOpenList = list;
        // Every list but that of the follows uses the follower view; IsSuggesting therefore has to
        // look at mNowOpenList too.
        ChangeAnimation(list == NOW_LIST.FOLLOW_LIST ? ANIMATION_STATE.FOLLOW_LIST : ANIMATION_STATE.FOLLOWER_LIST);
        return last;
    }

    private static void PlayPage() => SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
}
