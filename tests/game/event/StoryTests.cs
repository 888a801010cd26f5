using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>The story of the sample world, as a player taps through it from the title on.</summary>
public sealed class StoryTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("quorel-story-").FullName;
    private readonly WholeGame game;

    public StoryTests() => game = new WholeGame(data);

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void TheFirstQuestCanBePlayedAndEveryPlayComesToItsEnd()
    {
        Assert.True(game.RunUntil(SCENE.TITLE));
        ReadOnUntil("EVENT");
        var first = Player.GetEventParam();
        Assert.Equal((100101, 10, DefineEvent.MODE.REAL), (first.mQuestId, first.mQuestProgress, first.mMode));
        ReadOnUntil("MYTOWN");
        Assert.Equal(20, Player.GetQuestProgressById(100101));
        Assert.Equal([1], Player.GetListLandEgg());

        // The last step pays, and isn't played again while the server is being told.
        Player.SetQuestProgressById(100101, 30);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
        ReadOnUntil("EVENT");
        int gold = Player.GetGold();
        ReadOnUntil("MYTOWN");
        Assert.Equal(CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, Player.GetQuestParamById(100101).mStatus);
        Assert.Equal(gold + CQuestData.GetData(100101).mMoney, Player.GetGold());

        foreach (var quest in CQuestData.mQuestDataStructDic.Values)
        {
            foreach (var step in CQuestEventData.GetData(quest.mEventId)!.m_data.Values)
            {
                var param = new PlayerEventParameter();
                param.InitializeQuest(quest.mQUEST_ID, DefineEvent.MODE.REPLAY, quest.mOffererID, step.mProgress, SCENE.MYHOME);
                Player.SetEventParam(param);
                SceneStateManager.ChangeScene(SCENE.EVENT);
                ReadOnUntil("EVENT");
                // Whoever sees it again comes back to where he was.
                ReadOnUntil("MYHOME");
            }
        }

        // The play on the way out of a home isn't the end of the stage from which the player came back long ago.
        Player.SetChallengingStageId(1011);
        foreach (string scene in (string[])["WORLD", "MYHOME"])
        {
            SceneStateManager.ChangeScene(Enum.Parse<SCENE>(scene));
            ReadOnUntil(scene);
        }
        Player.SetQuestStatusById(110, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestProgressById(110, 30);
        SceneStateManager.ChangeScene(SCENE.WORLD);
        ReadOnUntil("EVENT");
        ReadOnUntil("WORLD");
        game.Host.Run(2);
        Assert.Null(Playing.FindShown("UI_Window_Menu_02"));
    }

    /// <summary>Presses what asks for an answer, and else turns pages.</summary>
    private void ReadOnUntil(string scene)
    {
        string[] answers = ["Button_01", "Button_OK", "Button_Action"];
        for (int taps = 0; Roads.SceneName!() != scene; taps++)
        {
            Assert.True(taps < 400, $"{Player.GetEventParam().mQuestId}, {Player.GetEventParam().mQuestProgress} goes on and on.");
            game.Host.Run(0.3f);
            Assert.True(Scene.All<WorldOgreController>().Count < 2, "There are two ogres.");
            // A tag that has no value stays as it is written.
            Assert.DoesNotContain("[", Playing.FindShown("Text_Message")?.Get<Text>()!.Value ?? "");
            if (Array.Find(answers, static a => Playing.FindShown(a) is not null) is { } answer)
            {
                try
                {
                    game.Host.Tap(answer);
                    continue;
                }
                catch (PlayingException)
                {
                    // It is still on its way in, or on its way out.
                }
            }
            game.Host.Tap(480, 60);
        }
    }
}
