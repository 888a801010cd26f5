/*
 * Checks the town map, the villager map behind it and the landmark window by tapping them in a
 * running game and reading what their callbacks report. xUnit builds a new instance for each test,
 * so the maps and lists are fresh, but the CarpenterGame fixture and its player record are shared
 * by the whole class. The constructor therefore loads both map windows each time and Dispose
 * closes what is open. A change to the record shows on a map only after that map is opened again,
 * which is why tests set the record first and then open.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>The map of the town, and the list of landmarks.</summary>
public sealed class TownMapTests : IClassFixture<CarpenterGame>, IDisposable
{
    private const string Places = "UI_TownMap/Controller/Button/";

    private readonly CarpenterGame game;
    private readonly TownMapManager map = new();
    private readonly List<(SCENE, int, int, DefineSanctuary.SANCTUARY_DISTRICT)> ways = [];

    public TownMapTests(CarpenterGame game)
    {
        this.game = game;
        UIManager.Load(UI_CALL_DEFINITION.TOWN_MAP);
        UIManager.Load(UI_CALL_DEFINITION.TOWN_MAP_VILLAGER);
        game.Host.Run(0.3f);
        map.Initialize(null, (scene, area, house, district) => ways.Add((scene, area, house, district)));
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        // The next test gets the same running game, so a window left open here would still lie
        // over its map.
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        game.Host.Run(0.1f);
    }

    [Fact]
    public void EveryPlaceHasItsWay()
    {
        map.OpenTownMap();
        // Button_Villager has to come last: it leads to the villager map, on which the house below
        // is tapped.
        foreach (string place in (string[])["Button_Home", "Button_Shop_01", "Button_Hokora", "Button_World", "Button_Villager"])
        {
            game.Host.Run(0.2f);
            game.Host.Tap(Places + place);
        }
        game.Host.Run(0.2f);
        game.Host.Tap("HomePoint103/UI_VillagerMap_Object/Controller/Button_House");
        // Six taps give five entries. Button_Villager reports nothing itself; the house behind it
        // does, with its site 103 as the third value.
        Assert.Equal(
        [
            (SCENE.MYHOME, 0, 0, DefineSanctuary.SANCTUARY_DISTRICT.NONE),
            (SCENE.MYTOWN, 9, 0, DefineSanctuary.SANCTUARY_DISTRICT.NONE),
            (SCENE.SANCTUARY, 16, 0, DefineSanctuary.SANCTUARY_DISTRICT.HOKORA),
            (SCENE.WORLD, 19, 0, DefineSanctuary.SANCTUARY_DISTRICT.NONE),
            (SCENE.VILLAGER, 0, 103, DefineSanctuary.SANCTUARY_DISTRICT.NONE),
        ], ways);
    }

    /// <summary>What another style replaces can't be entered until that stands.</summary>
    [Theory]
    [InlineData(2000012, true)]
    [InlineData(2000021, false)]
    public void AHouseThatGrowsStaysAsItWas(int coming, bool isOpen)
    {
        const int Site = 103;
        const string House = "HomePoint103/UI_VillagerMap_Object/Controller/";
        var record = Player.GetBuildingParam(Site);
        var before = Look();
        Player.SetBuildingParam(Site, record with { mBuildingId = coming, mIsBuild = true });
        // With 2000012 under construction the icon is the same as before and the house opens; with
        // 2000021 the icon differs and the tap must report nothing.
        var now = Look();
        // The record goes back before the tap because the fixture outlives this test. The map
        // isn't opened again, so the tap must still meet the state that the last Look() drew.
        Player.SetBuildingParam(Site, record);
        game.Host.Tap(House + "Button_House");
        Assert.Equal((isOpen, isOpen ? 1 : 0), (now == before, ways.Count));

        Texture? Look()
        {
            map.OpenTownMapVillager();
            game.Host.Run(0.3f);
            return Playing.FindShown(House + "Icon_Home")!.Get<Image>()!.Texture;
        }
    }

    [Fact]
    public void AFingerThatRestsOnAPlaceIsHeardOnce()
    {
        map.OpenTownMap();
        var held = new List<(SCENE, int)>();
        UIManager.Open<UITownMapManager>()!.GetTownMapController().SetTouchedLongFunc((scene, area, _) => held.Add((scene, area)));
        game.Host.Run(0.3f);
        game.Host.Hold(Places + "Button_Home", 0.5f);
        game.Host.Run(0.1f);
        game.Host.Hold(Places + "Button_Villager", 2);
        // Half a second on Button_Home adds nothing, and two seconds on Button_Villager add one
        // entry, not one for each frame.
        Assert.Equal([(SCENE.MYTOWN, (int)CTownData.TOWN_AREA.HOUSE_C)], held);
    }

    [Fact]
    public void PlacesComeAndGoWithTheStory()
    {
        int[] quests = [100102, 300401];
        map.OpenTownMap();
        Assert.NotNull(Playing.FindShown(Places + "Button_Shop_02"));
        foreach (int quest in quests) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_ENABLE);
        // Opening the map again makes it read the new quest states; the same is needed after the
        // quests are completed.
        map.OpenTownMap();
        Assert.Null(Playing.FindShown(Places + "Button_Shop_02"));
        Assert.Null(Playing.FindShown(Places + "Button_Hokora"));
        Assert.Null(Playing.FindShown(Places + "Button_Taochin"));
        Assert.False(CanRename());
        Assert.NotNull(Playing.FindShown(Places + "Button_World"));
        foreach (int quest in quests) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
        map.OpenTownMap();
        Assert.NotNull(Playing.FindShown(Places + "Button_Shop_02"));
        Assert.True(CanRename());

        static bool CanRename() => Playing.FindShown("Button_Name")!.Get<UIButtonController>()!.IsInteractable();
    }

    [Fact]
    public void TheTownTakesAShortNameAndTheMapRestsMeanwhile()
    {
        Player.SetPlayerTownName("Ham");
        map.OpenTownMap();
        game.Host.Run(0.3f);
        game.Host.Tap("Button_Name");
        game.Host.Run(0.1f);
        Assert.False(Playing.FindShown(Places + "Button_World")!.Get<UIButtonController>()!.IsInteractable());
        game.Host.Type("burger Hill");
        game.Host.Key(Key.Enter);
        game.Host.Run(0.2f);
        // The typing is added to the old name: "Ham" and "burger Hill" make 14 characters, of
        // which the first 8 stay.
        Assert.Equal("Hamburge", Player.GetPlayerTownName());
        Assert.True(Playing.FindShown(Places + "Button_World")!.Get<UIButtonController>()!.IsInteractable());
    }

    /// <summary>Two landmarks are owned, one of them in two colours; the other one stands in the park.</summary>
    [Fact]
    public void ALandmarkThatStandsCanOnlyBeTakenAway()
    {
        Player.AddLayoutObject(2890, 2, 1);
        Player.PlaceLayoutObject(2891, 0, 1);
        Player.mPlayerData.mTownSymbolId = 2891;
        // Null means that the callback never ran, which keeps a refused tap apart from -1, the
        // answer for taking the landmark away.
        int? placed = null;
        var symbols = new SimbolWindowManager();
        symbols.Initialize(null, id => placed = id);
        symbols.SetSimbolShopping();
        game.Host.Run(0.3f);

        // Three owned looks, two of one landmark and one of the other, and the entry for taking
        // away make four icons.
        Assert.Equal(4, Enumerable.Range(0, 9).Count(static i => Playing.FindShown("icon" + i) is not null));
        game.Host.Tap("icon1");
        game.Host.Run(0.1f);
        game.Host.Tap("icon1");
        Assert.Null(placed);
        game.Host.Tap("icon0");
        game.Host.Run(0.1f);
        game.Host.Tap("icon0");
        Assert.Equal(-1, placed);
    }
}
