/*
 * Runs the real game headless against a server of its own and walks one player through the title,
 * town, home, world and a board, measuring each through BenchScreen. Roads, the text commands
 * given to RoadPlayer, do the tapping and waiting, while the player's data is changed directly
 * between them. The order matters: each place is entered from the one before, and the data that it
 * shows is written before it opens. The same player, host and server then serve the figures for
 * saving, memory, the crowd and the server's rate.
 */
using Quorel.Services;
using Quorel.Tests.Game;
using static Quorel.CTownBuildingCategoryData;
using static Quorel.DefineScene;

namespace Quorel.Bench;

/// <summary>Plays the real game with its server as somebody whose town has grown, and measures each place.</summary>
internal sealed class GameTour : IDisposable
{
    private const int Villagers = 20, Stage = 1011, MediumHome = 4;
    private const string Furniture = "rooms/pixie-3";

    private readonly BenchScreen screen;
    private readonly HeadlessHost host = new();
    private readonly GameServer server = new(static () => Path.Combine(Platform.DataFolder, "server.db"));

    public GameTour(BenchScreen screen)
    {
        this.screen = screen;
        // The address is set before the Start object comes to life, so that the game finds this
        // server.
        ServerAddress.Current = server.Address;
        Scene.Instantiate(Assets.Load<SceneObject>("Start")!);
    }

    /// <summary>
    /// Looked up at each use, so no old manager is held here.
    /// </summary>
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Measure()
    {
        Play("wait scene TITLE  tap UI_Title/Controller/Warning/Button_OK  wait object UI_Title/Controller/Title/Text_Start  wait 1");
        screen.Measure(host, "The title", stepGoal: 2, pictureGoal: null);

        // Done while the title still shows, so that the town opened by the next taps already has
        // its houses and villagers.
        Settle();
        Play("tap 480,420  tap UI_Rule/Controller/Button_OK");
        AwaitScene(SCENE.MYTOWN);
        screen.Measure(host, $"The town with {Scene.All<TownCharacterController>().Count} villagers", stepGoal: 4);

        Furnish();
        GoTo(SCENE.MYHOME);
        screen.Measure(host, "A furnished home", stepGoal: 2, pictureGoal: null);

        GoTo(SCENE.WORLD);
        screen.Measure(host, "The world", stepGoal: 2);

        // The stage and its layout are set before the request, and the scene changes only in the
        // request's callback. The road below therefore waits for the scene instead of expecting it
        // at once.
        Player.SetChallengingStageId(Stage);
        Player.SetNextStageLayoutId(CFieldStageData.GetData(Stage).mStageLayoutId);
        Player.NetworkRequestStartFieldStage(Stage, static () => SceneStateManager.ChangeScene(SCENE.FIELD));
        Play("wait scene FIELD  wait object UI_Tap");
        screen.Measure(host, "A board", stepGoal: 2);

        Report.Heading("With this player");
        Report.Line("a full save", Measurement.Of(20, Player.SavePlayerData), "under 20 ms");
        MeasureMemory();
        Crowd.Measure(host);
        // Result blocks until the server's address is known.
        ServerRate.Measure(server.Address.Result.Commands!);
    }

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    /// <summary>The story's beginning is over, all has been explained, and every site has a house with its people.</summary>
    private static void Settle()
    {
        foreach (int quest in (int[])[100101, 300401, 300402, 100102])
            Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        Player.LearnAllLessons();

        int[] neighbours = [.. Enumerable.Range(101, 12)];
        var sites = CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values
            .Where(static site => site.mBuildingCategory == (int)BUILDING_CATEGORY.VILLAGER);
        var peoples = neighbours.Select(static id => CCharacterData.GetData(id).mCharacterSpecies).Distinct();
        var houses = CTownBuildingData.mTownBuildingDataStructDic.Values
            .Where(static house => house is { mBuildingCategory: (int)BUILDING_CATEGORY.VILLAGER, mBuildingLv: 2 });
        // Zip ends with the shortest of its three lists, so there are at most as many houses as
        // different species among the twelve neighbours.
        foreach (var (site, house, species) in sites.Zip(houses, peoples))
            Player.GetPlayerData().mDictionaryBuildingParam[site.mBUILDING_ANCHOR_ID] = new(house.mBUILDING_ID, species);
        // Shopkeepers and carpenters make up the number.
        int[] people = [.. neighbours, .. Enumerable.Range(201, 5), .. Enumerable.Range(1001, 10)];
        // Of 12 + 5 + 10 = 27 candidates the first 20 move in: all twelve neighbours, all five
        // from 201 on, and 1001 to 1003.
        foreach (int id in people.Take(Villagers)) Player.AddLocateParam(id, 0, true);
    }

    /// <summary>Copies a villager's room into the player's home.</summary>
    private void Furnish()
    {
        LayoutDataSerializeUtility.Load(Furniture);
        // The layout can be read only when its loading has ended.
        host.RunUntil(ResourceLoader.IsEndAll);
        LayoutDataSerializeUtility.GetData(out int wall, out int wallColour, out int floor, out int floorColour, out var pieces,
            out var rugs);
        Player.GetPlayerData().mMyHomeId = MediumHome;
        Player.SetFurnitureLayoutRoom1F(wall, wallColour, floor, floorColour, pieces, rugs);
    }

    /// <summary>What is left behind in a place must not pile up.</summary>
    private void MeasureMemory()
    {
        // Even rounds go to the town and odd ones to the world, so the last, round 19, leaves the
        // game in the world, where the crowd is then added.
        for (int i = 0; i < 20; i++)
        {
            GoTo(i % 2 == 0 ? SCENE.MYTOWN : SCENE.WORLD);
            for (int k = 0; k < 15; k++)
            {
                host.Step();
                screen.Draw();
            }
        }
        Report.Line("after 20 changes of place", $"{Environment.WorkingSet / 1_000_000} MB", "under 900 MB");
    }

    private void GoTo(SCENE scene)
    {
        SceneStateManager.ChangeScene(scene);
        AwaitScene(scene);
    }

    private void AwaitScene(SCENE scene)
    {
        // The condition also acts: at each check it marks the gifts as not to be received, so they
        // are cleared for as long as the change of scene takes.
        host.RunUntil(() =>
        {
            // The gifts for coming today would open their window over the place.
            foreach (var gift in Player.GetArrayReceiveLoginBonus() ?? []) gift.is_receive = false;
            return Roads.SceneName!() == scene.ToString();
        });
        Play($"expect scene {scene}  wait 1");
    }

    /// <summary>
    /// A road that fails throws with what the player told, so that no figure is taken in the wrong
    /// place.
    /// </summary>
    private void Play(string road)
    {
        var told = new StringWriter();
        if (!new RoadPlayer(host, host.Figures, null, told).Play(road)) throw new PlayingException(told.ToString());
    }
}
