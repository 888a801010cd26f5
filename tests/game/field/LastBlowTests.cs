/*
 * Brings a monster with one hit point to its end, by the hero's own peck or by a skill, and checks
 * that nothing of it remains. The constructor changes the tables and draws the board, so each case
 * starts with the hero beside hex a and with the monsters it places itself.
 */
using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>Whoever loses his last hit point is gone, and leaves his hex to others.</summary>
public sealed class LastBlowTests : DrawnBoardTest
{
    private const int Thimble = 1001, Dew = 10002;

    public LastBlowTests()
    {
        // Without sure hits the monster could survive by chance. The drop is made certain as well,
        // so that the exact reward can be checked.
        foreach (int blow in (int[])[1, 6, 11, 16, 21, 26])
            Change<CActiveSkillData.SActiveSkillData>(blow, static row => row with { mAccuracy = 100 });
        Change<CMonsterItemData.SMonsterItemData>(Thimble, static row => row with { mDropItemId1 = Dew, mDropItemRate1 = 100 });
        Begin(". @ a b c d e *");
    }

    [Theory]
    [InlineData(1, ADD_STATUS.NORMAL)]
    [InlineData(6, ADD_STATUS.NORMAL)]
    [InlineData(1, ADD_STATUS.ATTACK_UP)]
    [InlineData(6, ADD_STATUS.ATTACK_UP)]
    [InlineData(1, ADD_STATUS.FIRE_WEAPON)]
    [InlineData(6, ADD_STATUS.FIRE_WEAPON)]
    public void APeckTakesItAtOnceWhateverHelpsTheDuck(int steps, ADD_STATUS help)
    {
        Hero.CheckAddStatus(ADD_STATUS.KUACKA, 100, 0, 9);
        // NORMAL stands for a duck without help.
        if (help != ADD_STATUS.NORMAL) Hero.CheckAddStatus(help, 100, 20, 9);
        Hero.CreateAddStatusObject();
        // The hex is next to the hero, so a one just reaches it and a six leaves steps over; one
        // peck must do in both cases.
        Place(Thimble, 'a').mHp = 1;
        if (steps == 1) Hero.mDiceController.SetNextDice1();
        else Hero.mDiceController.SetNextDice6();

        Throw();
        Touch('a');
        Touch('a');
        RunUntil(PLAYER_STATE.PHASE_END);

        AssertNobodyIsLeft();
        var hero = Hero.mFieldPlayerParameter;
        var row = CMonsterData.GetData(Thimble);
        Assert.Equal((row.mMoney, row.mExp, 1, Dew),
            (hero.mGoldGained, hero.mExpGained, hero.mDictionaryDefeatEnemy[Thimble], Assert.Single(hero.mListItemId)));
    }

    /// <summary>A blow of one or three hits, of which some are still to be seen when the enemies have their turn.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 1)]
    [InlineData(6, 0)]
    [InlineData(6, 1)]
    public void TheDeadNeitherWalkNorRecover(int blow, int seen)
    {
        var enemy = Place(Thimble, 'd');
        // If the dead still had a turn, the poison would act in it.
        enemy.CheckAddStatus(ADD_STATUS.POISON, 100, 10, 3);
        enemy.mHp = 1;
        enemy.AttackedByActiveSkill(blow, 100, -1, is_kuacka: false, is_minigame_01: false);
        for (int i = 0; i < seen; i++)
        {
            enemy.StartDamageAnimation();
            enemy.CreateDamagePop();
        }

        PassTurn();

        AssertNobodyIsLeft();
    }

    /// <summary>
    /// The list of enemies and the flags on the hexes are kept apart, and a flag left behind would
    /// block a hex on which nobody stands.
    /// </summary>
    private static void AssertNobodyIsLeft()
    {
        Assert.Empty(Enemies);
        Assert.DoesNotContain(Board.mListHexController, static hex => hex.mIsEnemy);
    }
}
