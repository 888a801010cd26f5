/*
 * Checks how item counts in the game and on the server change together, and where they stop at
 * 9999. Add sends a request and waits for it, while Player.AddItem and RemoveItem change the
 * game's side alone and so let the two drift apart until the next check.
 */
namespace Quorel.Tests;

public sealed class ItemSyncTests : ServerTest
{
    private const int TICKET = DefineCommon.TICKET_ID;

    [Fact]
    public void ItemsAreGivenTakenAndComparedWithTheServer()
    {
        Add((1, 9997), (2, 5), (TICKET, 3));
        UserItem more = new() { item_id = 1, num = 5 };
        Await(done => Player.NetworkRequestAddUserItems([more], done));
        // Of the five only two fit on top of 9997, and the request's own item is lowered to that
        // number.
        Assert.Equal((2, 9999, 3), (more.num, Count(1), Player.GetLotteryTicket()));
        // An older save may hold more than the limit; what comes then takes nothing away.
        Player.AddItem(1, 10);
        Add((1, 5));
        Assert.Equal(10009, Count(1));

        List<UserItem> used = [new() { item_id = 2, num = 4 }, new() { item_id = TICKET, num = 1 }];
        Await(done => Player.NetworkRequestConsumeUserItems(used, done));
        // Spending a ticket on the server leaves the game's own ticket count at 3.
        Assert.Equal((1, 3), (Count(2), Player.GetLotteryTicket()));

        // Only the server knows item 4, and only the game item 3.
        Player.AddItem(3, 1);
        Player.RemoveItem(2, 1);
        Await(Player.NetworkRequestCheckAndGetUserItems);
        // The server's list wins: item 1 falls from 10009 to 9999, item 2 returns and item 3 goes.
        // Tickets keep two counts, 2 there and 3 here.
        Assert.Equal([(1, 9999), (2, 1)], Player.GetListItemParam().Select(i => (i.mItemId, i.mCount)));
        Assert.Equal((2, 3), (Player.GetServerTicketNum(), Player.GetLotteryTicket()));
        Assert.Equal(UserInfoManager.Instance.user_item_last_modify_id, Player.mPlayerData.mUserItemLastModifyId);
    }

    [Fact]
    public void NeitherGiftsNorPresentsPassTheLimit()
    {
        Add((1, 9990), (TICKET, 9990));
        Add((TICKET, 5), (2, 20000));
        Player.KeepItem(TICKET, 5);
        Player.KeepItem(1, 10);
        // Tickets: 9990 + 5 + 5 would be 10000. Item 1: 9990 + 10 likewise.
        Assert.Equal((9999, 9999, 9999), (Count(1), Count(2), Player.GetLotteryTicket()));
    }

    [Fact]
    [Provokes("NOT_ENOUGH_CONSUME_ITEM_NUM")]
    public void NobodyTakesMoreThanThereIs()
    {
        Add((1, 2));
        // Each entry could be met alone, but 1 + 2 is more than the 2 owned. The request fails as
        // a whole, so not even the first is taken.
        Player.NetworkRequestConsumeUserItems([new() { item_id = 1, num = 1 }, new() { item_id = 1, num = 2 }], null);
        AwaitUntil(() => Dialog is not null);
        Assert.EndsWith("200101", Dialog!.Value.Message);
        Assert.Equal(2, Count(1));
    }

    private int Count(int item) => Player.GetItemParamById(item).mCount;

    private void Add(params (int Id, int Num)[] items) => Await(done =>
        Player.NetworkRequestAddUserItems([.. items.Select(i => new UserItem { item_id = i.Id, num = i.Num })], done));
}
