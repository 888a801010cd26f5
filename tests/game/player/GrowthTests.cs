/*
 * Checks how gained experience turns into levels and how spirits are stocked, evolved and placed
 * in decks. A method fills the tables it needs, brings the record to a starting state through
 * Player, applies a gain and compares the level and what is left over. SpiritTables supplies the
 * rows for the spirit cases and runs before a spirit is added. Where errors are expected, Errors
 * is checked to be empty just before the faulty calls.
 */
namespace Quorel.Tests;

/// <summary>Experience that becomes levels: the player's, villagers' affection, spirits and their skills.</summary>
public sealed class GrowthTests : PlayerTest
{
    private const int VILLAGER = 101, SPIRIT = 1010011;

    /// <summary>
    /// One gain can pass several levels: 5 + 25 is 30, of which level 1 takes 10 and level 2 takes
    /// 20, leaving level 3 with 0. Level 150 is the last and keeps no surplus: 90 + 50 covers the
    /// 100 of level 149 and the other 40 vanish.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 9, 1, 9)]
    [InlineData(1, 5, 25, 3, 0)]
    [InlineData(149, 90, 50, 150, 0)]
    [InlineData(150, 0, 7, 150, 0)]
    public void ThePlayer(int level, int exp, int gain, int newLevel, int newExp)
    {
        Rows([.. Enumerable.Range(1, 150).Select(l => new CPlayerLevelData.SPlayerLevelData
        {
            mPLAYER_LEVEL_ID = l, mNext = l == 149 ? 100 : l * 10, mCost = l + 5,
        })]);
        Player.SetLevel(level);
        Player.SetExp(exp);
        Player.IncreaseExp(gain);
        // At a higher level the deck may be dearer.
        Assert.Equal((newLevel, newExp, newLevel + 5), (Player.GetLevel(), Player.GetExp(), Player.GetSpiritPower()));
    }

    /// <summary>Levels 0 to 3 need 10 each; the chapter of level 4 isn't out, although that of level 5 is.</summary>
    [Theory]
    [InlineData(0, 9, false, 0, 9, "")]
    [InlineData(0, 25, true, 2, 5, "1 2")]
    [InlineData(2, 15, true, 3, 0, "3")]
    [InlineData(3, 15, false, 3, 0, "")]
    [InlineData(5, 15, false, 5, 0, "")]
    public void Affection(int level, int gain, bool isLevelUp, int newLevel, int newExp, string reached)
    {
        Rows([.. Enumerable.Range(0, 6).Select(l => new CCharacterLovelityData.SCharacterLovelityData
        {
            mLOVELITY_TYPE_ID = l, mLovelityNeedExp = 10, mChapterId = l == 4 ? 2 : 0,
        })]);
        Player.AddLoveParam(VILLAGER, false);
        // Growth stops below a level whose chapter isn't out: from level 2 a gain of 15 reaches 3,
        // and the remaining 5 are dropped.
        Player.SetLoveParam(VILLAGER, Player.GetLoveParam(VILLAGER) with { mLevel = level });
        Assert.Equal(isLevelUp, Player.IncreaseLoveExp(VILLAGER, gain));

        var love = Player.GetLoveParam(VILLAGER);
        Assert.Equal((newLevel, newExp, reached), (love.mLevel, love.mExp, string.Join(' ', love.mListLevelUp)));
        // A stored level of 5 stays as it is, yet GetLovelityLevel answers 3, the last level
        // before the gap at 4.
        Assert.Equal(Math.Min(newLevel, 3), love.GetLovelityLevel());
        // Nothing was added for 102, so the gain is refused and the lookup answers with level -1.
        Assert.False(Player.IncreaseLoveExp(102, gain));
        Assert.Equal(-1, Player.GetLoveParam(102).mLevel);
    }

    /// <summary>
    /// Each level takes 10, so 25 from level 1 gives level 3 with 5 over. At level 50 the rest is
    /// discarded.
    /// </summary>
    [Theory]
    [InlineData(1, 9, 1, 9)]
    [InlineData(1, 25, 3, 5)]
    [InlineData(49, 25, 50, 0)]
    [InlineData(50, 25, 50, 0)]
    public void ASpirit(int level, int gain, int newLevel, int newExp)
    {
        SpiritTables();
        Player.AddSpiritStock(SPIRIT);
        Player.SetSpiritLevel(SPIRIT, level);
        Player.IncreaseSpiritExp(SPIRIT, gain);
        var spirit = Player.GetSpiritParameter(SPIRIT);
        Assert.Equal((newLevel, newExp), (spirit.mLevel, spirit.mExp));
    }

    /// <summary>
    /// Levels 1 and 2 together take 6, so a gain of 7 ends at level 3 with 1 left. Level 5 is the
    /// last and drops the surplus.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 1, 2)]
    [InlineData(1, 7, 3, 1)]
    [InlineData(4, 6, 5, 0)]
    [InlineData(5, 1, 5, 0)]
    public void ASkill(int level, int gain, int newLevel, int newExp)
    {
        SpiritTables();
        Player.AddSpiritStock(SPIRIT);
        Player.SetSpiritSkillLevel(SPIRIT, level);
        Player.IncreaseSpiritSkillExp(SPIRIT, gain);
        var spirit = Player.GetSpiritParameter(SPIRIT);
        Assert.Equal((newLevel, newExp), (spirit.mSkillLevel, spirit.mSkillExp));
    }

    [Fact]
    [Provokes("進化先の存在しない精霊")]
    public void ASpiritEvolvesInAllDecksAndASecondOneBecomesAnItem()
    {
        SpiritTables();
        Assert.Equal(-1, Player.AddSpiritStock(SPIRIT));
        Player.SetArraySpiritDeck(0, [SPIRIT, -1, -1]);
        Player.SetArraySpiritDeck(4, [-1, -1, SPIRIT]);
        Player.EvolutionSpirit(SPIRIT);

        Assert.Equal(51, Player.GetSpiritParameter(SPIRIT + 1).mLevel);
        Assert.Equal([SPIRIT + 1, -1, -1], Player.GetArraySpiritDeck(0));
        Assert.Equal([-1, -1, SPIRIT + 1], Player.GetArraySpiritDeck(4));
        // The evolved form counts as owning the first one, so another copy yields its
        // mRuneExpItemId and the stock keeps a single entry.
        Assert.Equal(11001, Player.AddSpiritStock(SPIRIT));
        Assert.Equal(SPIRIT + 1, Player.CheckEvolutionAfterSpiritHave(SPIRIT));
        Assert.Single(Player.GetListSpiritStock());
        Assert.Equal([SPIRIT, SPIRIT + 1], Player.mPlayerData.mListDiscoveredSpirit);

        Assert.Empty(Errors);
        // This form has -1 as mEvoAfterSpiritId, so there is nothing to evolve into and one error
        // is logged.
        Player.EvolutionSpirit(SPIRIT + 1);
        Assert.Contains("進化先", Assert.Single(Errors));
    }

    [Fact]
    [Provokes("参照範囲外")]
    public void ADeckLosesWhatIsNotOutAndIsCounted()
    {
        SpiritTables();
        Player.AddSpiritStock(SPIRIT);
        Player.AddSpiritStock(SPIRIT + 10);
        Player.SetArraySpiritDeck(1, [SPIRIT, SPIRIT + 10, -1]);
        // The second spirit belongs to chapter 2, which isn't out: it adds neither to the cost nor
        // to the stock, and its place in the deck reads -1.
        Assert.Equal(7, Player.GetSpiritDeckCost([SPIRIT, -1, -1]));
        Assert.Equal(7, Player.GetSpiritDeckCost(1));
        Assert.Equal([SPIRIT, -1, -1], Player.GetArraySpiritDeck(1));
        Assert.Equal(1, Player.GetSpiritStockNum());
        Assert.NotEmpty(Directory.GetFiles(Platform.DataFolder));

        Assert.Empty(Errors);
        // Deck 4 is accepted in the evolution test; 5 and -1 lie outside the range, and both calls
        // log an error beside their fallback result.
        Assert.Equal(-1, Player.GetSpiritDeckCost(5));
        Assert.False(Player.IsArraySpiritEquipContains(-1, SPIRIT));
        Assert.Equal(2, Errors.Count);
    }

    private void SpiritTables()
    {
        Rows(
            new CSpiritData.SSpiritData
            {
                mSPIRIT_ID = SPIRIT,
                mCost = 7,
                mEvoLevel = 1,
                mEvoBeforeSpiritId = -1,
                mEvoAfterSpiritId = SPIRIT + 1,
                mRuneExpItemId = 11001,
            },
            new CSpiritData.SSpiritData
            {
                mSPIRIT_ID = SPIRIT + 1,
                mCost = 9,
                mEvoLevel = 2,
                mEvoBeforeSpiritId = SPIRIT,
                mEvoAfterSpiritId = -1,
            },
            new CSpiritData.SSpiritData { mSPIRIT_ID = SPIRIT + 10, mEvoLevel = 1, mEvoBeforeSpiritId = -1, mChapterId = 2 });
        // The first form ends at level 50, which is why its evolution starts at 51.
        Rows(new CSpiritRankData.SSpiritRankData { mMaxLevel1 = 50, mMaxLevel2 = 100 });
        Rows([.. Enumerable.Range(1, 100).Select(level => new CSpiritExpTypeData.SSpiritExpTypeData
        {
            mSPIRIT_LEVEL_ID = level, mNext_80 = 10,
        })]);
    }
}
