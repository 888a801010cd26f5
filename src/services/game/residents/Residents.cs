namespace Quorel.Services;

/// <summary>
/// The people who live on the server. Now and then they follow a player who follows them,
/// send tickets and love points, and play what the player plays.
/// </summary>
internal static class Residents
{
    /// <summary>Seconds after which they think of a player again, and how many such thoughts a long absence is worth.</summary>
    private const int Pause = 3 * 60, MostThoughts = 44;

    /// <summary>Gives each an account who has none yet.</summary>
    public static void Settle(World world)
    {
        for (int number = 1; number <= Roster.All.Length; number++)
        {
            if (world.Accounts.Any(a => a.resident == number)) continue;
            var account = world.Create("");
            account.resident = number;
            account.last_access_utime = TimeSupervision.GetUnixTime() - world.Chance.Next(24 * 60 * 60);
        }
    }

    /// <summary>None for a player.</summary>
    public static Resident? Who(Account account) => account.IsResident ? Roster.All[account.resident - 1] : null;

    /// <summary>Lets the residents think of a player who is there again.</summary>
    public static void Remember(Call call)
    {
        long absence = call.Time - call.Account.remembered_utime;
        // A clock that was set right may have come back from the future.
        if (absence is >= 0 and < Pause) return;
        call.Account.remembered_utime = call.Time;
        call.World.Touch(call.Account);
        for (long i = Math.Min(absence / Pause, MostThoughts); i > 0; i--)
        {
            var residents = call.World.Accounts.Where(a => a.IsResident).ToArray();
            Think(call, residents[call.World.Chance.Next(residents.Length)]);
        }
    }

    /// <summary>Once a minigame has a ranking, each resident has played it, the more experienced a little better.</summary>
    public static void Play(Call call, uint minigame)
    {
        foreach (var account in call.World.Accounts)
        {
            if (Who(account) is not { } resident || account.minigames.Exists(m => m.minigame_id == minigame)) continue;
            var dice = new Random(account.resident * 1000 + (int)minigame);
            uint step = (uint)dice.Next(20, 40) + resident.Level, bonus = (uint)dice.Next(1, 6), turn = (uint)dice.Next(0, 12);
            account.minigames.Add(new()
            {
                minigame_id = minigame,
                score = new() { step = step, bonus = bonus, turn = turn, score = step * bonus + turn * 100 },
            });
            call.World.Touch(account);
        }
    }

    private static void Think(Call call, Account resident)
    {
        var player = call.Account;
        resident.last_access_utime = call.Time - call.World.Chance.Next(Pause);
        call.World.Touch(resident);
        if (!resident.follows.Contains(player.user_id))
        {
            // Whoever is followed likes to follow back; others find the player by chance.
            if (call.World.Chance.Next(player.follows.Contains(resident.user_id) ? 2 : 40) == 0) call.World.Follow(resident, player);
            return;
        }
        var today = call.World.DayOf(resident, call.Date);
        if (!today.tickets.Contains(player.user_id) && call.World.Chance.Next(3) == 0)
        {
            today.tickets.Add(player.user_id);
            TicketCommands.GiveTicket(call, resident, player);
        }
        else if (!today.loved.Contains(player.user_id))
        {
            today.loved.Add(player.user_id);
            TicketCommands.GiveLove(call, player, 1);
        }
    }
}
