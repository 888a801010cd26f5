/*
 * Tests what villagers want and remember: when a wish is open, which colour gnomes find in a room,
 * and what a new day resets. Tables and the player's record are filled by hand, mostly without
 * visiting the town, and the static or instance methods of TownCharacterManager are asked
 * directly. Only the test of the new day calls Visit, because the reset happens in the course of
 * an arrival.
 */
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.CQuestEnum;

namespace Quorel.Tests;

/// <summary>What villagers have on their minds.</summary>
public sealed class WishTests : TownTest
{
    private const int ELF = 101, SITE = 30, HOUSE = 5, QUEST = 100101, FIRST_WISH = 1, WISH = 2;

    /// <summary>A wish may need a house of level 2, a quest, another wish and affection of level 3.</summary>
    [Theory]
    [InlineData(0, -1, -1, -1, 0, false, QUEST_STATUS.QUEST_ENABLE, true)]
    [InlineData(2, -1, -1, -1, 2, false, QUEST_STATUS.QUEST_ENABLE, true)]
    [InlineData(2, -1, -1, -1, 1, false, QUEST_STATUS.QUEST_ENABLE, false)]
    [InlineData(2, -1, -1, -1, 2, true, QUEST_STATUS.QUEST_ENABLE, false)] // still being built
    [InlineData(1, -1, -1, -1, 0, false, QUEST_STATUS.QUEST_ENABLE, false)]
    [InlineData(0, QUEST, -1, -1, 0, false, QUEST_STATUS.QUEST_ENABLE, false)]
    [InlineData(0, -1, FIRST_WISH, -1, 0, false, QUEST_STATUS.QUEST_ENABLE, false)]
    [InlineData(0, -1, -1, 3, 0, false, QUEST_STATUS.QUEST_ENABLE, false)]
    [InlineData(9, QUEST, FIRST_WISH, 9, 0, false, QUEST_STATUS.QUEST_RUNNING, true)] // what was asked for is still wanted
    [InlineData(0, -1, -1, -1, 0, false, QUEST_STATUS.QUEST_COMPLETE, false)]
    public void AWishComesWhenItsTimeHasCome(
        int needsHouse, int needsQuest, int needsWish, int needsLove, int house, bool isBuild, QUEST_STATUS status, bool has)
    {
        Invite(ELF, CHARACTER_SPECIES.ELF);
        Rows(new CTownBuildingAnchorData.STownBuildingAnchorData { mBUILDING_ANCHOR_ID = SITE });
        // The level of the house is the varied value. With 0 the row exists, but nothing is built
        // on the site below.
        Rows(new CTownBuildingData.STownBuildingData { mBUILDING_ID = HOUSE, mBuildingLv = house });
        Rows(new CQuestData.SQuestData { mQUEST_ID = QUEST });
        // The first wish belongs to somebody else and gets no record from the player, so a wish
        // that depends on it has to wait.
        Rows(Wish(FIRST_WISH, 102), Wish(WISH, ELF) with
        {
            mLeadBuildingLv = needsHouse,
            mLeadQuestId = needsQuest,
            mLeadRequestId = needsWish,
            mLeadLovelityId = needsLove,
        });
        if (house > 0)
            Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(HOUSE, (int)CHARACTER_SPECIES.ELF) { mIsBuild = isBuild };
        // The quest is only running, which doesn't satisfy a wish that needs it.
        Player.mPlayerData.mListQuest.Add(new() { mQuestId = QUEST, mStatus = QUEST_STATUS.QUEST_RUNNING });
        // The status decides before the needs do: a running wish stays open even with needs of 9
        // that nobody meets, and a completed one is closed although it needs nothing.
        Player.mPlayerData.mListRequest.Add(new() { mRequestId = WISH, mStatus = status });
        Player.AddLoveParam(ELF, false);
        var town = new TownCharacterManager();
        Assert.Equal(has, town.CheckRequest(ELF));

        // The mark starts as the opposite of what is expected, so the check has to change it in
        // every case and can't pass by doing nothing.
        var elf = SceneObject.Create("Elf").Add<TownCharacterController>();
        (elf.mManager, elf.mCharacterId, elf.mIsRequest) = (town, ELF, !has);
        elf.ReCheckRequest();
        Assert.Equal(has, elf.mIsRequest);
    }

    /// <summary>A room is of the colour that more than half of it has, furniture and papers together.</summary>
    [Theory]
    [InlineData(60, 0, 0, 4, 3)]
    [InlineData(49, 0, 0, 4, 9)] // nearly empty
    [InlineData(30, 30, 3, 3, 3)]
    [InlineData(30, 30, 3, 5, 9)]
    [InlineData(0, 50, 5, 0, 5)]
    public void GnomesLikeRoomsOfOneColour(int red, int green, int wall, int floor, int colour)
    {
        // In colour 2 piece i has the colour category i, so the ids in the cases can be read as
        // colours: 3 for the red pieces, 5 for the green ones.
        for (int i = 0; i < 9; i++)
        {
            Rows(new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = i, mResourceId = i, mSizeX = 1, mSizeZ = 1 });
            Rows(new CLayoutObjectResourceData.SLayoutObjectResourceData
            {
                mLAYOUT_OBJ_RESOURCE_ID = i,
                mObjectColorNomal = 0,
                mObjectColorChange1 = 1,
                mObjectColorChange2 = i,
            });
        }
        Player.mPlayerData.mFurnitureLayoutRoom1F = new()
        {
            mWallPaperFurnitureId = wall,
            mWallPaperFurnitureColor = 2,
            mFloorPaperFurnitureId = floor,
            mFloorPaperFurnitureColor = 2,
            // The last is a cell that a large piece covers; it counts with the piece.
            mLayout = Enumerable.Range(0, red + 1)
                .ToDictionary(i => i, i => new PlayerFurnitureLayoutData(i < red ? 3 : -2, 2, 0, 0)),
            mLayoutChip = Enumerable.Range(0, green).ToDictionary(i => i, _ => new PlayerFurnitureLayoutData(5, 2, 0, 0)),
        };
        // The 50 is a minimum of pieces: 50 are enough, while 49 fail even with two papers and a
        // covered cell. With 30 of each colour the papers decide. Two of colour 3 make 32 of 62,
        // more than half; one of each makes 31 to 31, and no colour wins.
        bool has = TownCharacterManager.GetLayoutColorDeflectionSub(Player.GetFurnitureLayoutRoom1F, 50, out var found);
        // When no colour wins, the result is false and the colour found is 9, one past the rows
        // made above.
        Assert.Equal((colour != 9, colour), (has, (int)found));
    }

    [Fact]
    public void OnANewDayTheyTalkAndTakePresentsAgain()
    {
        Invite(ELF, CHARACTER_SPECIES.ELF);
        Player.AddLoveParam(ELF, false);
        var love = Player.GetLoveParam(ELF);
        love.mIsTalk = love.mIsPresent = true;
        string today = ServerInfoManager.Instance.last_server_game_date!;
        (love.mLastTalkTime, love.mLastPresentTime) = ("20010101", today);
        Player.SetLoveParam(ELF, love);
        Visit();
        // The flag may fall some frames after the arrival, so the test waits for it. The present
        // must then still be marked as given.
        AwaitUntil(() => !Player.GetLoveParam(ELF).mIsTalk);
        Assert.True(Player.GetLoveParam(ELF).mIsPresent);
    }

    /// <summary>
    /// A wish without conditions: -1 stands for no quest, wish or level needed, and the building
    /// level stays 0. Tests add needs with a with expression.
    /// </summary>
    private static CRequestData.SRequestData Wish(int id, int character) =>
        new() { mREQUEST_ID = id, mCharacterId = character, mLeadQuestId = -1, mLeadRequestId = -1, mLeadLovelityId = -1 };
}
