/*
 * Checks, on a drawn board of the running game, how much life a blow takes from an enemy, which of
 * his blows the hero uses, and when a hit enemy calls another onto the board. The constructor sets
 * the board out for each test, up to the waiting die. The tests then change table rows, place
 * enemies on lettered hexes and call the fight methods directly, reading life and the list of
 * enemies afterwards.
 */
using static Quorel.CAddStatusData;
using static Quorel.CElementData;

namespace Quorel.Tests.Game;

/// <summary>What a blow takes from an enemy, and whom it calls for help.</summary>
public sealed class EnemyDamageTests : DrawnBoardTest
{
    /// <summary>
    /// Thimble is a key of the monster table, Blow of the hero's skills and Prick of the monsters'
    /// skills. Life lies far above the strongest blow expected, 660.
    /// </summary>
    private const int Thimble = 1001, Blow = 1, Prick = 10010, Life = 10000;

    public EnemyDamageTests() => Begin("@ . a b c . *");

    /// <summary>A strength of 200, give or take a tenth, meets a defence of 100.</summary>
    [Theory]
    [InlineData("plain", ELEMENT.WATER, 80, 120)]
    [InlineData("plain", ELEMENT.WIND, 64, 96)]
    [InlineData("plain", ELEMENT.FIRE, 192, 288)]
    [InlineData("direct", ELEMENT.WATER, 180, 220)]
    [InlineData("critical", ELEMENT.FIRE, 540, 660)]
    [InlineData("duck", ELEMENT.FIRE, 1, 1)]
    [InlineData("monster", ELEMENT.WIND, 100, 140)]
    [InlineData("monster", ELEMENT.FIRE, 120, 200)]
    public void ElementsAndDefenceDecideWhatABlowTakes(string kind, ELEMENT element, int least, int most)
    {
        Change<CMonsterData.SMonsterData>(Thimble, static row => row with { mHp = Life, mDef = 400, mElement = (int)ELEMENT.WIND });
        Change<CMonsterSkillData.SMonsterSkillData>(Prick, row =>
            row with { mElement = (int)element, mPower = 100, mAccuracy = 100, mCritical = 0 });
        Change<CActiveSkillData.SActiveSkillData>(Blow, row => row with
        {
            mElement = (int)element,
            mPower = 100,
            mAccuracy = 100,
            mCritical = kind == "critical" ? 100 : 0,
            mIsDirect = kind == "direct",
        });
        var enemy = Place(Thimble, 'a');
        // The sleep starts with a count of 9. After the blows its entry must still be in the list,
        // but with a count of 0.
        enemy.CheckAddStatus(ADD_STATUS.SLEEP, 100, 0, 9);
        var taken = new List<int>();

        for (int i = 0; i < 300; i++)
        {
            enemy.mHp = Life;
            enemy.Attacked(kind == "monster" ? Prick : Blow, kind == "monster", 400, -1, is_kuacka: kind == "duck", is_minigame_01: false);
            taken.Add(Life - enemy.mHp);
        }

        // The 300 blows must come close to both ends of the range, not merely stay inside it. For
        // plain water, 180 to 220 less 100 gives 80 to 120, so the smallest loss must lie in 78 to
        // 84 and the largest in 116 to 120.
        Assert.InRange(taken.Min(), least - 2, least + 4);
        Assert.InRange(taken.Max(), most - 4, most);
        Assert.Equal(0, Assert.Single(enemy.mListAddStatus).mCount);
    }

    /// <summary>The blow in question has no power here: any other would hurt.</summary>
    [Fact]
    public void StepsThatAreLeftAndWhatHelpsTheHeroChooseHisBlow()
    {
        var enemy = Place(Thimble, 'a');
        enemy.SetRules();
        (int Steps, ADD_STATUS Help, int Blow)[] cases =
            [(1, ADD_STATUS.NORMAL, 1), (4, ADD_STATUS.NORMAL, 4), (2, ADD_STATUS.ATTACK_UP, 12), (6, ADD_STATUS.FIRE_WEAPON, 26)];
        foreach (var (steps, help, blow) in cases)
        {
            Change<CActiveSkillData.SActiveSkillData>(blow, static row => row with { mPower = 0, mAccuracy = 100 });
            if (help != ADD_STATUS.NORMAL) Hero.CheckAddStatus(help, 100, 10, 1);
            Throw();
            // Overwrites the number thrown, so that the case alone sets the steps left. The blow
            // expected is the steps, plus 10 under ATTACK_UP or 20 under FIRE_WEAPON: 2 steps give
            // 12, 6 steps give 26.
            Hero.mActionPoint = steps;
            Hero.mListSkillTargetHex.Add(enemy.mHexId);

            Hero.UseNormalAttackEnemySkill();

            Assert.Equal((blow, enemy.GetMaxHp()), (blow, enemy.mHp));
            RunUntil(FieldPlayerManager.PLAYER_STATE.DICE_IDLE);
        }
    }

    [Fact]
    [Provokes("monsters/purse", "a monster has no rules")]
    public void WhoIsHitCallsOthersAsOftenAsItMay()
    {
        Change<CMonsterData.SMonsterData>(Thimble, static row => row with
        {
            mIsDivision = true,
            mDivisionProb = 100,
            mDivisionMonsterId1 = 4001,
            mDivisionMonsterProb1 = 100,
            mDivisionLimitCount = 1,
        });
        var enemy = Place(Thimble, 'b');

        // Division is certain but limited to one call, so the second hit must bring nobody.
        for (int hit = 0; hit < 2; hit++) Hit();

        Assert.Equal([Thimble, 4001], Enemies.Select(static e => e.GetEnemyId()));
        int hex = Enemies[1].mHexId;
        Assert.True(Board.IsEnemy(hex) && Board.GetListNeighbors(At('b')).Contains(hex));
        Assert.Equal(Board.GetHexPosition(hex), Enemies[1].Object.Position);

        // Nobody comes to a full board.
        while (Enemies.Count < FieldEnemyManager.ENEMY_COUNT_MAX) enemy = Place(Thimble, 'b');
        // The loop left the newest Thimble in the variable. It has not called anybody yet, so the
        // full board, not its limit of one, is what keeps others away.
        Hit();
        Assert.Equal(FieldEnemyManager.ENEMY_COUNT_MAX, Enemies.Count);

        void Hit()
        {
            enemy.HpDamaged(1);
            enemy.StartDamageAnimation();
            Host.Run(2);
        }
    }
}
