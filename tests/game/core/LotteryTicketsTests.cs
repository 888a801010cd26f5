/*
 * Checks that sending the tickets makes the server's count that of the player's record, whether
 * the server held fewer or more before.
 */
namespace Quorel.Tests.Game;

public sealed class LotteryTicketsTests : ServerTest
{
    [Theory]
    [InlineData(20, 12)]
    [InlineData(5, 40)]
    [InlineData(60, 3)]
    public void TheServersCountBecomesThatOfTheRecord(int own, int server)
    {
        Await(done => Player.NetworkRequestAddUserItems([new UserItem { item_id = LotteryTickets.ItemId, num = server }], done));
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Player.SetLotteryTicket(own);
        // Lowered first, so that a raised flag at the end can only come from what follows.
        Player.SetSendTicketNumFlag(false);

        Await(done => LotteryTickets.SendToServer(Player, done));
        Await(Player.NetworkRequestCheckAndGetUserItems);
        Assert.Equal((own, own, true), (Player.GetLotteryTicket(), Player.GetServerTicketNum(), Player.GetSendTicketNumFlag()));
    }
}
