/*
 * Checks that the game's own count of lottery tickets prevails over the server's, whether tickets
 * were won or spent. The flag tells whether the count has been sent.
 */
namespace Quorel.Tests.Game;

public sealed class LotteryTicketsTests : ServerTest
{
    /// <summary>
    /// The record is above the server's count in two cases and below it in one, so the server has
    /// to go down as well as up.
    /// </summary>
    [Theory]
    [InlineData(20, 12)]
    [InlineData(5, 40)]
    [InlineData(60, 3)]
    public void TheServersCountBecomesThatOfTheRecord(int own, int server)
    {
        Await(done => Player.NetworkRequestAddUserItems([new UserItem { item_id = DefineCommon.TICKET_ID, num = server }], done));
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Player.SetLotteryTicket(own);
        Player.SetSendTicketNumFlag(false);

        Await(Player.NetworkRequestSendTicketNum);
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Assert.Equal((own, own, true), (Player.GetLotteryTicket(), Player.GetServerTicketNum(), Player.GetSendTicketNumFlag()));
    }

    /// <summary>The server doesn't speak of what is used up, as when an account that was to leave is taken back.</summary>
    [Fact]
    public void SpentTicketsDontComeBack()
    {
        UserItem[] tickets = [new() { item_id = DefineCommon.TICKET_ID, num = 12 }];
        Await(done => Player.NetworkRequestAddUserItems([.. tickets], done));
        Await(Player.NetworkRequestCheckAndGetUserItems);
        // The server is back at none after these twelve, and the game's own count is set to match.
        Await(done => Player.NetworkRequestConsumeUserItems([.. tickets], done));
        Player.SetLotteryTicket(0);
        Player.SetSendTicketNumFlag(true);

        Await(Player.NetworkRequestCheckAndGetUserItems);
        Player.NetworkRequestSendTicketNum(static () => { });
        Assert.Equal(0, Player.GetLotteryTicket());
    }
}
