/*
 * Checks when the last step of a quest is played and that its pay comes a single time. The tests
 * set a quest's status and progress directly in the player's data, steer the game by scripts of
 * taps and waits, and let ReadOn tap through the event. Belongings is taken before and after, and
 * Paid works out from the quest's row what the second must be. Stage prepares the player on whom
 * the scripts depend.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>A quest ends once and pays once: when its last step is due, and not while the player only looks away.</summary>
public sealed class QuestEndTests : IDisposable
{
    /// <summary>
    /// The step is a progress value such as 10, 20 or 30, and not a count of steps.
    /// </summary>
    private const int Sleepover = 110, LastStep = 30;

    private readonly SettledGame<Stage> game = new();

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => game.Dispose();

    /// <summary>The step waits for the home to be left.</summary>
    [Theory]
    [InlineData("the town", "tap UI_MenuBar/Controller/Button_Menu")]
    [InlineData("a replay", """
        tap Menu_Quests  wait 1  tap Button_Event  wait 0.6
        tap UI_Button_QuestList_01/Controller/Button_Play
        wait object UI_Message_System_Talk 20  tap UI_Button_Skip/Controller/Button
        wait scene MYHOME 20  wait object UI_Quest_EventList 10  wait 1
        tap UI_Quest_EventList/Controller/Button_Close  wait 0.6  key Escape  wait 0.6  key Escape
        """)]
    [InlineData("a spirit's talk", """
        tap Menu_Book  wait object UI_PictureBook_Top  wait 0.6
        tap UI_PictureBook_Top/Controller/Button/Button_07  wait object UI_PictureBook_Catalog  wait 0.6
        tap 700,162  wait 0.6  tap UI_PictureBook_Content/Controller/Left/Button_Talk  wait 0.6
        tap UI_Button_QuestList_00/Controller/Button_Play
        wait scene SPIRIT_TALK 20  wait object UI_Message_System_Talk 20  tap UI_Button_Skip/Controller/Button
        wait scene MYHOME 20  wait object UI_Quest_EventList 10  wait 1
        tap UI_Quest_EventList/Controller/Button_Close  wait 0.6  key Escape  wait 0.6  key Escape  wait 0.6  key Escape
        wait 0.6  key Escape
        """)]
    [InlineData("a visit", """
        tap Menu_Friends  wait object UI_Friend_Menu  wait 1
        tap UI_Friend_Menu/Controller/Upper/Toggle_03  wait 0.5
        tap UI_Friend_Menu/Controller/Search/Recommend/Button_Search  wait 1
        tap 300,180  wait object UI_Friend_Card  wait 0.5  tap 259,436
        wait scene VISIT 20  wait 2  tap UI_Button_Return/Controller/Button
        wait scene MYHOME 20  wait object UI_Friend_Card  wait 1  key Escape  wait 0.6  key Escape  wait 0.6  key Escape
        """)]
    [InlineData("the title", """
        tap Menu_Help  wait 0.6
        tap UI_Help_Main/Controller/Button/Button_PassKey  wait 0.6
        tap UI_Help_Password/Controller/Password/Button_Password  wait 2
        tap UI_Window_Dialog_01/Controller/Button_OK
        wait scene TITLE 20  wait object UI_Title/Controller/Title/Text_Start  wait 1  tap 480,420  wait 1
        tap UI_Window_Dialog_02/Controller/Button_OK  wait scene MYTOWN 20  wait 2
        tap BuildingAnchor001/home-1  wait scene MYHOME 20
        """)]
    public void ALookElsewhereDoesNotLeaveTheHome(string where, string steps)
    {
        game.Play("tap BuildingAnchor001/home-1  wait scene MYHOME 20  wait 1");
        // Set only when the player is already in the home, so the step is due but its moment, the
        // way out, is still to come.
        Player.SetQuestStatusById(Sleepover, QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestProgressById(Sleepover, LastStep);
        var before = Belongings(Sleepover);

        // Every script starts from the open menu and must end in the home with all windows closed,
        // because the next one taps the home's return button.
        game.Play("tap UI_MenuBar/Controller/Button_Menu  wait 0.6\n" + steps + "  wait 1");
        // The status may be anything below complete; what must stay is the progress. The name of
        // the place tells in a failure which case it was.
        Assert.True(Player.GetQuestParamById(Sleepover) is { mProgress: LastStep, mStatus: < QUEST_STATUS.QUEST_COMPLETE }, where);
        Assert.Equal(before, Belongings(Sleepover));

        // Only this tap leaves the home for good, and the event must follow from it without a
        // scene being asked for.
        game.Play("tap UI_Button_Return/Controller/Button  wait scene EVENT 20");
        ReadOn();
        Assert.Equal(Paid(Sleepover, before), Belongings(Sleepover));
        Assert.Equal(QUEST_STATUS.QUEST_COMPLETE, Player.GetQuestParamById(Sleepover).mStatus);
    }

    [Theory]
    [InlineData(104, SCENE.FIELD)]
    [InlineData(Sleepover, SCENE.MYHOME)]
    public void AQuestThatHadFewerStepsInAnOlderSaveEndsAndPaysOnce(int quest, SCENE place)
    {
        const int stage = 2021, land = 3;
        var steps = CQuestEventData.GetData(CQuestData.GetData(quest).mEventId)!;
        // Lets the last step open a land, so that the egg it brings can be counted at the end.
        steps.Records[LastStep] = steps.m_data[LastStep] with { mOpenWorld = land };
        int index = Player.GetListQuest().FindIndex(q => q.mQuestId == quest);
        // The saved quest ends at 20 while its table goes on to 30. The entry is a copy, so the
        // changed one has to be put back into the list.
        Player.GetListQuest()[index] = Player.GetQuestParamByIndex(index) with { mLastProgress = 20 };
        // Going through the title makes the game take up the changed entry. Status and progress
        // are set after that, so that this passage can't alter them.
        SceneStateManager.ChangeScene(SCENE.TITLE);
        game.Play("""
            wait scene TITLE 20  wait object UI_Title/Controller/Title/Text_Start  wait 1  tap 480,420
            wait scene MYTOWN 20  wait 2
            """);
        Player.SetChallengeStage(stage, true);
        Player.SetAttainStage(stage, true);
        Player.SetChallengingStageId(stage);
        // Together with the lines above, this leaves the player as one who has just come back from
        // clearing the stage.
        Player.SetLastFieldPlayerParameter(new() { mIsClear = true, mClearedStageId = stage });
        Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestProgressById(quest, LastStep);
        var before = Belongings(quest);

        EventOccurrenceManager.SetStage(stage);
        // Not a mere question: a true answer also sends the game to the event, for which the
        // script below only waits.
        Assert.True(EventOccurrenceManager.CheckMapOutEvent(place, SCENE.MYTOWN));
        // Kept before the event is read, so the very same play can be started again further down.
        var play = Player.GetEventParam();
        game.Play("wait scene EVENT 20");
        ReadOn();
        Assert.Equal((Paid(quest, before), QUEST_STATUS.QUEST_COMPLETE), (Belongings(quest), Player.GetQuestParamById(quest).mStatus));
        // With the quest complete, the same way out finds nothing more to play.
        Assert.False(EventOccurrenceManager.CheckMapOutEvent(place, SCENE.MYTOWN));

        // However the play should come again, it only plays, and brings no egg of a land that has hatched.
        bool isHatched = place == SCENE.FIELD;
        // The two cases differ in the egg. From the field it has hatched and its land is there,
        // from the home it is still an egg.
        if (isHatched)
        {
            Player.RemoveLandEgg(land);
            Player.GetPlayerData().mDictionaryLandParam[land] = new() { mIsAppear = true };
        }
        Player.SetEventParam(play);
        // Goes to the event directly, past the check that would refuse it.
        SceneStateManager.ChangeScene(SCENE.EVENT);
        game.Play("wait scene EVENT 20");
        ReadOn();
        Assert.Equal((Paid(quest, before), QUEST_STATUS.QUEST_COMPLETE), (Belongings(quest), Player.GetQuestParamById(quest).mStatus));
        // A hatched land gets no new egg, and an egg that is still there does not become two.
        Assert.Equal(isHatched ? [] : [land], Player.GetListLandEgg());
    }

    /// <summary>What a quest pays in: gold, and its first reward.</summary>
    private static (int Gold, int Things) Belongings(int quest) =>
        (Player.GetGold(), Player.GetItemParamById(CQuestData.GetData(quest).mReward01ItemId).mCount);

    /// <summary>
    /// Both amounts come from the quest's row, so changed data moves the expectation along. The
    /// reward is counted by its item, so it must be one that stacks under that id.
    /// </summary>
    private static (int Gold, int Things) Paid(int quest, (int Gold, int Things) before) =>
        (before.Gold + CQuestData.GetData(quest).mMoney, before.Things + CQuestData.GetData(quest).mReward01Num);

    /// <summary>Reads the play to its end, and reports.</summary>
    private void ReadOn()
    {
        // Ends in the town only; an event that leads elsewhere runs into the limit of 100 taps.
        for (int taps = 0; SceneStateManager.GetSceneLevel() != SCENE.MYTOWN; taps++)
        {
            Assert.True(taps < 100, "The event doesn't go on.");
            // An OK button has to be answered first, since a tap beside it would not turn the
            // page.
            if (Playing.FindShown("Button_OK") is not null) game.Host.Tap("Button_OK");
            else game.Host.Tap(230, 60);
            game.Host.Run(0.5f);
        }
        // Gives the game two seconds in the town to tell the server before the checks read the
        // record.
        game.Host.Run(2);
    }

    /// <summary>A player who has friends and a spirit with something to say.</summary>
    public sealed class Stage : SettledStage
    {
        protected override void Prepare(PlayerData player)
        {
            Player.SetStartedFlag(true);
            // The quest that opens the friends is looked up from its event, and the visit to a
            // friend needs it complete.
            int friends = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FRIEND).mQuestId;
            Player.SetQuestStatusById(friends, QUEST_STATUS.QUEST_COMPLETE);
            // The spirit and its talk are what the scripted way through the picture book looks
            // for.
            Player.AddSpiritStock(1010011);
            Player.AddSpiritTalkChecked(1);
        }
    }
}
