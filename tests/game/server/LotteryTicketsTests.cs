namespace Quorel.Tests.Game;

public sealed class LotteryTicketsTests : ServerTest
{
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
}
