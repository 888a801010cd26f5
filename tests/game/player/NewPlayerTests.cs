/*
 * Checks the record that CreatePlayerData makes and the stock that AddTrialVersion hands out. The
 * constructor fills small tables for both tests, with some rows of chapter 2 that show what is
 * held back. The first test loads the record again after creating it, so its values have also
 * passed through a save. The second starts from the empty record of PlayerTest and waits, since
 * the stock doesn't arrive within the call.
 */
using static Quorel.CCardCollectionData;
using static Quorel.CQuestEnum;
using static Quorel.CQuestEventData;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Tests;

/// <summary>The record of a new player, and of one who tries the demonstration.</summary>
public sealed class NewPlayerTests : ServerTest
{
    private static readonly int[] startBuildings = [200001, 300001, 400001, 700001, 800001, 900001, 1100001, 1200001, 1300001];

    public NewPlayerTests()
    {
        Rows([.. Enumerable.Range(0, (int)BUILDING_CATEGORY.MAX).Select(c => new STownBuildingCategoryData
        {
            mBUILDING_CATEGORY = c, mBuildingAnchorId = 50 + c,
        })]);
        // The category follows from the id: 200001 / 100000 - 1 is 1, and the home 100001 gets 0.
        Rows([.. startBuildings.Append(100001).Select(b => new CTownBuildingData.STownBuildingData
        {
            mBUILDING_ID = b, mBuildingLv = 1, mBuildingCategory = b / 100000 - 1,
        })]);
        Rows(new CHomeData.SHomeData { mHOME_ID = 1, mBuildingId = 100001 });
        Rows(new CRecipeData.SRecipeData { mRECIPE_ID = 0 }, new CRecipeData.SRecipeData { mRECIPE_ID = 1 });
        // A -1 means no condition. Card 0 is therefore open from the start, card 1 waits until
        // card 0 is complete, and card 2 waits for its chapter.
        Rows(
            new SCardCollectionData { mCARD_ID = 0, mAddCardQuestId = -1, mAddCardCompleteCardId = -1, mAddCardCharacterId = -1 },
            new SCardCollectionData { mCARD_ID = 1, mAddCardQuestId = -1, mAddCardCompleteCardId = 0, mAddCardCharacterId = -1 },
            new SCardCollectionData { mCARD_ID = 2, mChapterId = 2 });
        var steps = new CQuestEventData.CQUEST_EVENT_ID();
        foreach (int progress in (int[])[10, 20, 30]) steps.Records.Add(progress, new SQuestEventData { mProgress = progress });
        // The quests below leave their set of steps at 0, so the group must have the key 0 to be
        // found.
        Groups<CQuestEventData.SQuestEventData>((0, steps));
        Rows(
            new CQuestData.SQuestData { mQUEST_ID = 1, mLeadQuestID = -1 },
            new CQuestData.SQuestData { mQUEST_ID = 2, mLeadQuestID = -1, mChapterId = 2 });
        Rows(new CRequestData.SRequestData { mREQUEST_ID = 4, mNeedItemId = 1001, mNeedNum = 3, mNeedLayoutOBJId = -1 });
    }

    [Fact]
    public void ANewPlayerHasATownAndLittleElse()
    {
        // Drops whatever was logged during the setup, so that the check below speaks for creating
        // and loading alone.
        Errors.Clear();
        Player.CreatePlayerData();
        Assert.True(Player.LoadPlayerData());
        Assert.Empty(Errors);

        var data = Player.mPlayerData;
        Assert.True(data.mIsInitialized && data.mSendTicketNumFlag);
        Assert.Equal((1, 0, 15, 1, "ツイル", "マイタウン"),
            (data.mLevel, data.mGold, data.mLotteryTicket, data.mStoryProgress, data.mPlayerCharacterName, data.mPlayerTownName));
        Assert.All(data.mArraySpiritDeck.Cast<int>(), s => Assert.Equal(-1, s));
        // The order matters too: the home comes last, after the start buildings.
        Assert.Equal([.. startBuildings, 100001], Player.GetListBuildingParam().Select(b => b.mBuildingId));
        Assert.Equal([3, 4, -1], Player.GetListBuildingParam().Take(3).Select(b => b.mCharacterSpeciesId));
        Assert.Equal((1, 1001), (Player.GetMyHomeId(), Player.GetDwarfParam()[0].mCharacterId));
        Assert.All(data.mFarmHillParam, h => Assert.Equal(DefineSanctuary.FARM_HILL_STATE.EMPTY, h.mFarmHillState));
        var cellar = data.mFurnitureLayoutRoomB1;
        Assert.Equal((101, 102), (cellar.mWallPaperFurnitureId, cellar.mFloorPaperFurnitureId));
        // Card 2 is missing altogether, as its chapter isn't out, whereas a card with an unmet
        // condition is listed as closed.
        Assert.Equal([(0, true), (1, false)], data.mListCardCollectionParam.Select(c => (c.mCardId, c.mIsOpen)));
        // Quest 2 is listed although its chapter isn't out, but disabled. Both stand on the first
        // step, 10, and know the last, 30.
        Assert.Equal([(QUEST_STATUS.QUEST_ENABLE, 10, 30), (QUEST_STATUS.QUEST_DISABLE, 10, 30)],
            data.mListQuest.Select(q => (q.mStatus, q.mProgress, q.mLastProgress)));
        Assert.Equal((4, 3), (Player.GetRequestParam(4).mRequestId, Player.GetRequestParam(4).mNeedNum));
        Assert.Equal([0, 1], data.mListDiscoveredRecipe);
        Assert.Equal((50, 50), (data.mConfigurationParam.mVolumeBGM, data.mConfigurationParam.mVolumeSE));
    }

    [Fact]
    public void TheDemonstrationGivesItsStockOnce()
    {
        int[] items = [203, 204, 211, 212];
        Rows([.. items.Select(id => new CItemData.SItemData { mITEM_ID = id, mItemCategory = id == 212 ? 12 : 0 })]);
        // The second object differs by its mDevCraftLevel of 999, which keeps it out of the stock:
        // 5 of 2801 are given, none of 2802.
        Rows(
            new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = 2801 },
            new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = 2802, mDevCraftLevel = 999 });
        // Land 2 has appeared already, so eggs are expected for 1 and 3 alone.
        Player.SetAppearLand(2, true, 0);
        // The second call must add nothing; otherwise item 203 would come to 60 instead of 30.
        for (int i = 0; i < 2; i++) Player.AddTrialVersion();
        AwaitUntil(() => Player.GetListItemParam().Count > 0);

        // Items 204 and 211 have rows as well but aren't part of the stock.
        Assert.Equal([(203, 30), (212, 5)], Player.GetListItemParam().Select(i => (i.mItemId, i.mCount)));
        Assert.Equal((25, 10, 50000), (Player.GetLotteryTicket(), Player.GetLevel(), Player.GetGold()));
        Assert.Equal([1, 3], Player.GetListLandEgg());
        Assert.Equal([1, 3], Player.mPlayerData.mListDiscoveredEgg);
        Assert.Equal((5, 0), (Player.GetLayoutObjectNum(2801, 0), Player.GetLayoutObjectNum(2802, 0)));
        // One card is given whole, with its 12 parts, and two others with a single part.
        Assert.Equal([(true, 12), (false, 1), (false, 1)],
            Player.GetListCardCollectionParam().Select(c => (c.mIsComplete, c.mIsHave.Count(h => h))));
        Assert.Equal(3, Player.GetListSpiritStock().Count);
    }
}
