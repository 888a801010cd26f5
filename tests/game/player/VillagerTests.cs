/*
 * Checks the rules by which villagers get a place in the town, settle in houses, lose both, and
 * regain vitality. The constructor sets up one species, four levels of its house, three villagers
 * and a running quest; each test then adds the placement rows or buildings it needs and calls the
 * Check methods of Player. These compare rows, buildings and quest steps with the player's record
 * and change its lists of places, affection, discovered and checked villagers. The tests read
 * those lists back, since what is dropped from one may have to stay in another.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterTypeEnum;
using static Quorel.CQuestEnum;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Tests;

/// <summary>Who comes to the town, who moves into its houses, and who leaves.</summary>
public sealed class VillagerTests : PlayerTest
{
    /// <summary>
    /// HOUSE is only a base: a level is added to it, so 2000012 is the house of level 2. ANCHOR is
    /// the key under which the building stands in the player's record.
    /// </summary>
    private const int ELF = 1, HOUSE = 2000010, FIRST = 101, SECOND = 102, THIRD = 103, QUEST = 1, ANCHOR = 30;

    public VillagerTests()
    {
        Rows([.. Enumerable.Range(1, 4).Select(level => new CTownBuildingData.STownBuildingData
        {
            mBUILDING_ID = HOUSE + level, mBuildingCategory = (int)BUILDING_CATEGORY.VILLAGER, mBuildingLv = level, mDevTime = 1,
        })]);
        Rows(new CQuestData.SQuestData { mQUEST_ID = QUEST });
        Rows([.. Enumerable.Range(FIRST, 3).Select(Villager)]);
        // The quest stands at its first step, 10, which is under way and not yet done; 20 is its
        // last.
        Player.mPlayerData.mListQuest.Add(new()
        {
            mQuestId = QUEST,
            mStatus = QUEST_STATUS.QUEST_RUNNING,
            mFirstProgress = 10,
            mProgress = 10,
            mLastProgress = 20,
        });
    }

    /// <summary>
    /// The first villager may stand at place 1 or 2: a row is the level of the house, of the town, and the steps of the quest
    /// after which the villager comes and leaves; 0 for no condition.
    /// </summary>
    [Theory]
    [InlineData(2, false, 10, new[] { 0, 0, 0, 0 }, new[] { 0, 0, 0, 0 }, 1)]
    [InlineData(2, false, 10, new[] { 3, 0, 0, 0 }, new[] { 1, 0, 0, 0 }, -1)] // a house too small rules out what follows
    [InlineData(2, false, 10, new[] { 0, 3, 0, 0 }, new[] { 0, 2, 0, 0 }, 2)]
    [InlineData(3, true, 10, new[] { 3, 0, 0, 0 }, new[] { 0, 4, 0, 0 }, -1)] // still being built
    [InlineData(3, true, 10, new[] { 0, 3, 0, 0 }, new[] { 0, 2, 0, 0 }, 2)]
    [InlineData(0, false, 10, new[] { 1, 0, 0, 0 }, new[] { 0, 0, 0, 0 }, 2)]
    [InlineData(2, false, 10, new[] { 0, 0, 10, 0 }, new[] { 0, 0, 5, 0 }, 2)]
    [InlineData(2, false, 20, new[] { 0, 0, 20, 0 }, new[] { 0, 0, 10, 0 }, 2)] // the last step counts when the quest is complete
    [InlineData(2, false, 15, new[] { 0, 0, 0, 10 }, new[] { 0, 0, 0, 20 }, 2)]
    public void APlaceIsFoundByRows(int house, bool isBuild, int progress, int[] row1, int[] row2, int place)
    {
        // The other two villagers get empty groups, so they find no place and can't disturb the
        // result. Row 1 is tried before row 2, hence the stricter condition usually stands in row
        // 1.
        Groups<CCharacterLocate.SCharacterLocate>((FIRST, Group(
            Row(1, row1, LOCATE_PLACEMENT_TYPE.FIX), Row(2, row2, LOCATE_PLACEMENT_TYPE.FIX))), (SECOND, Group()), (THIRD, Group()));
        // At step 10 a villager who comes after 10 isn't due yet, one who comes after 5 is. At
        // step 15 a stay that ends after 10 is over, one that ends after 20 isn't.
        Player.mPlayerData.mListQuest[0] = Player.mPlayerData.mListQuest[0] with { mProgress = progress };
        // With 0 there is no house at all. Then a row that asks for one is merely passed over, and
        // row 2 is still tried, unlike with a house that is too small.
        if (house > 0) Player.SetBuildingParam(ANCHOR, new(HOUSE + house, ELF) { mIsBuild = isBuild });
        Player.CheckAddCharacter(false, -1);
        Assert.Equal(place, Player.GetLocateParam(FIRST).mLocateNo);
        // An affection record of level 0 is made together with the place; without a place the
        // level read isn't 0.
        Assert.Equal(place > 0, Player.GetLoveParam(FIRST).mLevel == 0);
    }

    [Fact]
    public void WhoHasAPlaceKeepsItUntilAQuestEndsTheStay()
    {
        Groups<CCharacterLocate.SCharacterLocate>(
            (FIRST, Group(Row(1, [0, 0, 0, 20], LOCATE_PLACEMENT_TYPE.FIX))), (SECOND, Group()), (THIRD, Group()));
        Player.CheckAddCharacter(true, ELF);
        // No row has place 7, so a check that looked the place up anew would betray itself by
        // going back to 1.
        Player.SetLocateParam(Player.GetLocateParam(FIRST) with { mIsFirstTalk = false, mLocateNo = 7 });
        Player.CheckAddCharacter(true, ELF);
        Assert.Equal((false, 7), (Player.GetLocateParam(FIRST).mIsFirstTalk, Player.GetLocateParam(FIRST).mLocateNo));

        // Completing the quest is enough to end the stay, with no further check called. Only the
        // place goes; discovery and affection remain.
        Player.SetQuestStatusById(QUEST, QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal(-1, Player.GetLocateParam(FIRST).mLocateNo);
        Assert.Equal([FIRST], Player.GetListDiscoveredVillager());
        Assert.Equal(0, Player.GetLoveParam(FIRST).mLevel);
    }

    [Fact]
    public void HousesFillByLevelAndEmptyWhenTheyGo()
    {
        Groups<CCharacterLocate.SCharacterLocate>(
            (FIRST, Group(Row(1, [-1, 0, 0, 0], LOCATE_PLACEMENT_TYPE.SETTLE))),
            (SECOND, Group(Row(1, [2, 0, 0, 0], LOCATE_PLACEMENT_TYPE.SETTLE))),
            (THIRD, Group(Row(1, [3, 0, 0, 0], LOCATE_PLACEMENT_TYPE.SETTLE))));
        // The house goes straight into the record, so that the moves come from CheckSettleHome. At
        // level 2 it takes in the second villager but not the third, who needs 3; the first, with
        // -1, needs no house.
        Player.mPlayerData.mDictionaryBuildingParam[ANCHOR] = new(HOUSE + 2, ELF);
        Player.CheckSettleHome();
        Assert.Equal([FIRST, SECOND], Player.GetListDiscoveredVillager());
        // Marked as checked, so that it can be seen below that leaving clears the mark too.
        Player.AddListVillagerCheckedCharacter(SECOND);
        // Stores the total of 2 while the house still stands. The same call after the houses are
        // gone must not lower it.
        Player.CheckTotalBuildingLv();

        Player.mPlayerData.mDictionaryBuildingParam.Clear();
        Player.CheckSettleHome();
        Assert.Equal([FIRST], Player.GetListLocateParam().Select(l => l.mCharacterId));
        Assert.Equal([FIRST], Player.GetListDiscoveredVillager());
        Assert.False(Player.IsCheckedVillagerByVillagerList(SECOND));
        // Who came because the town was large enough isn't sent away again.
        Player.CheckTotalBuildingLv();
        Assert.Equal(2, Player.GetTotalVillagerBuildingLv());
        // The second villager has lost place, discovery and mark, but the affection is kept.
        Assert.Equal([FIRST, SECOND], Player.GetDictionaryLoveParam().Keys);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 2)]
    public void AffectionGrowsByTheHouseThatStands(bool isBuild, float rate)
    {
        // Both rates equal the level, so the result reads off which level was used: a house being
        // built up to 3 still counts as 2.
        Rows([.. Enumerable.Range(0, 4).Select(static level => new CTownBuildingLevelData.STownBuildingLevelData
        {
            mTOWN_BUILDING_LEVEL_ID = level, mNormalRate = level, mFavoriteRate = level,
        })]);
        Player.mPlayerData.mDictionaryBuildingParam[ANCHOR] = new(HOUSE + 3, ELF) { mIsBuild = isBuild };
        Assert.Equal(rate, Player.GetLovelityUpRate(FIRST));
    }

    [Fact]
    public void WhomTheGameNoLongerKnowsIsForgotten()
    {
        // The known villager stands between two without character data, so removal must neither
        // skip a neighbour nor take the wrong entry from any of the four lists.
        foreach (int id in (int[])[900, FIRST, 901])
        {
            Player.AddLoveParam(id, false);
            Player.AddLocateParam(id, 1, true);
            Player.mPlayerData.mListDiscoveredVillager.Add(id);
            Player.AddListVillagerCheckedCharacter(id);
        }
        Player.CheckRemoveCharacter();
        Assert.Equal([FIRST], Player.GetDictionaryLoveParam().Keys);
        Assert.Equal([FIRST], Player.GetListLocateParam().Select(l => l.mCharacterId));
        Assert.Equal([FIRST], Player.GetListDiscoveredVillager());
        Assert.Equal([FIRST], Player.mPlayerData.mListVillagerCheckedCharacter);
    }

    [Fact]
    public void VitalityComesBackWithTime()
    {
        Player.AddLoveParam(FIRST, true);
        // A point takes 180 to come back and 10 is the most: 3 lost at 1000 end at 1000 + 540. The
        // next loss adds 360 to that end and keeps the base at 1000, so the waiting already done
        // isn't lost.
        Player.DecreaseFieldVillagerVitality(FIRST, 3, 1000);
        Assert.Equal((7, 1000, 1540), Vitality());
        Player.DecreaseFieldVillagerVitality(FIRST, 2, 1100);
        Assert.Equal((5, 1000, 1900), Vitality());
        // A gift moves the base to its own time but leaves the end as it was, until the villager
        // is full and both become -1.
        Player.IncreaseFieldVillagerVitality(FIRST, 3, 1200);
        Assert.Equal((8, 1200, 1900), Vitality());
        Player.IncreaseFieldVillagerVitality(FIRST, 5, 1300);
        Assert.Equal((10, -1, -1), Vitality());
        // Vitality stops at 0, but the end is reckoned from the 99 asked for, not from the 10 that
        // were there.
        Player.DecreaseFieldVillagerVitality(FIRST, 99, 2000);
        Assert.Equal((0, 2000, 2000 + (99 * 180)), Vitality());
        // Whole points only, and no time counts twice.
        Player.RecoverFieldVillagers(2539);
        Player.RecoverFieldVillagers(2539 + 179);
        Assert.Equal((2, 2539, 2000 + (99 * 180)), Vitality());
        // Rested in a save for which 7 was all there is.
        Player.IncreaseFieldVillagerVitality(FIRST, 99, 3000);
        // Lowers the vitality while both times stay at -1. With no recovery under way, the next
        // call fills it up to the villager's present limit of 10.
        Player.SetLoveParam(FIRST, Player.GetLoveParam(FIRST) with { mVitality = 7 });
        Player.RecoverFieldVillagers(3001);
        Assert.Equal((10, -1, -1), Vitality());

        (int, long, long) Vitality()
        {
            var love = Player.GetLoveParam(FIRST);
            return (love.mVitality, love.mVitalityRecoverTimeBase, love.mVitalityRecoverTimeEnd);
        }
    }

    /// <summary>
    /// mLocateId equals the id, so the groups that tests register under FIRST, SECOND and THIRD are
    /// found. The species matches the houses, which are built for ELF.
    /// </summary>
    private static CCharacterData.SCharacterData Villager(int id) => new()
    {
        mCHARACTER_ID = id,
        mIsMainCharacter = true,
        mCharacterType = (int)CHARACTER_TYPE.TAKE_FIELD_LOVE,
        mCharacterSpecies = ELF,
        mLocateId = id,
        mVitality = 10,
        mAddCharacterProfileQuestId = -1,
    };

    private static CCharacterLocate.CLOCATEID Group(params CCharacterLocate.SCharacterLocate[] rows)
    {
        var group = new CCharacterLocate.CLOCATEID();
        foreach (var row in rows) group.Records.Add(row.mLocateNo, row);
        return group;
    }

    /// <summary>
    /// Takes exactly four conditions, in the order house, town, coming, leaving. A quest step of 0
    /// also sets the quest's id to -1, which switches that condition off; the house level is passed
    /// on as it is, so -1 can be given.
    /// </summary>
    private static CCharacterLocate.SCharacterLocate Row(int place, int[] conditions, LOCATE_PLACEMENT_TYPE type) => new()
    {
        mLocateNo = place,
        mPlacementType = (int)type,
        mBuilding_Level = conditions[0],
        mAppearTotalBuildingLevel = conditions[1],
        mAPPEAR_QUEST_ID = conditions[2] > 0 ? QUEST : -1,
        mAPPEAR_QUEST_PROGRESS = conditions[2],
        mDISAPPEAR_QUEST_ID = conditions[3] > 0 ? QUEST : -1,
        mDISAPPEAR_QUEST_PROGRESS = conditions[3],
    };
}
