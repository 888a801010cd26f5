/*
 * Plays a drawn board to its end, by defeat or by victory, and checks what the player keeps of it.
 * A test changes master rows where it needs them, calls Begin with the board drawn as text, and
 * then taps buttons or sets the hero's parameters directly. It waits for a screen or a state
 * before it asserts, since the end of a stage unfolds over time. Restart stands for a program that
 * ends and is opened again, so what is read after it must have been saved.
 */
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>The ways in which a stage ends.</summary>
public sealed class StageEndTests : DrawnBoardTest
{
    [Theory]
    [InlineData("retire")]
    [InlineData("time up")]
    [InlineData("go on in the last turn")]
    [InlineData("fall")]
    public void WhoDoesNotReachTheGoalGoesHomeWithEmptyHands(string how)
    {
        // With a limit of two turns, a single PassTurn is enough to stand in the last one.
        Change<CFieldStageData.SFieldStageData>(Stage, static row => row with { mLimitTurn = 2 });
        Begin("a @ > .");
        // Read before the 50 are earned, so that the last assertion shows whether they were
        // booked.
        int gold = Player.GetPlayerData().mGold;
        Hero.mFieldPlayerParameter.mGoldGained = 50;
        Hero.mFieldPlayerParameter.mDictionaryDefeatEnemy[2001] = 1;
        if (how is "time up" or "go on in the last turn") PassTurn();
        switch (how)
        {
            case "retire":
                foreach (string button in (string[])["UI_Field_RightSide/Controller/Button_Tab",
                    "UI_Field_RightSide/Controller/Button_Retire", "UI_Window_Dialog_02/Controller/Button_OK"])
                {
                    // The next button is reached through the one before, so time has to pass
                    // between the taps.
                    Host.Tap(button);
                    Host.Run(1);
                }
                break;
            case "time up":
                Hero.ProcessFinish();
                break;
            case "go on in the last turn":
                // The goal is reached in turn two of two, so going on from there has no turn left
                // to use.
                ThrowAndWalk('>');
                while (State != PLAYER_STATE.CLEAR_COMMAND) Touch('>');
                Host.Run(1);
                Host.Tap("UI_Field_Ring/Controller/Go/Button_Go");
                break;
            case "fall":
                // A sure hit against a single hit point makes the fall certain instead of a matter
                // of chance.
                Change<CMonsterSkillData.SMonsterSkillData>(10010, static row => row with { mAccuracy = 100 });
                Place(1001, 'a');
                Hero.mFieldPlayerParameter.mHp = 1;
                Hero.ProcessFinish();
                break;
        }

        RunUntilShown("UI_GameOver");
        Host.Run(0.4f);
        // Whom he has met there he knows, also if the program ends here.
        Assert.Contains(2001, Belongings.Read(DealWatcher.ReadSave()).mListDiscoveredMonster);
        // Who taps on in haste hasn't been told yet.
        Host.Tap(480, 270);
        Host.Run(5);
        // The hasty tap must not have left the screen: after five more seconds the state is still
        // WAIT. Only the fall leaves the hero without hit points.
        Assert.Equal((PLAYER_STATE.WAIT, how == "fall"), (State, Hero.GetHp() == 0));
        Host.Tap(480, 270);
        RunUntil(static () => SceneStateManager.GetSceneLevel() == DefineScene.SCENE.WORLD);
        Assert.Equal((false, gold), (Player.IsAttainStage(Stage), Player.GetPlayerData().mGold));
    }

    [Fact]
    public void AVictoryCountsAndItsStoryGoesOnWhereverTheProgramEndsBehindIt()
    {
        const int Prize = 12001;
        Player.SetStartedFlag(true);
        Player.SetQuestStatusById(WorldManager.QUEST_ID_FIRST_LAND, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestProgressById(WorldManager.QUEST_ID_FIRST_LAND, 20);
        Begin("@ . *");
        int gold = Player.GetPlayerData().mGold;
        Hero.SetStateStageClear();
        // Read after SetStateStageClear, because that call adds the stage's own money to what was
        // gained on the way.
        int won = Hero.mFieldPlayerParameter.mGoldGained;
        RunUntilShown("UI_StageClear");
        Host.Run(0.4f);

        // The second time, it ends in the play that follows.
        for (int end = 0; end < 2; end++)
        {
            // Both rounds must lead into the event, and the sums stay the same: a reward booked
            // again at the second start would show as a prize count of 2.
            Assert.Equal(DefineScene.SCENE.EVENT, Restart());
            Assert.Equal((true, gold + won, 1),
                (Player.IsAttainStage(Stage), Player.GetPlayerData().mGold, Player.GetItemParamById(Prize).mCount));
        }
        Host.Run(2);
        // Once the town has been reached, the story is over, and the next start leads there and no
        // longer into the event.
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        RunUntilShown("UI_MenuBar");
        Broadcast.Quit();
        Assert.Equal(DefineScene.SCENE.MYTOWN, Restart());
    }

    /// <summary>
    /// The base is 50 found plus 150 from the stage, so 200. A multiplier of 100 adds nothing, 150
    /// alone gives 300, and 150 with 110 are summed to 260 percent, which gives 520.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 200)]
    [InlineData(150, 100, 300)]
    [InlineData(150, 110, 520)]
    public void CompanionsWithANoseForGoldFindMoreAtTheGoal(int first, int second, int gold)
    {
        Change<CFieldStageData.SFieldStageData>(Stage, static row => row with { mMoney = 150 });
        Change<CVillagersSkillData.SVillagersSkillData>(10, row => row with { mMoneyMultiply = first });
        Change<CVillagersSkillData.SVillagersSkillData>(20, row => row with { mMoneyMultiply = second });
        Begin("@ . *");
        ThrowAndWalk('*');
        // Who waits there plays on.
        while (State != PLAYER_STATE.CLEAR_COMMAND) Touch('*');
        Host.Run(1);
        Host.Tap("UI_Field_Ring/Controller/Wait/Button_Wait");
        RunUntil(PLAYER_STATE.DICE_IDLE);
        // A reference to the hero's own parameters, so the clear reads what is written here and
        // the assertions see its result. Writing after the walk replaces whatever was picked up on
        // the way.
        ref var hero = ref Hero.mFieldPlayerParameter;
        (hero.mGoldGained, hero.mArrayFieldVillagerId, hero.mArrayFieldVillagerSkillId) = (50, [1, 2], [10, 20]);

        Hero.SetStateStageClear();

        Assert.Equal((gold, 10), (hero.mGoldGained, hero.mExpGained));
        // Less than 20 turns have gone by.
        Assert.True(hero.mArrayAttainMissionFlag[1]);
    }
}
