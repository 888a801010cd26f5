/*
 * Runs the present box of an account: Put fills it, the list command shows what can still be
 * taken, and Receive hands a present's items to ItemCommands.Give. Visit counts each login bonus
 * on a card of its own and puts the day's item into the box, not straight among the items. Taken
 * presents stay for a while, marked as received, so that a repeated request can be told apart from
 * an unknown id.
 */
using System.Globalization;

namespace Quorel.Services;

/// <summary>The present box, and what each day's first visit puts into it.</summary>
internal static class PresentCommands
{
    /// <summary>Seconds for which a present waits.</summary>
    private const long Patience = 30 * 24 * 60 * 60;

    /// <summary>How many presents a box keeps, which is more than can come while one waits.</summary>
    private const int Room = 2000;

    public static void Enter(CommandBook book)
    {
        // The copies made by "with" change what is shown, not what is stored. If the clock was ten
        // days ahead, a present stored as made on day 110 and ending on day 140 is shown on day
        // 100 as made on day 100 and ending on day 130.
        book.Add<ServerAPIGetPresentBoxList, TessilProtocolV1GetPresentBoxListResult>((call, _) => new()
        {
            present_box_list = [.. call.Account.presents.Where(p => !p.is_received && !IsOver(p, call)).Select(p => p with
            {
                // A clock that ran ahead may have been set right since.
                create_date_utime = Math.Min(p.create_date_utime, (ulong)call.Time),
                expire_date_utime = Math.Min(p.expire_date_utime, (ulong)(call.Time + Patience)),
            })],
        });
        book.Add<ServerAPIReceiveItemsFromPresentBox, TessilProtocolV1ReceiveItemsFromPresentBoxResult>(Receive, Deed.ONCE);
        book.Add<ServerAPICheckAndReceiveLoginBonus, TessilProtocolV1CheckAndReceiveLoginBonusResult>(Visit, Deed.ONCE);
    }

    /// <summary>
    /// Puts a present into a user's box. Those that nobody has taken stay there whatever the date, as a wrong clock may be set
    /// right; and none ends before an earlier one, as the clock may be behind now.
    /// </summary>
    public static void Put(World world, Account receiver, UserItem item, string message, long time)
    {
        // Taken presents go 60 days after they were made.
        receiver.presents.RemoveAll(p => p.is_received && p.create_date_utime + (2 * Patience) < (ulong)time);
        // A full box loses its first entry, taken or not.
        if (receiver.presents.Count >= Room) receiver.presents.RemoveAt(0);
        // As no present ends before the one added earlier, the last one has the latest end, and
        // comparing with it is enough. If it ends on day 140 and the clock is back at day 100, the
        // new present ends on day 140, not 130.
        receiver.presents.Add(new()
        {
            user_present_id = World.NewId(),
            user_id = receiver.user_id,
            item_id = (uint)item.item_id,
            item_num = (uint)item.num,
            message = message,
            create_date_utime = (ulong)time,
            expire_date_utime = Math.Max((ulong)(time + Patience), receiver.presents.LastOrDefault()?.expire_date_utime ?? 0),
        });
        world.Touch(receiver);
    }

    private static bool IsOver(UserPresentInfo present, Call call) => present.expire_date_utime <= (ulong)call.Time;

    private static TessilProtocolV1ReceiveItemsFromPresentBoxResult Receive(
        Call call, ServerAPIReceiveItemsFromPresentBox command)
    {
        // Each id gets its own result, so one that fails doesn't stop the rest. An id sent twice
        // is received first and then reported as already received.
        var results = Array.ConvertAll(command.receive_user_present_ids, id => Receive(call, id));
        return new()
        {
            results = results,
            last_modify_id = call.Account.items_modify_id,
            last_modify_utime = (ulong)call.Account.items_modify_utime,
        };
    }

    private static ReceiveItemsFromPresentBoxResult Receive(Call call, string id)
    {
        var result = new ReceiveItemsFromPresentBoxResult { user_present_id = id };
        var present = call.Account.presents.Find(p => p.user_present_id == id);
        if (present is null)
        {
            result.is_not_exist = true;
            return result;
        }
        (result.item_id, result.item_num) = (present.item_id, present.item_num);
        // Tested before the date, so a taken present is still reported as taken after its end.
        if (present.is_received) result.had_been_received = true;
        else if (IsOver(present, call)) result.is_expired = true;
        else
        {
            // Marked only after Give returns; if that refuses, the present can still be taken.
            ItemCommands.Give(call, new UserItem { item_id = (int)present.item_id, num = (int)present.item_num });
            (present.is_received, present.received_date_utime, result.is_received) = (true, (ulong)call.Time, true);
        }
        return result;
    }

    private static TessilProtocolV1CheckAndReceiveLoginBonusResult Visit(Call call, ServerAPICheckAndReceiveLoginBonus command)
    {
        var results = new List<ReceiveLoginBonus>();
        foreach (int bonus in ServerMasterData.LoginBonuses(int.Parse(call.Date, CultureInfo.InvariantCulture)))
        {
            var card = call.Account.bonuses.Find(b => b.login_bonus_id == bonus);
            if (card is null) call.Account.bonuses.Add(card = new() { login_bonus_id = (uint)bonus });
            // The date must be later than the card's, not just different, so neither a second
            // visit that day nor a clock set back earns anything. A card with count 3 asks for the
            // 4th item.
            var item = World.IsLater(call.Date, card.date) ? ServerMasterData.LoginBonusItem(bonus, (int)card.count + 1) : null;
            if (item is not null)
            {
                // Count and date move on only together with an item.
                card.count++;
                card.date = call.Date;
                Put(call.World, call.Account, item, call.Say("来てくれてありがとう！", "Thank you for coming today!"), call.Time);
            }
            // A bonus that has never given anything is left out; one already received is listed
            // with is_receive false.
            if (card.count == 0) continue;
            results.Add(new() { login_bonus_id = (uint)bonus, is_receive = item is not null, receive_count = card.count });
        }
        return new() { results = [.. results] };
    }
}
