/*
 * Handles the tickets and love points that pass between accounts, and the month's ranking. Enter
 * puts the commands into the book; GiveTicket and GiveLove do the giving, for these commands and
 * for the residents alike. What was sent and received in a day is counted in the Day records of
 * both sides. Points lie in an account's love and former_love and are read through GivenTo, to
 * which PointsOf adds what a resident's admirers give.
 */
using System.Globalization;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>What users send each other: lottery tickets and love points.</summary>
internal static class TicketCommands
{
    /// <summary>How many of the day's tickets bring the sender one, too, if they go to friends.</summary>
    private const int MostReturned = 10;

    /// <summary>How many tickets a user can take a day.</summary>
    private const int MostReceived = 10;

    /// <summary>How many points one user can give another a day.</summary>
    private const int MostLove = 10;

    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPISendFriendTicket, TessilProtocolV1SendFriendTicketResult>(SendTickets, Deed.ONCE);
        book.Add<ServerAPIGetFriendTicketInfo, TessilProtocolV1GetFriendTicketInfoResult>((call, _) => TellTickets(call));
        book.Add<ServerAPISendLovePoint, TessilProtocolV1SendLovePointResult>(SendLove, Deed.ONCE);
        book.Add<ServerAPIGetMonthlyLovePointRanking, TessilProtocolV1GetMonthlyLovePointRankingResult>(TellRanking);
    }

    /// <summary>A user's rank in the month's ranking, and the points that lead to it.</summary>
    public static (uint Rank, uint Points) LoveOf(Call call, Account user)
    {
        // The rank is one more than the number of accounts with more points, so equals share it:
        // 30, 20, 20 and 10 points give the ranks 1, 2, 2 and 4. Without points the rank is 0. A
        // famous resident to whom nobody gave any has 12 * 10 = 120 on the tenth.
        uint points = PointsOf(call, user);
        return (points == 0 ? 0 : (uint)call.World.Accounts.Count(a => PointsOf(call, a) > points) + 1, points);
    }

    /// <summary>Lays a ticket from one user into another's present box.</summary>
    public static void GiveTicket(Call call, Account sender, Account receiver)
    {
        string name = FriendCommands.NameOf(call, sender);
        PresentCommands.Put(call.World, receiver, new() { item_id = DefineCommon.TICKET_ID, num = 1 },
            call.Say($"{name}さんから", $"From {name}"), call.Time);
    }

    public static void GiveLove(Call call, Account receiver, uint points)
    {
        // Summed up before love is replaced, since GivenTo reads the old records. If love holds 7
        // for May and former_love 30 for April, and the clock is back in April, 2 more points make
        // 32 for April in love, and May's 7 move to former_love.
        var month = new LoveMonth { month = call.Month, points = GivenTo(call, receiver) + points };
        if (receiver.love.month != call.Month) receiver.former_love = receiver.love;
        receiver.love = month;
        call.World.Touch(receiver);
    }

    /// <summary>Residents are loved by each other too, more with each day of the month.</summary>
    private static uint PointsOf(Call call, Account user) =>
        GivenTo(call, user) + (Residents.Who(user)?.Admirers ?? 0) * uint.Parse(call.Date[6..], CultureInfo.InvariantCulture);

    /// <summary>
    /// Points of other months stay in the records but count as 0 here, so nothing has to be cleared
    /// when a month begins.
    /// </summary>
    private static uint GivenTo(Call call, Account user) =>
        user.love.month == call.Month ? user.love.points
        : user.former_love.month == call.Month ? user.former_love.points : 0;

    private static TessilProtocolV1SendFriendTicketResult SendTickets(Call call, ServerAPISendFriendTicket command) => new()
    {
        // Friends first: only the day's first tickets bring one back.
        results = [.. command.user_ids.OrderByDescending(id => call.World.TryFind(id) is { } user && IsFriend(call, user))
            .Select(id => SendTicket(call, id))],
        friend_ticket_info = command.with_friend_ticket_info ? TellTickets(call) : new(),
    };

    /// <summary>
    /// Reports by flags instead of throwing, so one id that cannot be served doesn't stop the rest
    /// of the list. For an unknown user or the sender himself the flags keep their defaults.
    /// </summary>
    private static ResultSendFriendTicket SendTicket(Call call, string id)
    {
        var result = new ResultSendFriendTicket { receive_user_id = id };
        if (call.World.TryFind(id) is not { } receiver || receiver == call.Account) return result;
        var today = call.Today;
        result.is_not_follow_user = !call.Account.follows.Contains(receiver.user_id);
        result.is_friend = IsFriend(call, receiver);
        result.is_already_sent = today.tickets.Contains(receiver.user_id);
        var theirs = call.World.DayOf(receiver, call.Date);
        // Looked at for a first ticket alone, so a result never says both that it was already sent
        // and that the receiver is full.
        result.is_max_received_friend_ticket = !result.is_already_sent
            && (theirs.received_tickets >= MostReceived || Residents.Who(receiver) is { IsAlwaysFull: true });
        if (result.is_already_sent || result.is_max_received_friend_ticket) return result;

        result.is_success = true;
        // Must come before the count is compared below, which includes this ticket.
        today.tickets.Add(receiver.user_id);
        theirs.received_tickets++;
        // A resident's tickets are counted but not laid into a present box.
        if (!receiver.IsResident) GiveTicket(call, call.Account, receiver);
        // Tickets to others count too: after 8 earlier ones, three friends make 9, 10 and 11, and
        // the third brings nothing back.
        if (result.is_friend && today.tickets.Count <= MostReturned)
        {
            result.is_selfback = true;
            today.returned_tickets.Add(receiver.user_id);
            // Sender and receiver change places here. The returned ticket doesn't raise the
            // sender's received_tickets.
            GiveTicket(call, receiver, call.Account);
        }
        return result;
    }

    /// <summary>
    /// Friendship is not stored: it holds as long as both follow each other.
    /// </summary>
    private static bool IsFriend(Call call, Account user) =>
        call.Account.follows.Contains(user.user_id) && user.follows.Contains(call.Account.user_id);

    private static TessilProtocolV1GetFriendTicketInfoResult TellTickets(Call call) => new()
    {
        send_friend_ticket_users = call.World.PublicIds(call.Today.tickets),
        selfback_users = call.World.PublicIds(call.Today.returned_tickets),
        max_selfback_num = MostReturned,
    };

    private static TessilProtocolV1SendLovePointResult SendLove(Call call, ServerAPISendLovePoint command)
    {
        var receiver = call.World.Get(command.receive_user_id);
        // Both refusals come before the first change, so a refused gift leaves no trace in the
        // day.
        if (receiver == call.Account || command.send_love_point is < 1 or > MostLove) throw new Refusal(INVALID_PROTOCOL_FORMAT);
        // One gift a day goes to the same user, whatever its size: after 3 points the other 7
        // can't follow.
        if (call.Today.loved.Contains(receiver.user_id)) throw new Refusal(OVER_MAX_SEND_LOVE_POINT_USER_TO_USER_DAILY);
        call.Today.loved.Add(receiver.user_id);
        call.Today.love_points += command.send_love_point;
        GiveLove(call, receiver, (uint)command.send_love_point);
        // The sum of the day over all receivers, not what this one was given.
        return new() { sent_love_point_today = call.Today.love_points };
    }

    private static TessilProtocolV1GetMonthlyLovePointRankingResult TellRanking(
        Call call, ServerAPIGetMonthlyLovePointRanking command)
    {
        // Ranks come from all accounts before the range is cut out. With 30, 20, 20 and 10 points,
        // a request for 2 to 3 gets both users with 20, and one for 3 to 3 gets nobody. The array
        // is read twice below without running the query again.
        RankInfo[] rows = [.. call.World.Accounts
            .Select(a => (User: a, Points: PointsOf(call, a)))
            .Where(r => r.Points > 0)
            .OrderByDescending(r => r.Points)
            .Select(r => new RankInfo { rank = LoveOf(call, r.User).Rank, user_id = r.User.PublicId, love_point = r.Points })
            .Where(r => r.rank >= command.start_rank && r.rank <= command.end_rank)];
        return new()
        {
            monthly_love_point_ranking = rows,
            ranking_user_infos = FriendCommands.Profiles(call, rows.Select(r => r.user_id), command.with_user_infos),
        };
    }
}
