/*
 * Runs a TownBuildingManager against a small world kept in memory: five sites in the tables, four
 * of them in the scene, and one kind of house. The constructor mounts templates and rows, a test
 * writes records with Record, and Begin loads the models and initializes the town from them. Time
 * stands still between calls, because the device clock reads a field that Pass moves on before it
 * updates the managers. Look then turns what hangs on a site into a short text that can be
 * compared. Records given before Begin are found by Initialize, while later changes need a call to
 * the town.
 */
using Quorel.Tests.Engine;
using static Quorel.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Tests.Game;

/// <summary>What stands on the town's sites, and how a work goes from the first plank to the last ribbon.</summary>
[Provokes("no node \"Site5\"")]
public sealed class TownBuildingTests : ServerTest
{
    /// <summary>
    /// The first five are numbers of sites, and each also serves as the id of its anchor and anchor
    /// resource row. Nowhere has rows but no scene object. House is both the building's id and its
    /// resource id.
    /// </summary>
    private const int Free = 1, Built = 2, Running = 3, Finished = 4, Nowhere = 5, House = 7;
    private const int Quest = 1, Wood = 1001, Hourglass = 13001;

    private readonly TownBuildingManager town = new();
    private readonly SceneObject ground = SceneObject.Create("Ground");
    /// <summary>
    /// The lambda given to Clock.DeviceUtc reads this field at each call, so assigning a new value
    /// moves the device's time at once.
    /// </summary>
    private DateTime now = DateTime.UtcNow;

    public TownBuildingTests()
    {
        Clock.DeviceUtc = () => now;
        SceneNumber.Set(DefineScene.SCENE.MYTOWN);
        InputManager.Initialize();
        // The last part starts inactive. A running work therefore reads as "Works effect" in Look,
        // and a finished one as the last part alone.
        const string works = """
            <object name="Scaffold"><object name="Works"/><object name="effect"/><object name="obj_mytown_000036_005" active="false"/></object>
            """;
        Assets.Mount(new MemorySource()
            .Add(AssetKind.Template, "house", "<object name='House'><MeshRenderer/></object>".Replace('\'', '"'))
            .Add(AssetKind.Template, "bush", """<object name="Bush"/>""")
            .Add(AssetKind.Template, "Prefabs/MyTown/pre_construction", works)
            .Add(AssetKind.Template, "Prefabs/UI/MyTown/UI_Farm_HarvestTime", """<object name="Clock"/>"""));
        // The second argument of Range is a count, not an end. Five numbers from 1 give 1 to 5, so
        // Nowhere gets its rows too.
        Rows([.. Enumerable.Range(Free, Nowhere).Select(static site => new CTownBuildingAnchorData.STownBuildingAnchorData
        {
            mBUILDING_ANCHOR_ID = site, mBuildingCategory = (int)BUILDING_CATEGORY.VILLAGER, mBuildingAnchorResourceId = site,
        })]);
        Rows([.. Enumerable.Range(Free, Nowhere).Select(static site => new CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData
        {
            mBUILDING_ANCHOR_RESOURCE_ID = site, mBuildingAnchorName = "Site" + site, mBuildingAnchorMaskResourcePath = "bush",
        })]);
        // One house costs 100 gold, 3 wood and 2 dwarfs, and the expected rests below are reckoned
        // from these. The value -1 leaves a slot for an item, quest or next building empty.
        Rows(new CTownBuildingData.STownBuildingData
        {
            mBUILDING_ID = House, mBuildingCategory = (int)BUILDING_CATEGORY.VILLAGER, mNextBuildingId = -1, mTrigerQuestID = -1,
            mResourceId = House, mDevMoney = 100, mDevDwarf = 2,
            mDevItemId1 = Wood, mDevItemNum1 = 3, mDevItemId2 = -1, mDevItemId3 = -1, mDevItemId4 = -1, mDevItemId5 = -1, mDevItemId6 = -1,
        });
        Rows(new CTownBuildingResourceData.STownBuildingResourceData { mBUILDING_RESOURCE_ID = House, mResourcePath = "house" });
        Rows(new CItemDefine.SItemDefine { mITEM_ENUM = (int)CItemDefine.ITEM_ENUM.REDUCTION_MID, mItemId = Hourglass });
        // Site5 is left out, so its rows name an anchor that can't be found. This gives the error
        // that the class declares as provoked.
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
        // Free gets no record and so keeps the bush. Running ends 60 seconds from now and Finished
        // ended a second ago, but both count as in work, since Record sets mIsBuild for an end
        // above zero.
        Record(Built);
        Record(Running, ServerTime + 60);
        Record(Finished, ServerTime - 1);
        Record(Nowhere);
        Begin();

        Assert.Equal(["Bush", "House", "Works effect", "obj_mytown_000036_005"], new[] { Free, Built, Running, Finished }.Select(Look));
        // Exactly one error may name the site. A second attempt that failed in the same way would
        // break this.
        Assert.Single(Errors, static e => e.Contains("\"Site5\""));
        Assert.Equal(TownObjectData.OBJECT_SPECIES.BUILDING, ground.Find("Site2/House")!.Get<TownObjectData>()!.mObjectSpecies);
        Assert.Equal(TownObjectData.TOWN_OBJECT_TAG, ground.Find("Site2/House")!.Tag);
    }

    [Theory]
    [InlineData(DefineScene.SCENE.MYTOWN, true)]
    [InlineData(DefineScene.SCENE.EVENT, false)]
    public void NoClockHangsInAPlay(DefineScene.SCENE scene, bool isShown)
    {
        // Replaces the town scene that the constructor has set. The record is the same in both
        // cases, so the scene alone decides whether the clock is shown.
        SceneNumber.Set(scene);
        Record(Running, ServerTime + 60);
        Begin();
        Assert.Equal(isShown, Scene.Find("UI_Farm_HarvestTime") is { IsActive: true });
    }

    [Fact]
    public void AWorkIsPaidForRunsOnTheServersClockAndStandsWhenTheServerAgrees()
    {
        Begin();
        int appeared = 0, hurried = 0;
        town.SetAppearBuildingFunc(site => appeared = site);
        town.SetOpenShortcutTimeFunc((_, _) => hurried++);
        // Three dwarfs are there in all. The house binds two, which leaves the one expected during
        // the work, and all three are free again at the end.
        Player.CheckEmptyDwarf(3);
        Await(done => Player.NetworkRequestAddUserItems([new() { item_id = Wood, num = 5 }], done));
        Player.IncreaseGold(150);
        // DevelopBuilding is given only the site, so what is built there and when it ends have to
        // be in the record first.
        Record(Free, ServerTime + 60);
        town.DevelopBuilding(Free);
        // The payment goes through a request, so gold, wood and dwarfs are compared only when the
        // connection has come to rest: 150 - 100 = 50 gold, 5 - 3 = 2 wood, 3 - 2 = 1 dwarf.
        AwaitUntil(static () => !UIManager.IsConnecting());
        Assert.Equal((50, 2, 1, "Works effect"),
            (Player.GetGold(), Player.GetItemParamById(Wood).mCount, Player.GetCanUseDwarf(), Look(Free)));
        // Only who has an hourglass can hurry it.
        for (int hourglasses = 0; hourglasses < 2; hourglasses++)
        {
            Scene.Find("UI_Farm_HarvestTime")!.Get<UIButtonController>()!.ButtonFunc();
            // Clears the button flag in UIManager, which outlives the press, so that the second
            // round starts like the first.
            UIManager.SetButtonDown(false);
            Assert.Equal(hourglasses, hurried);
            Player.AddItem(Hourglass, 1);
        }

        // One second is left of the 60, so the clock must still hang there. The next step makes it
        // 61 and passes the end.
        Pass(59);
        Assert.NotNull(Scene.Find("UI_Farm_HarvestTime"));
        Pass(2);
        Assert.Equal("obj_mytown_000036_005", Look(Free));
        Assert.Null(Scene.Find("UI_Farm_HarvestTime"));
        // The end of the time changes only what is seen. The record stays in work until a touch
        // has been answered.
        Assert.True(Player.GetBuildingParam(Free).mIsBuild);

        town.TouchConstruction(Free, null, null);
        AwaitUntil(() =>
        {
            // The finished house is a model of its own, so the loader has to run as well as the
            // town until it stands on the site.
            ResourceLoader.Update();
            town.Update();
            return Look(Free) == "House";
        });
        // The answer clears the work, reports site 1 to the function set above and gives both
        // dwarfs back.
        Assert.Equal((false, Free, 3), (Player.GetBuildingParam(Free).mIsBuild, appeared, Player.GetCanUseDwarf()));
    }

    [Fact]
    public void ADeviceWhoseClockIsAheadEndsNoWork()
    {
        Record(Running, ServerTime + 60);
        Begin();
        // Carries the device's clock 40 seconds beyond the end of the work, and the town is
        // updated with that time.
        Pass(100);
        // The server's clock hasn't gone along.
        now = now.AddSeconds(-100);
        // TimeManager isn't updated after the clock went back, so the town last saw the work as
        // over, while 60 seconds are still to go. The touch must leave the record in work.
        town.TouchConstruction(Running, null, null);
        AwaitUntil(static () => !UIManager.IsConnecting());
        Assert.True(Player.GetBuildingParam(Running).mIsBuild);
    }

    [Theory]
    [InlineData(BUILDING_CATEGORY.PAINT, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED, "")]
    [InlineData(BUILDING_CATEGORY.PAINT, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, "House")]
    [InlineData(BUILDING_CATEGORY.MINE, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED, "")]
    [InlineData(BUILDING_CATEGORY.FARM, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED, "")]
    [InlineData(BUILDING_CATEGORY.FARM, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, "House")]
    [InlineData(BUILDING_CATEGORY.HOKORA, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED, "House")]
    [InlineData(BUILDING_CATEGORY.HOKORA, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, "House")]
    public void ABuildingOfAQuestStandsWhenThatIsOver(BUILDING_CATEGORY category, CQuestEnum.QUEST_STATUS status, string look)
    {
        // Mine, farm and shrine find their quest through these events, and the painted building
        // through mTrigerQuestID in its own row. All lead to the same quest, so one status serves
        // each case.
        Rows(
            new CQuestEventDefine.SQuestEventDefine { mQUEST_EVENT_ENUM = (int)OPEN_MINE, mQuestId = Quest },
            new CQuestEventDefine.SQuestEventDefine { mQUEST_EVENT_ENUM = (int)OPEN_FARM, mQuestId = Quest },
            new CQuestEventDefine.SQuestEventDefine { mQUEST_EVENT_ENUM = (int)OPEN_HOKORA, mQuestId = Quest });
        // Puts a changed copy in the place of the house's row. This has to happen before Begin,
        // which builds the sites from the table.
        TableStore.Of(typeof(CTownBuildingData.STownBuildingData)).Rows[House] = CTownBuildingData.GetData(House) with
        {
            mBuildingCategory = (int)category,
            mTrigerQuestID = category == BUILDING_CATEGORY.PAINT ? Quest : -1,
        };
        Player.GetListQuest().Add(new() { mQuestId = Quest, mStatus = status });
        Record(Built);
        Begin();
        // Only the shrine, HOKORA, is expected to stand while its quest is merely achieved.
        Assert.Equal(look, Look(Built));
        // The shrine is seen before that, but answers no touch.
        Assert.Equal(status == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, ground.Find("Site2/House")?.Get<TownObjectData>() is not null);
    }

    [Fact]
    public void ASiteThatTheGroundLacksCostsNothing()
    {
        Begin();
        Player.IncreaseGold(150);
        Record(Nowhere, ServerTime + 60);
        town.DevelopBuilding(Nowhere);
        // The purse would have covered the price of 100, so an unchanged 150 shows that nothing
        // was taken for a site without a place.
        Assert.Equal(150, Player.GetGold());
    }

    [Fact]
    public void AHouseMovesAndLeavesItsOldSiteEmpty()
    {
        Record(Built);
        Begin();
        // The records change places by hand, with -1 for an empty site, because RelocateBuilding
        // is told only the two sites.
        Record(Free);
        Player.SetBuildingParam(Built, new(-1, -1));
        town.RelocateBuilding(Built, Free);
        ResourceLoader.Update();
        // Passing zero seconds turns a frame without moving the clock. Two of them go by before
        // the sites are looked at.
        Pass(0);
        Pass(0);
        Assert.Equal(("House", ""), (Look(Free), Look(Built)));
    }

    /// <summary>
    /// 3725 seconds are 1 hour, 2 minutes and 5 seconds. 360000 are 100 hours, which take a third
    /// digit instead of turning into days, and a negative rest is written as zero.
    /// </summary>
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
        // Loading only starts here, so the loader is run to its end before Initialize puts the
        // models on the sites.
        town.LoadResource();
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        town.Initialize(ground, false);
    }

    private void Pass(int seconds)
    {
        // The order matters: the device's clock moves first, TimeManager takes over the new time,
        // and then the town can judge its works by it.
        now = now.AddSeconds(seconds);
        TimeManager.Update();
        town.Update();
        Frames();
    }

    /// <summary>What is seen on a site: the parts of a work, or what stands there.</summary>
    private string Look(int site)
    {
        // Only the first child counts, and a bare site gives an empty text. The site itself must
        // exist, so Nowhere can't be asked for.
        if (ground.Find("Site" + site)!.Children is not [var model, ..]) return "";
        return model.Children.Count == 0
            ? model.Name : string.Join(' ', model.Children.Where(static c => c.IsActive).Select(static c => c.Name));
    }
}
