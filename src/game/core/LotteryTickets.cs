namespace Quorel;

/// <summary>
/// Lottery tickets once counted on the device only. This brings the server's count to that of such a record, once in the
/// record's life; from then on the server counts.
/// </summary>
internal static class LotteryTickets
{
    public const int ItemId = 200000001;

    /// <summary>The least that the server is given before it takes away again, so that it never takes from nothing.</summary>
    private const int Pad = 15;

    public static void SendToServer(PlayerDataManager player, Action done)
    {
        int own = player.GetLotteryTicket(), server = player.GetServerTicketNum();
        if (player.GetSendTicketNumFlag())
        {
            done();
        }
        else if (own == server)
        {
            Finish();
        }
        else
        {
            int added = Math.Max(Pad, own - server), tooMany = server + added - own;
            player.NetworkRequestAddUserItems(Tickets(added), () =>
            {
                if (tooMany > 0) player.NetworkRequestConsumeUserItems(Tickets(tooMany), Finish);
                else Finish();
            });
        }

        void Finish()
        {
            // Both answers have counted on the device, too.
            player.SetLotteryTicket(own);
            player.SetSendTicketNumFlag(true);
            done();
        }
    }

    private static List<UserItem> Tickets(int num) => [new UserItem { item_id = ItemId, num = num }];
}
