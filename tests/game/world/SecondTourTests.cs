/*
 * Plays the part of the story that sends the player to the second land, in a whole game with a
 * data directory of its own. The constructor sets the quests at the title and then plays a road
 * into the town. Each test adds eggs, spirits or lands, changes to the world scene and plays
 * another road by touches. Play runs all these roads, and the results are read from the shared
 * player data.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>The story asks for the second land, and lets the player go nowhere else.</summary>
public sealed class SecondTourTests : IDisposable
{
    private const int Fair = 501, Downs = 2, Tamsy = 101, Spirit = 1010011;

    private readonly string data = Directory.CreateTempSubdirectory("quorel-tour-").FullName;
    private readonly WholeGame game;

    public SecondTourTests()
    {
        game = new(data);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        var player = Player;
        // The quests are set while the title is still shown, so the town and the world are entered
        // with the story already at this step.
        foreach (int quest in (int[])[100101, 300401, 300402]) player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        player.SetQuestStatusById(WorldManager.QUEST_ID_SECOND_LAND, QUEST_STATUS.QUEST_RUNNING);
        player.SetQuestProgressById(WorldManager.QUEST_ID_SECOND_LAND, 20);
        player.LearnAllLessons();
        player.AddLoveParam(Tamsy, true);
        // Tamsy loses 20 here so that AnotherEggMayBePlacedFirst can tell that the tour restores
        // her: she has to be back at 20 by its end.
        player.DecreaseFieldVillagerVitality(Tamsy, 20, TimeSupervision.GetUnixTime());
        Play("""
            tap UI_Title/Controller/Warning/Button_OK
            wait object UI_Title/Controller/Title/Text_Start
            wait 1
            tap 480,420
            tap UI_Rule/Controller/Button_OK
            wait scene MYTOWN
            """);
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        // The game goes first, because it works in the directory that is deleted next.
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void AnotherEggMayBePlacedFirst()
    {
        // Fair is added before Downs, and the road sets the first egg shown without turning the
        // list. So Fair is the one placed, and Downs has to remain.
        Player.AddLandEgg(Fair);
        Player.AddLandEgg(Downs);
        SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);
        // "50_49" is the map's point 5049. The last line waits for the egg window to open a second
        // time, which shows that the player can go on to place the other egg.
        Play("""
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

        Assert.Equal([Downs], Player.GetListLandEgg());
        Assert.True(Player.IsDiscoveredLand(Fair));
        // The tour leads to a stage, for which nobody shall be too tired.
        Assert.Equal(20, Player.GetLoveParam(Tamsy).mVitality);
    }

    /// <summary>Nobody wins the stage without spirits.</summary>
    [Fact]
    public void AnEmptyTeamCanBeFilledOnTheWay()
    {
        Player.AddSpiritStock(Spirit);
        Player.SetSelectedSpiritDeckIndex(1);
        // Downs already lies on point 5049, so the road can tap it as "50_49/Land" and needs no
        // egg.
        Player.SetAppearLand(Downs, true, 5049);
        SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);
        // The first drag, in the organizing window, puts the spirit into the deck. The second,
        // back in the party window, comes before the start button is tapped; reaching FIELD within
        // the limit shows that the party was accepted.
        Play("""
            wait scene WORLD
            tap UI_Window_Dialog_02/Controller/Button_Center  wait 1
            tap 50_49/Land
            tap UI_WorldSelection/Controller/Button/Button_OK  wait 1
            tap UI_WorldSelection_Party/Controller/Button_Organize  wait 1
            tap UI_SpiritOrganize/Controller/SpiritDeck  wait 0.8
            drag 97,367 372,262 0.4  wait 0.3
            tap UI_SpiritOrganize_List/Controller/Button_OK  wait 0.8
            tap UI_Window_Menu_03/Controller/Button_Return
            wait object UI_WorldSelection_Party/Controller  wait 1
            drag 112,430 200,240 0.5  wait 0.3
            tap UI_WorldSelection_Party/Controller/Button_OK
            wait scene FIELD 30
            """);

        Assert.Contains(Spirit, Player.GetArraySpiritDeck());
    }

    private void Play(string road)
    {
        // What the road player writes is collected as the assertion's message, so a road that
        // fails tells where.
        var output = new StringWriter();
        Assert.True(new RoadPlayer(game.Host, new FrameFigures(), null, output).Play(road), output.ToString());
    }
}
