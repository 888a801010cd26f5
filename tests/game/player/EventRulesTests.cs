/*
 * Offers a single made-up quest and checks which happenings begin its events and how it moves on.
 * Offer writes the quest's steps and reward into the tables and gives the player a record of it.
 * The Check methods of EventOccurrenceManager then tell whether an event begins and leave its
 * details in the player's event parameters. SetNextProgress ends the event, moving the quest to
 * its next step or, after the last one, paying the reward. Scene and stage are set in the
 * constructor, because the checks depend on where the player is.
 */
using static Quorel.CMapCategoryData;
using static Quorel.CQuestEnum;
using static Quorel.CQuestEnum.EVENT_TRIGGER;
using static Quorel.CQuestEnum.QUEST_STATUS;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>When the events of quests begin, and what becomes of the quests afterwards.</summary>
public sealed class EventRulesTests : ServerTest
{
    private const int Town = (int)CMapData.MAP_ID.TOWN, Farm = (int)CMapData.MAP_ID.FARM, Stage = 9, OtherStage = 10;
    private const int Friend = 101, Furniture = 300, OtherFurniture = 301, Quest = 7;

    public EventRulesTests()
    {
        // The two field maps differ in their stage alone, 11 and 12. As stage 11 is set below,
        // entering FIELD means the map Stage and not OtherStage. In the same way the district FARM
        // makes SANCTUARY mean the farm.
        Rows(
            Map(Town, MAP_CATEGORY.MAP_TOWN), Map(Farm, MAP_CATEGORY.MAP_FARM),
            Map(Stage, MAP_CATEGORY.MAP_FIELD) with { mFieldStageId = 11 },
            Map(OtherStage, MAP_CATEGORY.MAP_FIELD) with { mFieldStageId = 12 });
        Rows(new CWorldLandData.SWorldLandData());
        SceneNumber.Set(SCENE.MYTOWN);
        Player.SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.FARM);
        EventOccurrenceManager.SetStage(11);
    }

    public override void Dispose()
    {
        // The scene number outlives the test object, so it is put back for the tests that follow.
        SceneNumber.Set(SCENE.SET_UP);
        base.Dispose();
    }

    /// <summary>What happens, and where the game would go on after the event; NONE where none begins.</summary>
    [Theory]
    [InlineData(TRIG_MAPIN, Town, QUEST_ENABLE, "in MYTOWN", SCENE.MYTOWN)]
    [InlineData(TRIG_MAPIN, Town, QUEST_RUNNING, "in MYTOWN", SCENE.MYTOWN)]
    [InlineData(TRIG_MAPIN, Town, QUEST_DISABLE, "in MYTOWN", SCENE.NONE)]
    [InlineData(TRIG_MAPIN, Town, QUEST_COMPLETE, "in MYTOWN", SCENE.NONE)]
    [InlineData(TRIG_MAPIN, Town, QUEST_ENABLE, "in SANCTUARY", SCENE.NONE)]
    [InlineData(TRIG_MAPIN, Town, QUEST_ENABLE, "out MYTOWN", SCENE.NONE)]
    [InlineData(TRIG_MAPIN, Town, QUEST_ENABLE, "talk 101", SCENE.NONE)]
    [InlineData(TRIG_MAPIN, Farm, QUEST_ENABLE, "in SANCTUARY", SCENE.SANCTUARY)]
    [InlineData(TRIG_MAPOUT, Town, QUEST_ENABLE, "out MYTOWN", SCENE.WORLD)]
    [InlineData(TRIG_MAPOUT, Farm, QUEST_ENABLE, "out SANCTUARY", SCENE.SANCTUARY)]
    [InlineData(TRIG_MAPIN, Stage, QUEST_ENABLE, "in FIELD", SCENE.FIELD)]
    [InlineData(TRIG_MAPIN, OtherStage, QUEST_ENABLE, "in FIELD", SCENE.NONE)]
    [InlineData(TRIG_MAPOUT, Stage, QUEST_RUNNING, "out FIELD", SCENE.NONE)]
    [InlineData(TRIG_TALK, -1, QUEST_ACHIEVED, "talk 101", SCENE.MYTOWN)]
    [InlineData(TRIG_TALK, -1, QUEST_ENABLE, "talk 102", SCENE.NONE)]
    [InlineData(TRIG_UIOPEN, Town, QUEST_ENABLE, "open", SCENE.MYTOWN)]
    [InlineData(TRIG_UICLOSE, Town, QUEST_ENABLE, "open", SCENE.NONE)]
    [InlineData(TRIG_UICLOSE, Town, QUEST_ENABLE, "close", SCENE.MYTOWN)]
    public void AStepBeginsItsEvent(EVENT_TRIGGER trigger, int map, QUEST_STATUS status, string what, SCENE next)
    {
        // The second step is a talk to 101. A \"talk 101\" while step 10 still waits for a map
        // must therefore begin nothing: a later step doesn't come early.
        Offer(status, Step(10, trigger, map), Step(20, TRIG_TALK, -1));
        string[] words = what.Split(' ');
        var shop = CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP;
        // WORLD is where the player was heading. After an event on leaving the town the game goes
        // on there, but after one on leaving the farm it returns to SANCTUARY, as the cases above
        // show.
        bool begins = words[0] switch
        {
            "in" => EventOccurrenceManager.CheckMapInEvent(Enum.Parse<SCENE>(words[1])),
            "out" => EventOccurrenceManager.CheckMapOutEvent(Enum.Parse<SCENE>(words[1]), SCENE.WORLD),
            "talk" => EventOccurrenceManager.CheckTalkEvent(int.Parse(words[1])),
            "open" => EventOccurrenceManager.CheckBuildingOpenEvent(shop, SCENE.MYTOWN),
            _ => EventOccurrenceManager.CheckBuildingCloseEvent(shop, SCENE.MYTOWN),
        };
        // NONE as the next scene stands for no event, and then there are no parameters to compare.
        Assert.Equal(next != SCENE.NONE, begins);
        if (!begins) return;
        var param = Player.GetEventParam();
        Assert.Equal((Quest, 10, next, DefineEvent.MODE.REAL), (param.mQuestId, param.mQuestProgress, param.mNextScene, param.mMode));
    }

    [Theory]
    [InlineData(TRIG_UIOPEN)]
    [InlineData(TRIG_UICLOSE)]
    public void AStepThatNamesABuildingWaitsForThatOne(EVENT_TRIGGER trigger)
    {
        const CTownBuildingCategoryData.BUILDING_CATEGORY Shop = CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP;
        // Step leaves the building at -1, which lets any building do, as in the cases above; here
        // the shop is named instead.
        Offer(QUEST_ENABLE, Step(10, trigger, Town) with { mTargetBuildingCategory = (int)Shop });
        Func<CTownBuildingCategoryData.BUILDING_CATEGORY, SCENE, bool> check =
            trigger == TRIG_UIOPEN ? EventOccurrenceManager.CheckBuildingOpenEvent : EventOccurrenceManager.CheckBuildingCloseEvent;
        // The wrong building is tried first, while the step is still untouched by an event that
        // has begun.
        Assert.False(check(CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME, SCENE.MYTOWN));
        Assert.True(check(Shop, SCENE.MYTOWN));
    }

    [Fact]
    public void TheQuestMovesOnUnlessThePlayerDeclines()
    {
        Offer(QUEST_ENABLE, Step(10, TRIG_TALK, -1), Step(20, TRIG_MAPIN, Town), Step(30, TRIG_TALK, -1));
        // Something that was declined in a replay is forgotten when an event begins.
        EventOccurrenceManager.SetStopNextProgress();
        Assert.True(EventOccurrenceManager.CheckTalkEvent(Friend));
        EventOccurrenceManager.SetNextProgress();
        Assert.Equal((20, QUEST_ACHIEVED), State());

        Assert.True(EventOccurrenceManager.CheckMapInEvent(SCENE.MYTOWN));
        // A refusal counts for one call: the first SetNextProgress uses it up and stays at 20, the
        // second goes on to 30.
        EventOccurrenceManager.SetStopNextProgress();
        EventOccurrenceManager.SetNextProgress();
        Assert.Equal(20, State().Progress);
        EventOccurrenceManager.SetNextProgress();
        Assert.Equal(30, State().Progress);

        // Put back to 20, the quest would have a step to go to, so it is the status alone that
        // holds it there.
        Player.SetQuestStatusById(Quest, QUEST_COMPLETE);
        Player.SetQuestProgressById(Quest, 20);
        EventOccurrenceManager.SetNextProgress();
        Assert.Equal((20, QUEST_COMPLETE), State());
    }

    [Fact]
    public void TheLastStepPaysOnceTheServerKnows()
    {
        Rows(new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = Furniture },
            new CLayoutObjectData.SLayoutObjectData { mLAYOUT_OBJ_ID = OtherFurniture });
        Offer(QUEST_ACHIEVED, Step(10, TRIG_TALK, -1));
        Assert.True(EventOccurrenceManager.CheckTalkEvent(Friend));
        EventOccurrenceManager.SetNextProgress();
        // Right after the call nothing has changed yet: status and gold wait for the server's
        // answer, which the next line awaits.
        Assert.Equal((QUEST_ACHIEVED, 0), (State().Status, Player.GetGold()));
        AwaitUntil(() => State().Status == QUEST_COMPLETE);
        Assert.Equal((50, 2, 3),
            (Player.GetGold(), Player.GetLayoutObjectNum(Furniture, 0), Player.GetLayoutObjectNum(OtherFurniture, 0)));

        // A second call on the finished quest neither asks the server nor pays again.
        EventOccurrenceManager.SetNextProgress();
        Assert.False(UIManager.IsConnecting());
        Assert.Equal(50, Player.GetGold());
    }

    private static CMapData.SMapData Map(int id, MAP_CATEGORY category) =>
        new() { mMAP_ID = id, mCategory = (int)category, mParentMap = -1, mFieldStageId = -1 };

    /// <summary>
    /// A target of -1 means that the step doesn't ask for one. A talk needs somebody to talk to and
    /// gets Friend, which is why a talk to 102 begins nothing.
    /// </summary>
    private static CQuestEventData.SQuestEventData Step(int progress, EVENT_TRIGGER trigger, int map) => new()
    {
        mProgress = progress, mEventTrigger = (int)trigger, mTargetMap = map, mTargetCharacter = trigger == TRIG_TALK ? Friend : -1,
        mTargetBuildingCategory = -1, mTargetMonster = -1, mTargetItem = -1,
    };

    /// <summary>
    /// Needs at least one step, in rising order, since the first and the last given become the
    /// bounds of the player's record. With a single step both are the same, and the quest is at its
    /// end from the beginning.
    /// </summary>
    private void Offer(QUEST_STATUS status, params CQuestEventData.SQuestEventData[] steps)
    {
        var group = new CQuestEventData.CQUEST_EVENT_ID();
        foreach (var step in steps) group.Records.Add(step.mProgress, step);
        // The group has the quest's own number as its key, and mEventId below must match it for
        // the steps to be found.
        Groups<CQuestEventData.SQuestEventData>((Quest, group));
        Rows(new CQuestData.SQuestData
        {
            mQUEST_ID = Quest, mEventId = Quest, mOffererID = Friend, mMoney = 50, mLeadQuestID = -1, mLeadLovelityTypeID = -1,
            mReward01ItemId = -1, mReward01LayoutObjectID = Furniture, mReward01Num = 2,
            mReward02ItemId = -1, mReward02LayoutObjectID = OtherFurniture, mReward02Num = 3,
        });
        Player.GetListQuest().Add(new()
        {
            mQuestId = Quest, mStatus = status, mFirstProgress = steps[0].mProgress, mProgress = steps[0].mProgress,
            mLastProgress = steps[^1].mProgress,
        });
    }

    /// <summary>
    /// The pattern always matches; it just names the record, so that one lookup serves both values.
    /// </summary>
    private (int Progress, QUEST_STATUS Status) State() => Player.GetQuestParamById(Quest) is var q ? (q.mProgress, q.mStatus) : default;
}
