namespace Quorel.Tests.Game;

/// <summary>The presents that wait for a new player.</summary>
public sealed class PresentBoxTests(SettledGame<ShopsStage> game) : IClassFixture<SettledGame<ShopsStage>>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void TakingAllAddsEachPresentOnce()
    {
        game.Play("tap UI_Button_Bonus/Controller  wait object UI_PresentBox_List/Controller/Table_View  wait 0.6");
        var expected = Player.GetArrayUserPresentInfo()!.GroupBy(static present => (int)present.item_id)
            .ToDictionary(static same => same.Key, static same => Count(same.Key) + same.Sum(static present => (int)present.item_num));
        Assert.NotEmpty(expected);

        game.Play("tap UI_PresentBox_List/Controller/Button_OK  tap UI_Window_Dialog_02/Controller/Button_Center  wait 1");

        Assert.Equal(expected, expected.Keys.ToDictionary(static item => item, Count));
        Assert.Empty(Player.GetArrayUserPresentInfo()!);
    }

    private static int Count(int item) => item == DefineCommon.TICKET_ID ? Player.GetLotteryTicket() : Player.GetItemParamById(item).mCount;
}
