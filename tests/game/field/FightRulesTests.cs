/*
 * Checks the arithmetic of blows and statuses on objects built by hand, with no scene or running
 * game. Two theories fill a PendingHits and look at the amounts and misses it keeps; the other two
 * work on a plain list of statuses. Skill and Read build the input, and the lists are compared as
 * text, so that a failing row shows the whole result.
 */
using static Quorel.CAddStatusData;

namespace Quorel.Tests.Game;

public sealed class FightRulesTests
{
    /// <summary>
    /// The quotient is rounded toward zero and the last hit takes the rest: 10 over three hits is
    /// 3, 3 and 10 - 6 = 4. At accuracy 0 a harmful blow of several hits still lands its last one,
    /// while a single hit or a healing one (negative total) may miss altogether.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 100, "3 3 4")]
    [InlineData(3, 1, 100, "0 0 1")]
    [InlineData(3, -10, 100, "-3 -3 -4")]
    [InlineData(3, 10, 0, "miss miss 4")] // of several blows the last one lands
    [InlineData(1, 10, 0, "miss")]
    [InlineData(3, -10, 0, "miss miss miss")]
    public void ABlowIsSpreadOverItsHits(int count, int total, int accuracy, string expected)
    {
        var hits = new PendingHits();
        int tries = 0;

        var (sum, hasMissed) = hits.Strike(Skill(count, accuracy), total, is_critical: false, (_, _, _, _) => tries++);

        Assert.Equal(expected, string.Join(' ', hits.Amounts.Zip(hits.Misses, static (a, m) => m ? "miss" : $"{a}")));
        Assert.Equal(hits.Amounts.Sum(), sum);
        Assert.Equal(hits.Misses.Contains(true), hasMissed);
        // The callback runs once for a hit that lands, not for a miss. The skill lists two
        // statuses, so the entry with number 0 must not reach it, or the count would double.
        Assert.Equal(hits.Misses.Count(static m => !m), tries);
    }

    /// <summary>
    /// DANGER takes 80 down to 25, hence 55, and takes nothing from 20. PERCENT_DAMAGE takes 50
    /// percent of the 80 that are left, but spares the last point. KILLED takes the full 100, not
    /// just the 80. Null means that the status has no say.
    /// </summary>
    [Theory]
    [InlineData(ADD_STATUS.DANGER, 0, 80, 55)]
    [InlineData(ADD_STATUS.DANGER, 0, 20, 0)]
    [InlineData(ADD_STATUS.PERCENT_DAMAGE, 50, 80, 40)]
    [InlineData(ADD_STATUS.PERCENT_DAMAGE, 100, 1, 0)]
    [InlineData(ADD_STATUS.KILLED, 0, 80, 100)]
    [InlineData(ADD_STATUS.POISON, 50, 80, null)]
    public void SomeStatusesDecideWhatABlowTakes(ADD_STATUS status, int power, int hp, int? expected)
    {
        var hits = new PendingHits();
        hits.Add(7);
        List<FieldCharacterAddStatusParameter> statuses = [new() { mAddStatus = status, mPower = power }];

        Assert.Equal(expected, hits.TakeByStatus(statuses, hp, 100, may_be_killed: true));

        // A deciding status overwrites the 7 and is used up; otherwise both stay as they were.
        Assert.Equal(expected ?? 7, hits.Amounts[0]);
        Assert.Equal(expected is null ? 1 : 0, statuses.Count);
    }

    /// <summary>
    /// A status driven out stays in the list with count 0, and for the same status the higher count
    /// wins.
    /// </summary>
    [Theory]
    [InlineData("HUMMING:5", "POISON:3", "HUMMING:0")] // they only cancel each other
    [InlineData("POISON:2 BURNED:2", "HUMMING:3", "POISON:0 BURNED:0")]
    [InlineData("WATER_DOWN:2 ATTACK_UP:2", "FIRE_UP:3", "WATER_DOWN:0 ATTACK_UP:2 FIRE_UP:3")]
    [InlineData("ATTACK_DOWN:1", "ATTACK_DOWN:2", "ATTACK_DOWN:2")]
    [InlineData("ATTACK_UP:3", "ATTACK_UP:2", "ATTACK_UP:3")]
    [InlineData("ZOMBIE:2", "KUACKA:3", "ZOMBIE:0 KUACKA:3")]
    [InlineData("DICE_SET_1:1 SLEEP:1", "DICE_16:1", "DICE_SET_1:0 SLEEP:1 DICE_16:1")]
    public void AStatusDrivesOutItsRivals(string held, string given, string expected)
    {
        var statuses = held.Split(' ').Select(Read).ToList();
        var status = Read(given);

        statuses.Give(status.mAddStatus, 10, status.mCount, FieldStatuses.Rivals.DICE);

        Assert.Equal(expected, string.Join(' ', statuses.Select(static s => $"{s.mAddStatus}:{s.mCount}")));
    }

    /// <summary>
    /// Each step cuts off fractions, yet both orders agree: 101 to 50 to 75, or 101 to 151 to 75.
    /// POISON is not among the statuses asked for and has no effect.
    /// </summary>
    [Theory]
    [InlineData("TIRED_NORMAL ATTACK_UP", 75)]
    [InlineData("ATTACK_UP TIRED_NORMAL", 75)]
    [InlineData("ATTACK_DOWN POISON", 50)]
    public void StatusesChangeAPowerOneAfterTheOther(string held, int expected)
    {
        var statuses = held.Split(' ').Select(static s => Read(s + ":1") with { mPower = 50 }).ToList();

        Assert.Equal(expected, statuses.Apply(101, ADD_STATUS.ATTACK_UP, ADD_STATUS.ATTACK_DOWN));
    }

    private static FieldSkill Skill(int hits, int accuracy) =>
        new(0, 100, accuracy, 0, hits) { Statuses = [((int)ADD_STATUS.SLEEP, 100, 0, 1), (0, 100, 0, 1)] };

    private static FieldCharacterAddStatusParameter Read(string text) =>
        new() { mAddStatus = Enum.Parse<ADD_STATUS>(text.Split(':')[0]), mCount = int.Parse(text.Split(':')[1]), mPower = 10 };
}
