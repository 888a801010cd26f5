using static Quorel.CAddStatusData;

namespace Quorel.Tests.Game;

/// <summary>Enemies on a board of the running game, while the hero does nothing.</summary>
public sealed class EnemyPhaseTests : FightTest
{
    private const int Thimble = 1001, Lantern = 3001, Purse = 4001, Hole = 6001;

    public EnemyPhaseTests() => Load(Thimble, Lantern, Purse, Hole);

    private static FieldEnemyManager Enemies => Game.mEnemyManager;

    [Fact]
    public void EachComesAsNearAsItsSkillNeedsAndKeepsItsOwnHex()
    {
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
    public void AHoleLetsOutAMonsterWhenItIsDue()
    {
        int hex = Board.mListHexController.FindLast(static h => h.TryEnemyCanMove())!.GetHexId();
        Place(hex, Hole);
        int interval = CMonsterGenerateData.GetData(1).mIntervalTurnCount;

        for (int phase = 1; phase <= interval; phase++)
        {
            Assert.Single(Enemies.mListEnemyAppearedController);
            PassTurn();
        }

        Assert.Equal(2, Enemies.mListEnemyAppearedController.Count);
        Assert.All(Enemies.mListEnemyAppearedController, static e => Assert.True(e.Object.IsActive));
    }

    private static FieldEnemyController Place(int hex, int monster)
    {
        var enemy = Enemies.SetEnemy(hex, monster, Board.GetHexPosition(hex)).Get<FieldEnemyController>()!;
        Board.SetFlagEnemy(hex, true);
        return enemy;
    }

    private static int DistanceToHero(FieldEnemyController enemy) => Enumerable.Range(0, 50)
        .First(range => Board.IsTargetHexInRange(Hero.mHexIdAvatar, enemy.mHexId, range));
}
