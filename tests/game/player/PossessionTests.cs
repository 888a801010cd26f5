/*
 * Checks how the record keeps what the player owns or has seen, and what happens at the edges:
 * limits, missing entries, wrong numbers and chapters that aren't out. A method fills the tables
 * it needs, changes the record through Player and reads it back through the getters. Errors,
 * inherited from PlayerTest, tells a refusal that is logged from one that is silent. Several tests
 * run as a sequence in which a step relies on the state left by the one before.
 */
using static Quorel.CCardCollectionData;
using static Quorel.CFieldMissionData;
using static Quorel.CFieldMissionEnum;
using static Quorel.CPictureBookData;
using static Quorel.CQuestEnum;

namespace Quorel.Tests;

/// <summary>What the player has: items, furniture, cards, discoveries, buildings, lands.</summary>
public sealed class PossessionTests : PlayerTest
{
    private const int TICKET = DefineCommon.TICKET_ID, LAMP = 2801, SYMBOL = 2890;

    [Fact]
    [Provokes("所持数を上回っています", "所持していません")]
    public void ItemsMergeAndVanish()
    {
        Rows(new CItemData.SItemData { mITEM_ID = 7, mItemCategory = 1 }, new CItemData.SItemData { mITEM_ID = 8, mChapterId = 2 });
        // Stands in for the clock: the first addition sets both times of an item, a later one
        // moves mTimeGetLast alone.
        ServerInfoManager.Instance.last_server_utime = 100;
        Player.AddItem(7, 5);
        ServerInfoManager.Instance.last_server_utime = 200;
        Player.AddItem(7, 3);
        Player.AddItem(8, 1);
        Player.AddItem(TICKET, 1);
        var item = Assert.Single(Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.STONE));
        Assert.Equal((8, 100, 200), (item.mCount, item.mTimeGetFirst, item.mTimeGetLast));
        // Item 8 is of a chapter that isn't out: the lookup gives a count of 0, although the item
        // is stored and discovered, as the lists below show.
        Assert.Equal(0, Player.GetItemParamById(8).mCount);
        // The ticket has no row in the item table and isn't entered here, though it is held.
        Assert.Equal([7, 8], Player.mPlayerData.mListDiscoveredItem);

        // Taking 9 where 8 are held and taking an item that isn't held both log an error.
        Player.RemoveItem(7, 9);
        Player.RemoveItem(9, 1);
        Assert.Equal(2, Errors.Count);
        // Taking exactly what is held removes the entry instead of leaving one with a count of 0.
        Player.RemoveItem(7, 8);
        Assert.Equal([8, TICKET], Player.GetListItemParam().Select(i => i.mItemId));
    }

    [Fact]
    public void FavouritesAreMarkedUntilTheyAreUnmarked()
    {
        // Marking twice shows that the setters don't toggle and that a single unmarking is enough.
        foreach (bool isMarked in (bool[])[true, true, false])
        {
            Player.SetItemFavorite(7, isMarked);
            Player.SetFurnitureFavorite(LAMP, 3, isMarked);
            Player.SetRecipeFavorite(2, isMarked);
            Assert.Equal((isMarked, isMarked, isMarked),
                (Player.IsFavoriteItem(7), Player.IsFavoriteFurnitureAnyColor(LAMP), Player.IsFavoriteRecipe(2)));
        }
    }

    [Fact]
    public void GoldHasALimitAtBothEnds()
    {
        Player.IncreaseGold(DefineCommon.GOLD_MAX - 10);
        // The product is 2,999,700,000, more than an int can hold, so the amount has to stay a
        // long until the limit is applied.
        Player.IncreaseGold(300_000L * 9999);
        Assert.Equal(DefineCommon.GOLD_MAX, Player.GetGold());
        Player.DecreaseGold(int.MaxValue);
        Assert.Equal(0, Player.GetGold());
    }

    [Fact]
    [Provokes("所持していない家具", "所持数を上回っています")]
    public void FurnitureIsCountedByColourAndPlace()
    {
        Rows(
            new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = LAMP },
            new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = SYMBOL, mObjectCategory = 10, mForcedCaralogOpen = true });
        // The limit holds per colour: 9996 + 5 stops at 9999, while the 2 of colour 3 bring the
        // total to 10001. Placed pieces are part of that total.
        Player.AddLayoutObject(LAMP, 0, 9996);
        Player.AddLayoutObject(LAMP, 0, 5);
        Player.AddLayoutObject(LAMP, 3, 2);
        Player.PlaceLayoutObject(LAMP, 3, 2);
        // Only 2 are placed, so putting away 3 is refused as a whole, without an error: none of
        // them becomes free.
        Player.PutAwayLayoutObject(LAMP, 3, 3);
        Assert.Equal((9999, 10001, 0), (Player.GetLayoutObjectNum(LAMP, 0), Player.GetLayoutObjectNumTotal(LAMP),
            Player.GetLayoutObjectNumNotIncludedPlaced(LAMP, 3)));
        Player.PutAwayLayoutObject(LAMP, 3, 2);
        Assert.Equal((0, 2), (Player.GetLayoutObjectNumOnlyPlaced(LAMP, 3), Player.GetLayoutObjectNumNotIncludedPlaced(LAMP, 3)));

        // Adding 0 doesn't count as having the symbol, but once one was added it still counts
        // after its removal.
        Player.AddLayoutObject(SYMBOL, 0, 0);
        Assert.False(Player.IsHaveSymbol());
        Player.AddLayoutObject(SYMBOL, 0, 1);
        Player.RemoveLayoutObject(SYMBOL, 0, 1);
        Assert.True(Player.IsHaveSymbol());
        Assert.Empty(Errors);

        // The symbol is used up and 2 lamps are left, so both removals fail. With the time asked
        // for below, that makes three errors.
        Player.RemoveLayoutObject(SYMBOL, 0, 1);
        Player.RemoveLayoutObject(LAMP, 3, 3);
        Assert.Equal(-1, Player.GetFurnitureTimeGetLast(SYMBOL, 0));
        Assert.Equal(3, Errors.Count);
    }

    [Fact]
    public void ARoomComesBackWithoutItsEmptyCells()
    {
        // A cell whose object is -1 is empty and is dropped on the way, so 306 doesn't come back.
        Player.SetFurnitureLayoutRoom2F(101, 1, 102, 2, new() { [305] = new(LAMP, 1, 2, 3), [306] = new(-1, 0, 0, 0) }, []);
        Player.GetFurnitureLayoutRoom2F(
            out int wall, out int wallColour, out int floor, out int floorColour, out var cells, out var chips);
        Assert.Equal((101, 1, 102, 2), (wall, wallColour, floor, floorColour));
        var cell = Assert.Single(cells);
        Assert.Equal((305, LAMP, 1, 2, 3), (cell.Key, cell.Value.layoutObjectId, cell.Value.layoutObjectColor,
            cell.Value.layoutObjectRot, cell.Value.layoutObjectPattern));
        Assert.Empty(chips);
        // The other floor was not set and has its own layout: nothing of the room above shows up
        // in it.
        Player.GetFurnitureLayoutRoom1F(out _, out _, out _, out _, out cells, out _);
        Assert.Empty(cells);
    }

    [Theory]
    [InlineData(PICTURE_BOOK.ITEM, -1, 3)]
    [InlineData(PICTURE_BOOK.ITEM, 2, 1)]
    [InlineData(PICTURE_BOOK.ITEM, 5, 2)]
    [InlineData(PICTURE_BOOK.ITEM, 6, -1)]
    [InlineData(PICTURE_BOOK.SPIRIT, -1, 0)]
    [InlineData(PICTURE_BOOK.MAX, -1, -1)]
    [Provokes("選択番号が不正", "図鑑種類の指定が不正")]
    public void TheBookCountsWhatStandsInIt(PICTURE_BOOK book, int tag, int num)
    {
        // The index serves as the item's id. Item 3 has catalogue number 0 and item 4 a chapter
        // that isn't out, so 3 of the 5 count. Tag 6 and the book MAX are out of range and give -1
        // with an error, whereas a book with nothing in it gives 0 without one.
        int[] categories = [7, 17, 18, 7, 7];
        Rows([.. categories.Select((category, id) => new CItemData.SItemData
        {
            mITEM_ID = id, mItemCategory = category, mCatalogNumber = id == 3 ? 0 : 1, mChapterId = id == 4 ? 2 : 0,
        })]);
        for (int id = 0; id < categories.Length; id++) Player.AddItem(id, 1);
        Assert.Equal(num, Player.GetDiscoveredNum(book, tag));
        Assert.Equal(num == -1 ? 1 : 0, Errors.Count);
    }

    [Fact]
    public void CardsOpenByQuestsAndOtherCards()
    {
        Rows(
            new SCardCollectionData { mCARD_ID = 1, mAddCardQuestId = -1, mAddCardCompleteCardId = -1, mAddCardCharacterId = -1 },
            new SCardCollectionData { mCARD_ID = 2, mAddCardQuestId = -1, mAddCardCompleteCardId = 1, mAddCardCharacterId = -1 },
            new SCardCollectionData
            {
                mCARD_ID = 3,
                mAddCardQuestId = 4,
                mAddCardQuestProgress = 20,
                mAddCardCompleteCardId = -1,
                mAddCardCharacterId = -1,
            });
        var quest = new PlayerQuestParameter { mQuestId = 4, mStatus = QUEST_STATUS.QUEST_ACHIEVED, mProgress = 20 };
        quest.mLastProgress = 20;
        Player.GetListQuest().Add(quest);
        // Card 1 has no condition and opens without being marked as new. Card 3 stays closed,
        // because a quest that is achieved on the required step isn't finished yet.
        Player.CheckNewCard();
        Assert.Equal([(true, false), (false, false), (false, false)], Cards());

        // AddCardCollection answers true just for the part that completes the card, here the
        // twelfth.
        for (int part = 0; part < 12; part++) Assert.Equal(part == 11, Player.AddCardCollection(1, part));
        Player.GetListQuest()[0] = quest with { mStatus = QUEST_STATUS.QUEST_COMPLETE };
        Player.CheckNewCard();
        Assert.Equal([(true, false), (true, true), (true, true)], Cards());
        // There is no card 9, so nothing is completed.
        Assert.False(Player.AddCardCollection(9, 0));

        IEnumerable<(bool, bool)> Cards() => Player.GetListCardCollectionParam().Select(c => (c.mIsOpen, c.mIsNew));
    }

    [Fact]
    public void CarpentersGoWhereTheyAreSentAndComeBack()
    {
        Player.AddDictionaryDwarf(1);
        // Fills the crew up to ten, numbered from 1001.
        Player.CheckEmptyDwarf(15);
        Player.WorkDictionaryDwarf(3, 4);
        Player.EndDawrfEventWait();
        // Twenty are asked for but 6 are free, so those 6 go and none is left. Ending job 3 then
        // frees 4, and ending job 4 the other 6.
        Player.WorkDictionaryDwarf(4, 20);
        Assert.Equal((10, 0), (Player.GetDwarfNum(), Player.GetCanUseDwarf()));
        Player.EndDictionaryDwarf(3);
        Assert.Equal(4, Player.GetCanUseDwarf());
        Player.EndDictionaryDwarf(4);
        Assert.Equal(10, Player.GetCanUseDwarf());
        Assert.Equal([.. Enumerable.Range(1001, 10)], Player.GetDwarfParam().Select(d => d.mCharacterId));
    }

    [Fact]
    public void AnEventFieldIsOpenedAnewAfterThePlayersMidnight()
    {
        // One minute before local midnight, so the next initialization falls at open + 60, while
        // the field closes 60 minutes, or 3600 seconds, after opening.
        var evening = new DateTime(2030, 5, 6, 23, 59, 0, DateTimeKind.Local);
        long open = new DateTimeOffset(evening).ToUnixTimeSeconds();
        Player.OpenEventFieldParam(501, 60, open);
        var field = Player.GetEventFieldParam(501);
        Assert.Equal((open + 3600, open + 60), (field.mCloseTime, field.mNextInitializeTime));
        // The reset needs a time after midnight: at open + 60 it leaves the field alone, which can
        // still be closed, and at open + 61 it clears it. Closing has no effect on a cleared
        // field.
        Player.ResetEventFieldParam(open + 60);
        Player.CloseEventFieldParam(501);
        Assert.True(Player.GetEventFieldParam(501).mIsClosed);
        Player.ResetEventFieldParam(open + 61);
        Player.CloseEventFieldParam(501);
        Assert.Equal((false, -1, 0), (Player.GetEventFieldParam(501).mIsClosed, Player.GetEventFieldParam(501).mOpenTime,
            Player.GetEventFieldParam(501).mNextInitializeTime));
    }

    [Fact]
    [Provokes("ミッション番号指定が不正")]
    public void AMissionAboutAllTreesIsDoneOrNot()
    {
        Rows(new CFieldStageData.SFieldStageData { mFIELD_STAGE_ID = 11, mMissionId1 = 1, mMissionId2 = 2 });
        Rows(
            new SFieldMissionData { mID_FIELD_MISSION = 1, mFieldMission = (int)FIELD_MISSION.ALL_TREE },
            new SFieldMissionData { mID_FIELD_MISSION = 2, mFieldMission = (int)FIELD_MISSION.LIMIT_TURN });
        // Before SetChallengeStage there is no entry for the stage, so the result is lost and the
        // number reads -1.
        Player.SetAttainStageMission(11, 0, true, 3);
        Assert.Equal(-1, Player.GetAttainStageMissionNum(11, 0));
        Player.SetChallengeStage(11, false);
        // For ALL_TREE the number passed is ignored: done is stored as 9999 and not done as 0.
        // LIMIT_TURN keeps its 5 even when it isn't attained.
        Player.SetAttainStageMission(11, 0, true, 3);
        Player.SetAttainStageMission(11, 1, false, 5);
        Assert.Equal((9999, 5), (Player.GetAttainStageMissionNum(11, 0), Player.GetAttainStageMissionNum(11, 1)));
        Player.SetAttainStageMission(11, 0, false, 3);
        Assert.Equal(0, Player.GetAttainStageMissionNum(11, 0));
        Assert.Empty(Errors);
        // A stage has the missions 0 and 1 here; 2 gives false and logs an error.
        Assert.False(Player.IsAttainStageMission(11, 2));
        Assert.Single(Errors);
    }

    /// <summary>
    /// Emoji are removed before the spaces at the ends are trimmed; the other way round, the last
    /// case would keep its leading space. A name with nothing left becomes the default.
    /// </summary>
    [Theory]
    [InlineData("  ", "ツイル")]
    [InlineData("😀", "ツイル")]
    [InlineData(" ポ😀ポ ", "ポポ")]
    [InlineData("😀 ポポ", "ポポ")]
    public void NamesAreCleaned(string name, string stored)
    {
        Player.SetPlayerCharacterName(name);
        Assert.Equal(stored, Player.GetPlayerCharacterName());
    }
}
