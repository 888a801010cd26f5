using Quorel.Tests.Engine;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Tests.Game;

/// <summary>What stands on the town's sites, and how a work goes from the first plank to the last ribbon.</summary>
[Provokes("no node \"Site5\"")]
public sealed class TownBuildingTests : ServerTest
{
    private const int Free = 1, Built = 2, Running = 3, Finished = 4, Nowhere = 5, House = 7;

    private readonly TownBuildingManager town = new();
    private readonly SceneObject ground = SceneObject.Create("Ground");
    private DateTime now = DateTime.UtcNow;

    public TownBuildingTests()
    {
        Clock.DeviceUtc = () => now;
        SceneNumber.Set(DefineScene.SCENE.MYTOWN);
        const string works = """
            <object name="Scaffold"><object name="Works"/><object name="effect"/><object name="obj_mytown_000036_005" active="false"/></object>
            """;
        Assets.Mount(new MemorySource()
            .Add(AssetKind.Template, "house", "<object name='House'><MeshRenderer/></object>".Replace('\'', '"'))
            .Add(AssetKind.Template, "bush", """<object name="Bush"/>""")
            .Add(AssetKind.Template, "Prefabs/MyTown/pre_construction", works)
            .Add(AssetKind.Template, "Prefabs/UI/MyTown/UI_Farm_HarvestTime", """<object name="Clock"/>"""));
        Rows([.. Enumerable.Range(Free, Nowhere).Select(static site => new CTownBuildingAnchorData.STownBuildingAnchorData
        {
            mBUILDING_ANCHOR_ID = site, mBuildingCategory = (int)BUILDING_CATEGORY.VILLAGER, mBuildingAnchorResourceId = site,
        })]);
        Rows([.. Enumerable.Range(Free, Nowhere).Select(static site => new CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData
        {
            mBUILDING_ANCHOR_RESOURCE_ID = site, mBuildingAnchorName = "Site" + site, mBuildingAnchorMaskResourcePath = "bush",
        })]);
        Rows(new CTownBuildingData.STownBuildingData
        {
            mBUILDING_ID = House, mBuildingCategory = (int)BUILDING_CATEGORY.VILLAGER, mNextBuildingId = -1, mTrigerQuestID = -1,
            mResourceId = House, mDevMoney = 100, mDevDwarf = 1,
            mDevItemId1 = -1, mDevItemId2 = -1, mDevItemId3 = -1, mDevItemId4 = -1, mDevItemId5 = -1, mDevItemId6 = -1,
        });
        Rows(new CTownBuildingResourceData.STownBuildingResourceData { mBUILDING_RESOURCE_ID = House, mResourcePath = "house" });
        foreach (int site in (int[])[Free, Built, Running, Finished]) SceneObject.Create("Site" + site, ground);
    }

    private static long ServerTime => ServerInfoManager.Instance.last_server_utime;

    public override void Dispose()
    {
        SceneNumber.Set(DefineScene.SCENE.SET_UP);
        base.Dispose();
    }

    [Fact]
    public void EverySiteShowsItsRecordAndOneWithoutAPlaceSpoilsNoOther()
    {
        Record(Built);
        Record(Running, ServerTime + 60);
        Record(Finished, ServerTime - 1);
        Record(Nowhere);
        Begin();

        Assert.Equal(["Bush", "House", "Works effect", "obj_mytown_000036_005"], new[] { Free, Built, Running, Finished }.Select(Look));
        Assert.Single(Errors, static e => e.Contains("\"Site5\""));
        Assert.Equal(TownObjectData.OBJECT_SPECIES.BUILDING, ground.Find("Site2/House")!.Get<TownObjectData>()!.mObjectSpecies);
        Assert.Equal(TownObjectData.TOWN_OBJECT_TAG, ground.Find("Site2/House")!.Tag);
    }

    [Fact]
    public void AWorkIsPaidForRunsOnTheServersClockAndStandsWhenTheServerAgrees()
    {
        Begin();
        int appeared = 0;
        town.SetAppearBuildingFunc(site => appeared = site);
        Player.IncreaseGold(150);
        Record(Free, ServerTime + 60);
        town.DevelopBuilding(Free);
        Assert.Equal((50, "Works effect"), (Player.GetGold(), Look(Free)));

        Pass(59);
        Assert.NotNull(Scene.Find("UI_Farm_HarvestTime"));
        Pass(2);
        Assert.Equal("obj_mytown_000036_005", Look(Free));
        Assert.Null(Scene.Find("UI_Farm_HarvestTime"));
        Assert.True(Player.GetBuildingParam(Free).mIsBuild);

        town.TouchConstruction(Free, null, null);
        AwaitUntil(() =>
        {
            ResourceLoader.Update();
            town.Update();
            return Look(Free) == "House";
        });
        Assert.Equal((false, Free), (Player.GetBuildingParam(Free).mIsBuild, appeared));
    }

    [Fact]
    public void ASiteThatTheGroundLacksCostsNothing()
    {
        Begin();
        Player.IncreaseGold(150);
        Record(Nowhere, ServerTime + 60);
        town.DevelopBuilding(Nowhere);
        Assert.Equal(150, Player.GetGold());
    }

    [Fact]
    public void AHouseMovesAndLeavesItsOldSiteEmpty()
    {
        Record(Built);
        Begin();
        Record(Free);
        Player.SetBuildingParam(Built, new(-1, -1));
        town.RelocateBuilding(Built, Free);
        ResourceLoader.Update();
        Pass(0);
        Pass(0);
        Assert.Equal(("House", ""), (Look(Free), Look(Built)));
    }

    [Theory]
    [InlineData(3725, "01:02:05")]
    [InlineData(360_000, "100:00:00")]
    [InlineData(-1, "00:00:00")]
    public void TimeThatIsLeftIsWrittenInFull(long seconds, string text) => Assert.Equal(text, Figures.Time(seconds));

    /// <param name="end">End of a work by the server's clock; without one the house stands.</param>
    private void Record(int site, long end = 0) =>
        Player.SetBuildingParam(site, new(House, -1) { mIsBuild = end > 0, mTimeEnd = end });

    private void Begin()
    {
        town.LoadResource();
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        town.Initialize(ground, false, now.Ticks);
    }

    private void Pass(int seconds)
    {
        now = now.AddSeconds(seconds);
        town.Update();
        Frames();
    }

    /// <summary>What is seen on a site: the parts of a work, or what stands there.</summary>
    private string Look(int site)
    {
        if (ground.Find("Site" + site)!.Children is not [var model, ..]) return "";
        return model.Children.Count == 0
            ? model.Name : string.Join(' ', model.Children.Where(static c => c.IsActive).Select(static c => c.Name));
    }
}
