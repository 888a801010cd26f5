using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>What the world's own monsters and spirits can do, performed on a board from beginning to end.</summary>
public sealed class RepertoireTests : DrawnBoardTest
{
    private const int WaterThimble = 1003, CoralSnail = 2001, WaterSnail = 2002, HoneyLantern = 3001, DarkLantern = 3002;
    private const int TrappedChest = 2;

    public RepertoireTests()
    {
        Change<CFieldTreasureBoxData.SFieldTreasureBoxData>(TrappedChest, static row => row with
        {
            mTreasureTrapProb = 0,
            mTreasureItemProb1 = 0,
            mTreasureItemProb2 = 0,
            mTreasureItemProb3 = 0,
            mTreasureItemProb4 = 0,
        });
        Begin("""
             x b c .
            * @ a ?
            """);
        Hero.mFieldPlayerParameter.mHp = Hero.mFieldPlayerParameter.mMaxHp = 10_000;
    }

    private static FieldTreeController Tree => Game.mTreeManager.mListTreeController[0];

    [Fact]
    public void ALanternHelpsAHeroWhoIsNearlyDoneOnce()
    {
        Place(HoneyLantern, 'a');
        Hero.mFieldPlayerParameter.mHp = 300;
        PassTurn();
        Assert.InRange(Hero.GetHp(), 1500, 2500);
        Assert.Equal(3, Hero.GetListAddStatusParam().Count);

        Hero.mFieldPlayerParameter.mHp = 300;
        PassTurn();
        Assert.InRange(Hero.GetHp(), 1, 300);
    }

    [Fact]
    public void ALanternHushesAHeroWhomSpiritsHaveHelped()
    {
        Place(DarkLantern, 'a');
        Hero.CheckAddStatus(ADD_STATUS.DEFENCE_UP, 100, 10, 99);
        PassTurnsUntil(static () => Hero.IsAddStatus(ADD_STATUS.SEALED));
    }

    [Fact]
    public void AThimbleMayPutOutItsNeighbourForGood()
    {
        Place(WaterThimble, 'a');
        var snail = Place(CoralSnail, 'c');
        snail.SetRules();
        snail.mHp = 1;
        PassTurnsUntil(static () => Enemies.Count == 1);
        Assert.False(Board.IsEnemy(At('c')));
    }

    [Fact]
    public void OneSnailNibblesATreeAndTheOtherWatersIt()
    {
        int whole = Tree.mHp;
        Place(CoralSnail, 'a');
        PassTurnsUntil(() => Tree.mHp == whole - 1);
        Game.mEnemyManager.ClearEnemies();
        Place(WaterSnail, 'a');
        PassTurnsUntil(() => Tree.mHp == whole);
    }

    [Fact]
    public void EverySkillOfEverySpiritComesToItsEndWithAllHitsShown()
    {
        const int Level = 5;
        Change<CMonsterData.SMonsterData>(CoralSnail, static row => row with { mHp = 10_000 });
        foreach (int spirit in TableStore.Of(typeof(CSpiritData.SSpiritData)).Rows.Keys)
        {
            foreach (var slot in (DefineSpirit.SPIRIT_SET_TYPE[])[DefineSpirit.SPIRIT_SET_TYPE.ASSAULT_01,
                DefineSpirit.SPIRIT_SET_TYPE.SUPPORT])
            {
                SpiritFunctions.LoadSkillAction(spirit, slot, Level);
                foreach (int skill in SpiritFunctions.GetArraySkillId(spirit, slot, Level).Where(static id => id > 0)) Perform(skill);
            }
        }
    }

    [Fact]
    public void AGustMayCostMoreManaThanThereIs()
    {
        const int Chimelle = 3010321;
        const DefineSpirit.SPIRIT_SET_TYPE Slot = DefineSpirit.SPIRIT_SET_TYPE.SUPPORT;
        SpiritFunctions.LoadSpiritResources(Chimelle, Slot);
        SpiritFunctions.LoadSkillAction(Chimelle, Slot, 1);
        RunUntil(static () => ResourceLoader.IsEndAll());
        ref var spirit = ref Hero.mFieldPlayerParameter.mArraySpirit[(int)Slot];
        (spirit.mSpiritId, spirit.mSkillLevel) = (Chimelle, 1);
        HashSet<(ADD_STATUS Status, int Mana)> seen = [];

        for (int use = 0; use < 40 && seen.Count < 3; use++)
        {
            Throw();
            Hero.mFieldPlayerParameter.mMana = 3;
            Hero.mFieldPlayerParameter.mTurnCount = 1;
            Hero.SetStateSkillTarget(Slot);
            Hero.UseSpiritSkill();
            seen.Add((Assert.Single(Hero.GetListAddStatusParam()).mAddStatus, Hero.mFieldPlayerParameter.mMana));
            RunUntil(PLAYER_STATE.DICE_IDLE);
        }

        Assert.Equal([(ADD_STATUS.DICE_SET_5, 0), (ADD_STATUS.DICE_PLUS, 0), (ADD_STATUS.DICE_DOUBLE, -2)], seen.Order());
    }

    [Fact]
    public void AnEmptyChestCostsOnlyTheTurn()
    {
        var chest = Board.GetHexController(At('x')).GetTreasureBoxController()!;
        Throw();
        Touch('x');
        Touch('x');
        RunUntil(PLAYER_STATE.DICE_IDLE);

        Assert.True(chest.IsOpened());
        Assert.Empty(Enemies);
    }

    private void Perform(int skill)
    {
        if (SpiritFunctions.GetSkillExtentEffectPath(skill) is { } area) EffectResourceManager.Load(area);
        Game.mEnemyManager.ClearEnemies();
        var enemy = Place(CoralSnail, 'a');
        enemy.SetRules();
        Throw();
        Hero.SetSkillTargetList(skill);
        Hero.SetStateSkillUse(skill);
        RunUntil(PLAYER_STATE.DICE_IDLE);

        var row = CActiveSkillData.GetData(skill);
        Assert.Equal((skill, 0, 0), (skill, Hero.mListDamage.Count, enemy.mListDamage.Count));
        if (row.mSkillTarget == (int)CSkillTargetData.SKILL_TARGET.PLAYER && row.mAddStatus1 != (int)ADD_STATUS.NORMAL)
            Assert.True(Hero.IsAddStatus((ADD_STATUS)row.mAddStatus1), $"Skill {skill} is over before it acts.");
        Hero.mFieldPlayerParameter.mTurnCount = 1;
    }

    private void PassTurnsUntil(Func<bool> condition)
    {
        for (int turn = 0; !condition(); turn++)
        {
            Assert.True(turn < 100, "It never happens.");
            Hero.mFieldPlayerParameter.mTurnCount = 1;
            PassTurn();
        }
    }
}
