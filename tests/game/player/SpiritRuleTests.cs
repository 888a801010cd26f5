/*
 * Pins down the arithmetic of SpiritFunctions, SpiritForecast and SpiritSorter with a small set of
 * made-up master data. The constructor lays down the spirits, ranks and experience steps that the
 * tests share, and a test adds with Rows whatever else it needs before it calls the rules. The
 * numbers are chosen so that a result shows which row, rate or rounding produced it. Cases with
 * bad data expect a fallback value such as -1, null or zeros, and often a reported error as well.
 */
using static Quorel.CElementData.ELEMENT;
using static Quorel.DefineSpirit;

namespace Quorel.Tests.Game;

/// <summary>How spirits grow, what they eat, which skills they use, and what they are worth together.</summary>
public sealed class SpiritRuleTests : PlayerTest
{
    // A line of two forms, and two more spirits.
    private const int MATCH = 11, TORCH = 12, TEAPOT = 21, LAMP = 31;

    public SpiritRuleTests()
    {
        // The match and the torch name each other as earlier and later form, which the links and
        // evolution rest on. The lamp has a form and an experience type that the rules refuse, for
        // the failing case.
        Rows(
            Spirit(MATCH, (int)FIRE) with { mEvoBeforeSpiritId = -1, mEvoAfterSpiritId = TORCH },
            Spirit(TORCH, (int)FIRE) with { mEvoLevel = 2, mEvoBeforeSpiritId = MATCH, mElementSub = (int)LIGHT },
            Spirit(TEAPOT, (int)WATER) with { mRankId = 1, mCost = 4, mExpType = 1 },
            Spirit(LAMP, (int)LIGHT) with { mEvoLevel = 3, mExpType = 4 });
        Rows(
            new CSpiritRankData.SSpiritRankData { mSPIRIT_RANK_ID = 0, mMaxLevel1 = 20, mMaxLevel2 = 50 },
            new CSpiritRankData.SSpiritRankData { mSPIRIT_RANK_ID = 1, mMaxLevel1 = 30, mMaxLevel2 = 65 });
        // Each level costs the same, so sums are easy to follow: 10 points for spirits of
        // experience type 0, 20 for type 1.
        Rows([.. Enumerable.Range(1, 60).Select(static level =>
            new CSpiritExpTypeData.SSpiritExpTypeData { mSPIRIT_LEVEL_ID = level, mNext_80 = 10, mNext_100 = 20 })]);
    }

    /// <summary>
    /// The rate changes after levels 20, 40, 50, 60 and 80, and the fraction is dropped from the
    /// sum alone: level 20 gives 100 + 19 * 2.5 = 147.5, so 147, where cutting at each level would
    /// give 138. Levels below 1 count as 1. Past 100 the last rate goes on: level 120 has 40 steps
    /// of 0.5 after level 80 and ends at 267.5.
    /// </summary>
    [Theory]
    [InlineData(-3, 100)]
    [InlineData(1, 100)]
    [InlineData(20, 147)]
    [InlineData(22, 153)]
    [InlineData(41, 208)]
    [InlineData(120, 267)]
    public void PowersGrowByLevelsAndAreCutOnce(int level, int expected) =>
        Assert.Equal(expected, SpiritFunctions.GetSpiritHp(MATCH, level));

    [Fact]
    [Provokes("進化段階が不正")]
    public void AFormThatThereCannotBeHasNoLastLevel()
    {
        // The last level depends on rank and form: the match and the torch share rank 0 but read
        // mMaxLevel1 and mMaxLevel2, while the teapot reads mMaxLevel1 of rank 1.
        Assert.Equal((20, 50, 30), (SpiritFunctions.GetSpiritLevelMax(MATCH), SpiritFunctions.GetSpiritLevelMax(TORCH),
            SpiritFunctions.GetSpiritLevelMax(TEAPOT)));
        Assert.Equal((10, 20), (SpiritFunctions.GetSpiritNextExp(MATCH, 1), SpiritFunctions.GetSpiritNextExp(TEAPOT, 1)));
        Assert.Empty(Errors);
        // Both calls give -1, but only the impossible form is reported; the unknown experience
        // type stays silent.
        Assert.Equal((-1, -1), (SpiritFunctions.GetSpiritLevelMax(LAMP), SpiritFunctions.GetSpiritNextExp(LAMP, 1)));
        Assert.Contains("精霊の進化段階が不正です.", Assert.Single(Errors));
    }

    [Fact]
    public void FoodOfTheOwnElementGivesMoreAndEachPieceCounts()
    {
        Rows(
            new CItemData.SItemData { mITEM_ID = 1, mElement = (int)FIRE, mSpiritPowerUpExp = 7, mComposeCoin = 50 },
            new CItemData.SItemData { mITEM_ID = 2, mElement = (int)WATER, mSpiritPowerUpExp = 10, mComposeCoin = 80 });
        // The count of 5 is there to be ignored: each entry of the list is one piece, however many
        // the player owns.
        List<PlayerItemParameter> food = [new() { mItemId = 1, mCount = 5 }, new() { mItemId = 2 }, new() { mItemId = 1 }];

        // A fire piece gives the match 8 instead of 7, the water piece its plain 10.
        Assert.Equal(8 + 10 + 8, SpiritFunctions.GetSpiritExpGrowth(MATCH, food));
        // The two entries of item 1 bring a point each. That item is both of the match's element
        // and its mRuneExpItemId.
        Assert.Equal(2, SpiritFunctions.GetSpiritSkillExpGrowth(MATCH, food));
        // The 180 is the coins of the three pieces, 50 + 80 + 50; the rest grows with the level.
        Assert.Equal(12 * 15 + 180, SpiritFunctions.GetSpiritPowerUpCost(new() { mSpiritId = TEAPOT, mLevel = 12 }, food));
        // Three pieces of item 2 at 80 coins each; the material slots with -1 add nothing.
        Assert.Equal(3 * 80, SpiritFunctions.GetSpiritEvolutionCost(MATCH));
        Assert.Equal((-1, -1, -1), (SpiritFunctions.GetSpiritExpGrowth(-1, food), SpiritFunctions.GetSpiritSkillExpGrowth(-1, food),
            SpiritFunctions.GetSpiritPowerUpCost(new() { mSpiritId = -1 }, food)));
    }

    /// <summary>A level takes 10 points here, and the match ends at level 20.</summary>
    [Theory]
    [InlineData(5, 4, 0, 5, 6, false)]
    [InlineData(5, 4, 5, 5, 1, true)]
    [InlineData(5, 4, 17, 7, 0, true)]
    [InlineData(19, 0, 500, 20, 0, true)]
    [InlineData(20, 0, 500, 20, 0, false)]
    public void AMealIsForeseen(int level, int exp, int gained, int reached, int left, bool isMore)
    {
        // The points left are those of the level the spirit starts from. With 4 + 17 = 21 points
        // it climbs two levels to 7, and the 10 of level 5 are more than covered, so 0 are left.
        // At level 20 nothing is gained, and the bar stays as it was.
        var forecast = new SpiritForecast(new() { mSpiritId = MATCH, mLevel = level, mExp = exp, mSkillLevel = 1 }, gained, -1);
        Assert.Equal((reached, left, isMore), (forecast.Level, forecast.ExpLeft, forecast.PartAfter > forecast.PartBefore));
    }

    [Theory]
    [InlineData(1, 1, 4, 2, 1, 5)]
    [InlineData(4, 2, 8, 5, 2, 10)]
    [InlineData(5, 0, 8, 5, 3, 3)]
    public void SkillsTakeThreePointsALevel(int level, int exp, int gained, int reached, int points, int pointsAfter)
    {
        // The points after the meal are the plain sum, not reduced by the levels reached: 1 + 4 =
        // 5 lifts level 1 to 2 and still shows 5. Level 5 is the last, so 2 + 8 = 10 points at
        // level 4 stop there, and a spirit already at 5 shows a full 3 before and after.
        var forecast = new SpiritForecast(new() { mSpiritId = MATCH, mLevel = 1, mSkillLevel = level, mSkillExp = exp }, 0, gained);
        Assert.Equal((reached, points, pointsAfter), (forecast.SkillLevel, forecast.SkillPoints, forecast.SkillPointsAfter));
    }

    [Fact]
    [Provokes("スキルレベルの指定が不正")]
    public void ChanceChoosesAmongThreeSkills()
    {
        Rows(new CSpiritSkillData.SSpiritSkillData
        {
            mSPIRIT_SKILL_ID = 1, mAssaultLv2_01 = 1, mAssaultLv2_02 = 2, mAssaultLv2_03 = 3,
            mSupportLv2_01 = 4, mSupportLv2_02 = 5, mSupportLv2_03 = 6,
        });
        // The chances are 40 and 40, which leaves 20 for the third skill.
        Assert.Equal([1, 2, 3], Used(SPIRIT_SET_TYPE.ASSAULT_02));
        // Its first two chances make up the whole.
        Assert.Equal([4, 5], Used(SPIRIT_SET_TYPE.SUPPORT));
        Assert.Empty(Errors);
        // Skills exist for levels up to 5; level 6 gives three zeros and one error.
        Assert.Equal([0, 0, 0], SpiritFunctions.GetArraySkillId(MATCH, SPIRIT_SET_TYPE.SUPPORT, 6));
        Assert.Contains("スキルレベルの指定が不正です.", Assert.Single(Errors));

        // With 500 draws, even a skill with a chance of 20 in 100 is as good as certain to turn
        // up, so the set of results is stable.
        static int[] Used(SPIRIT_SET_TYPE slot) =>
            [.. Enumerable.Range(0, 500).Select(_ => SpiritFunctions.GetSkillIdRandom(MATCH, slot, 2)).Distinct().Order()];
    }

    [Theory]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.CIRCLE, 4, "circle", "")]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.CIRCLE, 5, null, "スキル範囲エフェクトが存在しない")]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.CIRCLE, 0, null, "スキルの射程が不正です")]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.ALL, 8, null, "スキルの射程が不正です")]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.USER, 0, null, "")]
    [InlineData(CSkillExtentTypeData.SKILL_EXTENT_TYPE.NONE, 1, null, "スキル範囲の指定が不正です")]
    [Provokes("スキル範囲", "スキルの射程が不正")]
    public void AreasHaveEffects(CSkillExtentTypeData.SKILL_EXTENT_TYPE type, int range, string? path, string complaint)
    {
        // The range picks the effect column: 4 leads through mSkillExtentEffect04 to resource 9
        // and its path, while 5 finds -1 and is reported. USER needs no effect, so its null comes
        // without an error.
        Rows(new CActiveSkillData.SActiveSkillData { mACTIVE_SKILL_ID = 1, mSkillExtentType = (int)type, mRange = range });
        Rows(new CSkillExtentTypeData.SSkillExtentTypeData
        {
            mSKILL_EXTENT_TYPE = (int)type, mSkillExtentEffect01 = -1, mSkillExtentEffect04 = 9, mSkillExtentEffect05 = -1,
        });
        Rows(new CEffectResourceData.SEffectResourceData { mEFFECT_RESOURCE_ID = 9, mResourcePath = "circle" });
        Assert.Equal(path, SpiritFunctions.GetSkillExtentEffectPath(1));
        if (complaint.Length == 0) Assert.Empty(Errors);
        else Assert.Contains(complaint, Assert.Single(Errors));
    }

    [Fact]
    [Provokes("配列の長さが不正")]
    public void ADeckIsWorthMoreWithALink()
    {
        Rows(new CPlayerLevelData.SPlayerLevelData { mPLAYER_LEVEL_ID = 3, mHp = 801, mAtk = 7, mDef = 9 });
        // The link asks for a teapot and a match; -1 leaves the third place open.
        Rows(new CSpiritLinkData.SSpiritLinkData
        {
            mSPIRIT_LINK_ID = 5, mLinkSpiritId1 = TEAPOT, mLinkSpiritId2 = MATCH, mLinkSpiritId3 = -1, mPassiveSkill = 5,
        });
        // Coefficients are percentages, so 100 changes nothing. Only hit points (150) and light
        // (200) are raised, which keeps the effect of the link apart from plain sums.
        Rows(new CPassiveSkillData.SPassiveSkillData
        {
            mPASSIVE_SKILL_ID = 5, mHitPointCoefficient = 150, mAttackPowerCoefficient = 100, mDefencePowerCoefficient = 100,
            mFirePowerCoefficient = 100, mWaterPowerCoefficient = 100, mWindPowerCoefficient = 100, mLightPowerCoefficient = 200,
            mDarkPowerCoefficient = 100,
        });
        var none = new PlayerSpiritParameter();
        // Initialize makes this an empty slot, which adds neither hit points nor cost to the deck.
        none.Initialize();
        PlayerSpiritParameter[] lonely = [Of(TORCH), none, none], linked = [Of(TORCH), Of(MATCH), Of(TEAPOT)];

        Assert.Equal((-1, 5, 5), (SpiritFunctions.GetSpiritLinkId(lonely), SpiritFunctions.GetSpiritLinkId(linked),
            SpiritFunctions.GetSpiritLinkId(TORCH)));
        // The torch was a match, which the second slot holds again.
        Assert.Equal([true, false, true], SpiritFunctions.GetLinkFlags(5, linked)!);
        Assert.Equal((901, 901), (SpiritFunctions.GetTotalHp(3, lonely), SpiritFunctions.GetTotalHpWithoutLink(3, lonely)));
        // 801 + 3 * 100 = 1101 without the link; with it 1651.5, cut to 1651.
        Assert.Equal((1651, 1101), (SpiritFunctions.GetTotalHp(3, linked), SpiritFunctions.GetTotalHpWithoutLink(3, linked)));
        // Two attack, one defends; the torch shines beside burning.
        Assert.Equal((7 + 20, 9 + 5),
            (SpiritFunctions.GetTotalAttackPower(3, linked), SpiritFunctions.GetTotalDefencePower(3, linked)));
        // Fire is 3 from the torch and 3 from the match. Light is only the torch's second element,
        // 3, doubled by the link.
        Assert.Equal((6, 6),
            (SpiritFunctions.GetTotalElementPower(linked, FIRE), SpiritFunctions.GetTotalElementPower(linked, LIGHT)));
        // Hit points, attack and defence, then fire 6, water 3 from the teapot and light 6.
        Assert.Equal(1651 + 27 + 14 + 6 + 3 + 6, SpiritFunctions.GetTotalBattlePoint(3, linked));
        Assert.Equal((5, 1), (SpiritFunctions.GetSpiritDeckCost(linked) - 1, SpiritFunctions.GetSpiritDeckCost(lonely)));
        Assert.Empty(Errors);
        // A deck must have three slots, empty ones included; an array of one is refused with -1.
        Assert.Equal(-1, SpiritFunctions.GetTotalHp(3, [none]));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void ListsAreFilteredAndSorted()
    {
        // Only categories 0 and 3 are flagged for this list, so index 1 in ProcessSort below means
        // category 3, not category 1.
        Rows([.. Enumerable.Range(0, 12).Select(static i =>
            new CSpiritSortCategoryData.SSpiritSortCategoryData { mSPIRIT_SORT_CATEGORY = i, mFlagList = i is 0 or 3 })]);
        Rows(Filter(0, (int)FIRE, -1), Filter(1, (int)WATER, -1), Filter(2, -1, 2));
        Rows(Spirit(41, (int)WATER) with { mChapterId = 2 });
        // Spirit 41 has the highest level and passes the water filter, yet it must appear in no
        // result, because of its mChapterId.
        Player.GetListSpiritStock().AddRange([Of(TEAPOT, 7), Of(41, 9), Of(TORCH, 7), Of(LAMP, 8)]);
        var sorter = new SpiritSorter();

        sorter.Reset();
        Assert.Equal([TORCH, TEAPOT, LAMP], Shown());
        // The second order that is offered is that of levels; equals stay in the order of their numbers.
        sorter.ProcessSort(1, true);
        Assert.Equal([LAMP, TORCH, TEAPOT], Shown());
        sorter.ProcessFilter([0, 1]);
        Assert.Equal([TORCH, TEAPOT], Shown());
        // Filters of one kind widen the choice and those of different kinds narrow it: fire or
        // water, and of form 2, leaves just the torch.
        sorter.ProcessFilter([0, 1, 2]);
        Assert.Equal([TORCH], Shown());
        sorter.Reset();
        Assert.Equal([TORCH, TEAPOT, LAMP], Shown());

        IEnumerable<int> Shown() => sorter.Chosen.Select(static s => s.mSpiritId);
    }

    /// <summary>
    /// A condition of -1 is left open.
    /// </summary>
    private static CSpiritFilterCategoryData.SSpiritFilterCategoryData Filter(int id, int element, int form) =>
        new() { mSPIRIT_FILTER_CATEGORY = id, mElement = element, mEvoLevel = form };

    private static PlayerSpiritParameter Of(int id, int level = 1) => new() { mSpiritId = id, mLevel = level };

    /// <summary>
    /// The common row, which tests alter using "with". Growth by halves makes rounding visible, and
    /// the skill chances leave a rest for the third assault skill (20) but none for the third
    /// support skill.
    /// </summary>
    private static CSpiritData.SSpiritData Spirit(int id, int element) => new()
    {
        mSPIRIT_ID = id, mEvoLevel = 1, mCost = 1, mSpiritSkillId = 1, mEvoBeforeSpiritId = -1, mRuneExpItemId = 1,
        mHpInitial = 100, mHpGrowth20 = 2.5f, mHpGrowth40 = 3, mHpGrowth50 = 1, mHpGrowth60 = 1, mHpGrowth80 = 1, mHpGrowth100 = 0.5f,
        mAtkInitial = 10, mDefInitial = 5, mElementMain = element, mElementPowerMainInitial = 3, mElementPowerSubInitial = 3,
        mAssaultSkillProb = 40, mAssaultSkillProb2 = 40, mSupportSkillProb = 60, mSupportSkillProb2 = 40,
        mEvoMaterialItemId1 = 2, mEvoMaterialItemNum1 = 3, mEvoMaterialItemId2 = -1, mEvoMaterialItemId3 = -1, mEvoMaterialItemId4 = -1,
        mEvoMaterialItemId5 = -1, mEvoMaterialItemId6 = -1,
    };
}
