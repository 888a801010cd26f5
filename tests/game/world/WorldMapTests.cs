/*
 * Builds the world map straight from the player's data, without entering the world scene, and
 * checks moves, touches, ways, marks and the ogre on it. Build records the wanted lands, loads and
 * initializes the map, and collects newly opened ways in a list shared by the test. Marks reads
 * the offered points back from the scene, and Ogre builds a map for one moment of the story and
 * tears it down again. The player's data outlives each map, so a later Build in the same test
 * starts from what an earlier one left.
 */
using static Quorel.DefineEvent;

namespace Quorel.Tests.Game;

/// <summary>The map with lands wherever a test wants them.</summary>
public sealed class WorldMapTests : IDisposable
{
    private const int Meadow = 1, Downs = 2, Lane = 3, Town = 5050, OgreQuest = 100103;

    private readonly string data = Directory.CreateTempSubdirectory("quorel-world-").FullName;
    private readonly WholeGame game;
    /// <summary>
    /// Filled by the callback that Build passes to Initialize. One way adds two entries, one for
    /// the land at each end.
    /// </summary>
    private readonly List<WorldManager.LandConnectData> opened = [];

    public WorldMapTests()
    {
        // The title has to be reached first, since the tests use the player straight afterwards.
        // xUnit creates the class anew for each test, so each has its own game and directory.
        game = new(data);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void OnlyMovesThatKeepAllLandsJoinedAreOffered()
    {
        var map = Build((Meadow, 5051), (Downs, 5052));

        map.SetEggTargets();
        // A point is named by its two pairs of digits, 5051 being "50_51", and touches the four
        // points that differ by one in one pair. Town, meadow and downs fill 5050 to 5052 in a
        // line, which leaves eight free neighbours: two beside each and one at each end.
        Assert.Equal("49_50 49_51 49_52 50_49 50_53 51_50 51_51 51_52", Marks(map));
        map.SetLandSourceTargets();
        // The town at 5050 is part of the line but can't be moved, so it isn't offered.
        Assert.Equal("50_51 50_52", Marks(map));

        // The last in the row may go to either side of the others; the one between would part them.
        Player.AddItem(WorldLandManager.EggShell, 1);
        map.SetLandDestinationTargets(5052);
        // With 5052 taken out, town and meadow have six free neighbours, among them the old place
        // 50_52. With 5051 taken out, town and downs no longer touch, and only the gap itself
        // joins them.
        Assert.Equal("49_50 49_51 50_49 50_52 51_50 51_51", Marks(map));
        map.SetLandDestinationTargets(5051);
        Assert.Equal("50_51", Marks(map));

        // A second shell allows them to change places.
        Player.AddItem(WorldLandManager.EggShell, 1);
        map.SetLandDestinationTargets(5051);
        // After a swap the same three points are taken, so nothing is parted, and the occupied
        // 50_52 may be offered as well.
        Assert.Equal("50_51 50_52", Marks(map));
    }

    [Theory]
    [InlineData(1.55f)]
    [InlineData(2.1f)]
    public void APinIsTouchedByItsHeadHoweverHighItHops(float height)
    {
        var map = Build();
        map.SetEggTargets();
        // The ray comes from above at a slant and is aimed at the pin's head, so it must meet the
        // pin's collider and not the land or pin of another point.
        var head = map.GetPointPos(5049) + new Vector3(0, height, 0);
        var eye = head + new Vector3(0, 20, 28);
        Assert.True(Rays.Cast(eye, head - eye, out var hit));
        Assert.Equal((WorldLandManager.TargetTag, "50_49"), (hit.Object.Tag, hit.Object.Parent!.Name));
    }

    [Fact]
    public void WhatTowersOverALandAnswersForItButNeverHidesAPin()
    {
        var map = Build((Meadow, 5049));
        // The condition is never true, so the game runs on to the limit of 3; the result is of no
        // interest.
        game.Host.RunUntil(static () => false, 3);
        var flower = map.GetPointPos(5049) + new Vector3(0.1f, 2.6f, -0.3f);
        var eye = flower + new Vector3(0, 20, 28);
        Assert.Equal(Meadow, Touched());
        map.SetEggTargets();
        // Null means that the ray met something without land data, or nothing at all. The tower
        // that answered a moment ago must therefore give way while pins are shown.
        Assert.Null(Touched());
        map.RemoveTargets();
        Assert.Equal(Meadow, Touched());

        // Gives the id of the land that the ray meets first, or null if it hits nothing or an
        // object that belongs to no land.
        int? Touched() => Rays.Cast(eye, flower - eye, out var hit) ? hit.Object.Get<WorldTouchedObjectData>()?.mLandId : null;
    }

    [Fact]
    public void WaysOpenOnceWhenLandsMeetAndCloseWhenTheyPart()
    {
        // All three lie beside the town at 5050 but not beside one another, so there is no pair to
        // open a way.
        var map = Build((Meadow, 5051), (Lane, 5049), (Downs, 4950));
        map.CheckConnectLand();
        Assert.Empty(opened);

        // Downs and meadow know a way to each other, and so do downs and lane.
        map.ReplaceLand(4950, 5052);
        map.CheckDisconnectLand();
        map.CheckConnectLand();
        Assert.Equal([Meadow, Downs], opened.Select(static o => o.landId).Order());
        map.CheckConnectLand();
        Assert.Equal(2, opened.Count);

        // Lane and downs change places: now the lane lies beside the meadow.
        opened.Clear();
        // Replacing onto a taken point swaps the two lands. The old way has to be dropped before
        // the new one is looked for, so the disconnect check comes first.
        map.ReplaceLand(5052, 5049);
        map.CheckDisconnectLand();
        map.CheckConnectLand();
        Assert.Equal([Meadow, Lane], opened.Select(static o => o.landId).Order());
        Assert.Equal((5049, 5052), (Player.GetLandPointId(Downs), Player.GetLandPointId(Lane)));
    }

    [Fact]
    public void NoWayLeadsToOrFromALandOfALaterChapter()
    {
        var rows = TableStore.Of(typeof(CWorldLandData.SWorldLandData)).Rows;
        rows[Downs] = CWorldLandData.GetData(Downs) with { mChapterId = 2, mChapterIdEn = 2 };
        var map = Build((Meadow, 5051), (Downs, 4950), (Lane, 5049));

        // Downs at 5052 and the lane at 5151 now both lie beside the meadow at 5051 but not beside
        // each other. Only the chapter keeps downs from getting a way.
        map.ReplaceLand(4950, 5052);
        map.ReplaceLand(5049, 5151);
        map.CheckConnectLand();

        Assert.Equal([Meadow, Lane], opened.Select(static o => o.landId).Order());
        // What hasn't been tried yet is new, but not before its chapter.
        Player.SetChallengeStage(1011, true);
        // The challenge of stage 1011 makes the meadow a land that has been tried. Lane and downs
        // are both untried, but downs belongs to chapter 2.
        Assert.Equal([Lane], ((int[])[Meadow, Downs, Lane]).Where(map.IsNew));
    }

    /// <summary>
    /// Both conditions are needed: step 20 gives no mark even with the villager there, and step 30
    /// gives none without him or her.
    /// </summary>
    [Theory]
    [InlineData(20, true, false)]
    [InlineData(30, false, false)]
    [InlineData(30, true, true)]
    public void TheTownIsMarkedWhileSomebodyWaitsThereForATalk(int step, bool isThere, bool isMarked)
    {
        const int Show = 111, Sundry = 302;
        var map = Build();
        Player.SetQuestStatusById(Show, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
        Player.SetQuestProgressById(Show, step);
        if (isThere) Player.AddLocateParam(Sundry, 0, false);

        Assert.Equal(isMarked, map.IsEvent(WorldLandManager.MYTOWN_LAND_ID));
    }

    [Fact]
    public void TheOgreWalksAlongTheLandsAndNeverThroughThem()
    {
        var map = Build((Meadow, 5051), (Downs, 5151));
        int[] lands = [Town, 5051, 5151];
        for (int i = 0; i < 60; i++)
        {
            int start = map.GetOgreRoute(out var from, out var to);

            // The route starts on a point next to the town or a land, but never on one of them.
            Assert.Contains(lands, land => WorldLandManager.Beside(land).Contains(start));
            Assert.DoesNotContain(start, lands);
            // The ends alone would not show a path that cuts across a land, so the line is tested
            // at every twentieth of its length.
            for (float part = 0; part <= 1; part += 0.05f)
            {
                var at = Vector3.Lerp(from, to, part);
                Assert.All(lands, land => Assert.True(Vector3.Distance(map.GetPointPos(land), at) > 4));
            }
        }
    }

    /// <summary>He wanders, settles, and is a land from then on; who sees the story again sees him as he was.</summary>
    [Fact]
    public void TheOgreIsWhereTheStoryHasHim()
    {
        Assert.Equal("none", Ogre(MODE.NONE));
        SetStory(20);
        Assert.Equal("walks", Ogre(MODE.NONE));
        SetStory(40);
        Assert.Equal("land", Ogre(MODE.NONE));
        int point = Player.GetLandPointId(WorldLandManager.OGRE_LAND_ID);
        Assert.Equal(point, Player.GetOgreFixPointId());

        // In a replay the progress handed over decides what is seen, although the quest itself
        // still stands at 40. The land's recorded point must come through unchanged.
        Assert.Equal("none", Ogre(MODE.REPLAY, 10));
        Assert.Equal("walks", Ogre(MODE.REPLAY, 30));
        Assert.Equal("land", Ogre(MODE.REPLAY, 40));
        Assert.Equal(point, Player.GetLandPointId(WorldLandManager.OGRE_LAND_ID));

        // A record that has his land but no point for him gets one; the land stays.
        Player.SetOgreFixPointId(0);
        Assert.Equal("land", Ogre(MODE.NONE));
        Assert.Equal((true, point), (Player.GetOgreFixPointId() > 0, Player.GetLandPointId(WorldLandManager.OGRE_LAND_ID)));

        static void SetStory(int progress)
        {
            Player.SetQuestStatusById(OgreQuest, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(OgreQuest, progress);
        }
    }

    /// <summary>
    /// Builds a map for the given event mode and progress and tells how the ogre appears: "walks"
    /// if his controller is in the scene, else "land" if his land is, else "none". The world is
    /// destroyed at the end so that the next call doesn't find these objects.
    /// </summary>
    private string Ogre(MODE mode, int progress = 0)
    {
        var param = new PlayerEventParameter();
        param.InitializeQuest(OgreQuest, mode, 0, progress, DefineScene.SCENE.NONE);
        Player.SetEventParam(param);
        Build();
        bool isLand = Scene.All<WorldLandController>().Exists(static l => l.mLandData.mLAND_ID == WorldLandManager.OGRE_LAND_ID);
        string seen = Scene.Get<WorldOgreController>() is not null ? "walks" : isLand ? "land" : "none";
        // Nothing swims where he stands.
        if (Scene.Get<WorldOgreController>() is { } ogre)
        {
            // Heights are set to zero on both sides, so only the distance across the map counts.
            Assert.DoesNotContain(Scene.Find("Afloat")!.Children.ToArray(), afloat => afloat.IsActive
                && Vector3.Distance(afloat.Position with { Y = 0 }, ogre.Object.Position with { Y = 0 }) < 3);
        }
        Scene.Find("World")!.Destroy();
        return seen;
    }

    /// <summary>
    /// Gives the names of the marked points, sorted so that the order in the scene doesn't matter,
    /// and removes the marks. Each call therefore sees only what was set since the last one.
    /// </summary>
    private static string Marks(WorldLandManager map)
    {
        var marked = Scene.All<SphereCollider>().Where(static c => c.Object.Tag == WorldLandManager.TargetTag);
        string points = string.Join(' ', marked.Select(static c => c.Object.Parent!.Name).Order());
        map.RemoveTargets();
        return points;
    }

    /// <summary>
    /// The lands go into the player's data first, because the map is made from there. Initialize
    /// must wait until the loader has finished.
    /// </summary>
    private WorldLandManager Build(params (int Land, int Point)[] lands)
    {
        foreach (var (land, point) in lands) Player.SetAppearLand(land, true, point);
        var world = new WorldGenerate();
        world.LoadResource(SceneObject.Create("World"));
        Assert.True(game.Host.RunUntil(ResourceLoader.IsEndAll, 20));
        world.Initialize((ways, _) => opened.AddRange(ways));
        return world.GetWorldLandManager();
    }
}
