/*
 * Plays the shrine, the farm and the mine through their real windows in one running game. Enter
 * writes the first plot, changes to the sanctuary and clicks the keeper's talk away; a test then
 * taps through a script and compares the stored plot and the player's goods with what they were
 * before. The tests of the class share the game and its player, so they count differences, and put
 * back dice, clock, coins and stock that they have changed.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineSanctuary;
using static Quorel.SanctuaryPlot;

namespace Quorel.Tests.Game;

/// <summary>What planting, shortening and harvesting cost and give.</summary>
public sealed class SanctuaryTests(ShopsGame game) : IClassFixture<ShopsGame>
{
    private const int Firewood = 1001, Bud = 8001, Potato = 10001;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int Hourglass => CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.REDUCTION_MID).mItemId;

    [Fact]
    public void ARecipeTakesItsMaterialsAndCoins()
    {
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.EMPTY, -1, -1, 0, 0, false));
        // It takes two of its second material, and once in five times the second of its spirits comes.
        const int Recipe = 2, Material = 3001;
        // Taken before the first tap, because the checks below compare against these amounts.
        var (gold, before, growth) = (Player.GetGold(), Count(Material), ShrineRecipes.GrowthOf(Recipe));
        // The first spirit has 80 rolls of 100, from 0 to 79, so 80 is the lowest roll that brings
        // the second.
        Dice.Use(new SpiritGrowthTests.LoadedDice(80));

        game.Play("tap HokoraFlower0  wait 0.5  tap Recipe2  wait 0.3  tap Recipe2  wait 0.5");
        // Listening starts after the recipe has been chosen, so the one sound counted belongs to
        // the button that creates.
        using var ears = new Ears();
        game.Play("tap UI_Spirit_Recipe/Controller/Button_Create  wait 1");
        Assert.Equal(1, ears.Heard(COMMON_SE_ENTER_01));

        var plot = Read(SANCTUARY_DISTRICT.HOKORA, 0);
        Assert.Equal((gold - growth.mGrowthCost, before - 2), (Player.GetGold(), Count(Material)));
        // Growth time is given in minutes and the plot counts seconds, hence the factor 60.
        Assert.Equal((GROWTH.GROWING, growth.mDestSpiritId2, growth.mGrowthTime * 60),
            (plot.State, plot.Outcome, plot.TimeEnd - plot.TimeStart));
        Assert.NotEqual(-1, Player.GetRecipeCookTimeLast(Recipe));
        // The dice are static, so the loaded ones would otherwise still roll in the next test.
        Dice.Seed(0);
    }

    /// <summary>The button that pays lies where the list has its last recipe.</summary>
    [Fact]
    public void WhoClicksOnARecipeOnceTooOftenOnlySeesItsPrice()
    {
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.EMPTY, -1, -1, 0, 0, false));
        // The first tap selects the recipe, the second opens its window, and the third then falls
        // on the button that pays. It must not count, so the window stays open and the plot empty.
        game.Play("""
            tap HokoraFlower0  wait 0.8  tap 660,410  wait 0.3  tap 660,410  wait 0.3  tap 660,410  wait 1
            expect object UI_Spirit_Recipe
            """);
        Assert.Equal(GROWTH.EMPTY, Read(SANCTUARY_DISTRICT.HOKORA, 0).State);
        game.Play("key Escape  wait 0.5  key Escape  wait 0.5");
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, 1, false)]
    public void ARecipeWaitsUntilNothingIsMissing(int missingCoins, int missingWood, bool canBeMade)
    {
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.EMPTY, -1, -1, 0, 0, false));
        var (gold, wood) = (Player.GetGold(), Player.GetItemParamById(Firewood));
        // Coins and wood are set to exactly what recipe 0 asks for, less what the case lets go
        // missing. The exact amount is enough; a single coin or a single piece of wood less
        // switches the button off.
        Player.GetPlayerData().mGold = ShrineRecipes.GrowthOf(0).mGrowthCost - missingCoins;
        Player.SetItemParam(wood with { mCount = CRecipeData.GetData(0).mSourceItemNum1 - missingWood });

        game.Play("tap HokoraFlower0  wait 0.5  tap Recipe0  wait 0.5");

        var create = Playing.FindShown("UI_Spirit_Recipe/Controller/Button_Create")!.Get<UIButtonController>()!;
        Assert.Equal(canBeMade, create.IsInteractable());
        // Coins and wood go back to their old amounts, since later tests play with the same
        // player.
        Player.GetPlayerData().mGold = gold;
        Player.SetItemParam(wood);
        game.Play("key Escape  wait 0.5  key Escape  wait 0.5");
    }

    [Fact]
    public void TheShrinesListBeginsAtItsTopAgain()
    {
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.EMPTY, -1, -1, 0, 0, false));
        // The star and the selection are both set on recipe 2. Confirming the sort window rebuilds
        // the list, which must keep its selection; closing and reopening it must not.
        game.Play("""
            tap HokoraFlower0  wait 0.5  tap Recipe2/Controller/Button/Toggle_Star  tap Recipe2  wait 0.3
            tap UI_ItemList_Common/Controller/Below/Button_Sort  wait 0.5  tap UI_Sort_Filter/Controller/Button_OK  wait 0.5
            """);
        var list = Scene.Find("UI_ItemList_Common")!.Get<UIHokoraRecipeSelectController>()!;
        Assert.Equal(2, list.GetSelectedIndex());
        Assert.True(Player.IsFavoriteRecipe(2));

        game.Play("key Escape  wait 0.5  expect gone UI_ItemList_Common  tap HokoraFlower0  wait 0.5  expect object Recipe0");
        // The same controller is asked again after the list was closed and reopened, so a
        // selection left over from before would still read 2.
        Assert.Equal(0, list.GetSelectedIndex());
    }

    [Fact]
    public void ASpiritWakesFitForAPhotoAndOneThatIsOwnedLeavesANewPresent()
    {
        const int Spirit = 1010011, Grown = 1010012;
        int gift = CSpiritData.GetData(Spirit).mRuneExpItemId, before = Count(gift);
        // A complete plot hands over the spirit it holds when it is tapped, so no dice are
        // involved. The stock is read from the save, which shows that the spirit was stored and
        // not just shown.
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.COMPLETE, 0, Spirit, 0, 0, false));
        game.Play("tap HokoraFlower0  wait 9");
        Assert.Contains(Belongings.Read(DealWatcher.ReadSave()).mListSpiritStock, static s => s.mSpiritId == Spirit);

        // The owned spirit is evolved, so the second waking has to speak of the grown form.
        // Forgetting the discovered items makes the present count as new again, which its window
        // shows by an image with "New" in its name.
        Player.EvolutionSpirit(Spirit);
        Player.GetPlayerData().mListDiscoveredItem.Clear();
        Enter(SANCTUARY_DISTRICT.HOKORA, new(GROWTH.COMPLETE, 0, Spirit, 0, 0, false));
        game.Play("tap HokoraFlower0  wait 9");
        Assert.Contains(Scene.Find("UI_Message_System")!.GetAllBelow<Text>(), static t => t.Value == Names.Spirit(Grown));
        Assert.All(UIManager.GetSpiritCapture().GetAllBelow<Image>(includeHidden: true),
            static image => Assert.NotNull(image.Object.Get<PlayerPhotoCapturedObject>()));

        game.Play("tap 480,300  wait object UI_Obtaining 5  wait 0.5");
        Assert.Contains(Scene.Find("UI_Obtaining")!.GetAllBelow<Image>(), static image => image.Object.Name.Contains("New"));
        // The count was taken ahead of both wakings, so the two presents are what they bring
        // together.
        Assert.Equal(before + 2, Count(gift));
    }

    [Fact]
    public void InAnEventTheHillsAreBare()
    {
        // The farm's own first hill is ripe, so a background that looked at the player's plots
        // would not show it as empty.
        new SanctuaryPlot(GROWTH.COMPLETE, Bud, Potato, 0, 0, false).Write(SANCTUARY_DISTRICT.FARM, 0);
        var replay = new PlayerEventParameter();
        replay.InitializeQuest(100101, DefineEvent.MODE.REPLAY, 101, 30, DefineScene.SCENE.MYTOWN);
        Player.SetEventParam(replay);
        SceneStateManager.ChangeScene(DefineScene.SCENE.EVENT);
        game.Play("wait 2  wait scene EVENT  wait object UI_Message_System_Talk");
        // The farm's map is loaded as the background of a running event, and not entered as the
        // sanctuary.
        Scene.Get<EventBgManager>()!.LoadBg((int)CMapData.MAP_ID.FARM, CQuestEnum.EVENT_ORIGIN.MAX);
        game.Play("wait object Hill_0  wait 1");

        Assert.True(Scene.Find("Hill_0")!.Get<ClipPlayer>()!.Plays("empty"));
    }

    /// <param name="luck">What the dice say, of 0 to 99.</param>
    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void ABudAndAnHourglassAreUsedUp(int luck, bool isGood)
    {
        Enter(SANCTUARY_DISTRICT.FARM, new(GROWTH.EMPTY, -1, -1, 0, 0, false));
        var (buds, glasses) = (Count(Bud), Count(Hourglass));
        // Rolls from 0 to 9 give a good harvest, one in ten; 9 and 10 are the two sides of that
        // border.
        Dice.Use(new SpiritGrowthTests.LoadedDice(luck));

        // Stars the bud and plants it, then shortens the growth with an hourglass. The last two
        // taps hit the same spot: the first confirms, and the second comes when the window may
        // already be closing.
        game.Play("""
            tap Hill_0  wait 0.5  tap icon8001/Controller/Button/Toggle_Star  tap icon8001  wait 0.5
            tap UI_Farm_Planting/Controller/Button_Decide
            tap HarvestTime_00/Controller/Button_ShortcutTime  wait 0.5
            tap 540,360  wait 0.2  tap 540,360  wait 1
            """);
        // The second click on "OK" has nothing to do with the empty plot behind it.
        Assert.True(UIManager.IsClosedAll());

        var plot = Read(SANCTUARY_DISTRICT.FARM, 0);
        Assert.Equal((buds - 1, glasses - 1), (Count(Bud), Count(Hourglass)));
        // The potato takes 20 minutes and the hourglass removes 30, so the end lies 600 seconds
        // before the start. It is stored like that, without stopping at zero.
        Assert.Equal((GROWTH.COMPLETE, Potato, (20 - 30) * 60, isGood),
            (plot.State, plot.Outcome, plot.TimeEnd - plot.TimeStart, plot.IsGoodHarvest));
        // The second time unmarks it.
        Assert.Equal(isGood, Player.IsFavoriteItem(Bud));
        Dice.Seed(0);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void AGoodHarvestBringsTwice(bool isGood, int potatoes)
    {
        Enter(SANCTUARY_DISTRICT.FARM, new(GROWTH.COMPLETE, Bud, Potato, 0, 0, isGood));
        int before = Count(Potato);

        // The wheel pulls out nothing.
        Devices.TurnWheel(-Vector2.UnitY, default);
        // Runs on long enough for a harvest to show if the wheel had begun one; the plot has to be
        // complete still. The drag afterwards is what pulls the potato out.
        game.Host.Run(1.5f);
        Assert.Equal(GROWTH.COMPLETE, Read(SANCTUARY_DISTRICT.FARM, 0).State);
        game.Play("drag Hill_0 160,200 0.6  wait object UI_Obtaining 10");

        Assert.Equal((before + potatoes, GROWTH.EMPTY), (Count(Potato), Read(SANCTUARY_DISTRICT.FARM, 0).State));
    }

    [Fact]
    public void APlotIsRipeOneSecondAfterItsEndAndThenNeedsNoHourglass()
    {
        // The far end keeps the deposit growing while the button is tried out with and without
        // hourglasses.
        Enter(SANCTUARY_DISTRICT.MINE, new(GROWTH.GROWING, 9001, 11001, 0, int.MaxValue, false));
        var slot = Scene.Find("Deposit_0")!.Get<SanctuarySlotController>()!;
        int glasses = Count(Hourglass);
        var stock = Player.GetItemParamById(Hourglass);
        // "with" makes a changed copy, so the stock taken above still holds the true amount and
        // can be set again.
        Player.SetItemParam(stock with { mCount = 0 });
        Assert.False(CanShorten());
        Player.SetItemParam(stock);
        Assert.True(CanShorten());
        game.Play("tap Deposit_0  wait 0.3  tap HarvestTime_00/Controller/Button_ShortcutTime  wait 0.5");

        var second = Clock.UtcNow;
        // Waits for the clock to move on, so that the end set next falls at the start of a second.
        // The 0.8 and 0.2 seconds below add up to a whole one only when counted from there.
        game.Host.RunUntil(() => Clock.UtcNow != second);
        slot.Plot = slot.Plot with { TimeEnd = ServerInfoManager.Instance.present_utime };
        game.Play("wait 0.8  tap UI_Window_Dialog_01/Controller/Button_Left_OK");
        // At 0.8 seconds past its end the plot still grows, although the use of the hourglass has
        // just been confirmed. At 1.0 it ripens by itself.
        Assert.Equal(GROWTH.GROWING, slot.State);
        game.Host.Run(0.2f);
        Assert.Equal(GROWTH.COMPLETE, slot.State);

        game.Play("wait 0.5  tap UI_Window_Dialog_02/Controller/Button_Center  wait 0.5");
        // The plot ripened before the hourglass was used, so a second window has to be closed and
        // the stock is unchanged.
        Assert.Equal(glasses, Count(Hourglass));

        bool CanShorten()
        {
            // Switched on beforehand, so that a button found off was switched off by the tap on
            // the deposit and not left so by an earlier call.
            slot.SetButtonShortcutTimeInteractable(true);
            game.Play("tap Deposit_0  wait 0.3");
            return Playing.FindShown("HarvestTime_00/Controller/Button_ShortcutTime")!.Get<UIButtonController>()!.IsInteractable();
        }
    }

    /// <summary>There the game takes fewer steps than the time would need.</summary>
    [Fact]
    public void OnASlowMachineNothingRipensLater()
    {
        long now = TimeSupervision.GetUnixTime();
        Enter(SANCTUARY_DISTRICT.FARM, new(GROWTH.GROWING, Bud, Potato, now, now + 60, false));
        var (clock, frame) = (Clock.DeviceUtc, Clock.Frame);
        // Each frame adds 4 seconds to the clock, so the 60 seconds of the plot are over after
        // about 15 frames. The old clock is kept in a variable, since the new one calls it and it
        // must be put back.
        Clock.DeviceUtc = () => clock().AddSeconds(4 * (Clock.Frame - frame));
        game.Host.Run(0.6f);
        Clock.DeviceUtc = clock;

        Assert.Equal(GROWTH.COMPLETE, Read(SANCTUARY_DISTRICT.FARM, 0).State);
    }

    [Fact]
    public void ASleepWhileThePlaceIsLoadedDoesNoHarm()
    {
        var place = SceneObject.Create("Loading").Add<SanctuaryGameManager>();
        place.LoadResource(SANCTUARY_DISTRICT.FARM);
        // The pause message is sent right after loading was asked for and before another frame has
        // run, so it meets a manager that is not ready. The test passes if nothing throws.
        Broadcast.Pause(false);
        game.Host.Run(0.5f);
        place.Object.Destroy();
    }

    [Theory]
    [InlineData(SANCTUARY_DISTRICT.FARM)]
    [InlineData(SANCTUARY_DISTRICT.MINE)]
    public void TheKeeperGreetsWithWhatHasRipenedMeanwhile(SANCTUARY_DISTRICT district)
    {
        // The plots are stored as growing with an end long past. The keeper must greet for ripe
        // plots, so they have to be brought up to date before he picks his words.
        for (int i = 0; i < SANCTUARY_FARM_HILL_NUM; i++) new SanctuaryPlot(GROWTH.GROWING, 9001, 11001, 0, 1, false).Write(district, i);
        Player.SetMoveSanctuary(district);
        SceneStateManager.ChangeScene(DefineScene.SCENE.SANCTUARY);
        game.Play("wait 2  wait scene SANCTUARY  wait object UI_Message_System_Talk  wait 1");

        // The farm's number serves for the mine's table as well. Which of the three messages comes
        // is left to chance, so the test accepts each of them.
        const int AllRipe = (int)CSanctuaryFarmMessageEnum.SANCTUARY_FARM_STATE.FARM_ALL_COMPLETE;
        var (farm, mine) = (CSanctuaryFarmMessageEnum.GetData(AllRipe), CSanctuaryMineMessageEnum.GetData(AllRipe));
        string?[] greetings = district == SANCTUARY_DISTRICT.FARM
            ? [.. ((int[])[farm.mSanctuaryFarmMessageId1, farm.mSanctuaryFarmMessageId2, farm.mSanctuaryFarmMessageId3])
                .Select(static id => CSanctuaryFarmMessageText.GetData(id).mSanctuaryFarmText)]
            : [.. ((int[])[mine.mSanctuaryMineMessageId1, mine.mSanctuaryMineMessageId2, mine.mSanctuaryMineMessageId3])
                .Select(static id => CSanctuaryMineMessageText.GetData(id).mSanctuaryMineText)];
        Assert.Contains(Playing.FindShown("UI_Message_System_Talk/Controller/Conversation/Text_Message")!.Get<Text>()!.Value, greetings);
    }

    private static int Count(int item) => Player.GetItemParamById(item).mCount;

    /// <summary>
    /// Plot and district are written before the scene changes, so that the scene finds them when it
    /// starts. The keeper's talk is then tapped away, at most five times, because an open window
    /// would catch the taps of the test.
    /// </summary>
    private void Enter(SANCTUARY_DISTRICT district, SanctuaryPlot first)
    {
        first.Write(district, 0);
        Player.SetMoveSanctuary(district);
        SceneStateManager.ChangeScene(DefineScene.SCENE.SANCTUARY);
        game.Play("wait 2  wait scene SANCTUARY  wait 3");
        // The keepers have a word for everybody.
        for (int i = 0; i < 5 && !UIManager.IsClosedAll(); i++) game.Play("tap 480,100  wait 1");
    }
}
