using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>The story asks for the second land while the player has another egg, too.</summary>
public sealed class SecondTourTests : IDisposable
{
    private const int Fair = 501, Downs = 2, Tamsy = 101;

    private readonly string data = Directory.CreateTempSubdirectory("quorel-tour-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void AnotherEggMayBePlacedFirst()
    {
        using var game = new WholeGame(data);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        var player = PlayerManager.GetPlayerDataManager()!;
        foreach (int quest in (int[])[100101, 300401, 300402]) player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        player.SetQuestStatusById(WorldManager.QUEST_ID_SECOND_LAND, QUEST_STATUS.QUEST_RUNNING);
        player.SetQuestProgressById(WorldManager.QUEST_ID_SECOND_LAND, 20);
        player.LearnAllLessons();
        player.AddLandEgg(Fair);
        player.AddLandEgg(Downs);
        player.AddLoveParam(Tamsy, true);
        player.DecreaseFieldVillagerVitality(Tamsy, 20, TimeSupervision.GetUnixTime());

        Play(game, """
            tap UI_Title/Controller/Warning/Button_OK
            wait object UI_Title/Controller/Title/Text_Start
            wait 1
            tap 480,420
            tap UI_Rule/Controller/Button_OK
            wait scene MYTOWN
            """);
        SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);
        Play(game, """
            wait scene WORLD
            tap UI_Window_Dialog_02/Controller/Button_Center
            tap UI_Window_RightSide/Controller/Base/Button_Tab
            tap UI_Window_RightSide/Controller/Button_Above
            tap UI_World_Egg/Controller/Information/Button_Set
            tap 50_49/UI_Target
            tap UI_Window_Dialog_02/Controller/Button_Center
            tap UI_Window_RightSide/Controller/Base/Button_Tab
            tap UI_Window_RightSide/Controller/Button_Above
            wait object UI_World_Egg
            """);

        Assert.Equal([Downs], player.GetListLandEgg());
        Assert.True(player.IsDiscoveredLand(Fair));
        // The tour leads to a stage, for which nobody shall be too tired.
        Assert.Equal(20, player.GetLoveParam(Tamsy).mVitality);
    }

    private static void Play(WholeGame game, string road)
    {
        var output = new StringWriter();
        Assert.True(new RoadPlayer(game.Host, new FrameFigures(), null, output).Play(road), output.ToString());
    }
}
