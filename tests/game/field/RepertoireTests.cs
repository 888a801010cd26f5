/*
 * Performs the skills of monsters and spirits on a small drawn board with one chest, x, and one
 * tree, the question mark. Monster tests place their actors and pass turns until the effect shows.
 * Spirit tests throw the dice, use a skill and run until the dice are idle again. The constructor
 * gives the hero enough life to last through many turns, and the turn count is set back to 1 where
 * turns are repeated.
 */
using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>What the world's own monsters and spirits can do, performed on a board from beginning to end.</summary>
public sealed class RepertoireTests : DrawnBoardTest
{
    private const int WaterThimble = 1003, CoralSnail = 2001, WaterSnail = 2002, HoneyLantern = 3001, DarkLantern = 3002, Hole = 6001;
    private const int TrappedChest = 2;
    private const DefineSpirit.SPIRIT_SET_TYPE Help = DefineSpirit.SPIRIT_SET_TYPE.SUPPORT;

    public RepertoireTests()
    {
        // With all chances at 0 the chest holds neither trap nor item, unless a test puts
        // something in.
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
        // To the 15 percent of her skill the elements add 10 at the most.
        Array.Fill(Hero.mFieldPlayerParameter.mArrayElementPower, 500);
        PassTurn();
        // 15 and 10 percent of 10,000 are 2,500, which may vary by a tenth: 2,250 to 2,750 on top
        // of the 300 he had.
        Assert.InRange(Hero.GetHp(), 300 + 2250, 300 + 2750);
        Assert.Equal(3, Hero.GetListAddStatusParam().Count);

        // He is as weak as before, but must gain nothing this time.
        Hero.mFieldPlayerParameter.mHp = 300;
        PassTurn();
        Assert.InRange(Hero.GetHp(), 1, 300);
    }

    [Fact]
    public void ALanternHushesAHeroWhomSpiritsHaveHelped()
    {
        Place(DarkLantern, 'a');
        Hero.CheckAddStatus(ADD_STATUS.DEFENCE_UP, 100, 10, 99);
        // The lantern may do something else first, so the test waits for the seal. The help lasts
        // 99 turns, so that it does not run out meanwhile.
        PassTurnsUntil(static () => Hero.IsAddStatus(ADD_STATUS.SEALED));
    }

    /// <summary>A hole is no monster, and stays whole.</summary>
    [Fact]
    public void AThimbleMayPutOutItsNeighbourForGood()
    {
        Change<CMonsterGenerateData.SMonsterGenerateData>(1, static row => row with { mLimitTurnCount = 0 });
        Place(WaterThimble, 'a');
        var hole = Place(Hole, 'b');
        var snail = Place(CoralSnail, 'c');
        snail.SetRules();
        snail.mHp = 1;
        // Of the three placed, the thimble and the hole remain. The next check makes sure that it
        // was the snail that went, and that its hex is free.
        PassTurnsUntil(static () => Enemies.Count == 2);
        Assert.Equal((false, hole.GetMaxHp()), (Board.IsEnemy(At('c')), hole.mHp));
    }

    [Fact]
    public void OneSnailNibblesATreeAndTheOtherMendsWhatIsHurt()
    {
        int whole = Tree.mHp;
        Place(CoralSnail, 'a');
        // One bite costs the tree a single point. That damage is left for the second half, in
        // which the other snail has both a tree and a neighbour to mend.
        PassTurnsUntil(() => Tree.mHp == whole - 1);
        Game.mEnemyManager.ClearEnemies();
        Place(WaterSnail, 'a');
        var hurt = Place(CoralSnail, 'c');
        hurt.SetRules();
        hurt.mHp = 1;
        PassTurnsUntil(() => Tree.mHp == whole && hurt.mHp > 1);
    }

    [Fact]
    public void EverySkillOfEverySpiritComesToItsEndWithAllHitsShown()
    {
        const int Level = 5;
        // The snail has to outlast the strongest skill, because its statuses and hits are looked
        // at afterwards.
        Change<CMonsterData.SMonsterData>(CoralSnail, static row => row with { mHp = 10_000 });
        foreach (int spirit in TableStore.Of(typeof(CSpiritData.SSpiritData)).Rows.Keys)
        {
            foreach (var slot in (DefineSpirit.SPIRIT_SET_TYPE[])[DefineSpirit.SPIRIT_SET_TYPE.ASSAULT_01,
                DefineSpirit.SPIRIT_SET_TYPE.SUPPORT])
            {
                SpiritFunctions.LoadSkillAction(spirit, slot, Level);
                // Ids of 0 or less are empty places in the array.
                foreach (int skill in SpiritFunctions.GetArraySkillId(spirit, slot, Level).Where(static id => id > 0)) Perform(skill);
            }
        }
    }

    [Fact]
    public void AGustMayCostMoreManaThanThereIs()
    {
        TakeChimelle();
        HashSet<(ADD_STATUS Status, int Power, int Mana)> seen = [];

        // Chance picks one of three outcomes, so the gust is repeated until all have been seen, at
        // most 40 times.
        for (int use = 0; use < 40 && seen.Count < 3; use++)
        {
            Throw();
            // Mana is set again for each use, so that what is left tells the cost: 0 means that 3
            // were spent, -2 that 5 were.
            Hero.mFieldPlayerParameter.mMana = 3;
            Hero.mFieldPlayerParameter.mTurnCount = 1;
            Hero.SetStateSkillTarget(Help);
            Hero.UseSpiritSkill();
            var status = Assert.Single(Hero.GetListAddStatusParam());
            seen.Add((status.mAddStatus, status.mPower, Hero.mFieldPlayerParameter.mMana));
            RunUntil(PLAYER_STATE.DICE_IDLE);
        }

        // A set has no order of its own; sorting goes by the value of the status first.
        Assert.Equal([(ADD_STATUS.DICE_SET_5, 0, 0), (ADD_STATUS.DICE_PLUS, 3, 0), (ADD_STATUS.DICE_DOUBLE, 0, -2)], seen.Order());
    }

    [Fact]
    public void ASpiritIsCalledForManaByAHeroWhoCanSpeak()
    {
        TakeChimelle();
        var menu = Hero.mUIFieldMenuController;
        menu.SetSpiritParam(Hero.mFieldPlayerParameter.mArraySpirit);
        (int Mana, ADD_STATUS Status, bool CanCall)[] cases =
            [(3, ADD_STATUS.NORMAL, true), (2, ADD_STATUS.NORMAL, false), (9, ADD_STATUS.SEALED, false), (9, ADD_STATUS.KUACKA, false)];

        // Each case is copied with what the button really allows, so the comparison fails only
        // where CanCall differs.
        Assert.Equal(cases, cases.Select(c =>
        {
            menu.SetMana(c.Mana);
            if (c.Status != ADD_STATUS.NORMAL) Hero.CheckAddStatus(c.Status, 100, 0, 1);
            Throw();
            Host.Run(0.1f);
            bool canCall = menu.Object.Get<UIButtonController>("Controller/Support/Button_Sprite")!.IsInteractable();
            // The status was given for one turn, and ends here before the next case.
            PassTurn();
            return c with { CanCall = canCall };
        }).ToList());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void ChestsAndTreesGiveWhatTheyHoldForATurn(int chance)
    {
        const int Crane = 7001;
        // The board is already built, so the chest's own data is changed here, not the table.
        var chest = Board.GetHexController(At('x')).GetTreasureBoxController()!;
        (chest.mTreasureBoxData.mTreasureItemId1, chest.mTreasureBoxData.mTreasureItemProb1) = (Crane, chance);
        Change<CFieldTreeItemData.SFieldTreeItemData>(Tree.mTreeData.mTreeItemId, row =>
            row with { mDropItemId1 = Crane, mDropItemRate1 = chance, mDropItemRate2 = 0, mDropItemRate3 = 0 });
        (Tree.mIsMonster, Tree.mHp) = (false, 1);
        foreach (char thing in "x?")
        {
            Hero.mDiceController.SetNextDice6();
            Throw();
            // A touch may only bring the hero part of the way, so he touches the thing again for
            // as long as he can still move.
            while (State == PLAYER_STATE.MOVE_IDLE)
            {
                Touch(thing);
                RunUntil(static () => State != PLAYER_STATE.MOVE_AVATAR);
            }
            RunUntil(PLAYER_STATE.DICE_IDLE);
        }

        Assert.True(chest.IsOpened());
        Assert.Empty(Enemies);
        var hero = Hero.mFieldPlayerParameter;
        // The chest and the tree give one item each or none: 100 / 50 = 2, 0 / 50 = 0.
        Assert.Equal((1, 1, chance / 50), (hero.mTreasureBoxCount, hero.mTreeCount, hero.mListItemId.Count));
    }

    private void TakeChimelle()
    {
        const int Chimelle = 3010321, Level = 5;
        SpiritFunctions.LoadSpiritResources(Chimelle, Help);
        SpiritFunctions.LoadSkillAction(Chimelle, Help, Level);
        RunUntil(static () => ResourceLoader.IsEndAll());
        // The ref changes the entry in the hero's array. The resources are loaded by now, so the
        // spirit can be used at once.
        ref var spirit = ref Hero.mFieldPlayerParameter.mArraySpirit[(int)Help];
        (spirit.mSpiritId, spirit.mSkillLevel) = (Chimelle, Level);
    }

    /// <summary>
    /// Uses one skill on a fresh snail beside the hero and checks what it leaves behind. The
    /// skill's number stands on both sides of the comparisons just to appear in the message when
    /// one fails.
    /// </summary>
    private void Perform(int skill)
    {
        if (SpiritFunctions.GetSkillExtentEffectPath(skill) is { } area) EffectResourceManager.Load(area);
        Game.mEnemyManager.ClearEnemies();
        var enemy = Place(CoralSnail, 'a');
        enemy.SetRules();
        var row = CActiveSkillData.GetData(skill);
        // A skill that lifts bad or good statuses gets one to lift. At 99 turns it cannot run out
        // by itself, so its absence afterwards is the skill's work.
        if (row.mIsContradictBad) Hero.CheckAddStatus(ADD_STATUS.DEFENCE_DOWN, 100, 10, 99);
        if (row.mIsContradictGood) enemy.CheckAddStatus(ADD_STATUS.DEFENCE_UP, 100, 10, 99);
        int tree = Tree.mHp;
        Throw();
        // The targets must be chosen before the skill is used.
        Hero.SetSkillTargetList(skill);
        Hero.SetStateSkillUse(skill);
        RunUntil(PLAYER_STATE.DICE_IDLE);

        Assert.Equal((skill, false, false), (skill, Hero.IsAddStatus(ADD_STATUS.DEFENCE_DOWN), enemy.IsAddStatus(ADD_STATUS.DEFENCE_UP)));
        // An empty list on both sides means that no hit is still waiting to be shown.
        Assert.Equal((skill, 0, 0), (skill, Hero.mListDamage.Count, enemy.mListDamage.Count));
        // A skill aimed at enemies must not hurt the tree.
        if (row.mSkillTarget == (int)CSkillTargetData.SKILL_TARGET.ENEMY) Assert.Equal((skill, tree), (skill, Tree.mHp));
        if (row.mSkillTarget == (int)CSkillTargetData.SKILL_TARGET.PLAYER && row.mAddStatus1 != (int)ADD_STATUS.NORMAL)
            Assert.True(Hero.IsAddStatus((ADD_STATUS)row.mAddStatus1), $"Skill {skill} is over before it acts.");
        Hero.mFieldPlayerParameter.mTurnCount = 1;
    }

    private void PassTurnsUntil(Func<bool> condition)
    {
        // The condition is checked before the first turn, so none may pass at all; after 100 turns
        // in vain the test fails instead of running on.
        for (int turn = 0; !condition(); turn++)
        {
            Assert.True(turn < 100, "It never happens.");
            Hero.mFieldPlayerParameter.mTurnCount = 1;
            PassTurn();
        }
    }
}
