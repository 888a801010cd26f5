namespace Quorel.Services;

/// <summary>
/// The people who live on the server, more than a page of a list holds. Now and then they follow a player who follows them,
/// send tickets and love points, and play what the player plays.
/// </summary>
internal static class Residents
{
    /// <summary>Seconds after which they think of a player again, and how many such thoughts a long absence is worth.</summary>
    private const int Pause = 5 * 60, MostThoughts = 24;

    private static readonly Resident[] all =
    [
        new(new("ネムネム", "Nodnod"), new("まくらが谷", "Pillow Dale"),
            new("おきています。たぶん。", "I am awake. Probably."), 108, 0, 12,
            [(1010011, 14), (2010161, 9), (4010421, 8)], new(101, 104, 0, 2800, 2807, 2805, 2803, 2829)),
        new(new("カモメせんちょう", "Captain Gull"), new("さかさみなと", "Upside Harbour"),
            new("船はまだない。ぼうしはある。", "No ship yet. I do have the hat."), 107, 1, 23,
            [(2010152, 22), (3010331, 18), (2010161, 20)], new(105, 106, 1, 2820, 2821, 2822, 2830, 2823, 2828)),
        new(new("ひざかけ", "Lapblanket"), new("だんろ村", "Hearthby"),
            new("ひざ、あいてます。", "Laps wanted."), 103, 2, 8,
            [(1010021, 9), (4010411, 7), (1010011, 5)], new(101, 102, 3, 2800, 2809, 2802, 2829, 2811)),
        new(new("ドクター・ボビン", "Doctor Bobbin"), new("まきとり市", "Spoolford"),
            new("糸がからまったら、おいで。", "Bring me your tangles."), 105, 1, 31,
            [(4010412, 30), (3010322, 28), (1010012, 26)], new(103, 102, 0, 2807, 2801, 2802, 2810, 2827, 2805)),
        new(new("ソースケ", "Gravy"), new("おかわり町", "Seconds"),
            new("おかわりは三ばいまでときめている。", "I stop at three helpings. It's a rule."), 102, 0, 17,
            [(1010021, 18), (2010151, 15), (1010011, 16)], new(101, 102, 2, 2825, 2801, 2802, 2802, 2824, 2817)),
        new(new("かたっぽ", "Leftie"), new("くつした島", "Sock Island"),
            new("みぎのてぶくろ、さがしています。", "Looking for a right glove."), 109, 2, 5,
            [(5010521, 6), (5010511, 4)], new(105, 104, 0, 2818, 2829, 2813, 2803, 2812)),
        new(new("アンテナばあば", "Granny Aerial"), new("でんぱの丘", "Static Hill"),
            new("あしたは晴れるよ。ひざがそう言ってる。", "Sun tomorrow. My knee says so."), 106, 0, 40,
            [(3010322, 38), (4010421, 36), (2010152, 35)], new(103, 104, 1, 2809, 2819, 2803, 2808, 2808, 2826)),
        new(new("スプーンナイト", "Sir Spoon"), new("ひきだし城", "Drawer Castle"),
            new("フォークとは口をきいていない。", "Not on speaking terms with the fork."), 101, 1, 27,
            [(1010012, 27), (5010512, 24), (3010331, 21)], new(101, 106, 0, 2807, 2821, 2802, 2811, 2805, 2810)),
        new(new("モモンガ三号", "Glider Three"), new("ひさしの森", "Eaves Wood"),
            new("一号と二号は、まだ木の上です。", "One and Two are still up the tree."), 104, 2, 14,
            [(3010321, 15), (3010331, 12), (4010411, 10)], new(103, 104, 2, 2818, 2819, 2803, 2803, 2826, 2808)),
        new(new("こごと屋", "Mutterby"), new("ぶつぶつ坂", "Grumble Rise"),
            new("べつに、あそびに来てもいいけど。", "Visit if you must. There is cake."), 108, 0, 20,
            [(5010511, 21), (1010021, 19), (2010151, 17)], new(103, 102, 0, 2800, 2809, 2801, 2802, 2810)),
        new(new("パフ", "Puff"), new("わたぐも", "Cottoncloud"),
            new("かるいので、風の日はおやすみします。", "Closed on windy days, being light."), 110, 1, 3,
            [(3010321, 3)], new(105, 102, 1, 2820, 2829, 2812, 2805)),
        new(new("はりやまさん", "Mrs Pincushion"), new("ちくちく通り", "Prickle Row"),
            new("だっこはえんりょします。きもちだけ。", "No hugs, please. It's for your own good."), 103, 2, 35,
            [(4010412, 33), (5010512, 34), (2010152, 31)], new(101, 104, 3, 2807, 2806, 2802, 2808, 2811, 2812)),
        new(new("ハシゴだんしゃく", "Baron Ladder"), new("うえのほう", "Upper Upping"),
            new("二階も地下も、どうぞ。手すりはじまんです。", "Do see the attic and the cellar. Mind the stairs."), 108, 1, 45,
            [(1010012, 40), (2010152, 40), (4010412, 38)], new(101, 102, 0, 2806, 2807, 2809, 2801, 2802, 2802, 2827, 2810, 2811)
            {
                Floors = (new(103, 104, 1, 2800, 2807, 2805, 2829, 2812), new(105, 106, 0, 2825, 2821, 2824, 2824, 2828)),
            }),
        new(new("ねぶくろ", "Bedroll"), new("そのへん", "Hereabouts"),
            new("家はない。空がやねです。", "No house. The sky is a very good roof."), 104, 0, 6,
            [(3010331, 6), (3010321, 5)], null),
        new(new("まんぷく", "Brimful"), new("ぎゅうぎゅう町", "Chockablock"),
            new("チケットは、もうポケットに入りません。", "No tickets, thanks. My pockets are full."), 102, 2, 29,
            [(1010021, 28), (4010421, 26), (2010161, 25)], new(101, 102, 1, 2825, 2807, 2824, 2824, 2829, 2817))
        {
            IsAlwaysFull = true,
        },
        new(new("しおり", "Dogear"), new("とちゅうの町", "Halfway"),
            new("いま、いいところなんです。", "Hush. I've just got to the good bit."), 105, 0, 16,
            [(4010411, 16), (5010511, 14)], new(101, 104, 1, 2807, 2802, 2805, 2808, 2812)),
        new(new("やかん係", "Kettlewatch"), new("ゆげの里", "Simmerton"),
            new("見ていると、わかないんです。", "It hasn't boiled yet. I'm keeping an eye on it."), 111, 1, 19,
            [(2010151, 20), (1010011, 17)], new(103, 102, 1, 2809, 2819, 2803, 2817, 2810)),
        new(new("かさのホネ", "Brolly"), new("ひるから雨", "Drizzlewick"),
            new("雨の日だけ、ひらいています。", "Open on rainy days only."), 110, 2, 11,
            [(2010161, 12), (3010321, 9)], new(105, 106, 0, 2820, 2828, 2822, 2830, 2823)),
        new(new("どんぐり銀行", "Acorn Bank"), new("うめたところ", "Buried Somewhere"),
            new("あずかったものは、春に芽が出ます。", "All deposits come up in spring."), 106, 0, 33,
            [(3010322, 32), (4010411, 29), (1010021, 30)], new(103, 104, 0, 2818, 2819, 2803, 2808, 2826)),
        new(new("ビー玉", "Marble"), new("たんすのした", "Underdresser"),
            new("ころがっていたら、ここにいました。", "I rolled here and rather liked it."), 302, 1, 4,
            [(4010421, 4)], new(105, 102, 0, 2800, 2803, 2829, 2811)),
        new(new("おひるの鐘", "Noonbell"), new("十二時ちょうど", "Twelve Sharp"),
            new("一日一回、はたらきます。", "I work once a day, loudly."), 107, 2, 22,
            [(3010331, 22), (1010012, 20), (5010521, 18)], new(101, 106, 2, 2800, 2827, 2802, 2805, 2810)),
        new(new("ミス・マッチ", "Miss Match"), new("ちぐはぐ横丁", "Oddsock Alley"),
            new("いすは、ぜんぶちがうのがすき。", "No two of my chairs have ever met."), 103, 1, 25,
            [(1010012, 25), (2010161, 23), (5010511, 21)], new(103, 106, 1, 2801, 2802, 2803, 2822, 2805, 2823)),
        new(new("こなゆき", "Sifter"), new("ふるい峠", "Flour Pass"),
            new("白いのは、雪ではありません。", "That isn't snow. Wipe your feet."), 112, 0, 9,
            [(1010021, 10), (2010151, 7)], new(101, 102, 0, 2825, 2801, 2824, 2824, 2802)),
        new(new("よふかし", "Nightcap"), new("あと五分", "Five More Minutes"),
            new("おはようは、夕方に言います。", "I say good morning at about six in the evening."), 108, 2, 37,
            [(5010512, 36), (5010521, 34), (4010412, 33)], new(105, 104, 2, 2800, 2805, 2805, 2827, 2812)),
        new(new("けしゴム", "Rubbings"), new("かきなおし村", "Second Draft"),
            new("まちがえても、だいじょうぶ。", "Mistakes welcome. I live on them."), 105, 1, 13,
            [(3010321, 13), (4010411, 12)], new(101, 104, 0, 2807, 2801, 2802, 2808, 2811)),
        new(new("いかりのマリー", "Anchor Annie"), new("うごかぬ入り江", "Stayput Cove"),
            new("ひっこしは、考えていません。", "I have no plans to move."), 107, 0, 28,
            [(2010152, 28), (2010161, 26), (3010331, 22)], new(105, 106, 0, 2820, 2821, 2822, 2828, 2823)),
        new(new("まめでんきゅう", "Pilot Light"), new("ほんのり台", "Glimmer End"),
            new("小さいけれど、ついてます。", "Small, but on."), 101, 2, 2,
            [(4010411, 2)], new(103, 102, 2, 2818, 2805, 2803, 2826)),
        new(new("ジャムのふた", "Jamlid"), new("あかずの棚", "Top Shelf"),
            new("かたいのは、さいしょだけ。", "I'm only difficult at first."), 106, 1, 18,
            [(1010011, 19), (5010511, 16), (3010321, 15)], new(101, 102, 1, 2825, 2819, 2803, 2817, 2811)),
    ];

    /// <summary>Gives each an account who has none yet.</summary>
    public static void Settle(World world)
    {
        for (int number = 1; number <= all.Length; number++)
        {
            if (world.Accounts.Any(a => a.resident == number)) continue;
            var account = world.Create("");
            account.resident = number;
            account.last_access_utime = TimeSupervision.GetUnixTime() - world.Chance.Next(24 * 60 * 60);
        }
    }

    /// <summary>None for a player.</summary>
    public static Resident? Who(Account account) => account.IsResident ? all[account.resident - 1] : null;

    /// <summary>Lets the residents think of a player who is there again.</summary>
    public static void Remember(Call call)
    {
        long absence = call.Time - call.Account.remembered_utime;
        if (absence < Pause) return;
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
