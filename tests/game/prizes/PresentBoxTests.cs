/*
 * Checks the box of presents and the card of login stamps in a settled game that both tests share.
 * The first test takes presents through refusals, a full purse and a final success, and compares
 * what the player owns with a sum made beforehand. AssertTold presses a button, checks the message
 * and closes it, so the box is free for the next step. The second test sets the receipts and a
 * wrong table row before it loads the card.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel.Tests.Game;

/// <summary>The presents that wait for a new player.</summary>
public sealed class PresentBoxTests(SettledGame<ShopsStage> game) : IClassFixture<SettledGame<ShopsStage>>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void TakingOneAndThenAllAddsEachPresentOnce()
    {
        const string all = "UI_PresentBox_List/Controller/Button_OK";
        // Friends send tickets.
        Neighbours.Follow(20);
        game.Host.Run(5);
        Neighbours.LetDaysPass(game.Host, 10);
        // The box is opened after the days have passed, so that the tickets from friends are in
        // it.
        game.Play("tap UI_Button_Bonus/Controller  wait object UI_PresentBox_List/Controller/Table_View  wait 0.6");
        // One has waited too long.
        Player.GetArrayUserPresentInfo()![0].expire_date_utime = 1;
        AssertTold(all, UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL_ERROR);
        // The server knows none of these any more.
        foreach (var present in Player.GetArrayUserPresentInfo()!) present.user_present_id += "0000";
        AssertTold(all, UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL_ERROR);

        // The goal is fixed before anything is taken: for each item, what the player owns plus the
        // sum of its presents. With 2 owned and presents of 1 and 3, it is 6.
        var expected = Player.GetArrayUserPresentInfo()!.GroupBy(static present => (int)present.item_id)
            .ToDictionary(static same => same.Key, static same => Count(same.Key) + same.Sum(static present => (int)present.item_num));
        Assert.Contains(DefineCommon.TICKET_ID, expected.Keys);
        // Without a second kind of item, the test wouldn't show that a full purse of tickets
        // leaves the other presents free to be taken.
        Assert.True(expected.Count > 1);

        game.Play("tap Button_Get  wait object UI_Obtaining  wait 0.7  tap UI_Obtaining/Controller/Button_OK  wait 1");

        // What doesn't fit stays there, whether it is taken with the others or alone.
        UserItem surplus = new() { item_id = DefineCommon.TICKET_ID, num = DefineCommon.ITEM_MAX - 3 - Player.GetLotteryTicket() };
        int tickets = Player.GetArrayUserPresentInfo()!.Count(static present => present.item_id == DefineCommon.TICKET_ID);
        Player.NetworkRequestAddUserItems([surplus], null);
        game.Host.Run(0.5f);
        // Taking all brings in three tickets and whatever isn't a ticket; with 10 presents of a
        // ticket each, 7 stay. Taking one alone then changes nothing, so the same numbers hold in
        // both rounds.
        foreach (string button in (string[])[all, "Button_Get"])
        {
            AssertTold(button, UI_TEXT_PRESENT_BOX_RECEIVE_ALL_ERROR);
            Assert.Equal((DefineCommon.ITEM_MAX, tickets - 3), (Player.GetLotteryTicket(), Player.GetArrayUserPresentInfo()!.Length));
        }
        Player.NetworkRequestConsumeUserItems([surplus], null);
        // Lowers the player's own count by the surplus as well, which leaves the tickets from
        // before plus the three just taken.
        Player.SetLotteryTicket(DefineCommon.ITEM_MAX - surplus.num);
        game.Host.Run(0.5f);
        AssertTold(all, UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL);

        // Equal sums show that no present was lost or counted twice on the way through the
        // refusals.
        Assert.Equal(expected, expected.Keys.ToDictionary(static item => item, Count));
        Assert.Empty(Player.GetArrayUserPresentInfo()!);

        void AssertTold(string button, CCommonUiText.COMMON_UI_TEXT text)
        {
            game.Play($"tap {button}  wait object UI_Window_Dialog_02");
            Assert.Equal(UIManager.GetCommonUIText(text),
                Playing.FindShown("UI_Window_Dialog_02/Controller/Text_Dialog")!.Get<Text>()!.Value);
            game.Play("tap UI_Window_Dialog_02/Controller/Button_Center  wait 1");
        }
    }

    [Fact]
    [Provokes("ログインボーナスデータの日数情報が不正です")]
    public void TheCardOfStampsBeginsAnewAfterTenDaysAndComplainsOfAnEleventh()
    {
        // Twelve receipts on a card of ten days are day 2 of the second round, so the first two
        // stamps show and the third doesn't.
        Player.GetArrayReceiveLoginBonus()![0].receive_count = 12;
        // The row for day 11 has to be in the table before the card is loaded, for the complaint
        // to come.
        TableStore.Of(typeof(CLoginBonusItemData.SLoginBonusItemData)).Rows[999] = new CLoginBonusItemData.SLoginBonusItemData
        {
            mLoginBonusID = (int)Player.GetArrayReceiveLoginBonus()![0].login_bonus_id, mDayNum = 11,
        };
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.LOGIN_BONUS_CARD);
        game.Host.Run(0.5f);
        UIManager.Open(DefineUI.UI_CALL_DEFINITION.LOGIN_BONUS_CARD);
        Assert.Equal([true, true, false], Enumerable.Range(1, 3)
            .Select(static day => Playing.FindShown($"Card/Item_{day:00}/Sprite_Stamp") is not null));
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOGIN_BONUS_CARD);

        Assert.Contains(game.Complaints, static text => text.Contains("日数情報"));
    }

    /// <summary>
    /// Tickets have a count of their own, apart from the other items.
    /// </summary>
    private static int Count(int item) => item == DefineCommon.TICKET_ID ? Player.GetLotteryTicket() : Player.GetItemParamById(item).mCount;
}
