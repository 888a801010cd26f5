/*
 * Checks the carpenter's windows in a running game that all tests of the class share. The
 * constructor therefore saves the gold and site records and empties the ten building sites, and
 * Dispose puts the saved values back. Tests lay out a town with Put, open a window directly or
 * through the carpenter, and then press its buttons or tap the screen. The game's host runs the
 * windows, while the carpenter is made here, so tests call his Update themselves where he has to
 * react.
 */
using static Quorel.CTownBuildingCategoryData;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>What the carpenter offers, and what he refuses.</summary>
public sealed class CarpenterTests : IClassFixture<CarpenterGame>, IDisposable
{
    /// <summary>
    /// LargestLoaf is a house that can't be extended any further, RedRoof one that can.
    /// </summary>
    private const int RedRoof = 2000011, LargestLoaf = 2000023;
    private const int Elf = 1, Tommel = 2, Nobody = -1;

    private static readonly int[] sites = [101, 102, 103, 104, 105, 106, 107, 108, 109, 110];

    private readonly CarpenterGame game;
    private readonly CarpenterWindowManager carpenter = new();
    /// <summary>
    /// Holds the record of each site that tests overwrite, the home and the workshop included, for
    /// Dispose to put back.
    /// </summary>
    private readonly Dictionary<int, PlayerTownBuildingParameter> before;
    private readonly int gold;

    public CarpenterTests(CarpenterGame game)
    {
        this.game = game;
        gold = Player.GetGold();
        // Must come before the sites are emptied. Put gives the player a new record instead of
        // changing the old one, so the saved ones keep their values.
        before = sites.Concat([HomeSite, Workshop]).ToDictionary(static site => site, static site => Player.GetBuildingParam(site));
        foreach (int site in sites) Put(site, -1, Nobody);
        carpenter.Initialize(null, null, null, null, null, null, null);
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static int HomeSite => CTownBuildingCategoryData.GetData((int)BUILDING_CATEGORY.MYHOME).mBuildingAnchorId;

    private static int Workshop => CTownData.GetData((int)CTownData.TOWN_AREA.CARPENTER).mBuildingAnchorId;

    private static long Now => ServerInfoManager.Instance.present_utime;

    public void Dispose()
    {
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        foreach (var (site, record) in before) Player.SetBuildingParam(site, record);
        // Emptying the purse first makes the sum exact, whether the test has spent gold or gained
        // it.
        Player.DecreaseGold(Player.GetGold());
        Player.IncreaseGold(gold);
        game.Host.Run(0.1f);
    }

    /// <summary>One site has a free plot, one a house, one a house that can't grow, and one a house in work.</summary>
    [Theory]
    [InlineData("build", "free")]
    [InlineData("extend", "house")]
    [InlineData("rebuild", "house, grown")]
    [InlineData("move", "free, grown, house: back")]
    [InlineData("settle", "grown")]
    public void OnlyWhatTheWorkNeedsCanBeTouched(string work, string expected)
    {
        Put(101, RedRoof, Elf);
        Put(102, LargestLoaf, Nobody);
        Put(103, RedRoof, Nobody, ends: Now + 100);
        // Index 4 is site 105, so 105 to 110 are in work and 104 stays empty as the one free plot.
        foreach (int site in sites[4..]) Put(site, RedRoof, Elf, ends: Now + 100);
        var map = UIManager.Open<UICarpenterMapManager>()!.GetCarpenterMapController();
        var touched = new List<string>();

        // What can be touched follows from the functions handed over: popup_func for free plots,
        // building_func for houses. With is_max the grown house drops out, and in a move the
        // chosen site 101 offers only the way back.
        bool isPossible = work switch
        {
            "build" => map.SetupMap(popup_func: Touch),
            "extend" => map.SetupMap(building_func: Touch, is_max: true),
            "rebuild" => map.SetupMap(building_func: Touch),
            "move" => map.SetupMap(Touch, Touch, site => touched.Add(NameOf(site) + ": back"), selecting_anchor_id: 101),
            _ => map.SetupMapSettle(Touch),
        };
        Assert.True(isPossible);
        game.Host.Run(0.1f);
        foreach (int site in sites)
        {
            foreach (string part in (string[])["Home", "Button_Action", "Button_Return"])
            {
                var button = Playing.FindShown($"HomePoint{site}/UI_Carpenter_Object/Controller/{part}")?.Get<UIButtonController>();
                // A part that isn't shown gives null and is passed over like a disabled one, so
                // only buttons that a player could use are pressed.
                if (button?.IsEnable() == true) button.ButtonFunc();
                UIManager.SetButtonDown(false);
            }
        }

        // Sorted, since the order of the sites doesn't matter. The list keeps duplicates, so a
        // site that answers twice fails, and so does any "work", which no case expects.
        Assert.Equal(expected.Split(", ").Order(), touched.Order());

        void Touch(int site) => touched.Add(NameOf(site));

        static string NameOf(int site) => site switch { 101 => "house", 102 => "grown", 104 => "free", _ => "work" };
    }

    [Fact]
    public void AFullTownHasNoRoomForAnotherHouse()
    {
        UIManager.LoadSpriteCharacterBodyImage(CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.CARPENTER).mCharacterId);
        foreach (int site in sites) Put(site, RedRoof, Elf);
        // A people that has always lived here takes nobody's place.
        Put(sites[0], RedRoof, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.DWARF);
        carpenter.SetCarpenterShoppingBuild(true);
        // With a dwarf house among the ten there is still room, so no refusal has come up. The
        // catalogue is closed again before the second try.
        Assert.True(UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION));
        UIManager.Close(UI_CALL_DEFINITION.CARPENTER_SHOPPING);
        // A house without inhabitants takes up room, unlike the dwarf house before it, and now the
        // town is full.
        Put(sites[0], RedRoof, Nobody);
        carpenter.SetCarpenterShoppingBuild(true);
        game.Host.Run(0.5f);
        carpenter.Update();

        // The catalogue lies open, but nothing can be taken from it.
        game.Host.Tap("UI_Carpenter_Shopping/Controller/Button_Confirmation");
        // The tap opens no confirmation and leaves the refusal standing.
        Assert.True(UIManager.IsClosed(UI_CALL_DEFINITION.CARPENTER_HOME_CONFIRMATION));
        Assert.False(UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION));
        // The button has kept the touch for itself.
        game.Host.Run(1);
        carpenter.Update();
        Assert.False(UIManager.IsClosed(UI_CALL_DEFINITION.SHOP_FRONT));

        // The way back takes the reason away, too, so that it can't lead back a second time.
        UIManager.Close(UI_CALL_DEFINITION.SHOP_FRONT);
        carpenter.SetCarpenterShoppingBuild(true);
        game.Host.Run(0.5f);
        carpenter.Update();
        game.Host.Tap("UI_Window_Menu_02/Controller/Button_Return");
        Assert.True(UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION));
        carpenter.Update();
        // The catalogue is closed and the counter open, even after one more Update.
        Assert.Equal((true, false),
            (UIManager.IsClosed(UI_CALL_DEFINITION.CARPENTER_SHOPPING), UIManager.IsClosed(UI_CALL_DEFINITION.SHOP_FRONT)));
    }

    [Fact]
    public void ADoubleClickDoesNotTakeARefusalAway()
    {
        UIManager.LoadSpriteCharacterBodyImage(CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.CARPENTER).mCharacterId);
        carpenter.SetShopFrontOthers(false);
        game.Host.Run(1);
        // The place is noted while the button is free, so that later taps hit the same spot even
        // when the refusal lies over it.
        var extend = Playing.PlaceOf("UI_ShopFront/Controller/Button_B");
        // The first click brings the refusal. The second follows after 0.2 seconds and must not
        // close it, while the third comes a full second later and does.
        Click(pause: 0.2f);
        Click(pause: 1);
        Assert.False(UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION));
        Click(pause: 0.5f);
        Assert.True(UIManager.IsClosed(UI_CALL_DEFINITION.INFORMATION));

        void Click(float pause)
        {
            game.Host.Tap(extend.X, extend.Y);
            // The carpenter is updated right after the tap and again after the pause, so he sees
            // both the press and what time has made of it.
            carpenter.Update();
            game.Host.Run(pause);
            carpenter.Update();
        }
    }

    /// <summary>
    /// Coins are counted from the price, so -1 is one too few. Wood is how much is missing, and
    /// carpenters is how many are free.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, true)]
    [InlineData(-1, 0, 1, false)]
    [InlineData(0, 1, 1, false)]
    [InlineData(0, 0, 0, false)]
    public void AHouseIsPaidToTheLastCoinOrNotAtAll(int coins, int wood, int carpenters, bool isPossible)
    {
        // Binds all free dwarfs but the wanted number to the home site. They are released below
        // under the same site.
        Player.WorkDictionaryDwarf(HomeSite, Player.GetCanUseDwarf() - carpenters);
        var house = CTownBuildingData.GetData(RedRoof);
        Player.DecreaseGold(Player.GetGold());
        Player.IncreaseGold(house.mDevMoney + coins);
        int owned = Player.GetItemParamById(house.mDevItemId1).mCount;
        // Takes away so much that the needed amount less the missing wood remains. With 50 owned
        // and 10 needed, a wood of 1 takes 41 and leaves 9.
        int tooMany = owned - house.mDevItemNum1 + wood;
        Player.NetworkRequestConsumeUserItems([new() { item_id = house.mDevItemId1, num = tooMany }], null);
        game.Host.Run(0.3f);

        UIManager.Open<UICarpenterHomeConfirmationManager>()!.GetCarpenterHomeConfirmationController()
            .SetupVillager(RedRoof, static _ => { }, static _ => { });
        var create = Playing.FindShown("UI_Carpenter_HomeConfirmation/Controller/Button_Create")!.Get<UIButtonController>()!;
        // Read while the dwarfs are still bound, but compared only after their release, so a
        // failure here leaves none of them at work.
        bool isOffered = create.IsInteractable();
        Player.EndDictionaryDwarf(HomeSite);
        Assert.Equal(isPossible, isOffered);

        // Adds the whole former amount to the rest, so later tests find at least as much as
        // before.
        Player.NetworkRequestAddUserItems([new() { item_id = house.mDevItemId1, num = owned }], null);
        game.Host.Run(0.3f);
    }

    [Fact]
    public void TheHomeTellsHowFarItsWorksAre()
    {
        var home = UIManager.Open<UICarpenterHomeManager>()!.GetCarpenterHomeController();
        int decided = 0, visited = 0, ended = 0;
        Put(HomeSite, 100001, 0, ends: Now + 3725);
        home.SetupHome(() => decided++, () => visited++, () => ended++);
        game.Host.Run(0.05f);
        // 3725 seconds are 01:02:05. The last digit is left open because a second may pass before
        // the text is read.
        Assert.Contains("01:02:0", Scene.Find("UI_Carpenter_Home")!.Find("Controller/Text_Time")!.Get<Text>()!.Value);
        Assert.Equal(0, ended);

        Put(HomeSite, 100001, 0, ends: Now + 1);
        home.SetupHome(() => decided++, () => visited++, () => ended++);
        // Runs just beyond the one second that is left, so the function for the end must have been
        // called.
        game.Host.Run(1.1f);
        Assert.True(ended > 0);

        home.SetupHome(() => decided++, () => visited++, () => ended++);
        game.Host.Run(0.6f);
        game.Host.Tap("UI_Carpenter_Home/Controller/Button_OK");
        // The work's time is over, so the button leads to the visit and not to a new order.
        Assert.Equal((0, 1), (decided, visited));
    }

    [Fact]
    public void HousesExchangeTheirPlacesWithEverybodyInside()
    {
        Put(101, RedRoof, Elf);
        Put(102, LargestLoaf, Tommel);
        // Starts the move by choosing the house to be moved. The taps below first exchange 101 and
        // 102, which brings the loaf to 101, and then send it on to 103.
        carpenter.SetCarpenterMapSrcRelocate(true);
        foreach (string next in (string[])
        [
            "HomePoint101/UI_Carpenter_Object/Controller/Home", "Button_Choice",
            "HomePoint102/UI_Carpenter_Object/Controller/Home", "Button_Move",
            // The loaf moves on to a site that was never cleared.
            "UI_Window_Dialog_02/Controller/Button_Center", "HomePoint101/UI_Carpenter_Object/Controller/Home", "Button_Choice",
            "HomePoint103/UI_Carpenter_Object/Controller/Button_Action", "Button_Move",
        ])
        {
            // Gives each window time to appear before the next tap looks for its button.
            game.Host.Run(0.4f);
            game.Host.Tap(next);
        }
        // As it is after a new start.
        Player.LoadPlayerData();
        // Read from the player's data after loading, so the moves must have been saved and not
        // only shown.
        var (left, right) = (Player.GetBuildingParam(103), Player.GetBuildingParam(102));
        Assert.Equal((LargestLoaf, Tommel), (left.mBuildingId, left.mCharacterSpeciesId));
        Assert.Equal((RedRoof, Elf), (right.mBuildingId, right.mCharacterSpeciesId));
        // The loaf has left 101 without a house, but the ground there stays cleared.
        Assert.Equal((true, false), (Player.IsReclaim(101), Player.IsBuilding(101)));
    }

    /// <summary>The workshop's level, how many styles it knows, and whether it can build the largest home.</summary>
    [Theory]
    [InlineData(1, 4, false)]
    [InlineData(2, 7, true)]
    public void ABetterWorkshopKnowsMore(int level, int styles, bool isPossible)
    {
        const int SecondHome = 4;
        int home = Player.GetMyHomeId();
        // The level is the end of the building's id: 200001 and 200002.
        Put(Workshop, 200000 + level, Nobody);
        carpenter.SetCarpenterShoppingBuild(true);
        int houses = Playing.FindShown("UI_Carpenter_Shopping")!.GetBelow<UITableViewBase>()!.DataNum;

        // Set in the player's data for a moment, as Dispose doesn't restore it. It is put back
        // before anything is compared.
        Player.GetPlayerData().mMyHomeId = SecondHome;
        UIManager.Open<UICarpenterHomeManager>()!.GetCarpenterHomeController()
            .SetupHome(static () => { }, static () => { }, static () => { });
        bool isOffered = Playing.FindShown("UI_Carpenter_Home/Controller/Button_OK")!.Get<UIButtonController>()!.IsInteractable();
        Player.GetPlayerData().mMyHomeId = home;
        Assert.Equal((styles, isPossible), (houses, isOffered));
    }

    [Fact]
    public void TheCounterOpensWithTheTownAndTheStory()
    {
        // All ten sites are empty here, so only the first button works. The second needs a house,
        // which comes next.
        carpenter.SetShopFrontTop(false, false);
        Assert.Equal("A", Offered("AB"));
        Put(101, RedRoof, Elf);
        carpenter.SetShopFrontTop(false, false);
        Assert.Equal("AB", Offered("AB"));

        int[] quests = [100103, 100104];
        // Takes back the two quests that the stage has completed, and they are completed again
        // below before the results are compared.
        foreach (int quest in quests) Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_ENABLE);
        carpenter.SetShopFrontOthers(false);
        string early = Offered("ABCD");
        foreach (int quest in quests) Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        carpenter.SetShopFrontOthers(false);
        Assert.Equal(("AB", "ABCD"), (early, Offered("ABCD")));

        // Keeps the letters of the buttons that can be pressed, in the order given, so "AB" out of
        // "ABCD" means that C and D are locked.
        static string Offered(string buttons) => string.Concat(buttons.Where(static button =>
            Playing.FindShown("UI_ShopFront/Controller/Button_" + button)!.Get<UIButtonController>()!.IsInteractable()));
    }

    /// <summary>
    /// Both flags follow from the numbers: a building id from 0 up means cleared ground, and an end
    /// above 0 a work in progress. With -1 and no end the site is uncleared and empty.
    /// </summary>
    private static void Put(int site, int building, int inhabitants, long ends = 0) => Player.SetBuildingParam(
        site, new(building, inhabitants) { mIsReclaim = building >= 0, mIsBuild = ends > 0, mTimeEnd = ends });
}
