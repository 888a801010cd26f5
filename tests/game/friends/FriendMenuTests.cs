/*
 * Plays the friend menu in a running game and checks the lists, the cards and the player's record
 * against each other. The tests share one game through the class fixture, so a window, a follow or
 * a moved clock that one leaves behind is met by the next. Requests are sent through the player's
 * data manager and the host is then run for a while, so that the answers are in before anything is
 * read. Where a test loads the player's data again, it proves that a change was saved and not only
 * shown.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;
using static Quorel.UIFriendMenuUpperController;

namespace Quorel.Tests.Game;

/// <summary>The friend menu, with the people who live on the server.</summary>
public sealed class FriendMenuTests(SettledGame<FriendStage> game) : IClassFixture<SettledGame<FriendStage>>
{
    /// <summary>
    /// Looked up at each use, so that no test holds on to a manager from before.
    /// </summary>
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Prepares the state that a visit leaves behind, lets the menu bar find it, and expects the
    /// same list again, with the visited person's card only if the visit began from a card.
    /// </summary>
    [Theory]
    [InlineData(NOW_LIST.RECOMMEND_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    [InlineData(NOW_LIST.RECOMMEND_LIST, FriendManager.FRIEND_STATE.LIST, false)]
    [InlineData(NOW_LIST.SEARCH_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    [InlineData(NOW_LIST.FOLLOW_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    public void OpensAgainWhereAVisitBegan(NOW_LIST list, FriendManager.FRIEND_STATE state, bool hasCard)
    {
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FRIEND_MENU_01, true);
        // The calls are nested because each needs the answer of the one before: first the
        // recommended ids, then the profile of the first of them, which becomes the visited
        // person.
        Player.NetworkRequestGetRecommendUser(() =>
            Player.NetworkRequestGetUserInfo(() => Player.SetVisitUserInfo(Player.GetLastUserInformationOthers()![0]),
                [Player.GetArrayRecommendUserId()![0]]));
        game.Host.Run(0.5f);
        string visited = Player.GetVisitUserInfo()!.pseudo_user_id;
        // The list of the followed can only lead back to this person's card if the person is on
        // it.
        if (list == NOW_LIST.FOLLOW_LIST) Player.NetworkRequestFollowUser(null, visited);
        game.Host.Run(0.5f);
        // The list is to come back sorted downwards by index 2, which the comparison of levels
        // below relies on.
        Player.SetRePlayFriendInfo(
            new() { mFriendMenuState = (int)state, mOpenedList = (int)list, mSelectedSortIndex = 2, mIsDownSort = true });

        Scene.Find("UI_MenuBar")!.Get<UIMenuBarController>()!.CheckRePlayQuest(null);
        game.Host.Run(3);

        var tabs = UIManager.Open<UIFriendMenuManager>()!.GetUIFriendMenuController().GetUIFriendMenuUpperController();
        Assert.Equal(list, tabs.GetOpenList());
        Assert.Equal(hasCard, !UIManager.IsClosed(FRIEND_CARD));
        // The card must not only be open but belong to the visited person, whose id ends one of
        // its texts. A missing card counts as not shown, and the second search is then skipped.
        Assert.Equal(hasCard, (Scene.Find("UI_Friend_Card")?.IsActive ?? false)
            && Scene.Find("UI_Friend_Card")!.GetAllBelow<Text>().Any(text => text.Value.EndsWith(visited, StringComparison.Ordinal)));
        // Coming back has to end the visit, or the menu would take the next opening for another
        // return.
        Assert.False(Player.IsVisitFriendHome());
        int[] levels = [.. Scene.Find("UI_Friend_Menu")!.GetAllBelow<UIFriendMenuItemController>().Select(LevelOf)];
        Assert.Equal(levels.OrderDescending(), levels);
        UIManager.Close(FRIEND_CARD);
        tabs.Menu.Flow.Close();
        game.Host.Run(1);
        Assert.True(UIManager.IsClosed(FRIEND_MENU));
    }

    /// <summary>
    /// Page 99 lies far beyond the followers there are, so the list comes back empty and there is
    /// nobody whose card could be opened. The mark of the visit has to go all the same. The host
    /// isn't run in between, so it must be gone when the call returns.
    /// </summary>
    [Fact]
    public void AnEmptyListEndsTheReturnFromAVisit()
    {
        LoadWindows();
        Player.SetVisitUserInfo(new() { pseudo_user_id = "gone" });
        var menu = UIManager.Open<UIFriendMenuManager>()!.GetUIFriendMenuController();
        Assert.True(Player.IsVisitFriendHome());

        menu.GetUIFriendMenuListController().SetFollowerList(page: 99, count: 10);

        Assert.False(Player.IsVisitFriendHome());
        UIManager.Close(FRIEND_MENU);
    }

    /// <summary>
    /// Marks one face as known, taps it and then an unknown one, and expects the known one on the
    /// card. This shows both that a tap alone changes nothing before OK and that a stranger's face
    /// can't displace the chosen one.
    /// </summary>
    [Fact]
    public void TheCardTakesTheMarkedFaceOfSomebodyWhoIsKnown()
    {
        LoadWindows();
        int before = Player.GetMyCardParamter().mIconCharacterId;
        var picker = UIManager.Open<UIFriendIconListManager>()!.GetUIFriendIconListController();
        game.Host.Run(0.5f);
        // The present face is left out, since choosing it again would prove nothing. Two more that
        // aren't known yet are needed, or the next line fails.
        int[] ids = [.. picker.Object.GetAllBelow<UIFriendPickItemController>().Select(static cell => cell.Id)
            .Where(id => id != before && !Player.GetListDiscoveredVillager().Contains(id)).Take(2)];
        var (known, stranger) = (ids[0], ids[1]);
        Player.GetListDiscoveredVillager().Add(known);
        // The other way round and back, so that the cells are made anew.
        Sort("Toggle_02");
        Sort("Toggle_01");

        Tap(known);
        Tap(stranger);
        Assert.Equal(before, Player.GetMyCardParamter().mIconCharacterId);
        game.Play("tap UI_Icon_List/Controller/Button_OK");
        // As it is after a new start.
        Player.LoadPlayerData();
        Assert.Equal(known, Player.GetMyCardParamter().mIconCharacterId);
        UIManager.Close(FRIEND_ICON_LIST);

        void Sort(string way) => game.Play($"""
            tap UI_Icon_List/Controller/Button_Sort  wait 0.4
            tap UI_Sort_Filter/Controller/Sequence/{way}  tap UI_Sort_Filter/Controller/Button_OK  wait 0.4
            """);

        // Cells are told apart by their id, but the host taps by name, so the cell is given a name
        // of its own first.
        void Tap(int id)
        {
            picker.Object.GetAllBelow<UIFriendPickItemController>().First(cell => cell.Id == id).Object.Name = $"Face{id}";
            game.Host.Tap($"Face{id}");
            game.Host.Run(0.2f);
        }
    }

    /// <summary>
    /// The buttons depend on the list from which the card was opened as well as on whether the
    /// person is followed. A follower who isn't followed back shows "Follow_L Unfollow", while the
    /// ranking shows "Follow" even for somebody who is followed.
    /// </summary>
    [Theory]
    [InlineData(NOW_LIST.FOLLOW_LIST, true, "Ticket Unfollow")]
    [InlineData(NOW_LIST.FOLLOWER_LIST, true, "Ticket Unfollow")]
    [InlineData(NOW_LIST.FOLLOWER_LIST, false, "Follow_L Unfollow")]
    [InlineData(NOW_LIST.SEARCH_LIST, true, "Ticket Unfollow")]
    [InlineData(NOW_LIST.SEARCH_LIST, false, "Follow")]
    [InlineData(NOW_LIST.RANKING_LIST, true, "Follow")]
    public void ACardOffersWhatFitsItsList(NOW_LIST list, bool isFollowed, string buttons)
    {
        LoadWindows();
        UserInformation profile = new() { pseudo_user_id = "1", icon_id = 101 };
        // The flag is set by hand after the usual building of the data, so each case is fixed
        // without following anybody on the server.
        var info = FriendUIUtility.SetUserInfo(Player, "1", profile, null) with { mIsFollow = isFollowed };

        UIManager.Open<UIFriendCardManager>()!.GetUIFriendCardController().TableViewSetData([new(info, profile)], list, 0);
        game.Host.Run(0.3f);

        // The names are tried in a fixed order and the hidden ones dropped, so the expected text
        // must keep the order Ticket, Follow, Follow_L, Unfollow.
        Assert.Equal(buttons, string.Join(' ', ((string[])["Ticket", "Follow", "Follow_L", "Unfollow"])
            .Where(static button => Playing.FindShown("Card_Controller/Button_" + button) is not null)));
        UIManager.Close(FRIEND_CARD);
    }

    /// <summary>
    /// Compares the names on the screen with the times of the last visit in the server's latest
    /// answer. People with equal times can't fail the test, because OrderByDescending leaves them
    /// in the order shown.
    /// </summary>
    [Fact]
    public void WhoeverWasHereLastStandsFirst()
    {
        LoadWindows();
        new FriendManager().OpenMenuByMenuBar();
        game.Play("wait 1  tap UI_Friend_Menu/Controller/Upper/Toggle_03  wait 0.5");
        var list = Scene.Find("UI_Friend_Menu")!.GetBelow<UIFriendMenuListController>()!;
        list.SetSort(0, is_down_sort: false);
        string[] names = Recommended();
        // Two empty lists would be equal, so an empty answer has to fail here.
        Assert.NotEmpty(names);
        Assert.Equal(names.OrderByDescending(LastSeen), names);

        // Whoever comes by meanwhile moves up when the list is opened again, but not under the finger that has followed somebody.
        Neighbours.LetDaysPass(game.Host, 3);
        list.Menu.GetUIFriendMenuUpperController().ReOpenList(0);
        game.Host.Run(0.5f);
        // The times have changed by now, yet opening the list again in place must keep the rows
        // where they were. Only going back and searching anew may sort them again.
        Assert.Equal(names, Shown());
        game.Play("tap UI_Window_Menu_03/Controller/Button_Return  wait 0.5");
        names = Recommended();
        Assert.Equal(names.OrderByDescending(LastSeen), names);
        UIManager.Close(FRIEND_MENU);

        string[] Recommended()
        {
            game.Play("tap UI_Friend_Menu/Controller/Search/Recommend/Button_Search  wait 1");
            return Shown();
        }

        string[] Shown() => [.. list.Object.GetAllBelow<UIFriendMenuItemController>()
            .Select(static row => row.Object.Find("Panel_Controller/Button_List/Text_Name")!.Get<Text>()!.Value)];

        static long LastSeen(string name) =>
            Player.GetLastUserInformationOthers()!.First(user => user.user_name == name).last_access_utime;
    }

    /// <summary>
    /// Follows more people than one page holds, then checks sorting, page and tickets on the list
    /// of the followed, and at last removes a follower through the card.
    /// </summary>
    [Fact]
    public void AListKeepsItsOrderOverThePagesAndFollowersCanBeSentAway()
    {
        const int Level = (int)CFriendListSortCategoryData.FRIENDLIST_SORT_CATEGORY.LEVEL;
        LoadWindows();
        Neighbours.Follow(GET_LIST_NUM + 10);
        // Neighbours.Follow sends each request only after the one before is answered, so a long
        // row of them needs this much time.
        game.Host.Run(15);
        new FriendManager().OpenMenuByMenuBar();
        game.Play("wait 1");
        var list = Scene.Find("UI_Friend_Menu")!.GetBelow<UIFriendMenuListController>()!;
        // The order is set on the list and on the tabs, so that both agree when pages are turned.
        list.SetSort(Level, is_down_sort: true);
        var tabs = list.Menu.GetUIFriendMenuUpperController();
        tabs.ChangeSort(Level, is_down_sort: true);
        game.Play("wait 1  tap List/Button_TicketAll  tap UI_Window_Dialog_02/Controller/Button_Center  wait 1");
        Assert.False(Playing.FindShown("List/Button_TicketAll")!.Get<UIButtonController>()!.IsInteractable());
        // Taken before the page is turned, since the next answer replaces these users. If the
        // lowest level on page one is 12, nobody on page two may be above 12. An empty second page
        // fails too, as Max then throws.
        uint last = Player.GetLastUserInformationOthers()!.Min(static user => user.level);
        game.Play("tap UI_Friend_Menu/Controller/List/Page/Button_Arrow_R  wait 1");
        Assert.InRange(Player.GetLastUserInformationOthers()!.Max(static user => user.level), 1u, last);

        // A visit leads back to the page on which it began.
        tabs.SetFriendState();
        game.Play("tap UI_Friend_Menu/Controller/Upper/Toggle_03  wait 0.5");
        tabs.RePlayOpenList(Player.GetReplayFriendInfo());
        game.Play("wait 1  expect text UI_Friend_Menu/Controller/List/Page/Text_Num \"2 / 2\"");

        UIManager.Close(FRIEND_MENU);

        // In the days that follow, some follow back.
        Neighbours.LetDaysPass(game.Host, 10);
        // Needs somebody on both lists, because the same button is to end one relation and leave
        // the other. First throws if nobody has followed back.
        string follower = Followers().Intersect(Player.GetListFollow()).First();
        UserInformation profile = new() { pseudo_user_id = follower, icon_id = 101 };
        UIManager.Open<UIFriendCardManager>()!.GetUIFriendCardController().TableViewSetData(
            [new(FriendUIUtility.SetUserInfo(Player, follower, profile, null), profile)], NOW_LIST.FOLLOWER_LIST, 0);
        // On a card from the list of followers, Unfollow sends the follower away and leaves the
        // player's own follow as it is. On a card from the list of the followed it ends that
        // follow, as the next test shows.
        game.Play("wait 0.3  tap Card_Controller/Button_Unfollow  wait 0.5  tap UI_Window_Dialog_02/Controller/Button_Center  wait 0.5");
        UIManager.Close(FRIEND_CARD);
        Assert.DoesNotContain(follower, Followers());
        Assert.Contains(follower, Player.GetListFollow());
        // The player is shared with the other tests, which count on recommended people not being
        // followed yet.
        foreach (string user in Player.GetListFollow()) Player.NetworkRequestUnfollowUser(null, user);
        game.Host.Run(5);

        // Both lists are asked for, because the caller compares the followers with the player's
        // own follows.
        string[] Followers()
        {
            Player.NetworkRequestGetFollowerList(null, 0, 100, 0);
            Player.NetworkRequestGetFollowList(null, 0, 50, 0);
            game.Host.Run(0.5f);
            return Player.GetArrayFollowerId()!;
        }
    }

    /// <summary>
    /// Checks what a listed user offers: nothing for the player, both for a stranger, and nothing
    /// once that person is followed and has a ticket.
    /// </summary>
    [Fact]
    public void NobodyIsFollowedTwiceOrGetsTwoTicketsADay()
    {
        Player.NetworkRequestGetUserInfo(null);
        Player.NetworkRequestGetRecommendUser(null);
        Player.NetworkRequestGetFollowList(null, 0, 50, 0);
        Player.NetworkRequestGetFriendTicketInfo(null);
        game.Host.Run(0.5f);
        string self = Player.GetLastUserInformationPlayer()!.pseudo_user_id;
        var (known, stranger) = (Player.GetArrayRecommendUserId()![0], Player.GetArrayRecommendUserId()![1]);
        Assert.Equal([(false, false), (true, true)], ((string[])[self, known]).Select(Offer));

        // Each step starts in the answer to the one before, so that Offer judges by lists that
        // already hold the follow and the ticket.
        Player.NetworkRequestFollowUser(() => Player.NetworkRequestGetFollowList(
            () => Player.NetworkRequestSendFriendTicket(_ => Player.NetworkRequestGetFriendTicketInfo(null), [known]), 0, 50, 0), known);
        game.Host.Run(0.5f);
        Assert.Equal((false, false), Offer(known));
        // The stranger was neither followed nor sent a ticket. Here the full number of follows
        // alone forbids the one, and the entry among those who can receive no more forbids the
        // other.
        Player.GetPlayerData().mFollowNum = FriendUIUtility.MostFollows;
        Player.GetListRecieveMaxUserId().Add(stranger);
        Assert.Equal((false, false), Offer(stranger));

        // What ends it is the button that the list of the followed has on its cards.
        LoadWindows();
        UserInformation profile = new() { pseudo_user_id = known, icon_id = 101 };
        UIManager.Open<UIFriendCardManager>()!.GetUIFriendCardController().TableViewSetData(
            [new(FriendUIUtility.SetUserInfo(Player, known, profile, null), profile)], NOW_LIST.FOLLOW_LIST, 0);
        game.Play("wait 0.3  tap Card_Controller/Button_Unfollow  wait 0.5  tap UI_Window_Dialog_02/Controller/Button_Center  wait 0.5");
        UIManager.Close(FRIEND_CARD);
        Player.NetworkRequestGetFollowList(null, 0, 50, 0);
        game.Host.Run(0.5f);
        Assert.DoesNotContain(known, Player.GetListFollow());

        static (bool CanFollow, bool CanSendTicket) Offer(string user)
        {
            UserInformation profile = new() { pseudo_user_id = user };
            var listed = new ListedUser(FriendUIUtility.SetUserInfo(Player, user, profile, null), profile);
            return (listed.CanFollow, listed.CanSendTicket);
        }
    }

    /// <summary>
    /// Types into the card as a player would, then asks the server for the player's own profile,
    /// which is what others are shown.
    /// </summary>
    [Fact]
    public void OthersSeeWhatThePlayerHasWrittenOnTheCard()
    {
        LoadWindows();
        UIManager.Load(FRIEND_SKIN_LIST);
        Player.SetLevel(7);
        new FriendManager().OpenMenuByMenuBar();
        game.Play("wait 1  tap UI_Friend_Menu/Controller/Upper/Toggle_04  wait 0.6");
        game.Play("tap MyCard/InputField_Name  wait 0.3  key SelectAll  type Mira  key Enter  wait 0.3");
        // Each counts at once, whatever becomes of the program.
        Player.LoadPlayerData();
        game.Play("tap MyCard/InputField_Town  wait 0.3  key SelectAll  type Brook  key Enter  wait 0.3");
        Player.LoadPlayerData();
        game.Play("""
            tap MyCard/InputField_Message  wait 0.3  key SelectAll  type Hello  key Enter  wait 0.3
            tap MyCard/Button_Skin  wait 0.6  tap 480,260  wait 0.3  tap 480,260  wait 0.6
            key Escape  wait 1  expect gone UI_Friend_Menu
            """);
        Player.NetworkRequestGetUserInfo(null);
        game.Host.Run(0.5f);

        var seen = Player.GetLastUserInformationPlayer()!;
        Assert.Equal(("Mira", "Brook", "Hello"), (seen.user_name, seen.town_name, seen.comment));
        // The skin is picked by a point on the screen and not by its id, so the test only asks
        // that it is no longer 0.
        Assert.NotEqual(0u, seen.skin_id);
        // The level was set above, and the first spirit is the one that FriendStage puts into the
        // deck.
        Assert.Equal((7u, 1010011u), (seen.level, seen.sprite_list[0].sprite_id));
    }

    /// <summary>
    /// Profiles are matched by id and not by position. For the ids 1, 2, 3 and answers for 3 and 1,
    /// the result follows the ids, and 2, which has no profile, is left out.
    /// </summary>
    [Fact]
    public void EverybodyGetsTheirOwnProfileHoweverTheServerAnswers()
    {
        UserInformation[] profiles = [new() { pseudo_user_id = "3", user_name = "C" }, new() { pseudo_user_id = "1", user_name = "A" }];

        Assert.Equal(["1A", "3C"], ListedUser.Pair(["1", "2", "3"], profiles, null).Select(static user => user.Info.mID + user.Info.mName));
    }

    /// <summary>
    /// The name has 10 characters, 9 of them the tag. If the text took the tag as a command, the
    /// dialog would count 9 letters fewer than the name and the sentence together.
    /// </summary>
    [Fact]
    public void ATagInSomebodysNameIsOnlyLetters()
    {
        const string Name = "<size=90>A";
        Player.NetworkRequestGetRecommendUser(null);
        game.Host.Run(0.5f);
        UserInformation profile = new() { pseudo_user_id = Player.GetArrayRecommendUserId()![0], user_name = Name };
        var user = new ListedUser(FriendUIUtility.SetUserInfo(Player, profile.pseudo_user_id, profile, null), profile);

        user.Follow(static () => { });
        game.Host.Run(0.5f);

        // Counted before the dialog is closed. The follow is undone before the comparison, so that
        // a failure leaves nothing behind for the other tests.
        int letters = Playing.FindShown("UI_Window_Dialog_02/Controller/Text_Dialog")!.Get<Text>()!.LetterCount;
        UIManager.Close(DIALOG_WINDOW_02);
        Player.NetworkRequestUnfollowUser(null, profile.pseudo_user_id);
        game.Host.Run(0.5f);
        string words = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_FRIEND_MENU_DIALOG_FOLLOW);
        Assert.Equal(Name.Length + words.Length, letters);
    }

    /// <summary>
    /// Of "1a2 &lt;3" only 123 may remain. With 456789 typed after it the number has nine digits
    /// and can be searched for.
    /// </summary>
    [Fact]
    public void AnIdIsTypedInDigits()
    {
        LoadWindows();
        new FriendManager().OpenMenuByMenuBar();
        game.Play("""
            wait 1  tap UI_Friend_Menu/Controller/Upper/Toggle_03  wait 0.5
            tap UserID/InputField_UserID  type 1a2 <3
            """);

        Assert.EndsWith("123", Playing.FindShown("UserID/InputField_UserID")!.Get<InputField>()!.Value);
        // Nobody is looked for by half a number, or by the own one.
        Assert.False(CanSearch(""));
        Assert.True(CanSearch("456789"));
        Assert.False(CanSearch(Player.GetLastUserInformationPlayer()!.pseudo_user_id));
        UIManager.Close(FRIEND_MENU);

        // Nine characters replace what is in the field, fewer are added to it, and none leaves it
        // as it is. Enter ends the typing before the button is looked at.
        bool CanSearch(string more)
        {
            if (more.Length == 9) game.Play("tap UserID/InputField_UserID  wait 0.2  key SelectAll");
            else if (more.Length > 0) game.Play("tap UserID/InputField_UserID  wait 0.2");
            if (more.Length > 0) game.Host.Type(more);
            game.Play("key Enter  wait 0.3");
            return Playing.FindShown("UserID/Button_Search")!.Get<UIButtonController>()!.IsInteractable();
        }
    }

    /// <summary>
    /// FriendStage starts with the tutorial of this menu still open, so it is closed and marked as
    /// done before it can cover the windows. The atlas is set up only after the host has run, which
    /// gives its loading time to end.
    /// </summary>
    private void LoadWindows()
    {
        UIManager.Close(TUTORIAL_POP);
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FRIEND_MENU_01, true);
        UIManager.Load(FRIEND_MENU);
        UIManager.Load(FRIEND_CARD);
        UIManager.Load(FRIEND_ICON_LIST);
        UIManager.AtlasManager.LoadStart(DefineUI.UI_ATLAS.FRIEND_CARD_SKIN);
        game.Host.Run(0.5f);
        UIManager.AtlasManager.Setup(DefineUI.UI_ATLAS.FRIEND_CARD_SKIN);
    }

    /// <summary>
    /// Keeps only the digits of the text, so a label around the number does no harm. A text without
    /// digits throws.
    /// </summary>
    private static int LevelOf(UIFriendMenuItemController row) =>
        int.Parse(row.Object.Find("Panel_Controller/Button_List/Text_Level")!.Get<Text>()!.Value.Where(char.IsDigit).ToArray());
}
