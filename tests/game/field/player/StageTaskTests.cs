/*
 * Checks when the tasks of a stage count as fulfilled. Each test puts a task into mArrayMission,
 * fills in the play by hand and calls the CheckMission methods, which write their verdict to
 * mArrayAttainMissionFlag. One index ties together the task, its flag, its number and the count
 * saved from earlier visits. Some tasks add that saved count to the present play, others look at
 * the present play alone.
 */
using static Quorel.CFieldMissionEnum;

namespace Quorel.Tests.Game;

/// <summary>The two tasks of a stage, while it is played.</summary>
public sealed class StageTaskTests : PlayerTest
{
    private const int Match = 11, Torch = 12, Drop = 21;

    private readonly FieldPlayerManager hero = SceneObject.Create("PlayerManager").Add<FieldPlayerManager>();

    public StageTaskTests()
    {
        // Torch grows out of Match, which is how a task about Match can be met by a deck that
        // holds only Torch.
        Rows<CSpiritData.SSpiritData>(
            new() { mSPIRIT_ID = Match, mElementMain = 1, mCost = 3, mEvoBeforeSpiritId = -1 },
            new() { mSPIRIT_ID = Torch, mElementMain = 1, mCost = 5, mEvoBeforeSpiritId = Match },
            new() { mSPIRIT_ID = Drop, mElementMain = 2, mCost = 4, mEvoBeforeSpiritId = -1 });
        hero.mFieldPlayerParameter.Initialize();
        hero.mPlayerDataManager = Player;
        hero.mHexManager = SceneObject.Create("HexManager").Add<FieldHexManager>();
        hero.mHexManager.mFieldStageId = 1011;
    }

    /// <summary>
    /// The deck costs 5 + 4 = 9, so a limit of 9 is kept and one of 8 is broken: the limit itself
    /// is allowed. Torch counts as Match, which fulfils NEED_SPIRIT and for the same reason spoils
    /// DISUSE_SPIRIT.
    /// </summary>
    [Theory]
    [InlineData(FIELD_MISSION.NO_SPIRIT, 0, false)]
    [InlineData(FIELD_MISSION.NEED_ELEMENT, 1, true)]
    [InlineData(FIELD_MISSION.DISUSE_ELEMENT, 3, true)]
    [InlineData(FIELD_MISSION.NEED_SPIRIT, Match, true)] // any form of it
    [InlineData(FIELD_MISSION.DISUSE_SPIRIT, Match, false)]
    [InlineData(FIELD_MISSION.LIMIT_COST, 9, true)]
    [InlineData(FIELD_MISSION.LIMIT_COST, 8, false)]
    [InlineData(FIELD_MISSION.NO_ASSAULT, 0, false)]
    [InlineData(FIELD_MISSION.NEED_ASSAULT_1, 0, true)]
    [InlineData(FIELD_MISSION.NO_SUPPORT, 0, false)]
    [InlineData(FIELD_MISSION.LINK_SPIRIT_2, 0, false)]
    public void SomeTasksAreAboutTheDeck(FIELD_MISSION task, int about, bool isDone)
    {
        // The -1 is an empty place, put first so that the checks have to pass over it to reach the
        // two spirits.
        hero.mFieldPlayerParameter.mArraySpirit = [new() { mSpiritId = -1 }, new() { mSpiritId = Torch }, new() { mSpiritId = Drop }];
        // The number goes into every field that a task may read, so one parameter serves elements,
        // spirits and costs alike.
        hero.mArrayMission[1] = new() { mMissionType = task, mNum = about, mId = about, mElement = (CElementData.ELEMENT)about };

        hero.CheckMissionSpirit();

        Assert.Equal(isDone, hero.mFieldPlayerParameter.mArrayAttainMissionFlag[1]);
    }

    /// <summary>
    /// Three trees, two chests and two monsters; on earlier visits there were three more of these, or three clears.
    /// </summary>
    [Theory]
    [InlineData(FIELD_MISSION.TOTAL_TREE, 3, true)]
    [InlineData(FIELD_MISSION.TOTAL_TREE, 4, false)]
    [InlineData(FIELD_MISSION.ALL_TREE, 3, true)]
    [InlineData(FIELD_MISSION.ALL_TREE, 4, false)]
    [InlineData(FIELD_MISSION.ALL_TREASURE, 2, true)]
    [InlineData(FIELD_MISSION.ALL_TREASURE, 3, false)]
    [InlineData(FIELD_MISSION.SUBJUGATION_MONSTER, 5, true)]
    [InlineData(FIELD_MISSION.SUBJUGATION_MONSTER, 6, false)]
    [InlineData(FIELD_MISSION.SUBJUGATION_BOSS, 0, true)]
    [InlineData(FIELD_MISSION.TOTAL_CLEAR, 4, true)]
    [InlineData(FIELD_MISSION.TOTAL_CLEAR, 5, false)]
    public void OthersAreAboutWhatWasDone(FIELD_MISSION task, int number, bool isDone)
    {
        Player.SetChallengeStage(1011, true);
        // Three from earlier visits, not yet enough. They count for monsters, 2 + 3 = 5, and for
        // clears, 3 + 1 = 4, but not for trees: TOTAL_TREE fails at 4 although 3 + 3 would reach
        // it.
        Player.SetAttainStageMission(1011, 1, false, 3);
        ref var play = ref hero.mFieldPlayerParameter;
        (play.mTreeCount, play.mTreasureBoxCount) = (3, 2);
        // The ALL tasks compare with what the stage holds in total and the others with mNum, so
        // both get the same number.
        play.mStageTotalTreeNum = play.mStageTotalTreasureBoxNum = number;
        play.mDictionaryDefeatEnemy[1001] = 2;
        play.mArrayAttainMissionNum[1] = 3;
        hero.mArrayMission[1] = new() { mMissionType = task, mNum = number, mId = 1001 };

        // All four checks run in each case, so one that doesn't handle the task must leave its
        // flag alone.
        hero.CheckMissionTree();
        hero.CheckMissionItem();
        hero.CheckMissionEnemy();
        hero.CheckMissionClear();

        Assert.Equal(isDone, play.mArrayAttainMissionFlag[1]);
    }

    [Fact]
    public void WhatWasCountedBeforeCountsOn()
    {
        Player.SetChallengeStage(1011, true);
        Player.SetAttainStageMission(1011, 0, false, 3);
        hero.mArrayMission[0] = new() { mMissionType = FIELD_MISSION.GET_ITEM, mId = 6001, mNum = 5 };
        hero.mArrayMission[1] = new() { mMissionType = FIELD_MISSION.SUBJUGATION_BOSS, mId = 5001 };

        // Only 6001 is asked for, so this makes 3 + 1 = 4 of 5.
        hero.mFieldPlayerParameter.mListItemId.AddRange([6001, 1001]);
        hero.CheckMissionItem();
        Assert.False(hero.mFieldPlayerParameter.mArrayAttainMissionFlag[0]);

        hero.mFieldPlayerParameter.mListItemId.Add(6001);
        // The count starts again from the saved 3 and takes the whole list, 3 + 2 = 5. Adding to
        // the 4 of the first check would count the first find twice.
        hero.CheckMissionItem();
        hero.CheckMissionEnemy();
        // The boss 5001 was never beaten, so the second task stays open at 0.
        Assert.Equal([true, false], hero.mFieldPlayerParameter.mArrayAttainMissionFlag);
        Assert.Equal([5, 0], hero.mFieldPlayerParameter.mArrayAttainMissionNum);
    }

    [Fact]
    public void WhatIsDoneStaysDone()
    {
        hero.mArrayMission[0] = new() { mMissionType = FIELD_MISSION.LIMIT_TURN, mNum = 10 };
        hero.mArrayMission[1] = new() { mMissionType = FIELD_MISSION.NO_DAMAGE };
        // Turn 10 of 10 is still within the limit.
        hero.mFieldPlayerParameter.mTurnCount = 10;
        hero.CheckMissionClear();

        // Now both conditions are broken, yet a later check must not take back a flag that has
        // been set.
        hero.mFieldPlayerParameter.mTurnCount = 11;
        hero.mFieldPlayerParameter.mIsNoDamage = false;
        hero.CheckMissionClear();

        Assert.Equal([true, true], hero.mFieldPlayerParameter.mArrayAttainMissionFlag);
    }
}
