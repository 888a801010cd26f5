/*
 * Checks the life of a quest: disabled until its conditions hold, then enabled, running, achieved
 * and complete. The constructor adds an item and two maps; a test then calls Quests to fill the
 * quest table and one shared set of steps, changes a step through Step if needed, and has
 * CheckAddQuest bring the player's list into line with the tables. Status and progress are then
 * driven through Player or CheckAchieved, and the resulting states compared.
 */
using System.Runtime.CompilerServices;
using static Quorel.CMapCategoryData;
using static Quorel.CQuestEnum;
using static Quorel.CQuestEnum.QUEST_STATUS;

namespace Quorel.Tests;

/// <summary>How quests are offered, run and finished, and what follows.</summary>
public sealed class QuestTests : PlayerTest
{
    private const int TOWN = 1, STAGE_MAP = 9, STAGE = 11, ITEM = 1001, MONSTER = 2001, FRIEND = 101;

    public QuestTests()
    {
        Rows(new CItemData.SItemData { mITEM_ID = ITEM });
        // The town leads to no stage, hence -1, while the other map belongs to STAGE.
        Rows(
            new CMapData.SMapData { mMAP_ID = TOWN, mCategory = (int)MAP_CATEGORY.MAP_TOWN, mFieldStageId = -1 },
            new CMapData.SMapData { mMAP_ID = STAGE_MAP, mCategory = (int)MAP_CATEGORY.MAP_FIELD, mFieldStageId = STAGE });
    }

    [Fact]
    public void AFinishedQuestOffersWhatItWasNeededFor()
    {
        // Quest 14 needs both 12 and 13, quest 15 is held back by its chapter, and 16 needs
        // friendship level 3 with its offerer.
        Quests(
            Quest(12),
            Quest(13) with { mLeadQuestID = 12 },
            Quest(14) with { mLeadQuestID = 12, mLeadQuest02ID = 13 },
            Quest(15) with { mLeadQuestID = 12, mChapterId = 2 },
            Quest(16) with { mLeadLovelityTypeID = 3, mOffererID = FRIEND });
        Player.AddLoveParam(FRIEND, false);
        // Enters all five quests in the list, also those that can't be offered yet.
        Player.CheckAddQuest();
        Assert.Equal([QUEST_ENABLE, QUEST_DISABLE, QUEST_DISABLE, QUEST_DISABLE, QUEST_DISABLE], Statuses());

        Player.SetQuestStatusById(12, QUEST_RUNNING);
        // Completing a quest looks for followers by itself and moves its own progress to the last
        // step, 20.
        Player.SetQuestStatusById(12, QUEST_COMPLETE);
        Assert.Equal([QUEST_COMPLETE, QUEST_ENABLE, QUEST_DISABLE, QUEST_DISABLE, QUEST_DISABLE], Statuses());
        Assert.Equal((13, 20), (Player.GetStoryProgress(), Player.GetQuestProgressById(12)));

        // Achieved isn't complete: quest 14 must still wait, even when the list is checked again.
        Player.SetQuestStatusById(13, QUEST_ACHIEVED);
        Player.CheckAddQuest();
        Assert.Equal(QUEST_DISABLE, Player.GetQuestParamById(14).mStatus);
        Player.SetLoveParam(FRIEND, Player.GetLoveParam(FRIEND) with { mLevel = 3 });
        Player.SetQuestStatusById(13, QUEST_COMPLETE);
        Assert.Equal([QUEST_COMPLETE, QUEST_COMPLETE, QUEST_ENABLE, QUEST_DISABLE, QUEST_ENABLE], Statuses());

        // So does a friendship that grows.
        Rows([.. Enumerable.Range(0, 4).Select(static level => new CCharacterLovelityData.SCharacterLovelityData
        {
            mLOVELITY_TYPE_ID = level, mLovelityNeedExp = 10,
        })]);
        // Puts the quest back, so that it can be seen to open through the 10 points that lift the
        // friendship from 2 to 3, with no quest being finished.
        Player.SetQuestStatusById(16, QUEST_DISABLE);
        Player.SetLoveParam(FRIEND, Player.GetLoveParam(FRIEND) with { mLevel = 2 });
        Player.IncreaseLoveExp(FRIEND, 10);
        Assert.Equal(QUEST_ENABLE, Player.GetQuestParamById(16).mStatus);
    }

    [Fact]
    public void SomeQuestsLetOthersWaitAndTheDemonstrationHasOnlyFriends()
    {
        // With RELOCATION, completing quest 1 doesn't open its followers; that is left to the call
        // of NextQuestEnable below.
        Quests(
            Quest(1) with { mNextQuestEnableTiming = (int)NEXT_QUEST_ENABLE_TIMING.RELOCATION },
            Quest(2) with { mLeadQuestID = 1 },
            Quest(3) with { mLeadQuestID = 1, mCategoryID = (int)CQuestCategoryData.QUEST_CATEGORY.CHARACTER_QUEST });
        Player.SetTrialVersion();
        Player.CheckAddQuest();
        Player.SetQuestStatusById(1, QUEST_COMPLETE);
        Assert.Equal([QUEST_COMPLETE, QUEST_DISABLE, QUEST_DISABLE], Statuses());
        Player.GetQuestParamById(1).NextQuestEnable();
        // Quest 2 has the same condition as 3, but the demonstration lets through the character
        // quest alone.
        Assert.Equal([QUEST_COMPLETE, QUEST_DISABLE, QUEST_ENABLE], Statuses());
    }

    /// <summary>What becomes of a quest that had other steps when the save was written than 10 and 20.</summary>
    [Theory]
    [InlineData(QUEST_COMPLETE, 10, QUEST_COMPLETE, 20)]
    [InlineData(QUEST_COMPLETE, 30, QUEST_COMPLETE, 20)]
    [InlineData(QUEST_ENABLE, 5, QUEST_ENABLE, 10)]
    [InlineData(QUEST_ACHIEVED, 10, QUEST_ACHIEVED, 10)]
    [InlineData(QUEST_ACHIEVED, 15, QUEST_RUNNING, 20)]
    [InlineData(QUEST_ACHIEVED, 30, QUEST_RUNNING, 20)]
    public void StepsThatHaveChangedLeaveAQuestWhereItWas(QUEST_STATUS status, int progress, QUEST_STATUS newStatus, int newProgress)
    {
        Quests(Quest(1));
        // A record as an older set of steps would have left it, with 5 as the first step.
        Player.GetListQuest().Add(new()
        {
            mQuestId = 1, mStatus = status, mFirstProgress = 5, mProgress = progress, mLastProgress = progress,
        });
        // A step that still exists is kept, as with 10 when achieved. From 15 the quest goes to
        // the next step, 20, and from 30 back to the last; both then have to be achieved anew. A
        // complete quest goes to the last step, and an offered one to the first.
        Player.CheckAddQuest();
        // Compared by value, so the fields that aren't named here must have kept their defaults.
        Assert.Equal(new() { mQuestId = 1, mStatus = newStatus, mFirstProgress = 10, mProgress = newProgress, mLastProgress = 20 },
            Assert.Single(Player.GetListQuest()));
    }

    /// <summary>What a running quest becomes by arriving at a step, with 2 of the item held and the stage not cleared.</summary>
    [Theory]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, -1, FRIEND, -1, 0, QUEST_ACHIEVED)]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, -1, FRIEND, ITEM, 3, QUEST_RUNNING)]
    [InlineData(EVENT_TRIGGER.TRIG_TALK, -1, FRIEND, ITEM, 2, QUEST_ACHIEVED)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPIN, TOWN, -1, -1, 0, QUEST_ACHIEVED)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPIN, TOWN, FRIEND, -1, 0, QUEST_RUNNING)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPIN, STAGE_MAP, -1, -1, 0, QUEST_RUNNING)]
    [InlineData(EVENT_TRIGGER.TRIG_MAPOUT, TOWN, -1, -1, 0, QUEST_RUNNING)]
    public void SomeStepsAreAchievedByArriving(EVENT_TRIGGER trigger, int map, int character, int item, int num, QUEST_STATUS status)
    {
        Quests(Quest(1));
        // Changed before CheckAddQuest and before the quest arrives at this step, as arriving is
        // what evaluates it.
        Step(20) = Step(20) with
        {
            mEventTrigger = (int)trigger,
            mTargetMap = map,
            mTargetCharacter = character,
            mTargetItem = item,
            mTargetNum = num,
        };
        Player.CheckAddQuest();
        Player.AddItem(ITEM, 2);
        Player.SetQuestStatusById(1, QUEST_RUNNING);
        // Arriving is enough for a talk if the items are held, 2 of 2 but not 2 of 3, and for
        // entering a town where nobody has to be met. Entering a stage or leaving a map has to
        // happen first.
        Player.SetQuestProgressById(1, 20);
        Assert.Equal((20, status), (Player.GetQuestProgressById(1), Player.GetQuestParamById(1).mStatus));
        // With the things in the bag no stage is marked any more.
        Assert.Equal(item >= 0 && status == QUEST_ACHIEVED, Player.GetQuestParamById(1).IsHuntOver());
    }

    [Fact]
    public void AStageCountsWhenItWasClearedInTheLastRun()
    {
        Quests(Quest(1));
        Step(10) = Step(10) with { mEventTrigger = (int)EVENT_TRIGGER.TRIG_MAPOUT, mTargetMap = STAGE_MAP };
        Player.CheckAddQuest();
        Player.SetQuestStatusById(1, QUEST_RUNNING);
        Player.SetChallengeStage(STAGE, true);

        // The cases share one quest, so their order matters. It is achieved when the stage is
        // attained, was the one cleared in the last run, and the map is the right one. The last
        // case follows a success and shows that the status falls back to running.
        foreach (var (isAttained, cleared, map, status) in ((bool, int, int, QUEST_STATUS)[])
            [(false, STAGE, STAGE_MAP, QUEST_RUNNING), (true, 0, STAGE_MAP, QUEST_RUNNING), (true, STAGE, TOWN, QUEST_RUNNING),
            (true, STAGE, STAGE_MAP, QUEST_ACHIEVED), (true, STAGE + 1, STAGE_MAP, QUEST_RUNNING)])
        {
            Player.SetChallengingStageId(STAGE);
            Player.SetAttainStage(STAGE, isAttained);
            Player.SetLastFieldPlayerParameter(new() { mIsClear = cleared > 0, mClearedStageId = cleared });
            Player.GetQuestParamById(1).CheckAchieved([map], EVENT_TRIGGER.TRIG_MAPOUT);
            Assert.Equal(status, Player.GetQuestParamById(1).mStatus);
        }

        // Whoever is back from there and only then takes the quest on has yet to win.
        Player.SetLastFieldPlayerParameter(new() { mIsClear = true, mClearedStageId = STAGE });
        // With no stage under way, the earlier victory doesn't count, although the last run and
        // the attained stage would both fit.
        Player.SetChallengingStageId(-1);
        Player.GetQuestParamById(1).CheckAchieved(null, EVENT_TRIGGER.MAX);
        Assert.Equal(QUEST_RUNNING, Player.GetQuestParamById(1).mStatus);
    }

    [Fact]
    public void MonstersAreCountedUpToWhatIsAskedFor()
    {
        Quests(Quest(1), Quest(2));
        // Both quests use this step, but quest 2 is already achieved and its count stays at 0.
        Step(10) = Step(10) with { mTargetMap = STAGE_MAP, mTargetMonster = MONSTER, mTargetNum = 5 };
        Player.CheckAddQuest();
        Player.SetQuestStatusById(1, QUEST_RUNNING);
        Player.SetQuestStatusById(2, QUEST_ACHIEVED);
        Player.AddDefeatEnemy(new() { [MONSTER] = 3, [2002] = 1 });
        Assert.Equal(3, Player.GetQuestParamById(1).mMonsterCount);
        Assert.Equal((false, true), (Player.GetQuestParamById(1).IsHuntOver(), FieldProgress.IsQuestTarget(STAGE)));
        // 3 + 4 would be 7; the count stops at the 5 asked for.
        Player.AddDefeatEnemy(new() { [MONSTER] = 4 });
        Assert.Equal((5, 0), (Player.GetQuestParamById(1).mMonsterCount, Player.GetQuestParamById(2).mMonsterCount));
        // Quest 2 shares the hunting step, so it is completed before the stage is expected to be
        // no target any more.
        Player.SetQuestStatusById(2, QUEST_COMPLETE);
        Assert.Equal((true, false), (Player.GetQuestParamById(1).IsHuntOver(), FieldProgress.IsQuestTarget(STAGE)));
        // Monsters no quest asks for are discovered too, and a second defeat adds no second entry.
        Assert.Equal([MONSTER, 2002], Player.mPlayerData.mListDiscoveredMonster);
    }

    [Fact]
    [Provokes("クエストが見つかりません", "イベント進行度が不正")]
    public void UnknownQuestsAreTold()
    {
        Quests(Quest(4));
        Player.CheckAddQuest();
        // An unknown id yields an existing quest, here number 4, so a caller can't tell a miss
        // from the result alone.
        Assert.Equal(4, Player.GetQuestParamById(99).mQuestId);
        Player.SetQuestProgressById(99, 20);
        Player.SetQuestStatusById(4, QUEST_RUNNING);
        (Player.GetQuestParamById(4) with { mProgress = 15 }).CheckAchieved(null, EVENT_TRIGGER.MAX);
        // The step 15 lies between 10 and 20 and is reported when the quest is checked. The
        // level's name is part of the logged text.
        Assert.Equal(["Error:お探しのクエストが見つかりませんでした", "Error:イベント進行度が不正な値になっています"], Errors);
        Assert.Equal(-1, Player.GetRequestParam(7).mRequestId);
    }

    /// <summary>Every quest has the steps 10 and 20 of one set.</summary>
    private void Quests(params CQuestData.SQuestData[] quests)
    {
        var steps = new CQuestEventData.CQUEST_EVENT_ID();
        foreach (int progress in (int[])[10, 20])
        {
            // Targets are set to -1 for none, because the default 0 would read as an id.
            steps.Records.Add(progress, new CQuestEventData.SQuestEventData
            {
                mProgress = progress,
                mTargetMap = -1,
                mTargetCharacter = -1,
                mTargetBuildingCategory = -1,
                mTargetMonster = -1,
                mTargetItem = -1,
            });
        }
        // Quests made by Quest leave their set of steps at 0, which is why this key serves them
        // all.
        Groups<CQuestEventData.SQuestEventData>((0, steps));
        Rows(quests);
    }

    /// <summary>
    /// The rows are stored boxed. Unbox gives a reference into the box, so an assignment changes
    /// the table itself, where a cast would change a copy. As the steps are shared, the change
    /// applies to all quests of the test, and Quests must have run before.
    /// </summary>
    private static ref CQuestEventData.SQuestEventData Step(int progress) =>
        ref Unsafe.Unbox<CQuestEventData.SQuestEventData>(CQuestEventData.GetData(0)!.Records[progress]);

    /// <summary>
    /// The -1 values switch the conditions off; a test sets those it needs by a with expression.
    /// </summary>
    private static CQuestData.SQuestData Quest(int id) =>
        new() { mQUEST_ID = id, mLeadQuestID = -1, mLeadQuest02ID = -1, mLeadLovelityTypeID = -1 };

    /// <summary>
    /// In the order of the player's list, which here follows the order given to Quests.
    /// </summary>
    private IEnumerable<QUEST_STATUS> Statuses() => Player.GetListQuest().Select(q => q.mStatus);
}
