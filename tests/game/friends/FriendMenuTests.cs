using static Quorel.DefineUI.UI_CALL_DEFINITION;
using static Quorel.UIFriendMenuUpperController;

namespace Quorel.Tests.Game;

/// <summary>The friend menu, with the people who live on the server.</summary>
public sealed class FriendMenuTests(SettledGame<FriendStage> game) : IClassFixture<SettledGame<FriendStage>>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Theory]
    [InlineData(NOW_LIST.RECOMMEND_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    [InlineData(NOW_LIST.RECOMMEND_LIST, FriendManager.FRIEND_STATE.LIST, false)]
    [InlineData(NOW_LIST.SEARCH_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    [InlineData(NOW_LIST.FOLLOW_LIST, FriendManager.FRIEND_STATE.CARD, true)]
    public void OpensAgainWhereAVisitBegan(NOW_LIST list, FriendManager.FRIEND_STATE state, bool hasCard)
    {
        Player.NetworkRequestGetRecommendUser(() =>
            Player.NetworkRequestGetUserInfo(() => Player.SetVisitUserInfo(Player.GetLastUserInformationOthers()![0]),
                [Player.GetArrayRecommendUserId()![0]]));
        game.Host.Run(0.5f);
        string visited = Player.GetVisitUserInfo()!.pseudo_user_id;
        if (list == NOW_LIST.FOLLOW_LIST) Player.NetworkRequestFollowUser(null, visited);
        game.Host.Run(0.5f);
        Player.SetRePlayFriendInfo(new() { mFriendMenuState = (int)state, mOpenedList = (int)list, mSelectedSortIndex = 2, mIsDownSort = true });

        Scene.Find("UI_MenuBar")!.Get<UIMenuBarController>()!.CheckRePlayQuest(null);
        game.Host.Run(3);

        var tabs = UIManager.Open<UIFriendMenuManager>()!.Controller.GetUIFriendMenuUpperController();
        Assert.Equal(list, tabs.GetOpenList());
        Assert.Equal(hasCard, !UIManager.IsClosed(FRIEND_CARD));
        Assert.Equal(hasCard, (Scene.Find("UI_Friend_Card")?.IsActive ?? false)
            && Scene.Find("UI_Friend_Card")!.GetAllBelow<Text>().Any(text => text.Value.EndsWith(visited, StringComparison.Ordinal)));
        Assert.False(Player.IsVisitFriendHome());
        int[] levels = [.. Scene.Find("UI_Friend_Menu")!.GetAllBelow<UIFriendMenuItemController>().Select(LevelOf)];
        Assert.Equal(levels.OrderDescending(), levels);
        UIManager.Close(FRIEND_CARD);
        tabs.Menu.Flow.Close();
        game.Host.Run(1);
        Assert.True(UIManager.IsClosed(FRIEND_MENU));
    }

    private static int LevelOf(UIFriendMenuItemController row) =>
        int.Parse(row.Object.Find("Panel_Controller/Button_List/Text_Level")!.Get<Text>()!.Value.Where(char.IsDigit).ToArray());
}
