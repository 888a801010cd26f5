/*
 * Orders building works through the carpenter's windows in a running game and then compares the
 * player's record with the building tables. A test usually pays for the work with Afford, opens
 * one of the carpenter's maps or windows, and walks through the buttons with Tap. The callbacks
 * given to Initialize write each begun work into a list, so a refused order shows as an empty
 * list. Later tests follow a work while it runs: its clock, its hourglass, and what a reload of
 * the player data keeps. Each test has a game of its own, because orders change the record for
 * good.
 */
namespace Quorel.Tests.Game;

/// <summary>Works on what stands, ordered in the running town: what they take, and what they leave in the record.</summary>
public sealed class WorksTests : IDisposable
{
    private const int Site = 103, Elf = 1;
    private const string House = "HomePoint103/UI_Carpenter_Object/Controller/Home";
    private const string Create = "UI_Carpenter_HomeConfirmation/Controller/Button_Create";

    /// <summary>
    /// Field initializers run from top to bottom, so the game exists before the window manager is
    /// made and before the constructor sets it up.
    /// </summary>
    private readonly CarpenterGame game = new();
    private readonly CarpenterWindowManager carpenter = new();
    private readonly List<string> begun = [];

    /// <summary>
    /// The fifth callback runs the action it is given at once, so that whatever waits for the
    /// screen to be covered goes on without a transition.
    /// </summary>
    public WorksTests() => carpenter.Initialize(
        site => begun.Add("build " + site), site => begun.Add("extend " + site), null, site => begun.Add("rebuild " + site),
        static (covered, _) => covered(), null, null);

    /// <summary>
    /// The site of the carpenter's own building, whose state decides below whether a house may
    /// grow.
    /// </summary>
    private static int Workshop => CTownData.GetData((int)CTownData.TOWN_AREA.CARPENTER).mBuildingAnchorId;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AHouseGrowsByALevelAndKeepsItsPeople()
    {
        var next = CTownBuildingData.GetData(CTownBuildingData.GetData(Player.GetBuildingParam(Site).mBuildingId).mNextBuildingId);
        // Paid for before the first attempt, so that the refusal can come only from the workshop
        // and not from an empty purse.
        Afford(next);
        var workshop = Player.GetBuildingParam(Workshop);
        // With building 200001 on the carpenter's site the same three taps must begin nothing.
        // Once the old record is back they succeed.
        Player.SetBuildingParam(Workshop, workshop with { mBuildingId = 200001 });
        carpenter.SetCarpenterMapExtend(true);
        Tap(House, "Button_Choice", Create);
        Assert.Empty(begun);

        Player.SetBuildingParam(Workshop, workshop);
        carpenter.SetCarpenterMapExtend(true);
        Tap(House, "Button_Choice", Create);
        AssertInWork(next);
        Assert.Equal(["extend 103"], begun);
        // The book shows it when it stands.
        Assert.False(Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.HOME, next.mBUILDING_ID));
    }

    /// <summary>A house that has grown is given up only when the player agrees.</summary>
    [Theory]
    [InlineData(2000011)]
    [InlineData(2000012, "UI_Window_Dialog_02/Controller/Button_OK")]
    public void AnotherStyleTakesAHousesPlace(int house, params string[] agreed)
    {
        Player.SetBuildingParam(Site, Player.GetBuildingParam(Site) with { mBuildingId = house });
        int style = CTownBuildingData.GetData(Player.GetBuildingParam(Site).mBuildingId).mBuildingSpeciesId;
        // The test doesn't choose a plan but takes the one that the window offers, so it pays for
        // every plan of level 1.
        foreach (var plan in CTownBuildingData.mTownBuildingDataStructDic.Values.Where(static h => h.mBuildingLv == 1)) Afford(plan);
        carpenter.SetCarpenterMapRebuilding(true);
        // The buttons of the question come after Create; for 2000011 the list is empty and the
        // order goes through without being asked.
        Tap([House, "UI_Carpenter_Shopping/Controller/Button_Confirmation", Create, .. agreed]);
        // The record names the new building as soon as the work begins, not when it ends, so its
        // style can be compared at once.
        var built = CTownBuildingData.GetData(Player.GetBuildingParam(Site).mBuildingId);
        Assert.NotEqual(style, built.mBuildingSpeciesId);
        AssertInWork(built);
        Assert.Equal(["rebuild 103"], begun);
    }

    /// <summary>What leads to the bill lies where it has its button, and a free site where it is asked whether to build there.</summary>
    [Theory]
    [InlineData("build", "540,338")]
    [InlineData("home", "700,400")]
    [InlineData("extend", "565,410")]
    [InlineData("rebuild", "760,410")]
    public void ADoubleClickPaysForNothing(string work, string place)
    {
        // All the works can be paid for, so an empty list below means that the tap wasn't taken,
        // not that money was short.
        foreach (int building in (int[])[100002, 2000012, 2000021]) Afford(CTownBuildingData.GetData(building));
        if (work == "home") carpenter.SetCarpenterHome(true);
        else if (work == "build") carpenter.SetCarpenterShoppingBuild(true);
        else if (work == "extend") carpenter.SetCarpenterMapExtend(true);
        else carpenter.SetCarpenterMapRebuilding(true);
        // A new building is taken one step further than the others, past the bill, since its
        // question comes up on the free site.
        if (work == "build") Tap("UI_Carpenter_Shopping/Controller/Button_Confirmation", Create);
        else if (work != "home") Tap(House);
        // The second tap follows the first by 0.3 seconds and lands on the button that the first
        // has brought up. It must not count as an order.
        game.Play($"wait 0.5  tap {place}  wait 0.3  tap {place}  wait 1.2");
        Assert.Empty(begun);
        // The same point is tapped once more after a pause and must now begin the work. This also
        // proves that the place is right: if the button moved, the empty list above would pass for
        // the wrong reason, but this would fail.
        game.Play($"tap {place}  wait 0.5");
        Assert.Single(begun);
    }

    [Fact]
    public void NothingBeginsOnASiteThatTheGroundLacks()
    {
        // Replaces the check for a site with one that refuses them all; the tap on the house must
        // then open no choice of plans.
        carpenter.HasSite = static _ => false;
        carpenter.SetCarpenterMapRebuilding(true);
        Tap(House);
        Assert.Null(Playing.FindShown("UI_Carpenter_Shopping"));
    }

    [Fact]
    public void EveryNewRoomOfTheHomeComesWithItsPapers()
    {
        // Each pass adds one room, and the number of each of the two papers must keep up with it:
        // 2 after the first order, 3 after the second.
        for (int rooms = 2; rooms <= 3; rooms++)
        {
            int home = Player.GetMyHomeId();
            // Home, next home, and the building that belongs to it: the price stands in the last
            // table.
            Afford(CTownBuildingData.GetData(CHomeData.GetData(CHomeData.GetData(home).mNextHomeId).mBuildingId));
            carpenter.SetCarpenterHome(true);
            Tap("UI_Carpenter_Home/Controller/Button_OK", Create);
            Assert.Equal((rooms, rooms), (Player.GetLayoutObjectNum(101, 0), Player.GetLayoutObjectNum(102, 0)));
            // They hang there and aren't for sale.
            Assert.Equal((rooms, rooms), (Player.GetLayoutObjectNumOnlyPlaced(101, 0), Player.GetLayoutObjectNumOnlyPlaced(102, 0)));
            // While the work goes on, the home that is shown is still the one from before the
            // order.
            Assert.Equal(home, MyhomeGenerate.ShownHomeId);
            // Ends the work by hand, so that the next pass can order the next room.
            Player.SetBuildingParam(Carpentry.HomeSite, Player.GetBuildingParam(Carpentry.HomeSite) with { mIsBuild = false });
        }
    }

    /// <summary>The button over a work stays for a while after the touch.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnHourglassIsNotOfferedDuringATalk(bool isTalking)
    {
        long now = ServerInfoManager.Instance.last_server_utime;
        Player.SetBuildingParam(Site, Player.GetBuildingParam(Site) with { mIsBuild = true, mTimeStart = now, mTimeEnd = now + 3600 });
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        game.Host.Run(4);
        game.Host.Tap("BuildingAnchor103/pre_construction");
        game.Host.Run(0.3f);
        // Typing to a villager starts the talk while the button over the work is still up, so the
        // tap below is made in both cases.
        if (isTalking) game.Play("type !dumpling  key Enter  wait 0.1");
        game.Host.Tap("UI_Farm_HarvestTime/Controller/Button_ShortcutTime");
        game.Host.Run(0.5f);
        Assert.Equal(isTalking, UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_01));
        if (isTalking) return;
        // It saves half an hour.
        game.Play("tap UI_Window_Dialog_01/Controller/Button_Left_OK  wait 0.5");
        // The end moves from now + 3600 to exactly now + 1800, although seconds have passed in the
        // game: the half hour is taken off the stored end, not counted from the present.
        Assert.Equal(now + 1800, Player.GetBuildingParam(Site).mTimeEnd);
    }

    /// <summary>
    /// A clock that was ahead is set right while somebody looks at a work, on the carpenter's map, too, and is being told of an
    /// error. The machine sleeps until the work is over; but that was another wrong clock.
    /// </summary>
    [Fact]
    public void AWorkGoesByTheTimeWhateverTheClockDoes()
    {
        long now = ServerInfoManager.Instance.last_server_utime;
        Player.SetBuildingParam(Site, Player.GetBuildingParam(Site) with { mIsBuild = true, mTimeStart = now, mTimeEnd = now + 4 * 3600 });
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        game.Host.Run(4);
        carpenter.SetCarpenterMapExtend(true);
        UIWindowDialogErrorManager.Tell("Something else is wrong, too.", DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.CLOSE);
        // The shifts add up: after them the device is at -5, -3, 0 and -3 hours. The first only
        // sets the clock right and takes nothing from the four hours. From there 2 hours leave
        // 01:59, 3 more finish the work, and going back 3 brings the 01:59 again.
        foreach (var (hours, left) in (ReadOnlySpan<(int, string)>)[(-5, "03:59"), (2, "01:59"), (3, ""), (-3, "01:59")])
        {
            // A new variable in each pass, so that each clock calls the one before it. One
            // variable shared by all passes would make the clock call itself without end.
            var clock = Clock.DeviceUtc;
            Clock.DeviceUtc = () => clock().AddHours(hours);
            game.Host.Run(0.6f);
            // A label that isn't shown gives an empty text, which is what a finished work must
            // look like in both places.
            string[] times = [.. ((string[])["UI_Farm_HarvestTime/Controller", "HomePoint103/UI_Carpenter_Object/Controller/Information"])
                .Select(static label => Playing.FindShown(label + "/Text_Time")?.Get<Text>()!.Value ?? "")];
            Assert.Equal(left, string.Concat(times[0].Take(5)));
            // The whole texts are compared here, not just their first five characters, so the two
            // windows may not differ by a second.
            Assert.Equal(times[0], times[1]);
        }
    }

    /// <summary>Plays the part of the road on which a house is ordered, hurried, unwrapped and given away.</summary>
    [Fact]
    public void AHouseIsHurriedWithAnHourglassAndKeptByWhoMovesIn()
    {
        const int NewSite = 106, Dumpling = 102;
        string road = File.ReadAllText(Path.Combine(WholeGame.Source, "../tests/roads/carpenter.road"));
        int hourglasses = Player.CountShorteners();
        // Plays the lines from the first marker up to, but not including, the second, without
        // those that take pictures. Both markers are found by how the line begins, so rewording
        // them in the road file changes what is played.
        game.Play(string.Join('\n', road.Split('\n').SkipWhile(static line => !line.StartsWith("# The map leads"))
            .TakeWhile(static line => !line.StartsWith("# It moves")).Where(static line => !line.StartsWith("shot"))));

        // As it is after a new start.
        Player.LoadPlayerData();
        // One hourglass is gone, the new house belongs to the one who moved in, and the friendship
        // with her starts at level 0.
        Assert.Equal((hourglasses - 1, CCharacterData.GetData(Dumpling).mCharacterSpecies, 0),
            (Player.CountShorteners(), Player.GetBuildingParam(NewSite).mCharacterSpeciesId, Player.GetLoveParam(Dumpling).mLevel));
        // Who has a house asks for none, and takes presents.
        game.Say("dumpling");
        game.Play("wait object Button_Present 10");
    }

    [Fact]
    public void ANewLandmarkTakesTheOldOnesPlace()
    {
        const int Old = 2890, New = 2891;
        game.Play("drag 560,460 360,260 0.4  wait 1");
        // Both rounds tap the same icon and confirm. After the second, 2891 has to stand and 2890
        // has to be back among what isn't placed.
        for (int i = 0; i < 2; i++)
        {
            game.Play("""
                tap UI_Button_Set_Symbol/Controller/Button  wait 0.6  tap icon1  wait 0.5
                tap UI_ItemList_Common/Controller/Below/Button_Confirmation  wait 1.5
                """);
        }
        // As it is after a new start.
        Player.LoadPlayerData();
        Player.GetFurnitureLayoutTown(out int symbol);
        Assert.Equal((New, 0, 1), (symbol, Player.GetLayoutObjectNumOnlyPlaced(Old, 0), Player.GetLayoutObjectNumOnlyPlaced(New, 0)));
    }

    private static void AssertInWork(in CTownBuildingData.STownBuildingData building)
    {
        var site = Player.GetBuildingParam(Site);
        // The table holds minutes and the record seconds: a work of 30 minutes must span 1800. The
        // L makes the product a long.
        Assert.Equal((building.mBUILDING_ID, Elf, true, building.mDevTime * 60L),
            (site.mBuildingId, site.mCharacterSpeciesId, site.mIsBuild, site.mTimeEnd - site.mTimeStart));
    }

    private void Afford(in CTownBuildingData.STownBuildingData building)
    {
        // A building without a price gets no materials either. For others the exact price is added
        // on each call, so several calls pay for several plans.
        if (building.mDevMoney == 0) return;
        Player.IncreaseGold(building.mDevMoney);
        Player.NetworkRequestAddUserItems(Carpentry.MaterialsOf(building), null);
        game.Host.Run(0.3f);
    }

    private void Tap(params string[] buttons)
    {
        foreach (string button in buttons)
        {
            // The pause comes before each tap because the window with the button must have opened,
            // and because a tap that follows too soon isn't taken, as the test of the double click
            // shows.
            game.Host.Run(0.6f);
            game.Host.Tap(button);
        }
        game.Host.Run(1);
    }
}
