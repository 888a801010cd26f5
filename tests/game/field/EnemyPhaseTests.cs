/*
 * Passes turns of the running game while the hero rests, and checks where enemies walk, how long
 * statuses hold them, what poison and fire leave, who takes a status and when a hole lets a
 * monster out. The constructor loads the monsters first, because Place here only sets an enemy and
 * marks its hex. The tests then read positions, life and statuses from the controllers.
 */
using static Quorel.CAddStatusData;

namespace Quorel.Tests.Game;

/// <summary>Enemies on a board of the running game, while the hero does nothing.</summary>
public sealed class EnemyPhaseTests : FightTest
{
    private const int Thimble = 1001, Lantern = 3001, Purse = 4001, Boss = 5001, Hole = 6001;

    public EnemyPhaseTests() => Load(Thimble, Lantern, Purse, Boss, Hole);

    private static FieldEnemyManager Enemies => Game.mEnemyManager;

    [Fact]
    public void EachComesAsNearAsItsSkillNeedsAndKeepsItsOwnHex()
    {
        // This query runs only when the ToList below reads it. TakeLast goes through its whole
        // source before it yields, so the three hexes are chosen before the first enemy takes one.
        var far = Board.mListHexController.Where(static h => h.TryEnemyCanMove()).TakeLast(3).Select(static h => h.GetHexId());
        int[] monsters = [Thimble, Lantern, Thimble];
        var enemies = far.Zip(monsters, Place).ToList();

        for (int phase = 0; phase < 8; phase++) PassTurn();

        Assert.Equal(3, enemies.Select(static e => e.mHexId).Distinct().Count());
        Assert.All(enemies, static e => Assert.True(Board.IsEnemy(e.mHexId)));
        Assert.All(enemies, static e => Assert.Equal(e.GetEnemyId() == Thimble ? 1 : 2, DistanceToHero(e)));
        Assert.True(Hero.GetHp() < Hero.GetMaxHp());
    }

    [Fact]
    public void WhoSleepsOrIsHeldStays()
    {
        int hex = Board.mListHexController.FindLast(static h => h.TryEnemyCanMove())!.GetHexId();
        var enemy = Place(hex, Thimble);

        // A sleep with a count of 2 covers both turns that follow. NO_MOVE with the same count,
        // further down, holds for one turn and lets the enemy walk in the second.
        enemy.CheckAddStatus(ADD_STATUS.SLEEP, 100, 0, 2);
        PassTurn();
        PassTurn();
        Assert.Equal(hex, enemy.mHexId);
        // Its last turn is over before the enemy sets out.
        enemy.CheckAddStatus(ADD_STATUS.NO_MOVE, 100, 0, 2);
        PassTurn();
        Assert.Equal(hex, enemy.mHexId);
        PassTurn();
        Assert.NotEqual(hex, enemy.mHexId);
        Assert.Empty(enemy.mListAddStatus);
    }

    [Fact]
    public void NeitherPoisonNorFireTakesTheLastHitPoint()
    {
        int hex = Board.mListHexController.FindLast(static h => h.TryEnemyCanMove())!.GetHexId();
        ADD_STATUS[] statuses = [ADD_STATUS.POISON, ADD_STATUS.BURNED, ADD_STATUS.HUMMING];
        Hero.mFieldPlayerParameter.mHp = 2;
        Hero.CheckAddStatus(ADD_STATUS.POISON, 100, 50, 2);
        // ToList places the enemies once; without it, each later use of the query would place
        // three more.
        var enemies = statuses.Select(status =>
        {
            var enemy = Place(hex, Thimble);
            enemy.SetRules();
            enemy.mHp = 2;
            enemy.CheckAddStatus(status, 100, 200, 2);
            return enemy;
        }).ToList();

        PassTurn();

        Assert.Equal([1, 1, enemies[2].GetMaxHp()], enemies.Select(static e => e.mHp));
        Assert.Equal(1, Hero.GetHp());
    }

    [Fact]
    public void SomeStatusesCantBeGivenToEverybody()
    {
        int hex = Board.mListHexController.FindLast(static h => h.TryEnemyCanMove())!.GetHexId();
        (int Monster, ADD_STATUS Status, int Chance, bool Takes)[] cases =
        [
            (Thimble, ADD_STATUS.SLEEP, 100, true), (Thimble, ADD_STATUS.SLEEP, 0, false),
            (Boss, ADD_STATUS.SLEEP, 100, false), (Boss, ADD_STATUS.ATTACK_DOWN, 100, true),
            (Thimble, ADD_STATUS.PERCENT_DAMAGE, 100, true), (Boss, ADD_STATUS.PERCENT_DAMAGE, 100, false),
            (Hole, ADD_STATUS.ATTACK_DOWN, 100, false),
        ];

        // Each case is played and copied with the outcome in Takes, so one comparison shows every
        // case that differs. The Boss refuses SLEEP and PERCENT_DAMAGE even at a chance of 100 but
        // takes ATTACK_DOWN; the Hole refuses that too.
        Assert.Equal(cases, cases.Select(c =>
        {
            var enemy = Place(hex, c.Monster);
            enemy.CheckAddStatus(c.Status, c.Chance, 0, 2);
            return c with { Takes = enemy.IsAddStatus(c.Status) };
        }).ToList());
    }

    /// <summary>Neither after its last turn nor onto a full board.</summary>
    [Theory]
    [InlineData(25, 0, 1)]
    [InlineData(3, 0, 0)]
    [InlineData(25, FieldEnemyManager.ENEMY_COUNT_MAX - 1, 0)]
    public void AHoleLetsOutAMonsterWhenItIsDue(int limit, int others, int hatched)
    {
        var rows = TableStore.Of(typeof(CMonsterGenerateData.SMonsterGenerateData)).Rows;
        // The hole is due in the fourth turn. A limit of 25 lets the monster out, a limit of 3 has
        // run out by then, and with one enemy fewer than the maximum beside it, the hole itself
        // fills the board.
        rows[1] = CMonsterGenerateData.GetData(1) with { mIntervalTurnCount = 4, mLimitTurnCount = limit };
        int hex = Board.mListHexController.FindLast(static h => h.TryEnemyCanMove())!.GetHexId();
        Place(hex, Hole);
        for (int i = 0; i < others; i++) Place(hex, Thimble).SetRules();

        // The count is checked before each turn, so a monster that comes out in one of the first
        // three is noticed.
        for (int phase = 1; phase <= 4; phase++)
        {
            Assert.Equal(1 + others, Enemies.mListEnemyAppearedController.Count);
            PassTurn();
        }

        Assert.Equal(1 + others + hatched, Enemies.mListEnemyAppearedController.Count);
        Assert.All(Enemies.mListEnemyAppearedController, static e => Assert.True(e.Object.IsActive));
    }

    private static FieldEnemyController Place(int hex, int monster)
    {
        var enemy = Enemies.SetEnemy(hex, monster, Board.GetHexPosition(hex)).Get<FieldEnemyController>()!;
        Board.SetFlagEnemy(hex, true);
        return enemy;
    }

    /// <summary>
    /// Tries ranges from 0 upwards and gives the first that reaches the enemy, 1 for a neighbour.
    /// First throws if none up to 49 does.
    /// </summary>
    private static int DistanceToHero(FieldEnemyController enemy) => Enumerable.Range(0, 50)
        .First(range => Board.IsTargetHexInRange(Hero.mHexIdAvatar, enemy.mHexId, range));
}
