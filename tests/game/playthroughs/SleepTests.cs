/*
 * Moves the device clock over a night while a scene is open and checks that the game comes out as
 * if it had been left. Each row of Nights names a scene, a method that writes the player's record,
 * touches for evening and morning, and a reader whose result must equal the last value. The test
 * sets the clock to evening, writes the record, enters the scene, plays the evening, jumps eight
 * hours, plays the morning and reads. The clock and the player's record are shared by these steps,
 * so their order matters.
 */
using static Quorel.DefineSanctuary;
using static Quorel.DefineScene;
using static Quorel.SanctuaryPlot;

namespace Quorel.Tests.Game;

/// <summary>
/// Somebody closes the lid in the evening, wherever they are and whatever is open, and opens it eight hours later. Everything is
/// as if the game had been put aside for the night, and nobody pays for what is over. Whatever else takes its time gets a row.
/// </summary>
public sealed class SleepTests : IDisposable
{
    private const int Tamsy = 101, Dumpling = 102, NightMarket = 503, Derby = 501021;
    private const string Yes = "tap UI_Window_Dialog_01/Controller/Button_Left_OK  wait 1";
    private const string Read = "tap UI_Window_Dialog_02/Controller/Button_Center  wait 1";

    /// <summary>
    /// Site ends in the number of Lot, so the two must change together.
    /// </summary>
    private const int Lot = 103, Cottage = 2000012;
    private const string Site = "BuildingAnchor103";

    private const string Shorten = "wait 0.3  tap HarvestTime_00/Controller/Button_ShortcutTime  wait 0.5";

    private const string Party = "UI_WorldSelection_Party/Controller";
    private const string ToParty = "tap 50_51/Land  wait 2  tap UI_WorldSelection/Controller/Button/Button_OK  wait 1";
    private const string OfferSnack =
        $"{ToParty}  drag 112,430 200,240 0.5  wait 0.5  tap Villager_Left/Vitality/Button_Vitality  wait 1";

    private const string Fair = "UI_World_EventSelection/Controller", GoOn = $"tap {Fair}/Button/Button_OK  wait 1";
    /// <summary>
    /// Land 50_49 is where Stage.Prepare puts the special land (5049), and Field_503 carries the
    /// number of NightMarket.
    /// </summary>
    private const string ToMarket = "tap 50_49/Land  wait 2  tap Field_503/Controller/Button_Area  wait 1";
    private const string IntoMarket = $"{ToMarket}  {GoOn}  tap UI_Window_Dialog_02/Controller/Button_OK  wait 1";
    private const string ToRanking = $"tap Field_502/Controller/Button_Area  wait 2  tap {Fair}/Button/Button_Get  wait 2";

    /// <summary>
    /// xUnit makes a new instance of the class for each row, so no row inherits the clock or record
    /// of another through this field.
    /// </summary>
    private readonly SettledGame<Stage> game = new();

    /// <summary>
    /// A place and what waits there, what the player does in the evening and on the next morning, and what must be true then.
    /// Without an evening the night comes on the way there, when the server has told the time.
    /// </summary>
    public static TheoryData<SCENE, Action, string?, string, Func<object>, object> Nights => new()
    {
        { SCENE.MYTOWN, Build, null, "wait scene MYTOWN  wait 3", House, "wrapped up" },
        { SCENE.WORLD, Tire, null, $"wait scene WORLD  wait 3  {ToParty}", Pep, (20, 20) },

        { SCENE.MYTOWN, Build, "", "", House, "wrapped up" },
        { SCENE.MYTOWN, Build, $"tap {Site}/pre_construction  wait 0.3  tap UI_Farm_HarvestTime/Controller/Button_ShortcutTime  wait 0.5",
            $"{Yes}  {Read}  tap {Site}/pre_construction  wait 2", House, "finished" },

        { SCENE.SANCTUARY, Farm, "", "", Plot, GROWTH.COMPLETE },
        { SCENE.SANCTUARY, Mine, $"tap Deposit_0  {Shorten}", $"{Yes}  {Read}", Plot, GROWTH.COMPLETE },
        { SCENE.SANCTUARY, Shrine, "tap HokoraFlower1  wait 1", "expect object Recipe0  key Escape", Plot, GROWTH.COMPLETE },
        // The lesson holds the time still, so that the player can shorten it.
        { SCENE.SANCTUARY, FirstVisit, """
            tap HokoraFlower0  wait 1  tap Recipe0  wait 1  tap UI_Spirit_Recipe/Controller/Button_Create
            wait 1  wait object UI_Message_System_Talk/Controller  wait 5  tap 480,480  wait 1
            """, "expect object HarvestTime_00/Controller/Button_ShortcutTime", Plot, GROWTH.GROWING },

        { SCENE.WORLD, Tire, ToParty, "", Pep, (20, 20) },
        { SCENE.WORLD, Tire, $"{ToParty}  tap {Party}/Button_Organize  wait 2", "key Escape  wait 1", Pep, (20, 20) },
        { SCENE.WORLD, Tire, OfferSnack, $"{Yes}  {Read}", Pep, (20, 20) },

        { SCENE.WORLD, Nothing, IntoMarket, "", Door, "shut" },
        { SCENE.WORLD, Nothing, $"{IntoMarket}  {GoOn}", $"tap {Party}/Button_OK  wait 1  {Read}", Door, "shut" },
        { SCENE.WORLD, PlayDerby, $"{IntoMarket}  {ToRanking}",
            "expect object UI_Minigame_Ranking  key Escape  wait 1  tap Field_503/Controller/Button_Area  wait 1", Door, "shut" },
        // On the new day the door opens for nothing.
        { SCENE.WORLD, ShutMarket, $"{ToMarket}  {GoOn}", Yes, Door, "open for 30 minutes" },
    };

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The rows hold delegates, which xUnit can't serialize, so they are listed only when the test
    /// runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Nights), DisableDiscoveryEnumeration = true)]
    public void ANightsSleepIsLikeANightAway(
        SCENE place, Action prepare, string? evening, string morning, Func<object> state, object expected)
    {
        // Shifts the clock by the distance to eight in the evening, local time, in whatever zone
        // the machine is. Eight hours later it is four in the morning of 10 March, so the night
        // also crosses into a new day.
        Sleep(new DateTime(2027, 3, 9, 20, 0, 0, DateTimeKind.Local).ToUniversalTime() - Clock.UtcNow);
        game.Say("goods");
        // Comes after the clock is set, because these methods stamp the record with the current
        // time, and before the scene changes, so that the scene finds the record ready.
        prepare();
        SceneStateManager.ChangeScene(place);
        // Null and an empty evening differ: with null the night falls while the scene is still
        // loading, with an empty text it falls on an open scene that nobody has touched.
        if (evening is null)
        {
            // First waits for a request to be open in the new scene, then for its end; the second
            // wait alone could be over before the request has begun.
            game.Host.RunUntil(() => SceneStateManager.GetSceneLevel() == place && Player.IsWaitingForServer);
            game.Host.RunUntil(static () => !Player.IsWaitingForServer);
        }
        else
        {
            game.Play($"wait 2  wait scene {place}  wait 3");
            // The keepers have a word for everybody.
            for (int i = 0; i < 5 && !UIManager.IsClosedAll(); i++) game.Play("tap 480,100  wait 1");
            game.Play(evening);
        }
        // Taken after the evening, so that what was spent then doesn't count, only what the
        // morning costs. ToArray fixes the values; a lazy query would be read after the morning
        // and compared with itself.
        var bag = Player.GetListItemParam().Select(static i => (i.mItemId, i.mCount)).ToArray();

        // Longer than the two hours that Build and Grow set, so their work ends about six hours
        // before the player is back.
        Sleep(TimeSpan.FromHours(8));
        game.Play($"wait 0.5  {morning}");

        Assert.Equal(expected, state());
        Assert.Equal(bag, Player.GetListItemParam().Select(static i => (i.mItemId, i.mCount)));
    }

    /// <summary>
    /// Puts a further shift on top of the clock in use, which goes on running. Calls add up: the
    /// test's second call keeps the first shift and adds eight hours.
    /// </summary>
    private static void Sleep(TimeSpan time)
    {
        // Keeps the former delegate; a lambda that read Clock.DeviceUtc itself would call itself
        // without end.
        var awake = Clock.DeviceUtc;
        Clock.DeviceUtc = () => awake() + time;
    }

    private static void Nothing() { }

    private static void Build()
    {
        long now = TimeSupervision.GetUnixTime();
        Player.SetBuildingParam(Lot, new(Cottage, 1) { mIsBuild = true, mTimeStart = now, mTimeEnd = now + 2 * 60 * 60 });
    }

    /// <summary>
    /// Asks the record first: once mIsBuild is cleared the house is finished. Until then the node
    /// shown on the site tells work that is over but not yet accepted from work still going on.
    /// </summary>
    private static object House() => !Player.GetBuildingParam(Lot).mIsBuild ? "finished"
        : Playing.FindShown($"{Site}/pre_construction/{TownBuildingManager.COMPLETE_CONSTRUCTION_NODE_NAME}") is null ? "in work"
        : "wrapped up";

    private static void Farm() => Grow(SANCTUARY_DISTRICT.FARM);

    private static void Mine() => Grow(SANCTUARY_DISTRICT.MINE);

    private static void Shrine() => Grow(SANCTUARY_DISTRICT.HOKORA);

    /// <summary>
    /// Takes back the lesson's completion so that it runs again. No plot is written here; the row's
    /// evening starts the growth through the recipe.
    /// </summary>
    private static void FirstVisit()
    {
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_HOKORA_01, false);
        Player.SetMoveSanctuary(SANCTUARY_DISTRICT.HOKORA);
    }

    private static void Grow(SANCTUARY_DISTRICT district)
    {
        long now = TimeSupervision.GetUnixTime();
        new SanctuaryPlot(GROWTH.GROWING, 0, 0, now, now + 2 * 60 * 60, false).Write(district, 0);
        // Plot 1 stays empty for the shrine row, which taps HokoraFlower1 to get at the recipes
        // while plot 0 grows.
        new SanctuaryPlot(GROWTH.EMPTY, 0, 0, 0, 0, false).Write(district, 1);
        Player.SetMoveSanctuary(district);
    }

    /// <summary>
    /// Reads plot 0 of the district that Grow or FirstVisit has moved to, from the record and not
    /// from the picture.
    /// </summary>
    private static object Plot() => SanctuaryPlot.Read(Player.GetMoveSanctuary(), 0).State;

    /// <summary>
    /// Recovers the villagers before taking 20 from each friend, so that the start doesn't depend
    /// on what the record held. The rows expect both at 20 after the night.
    /// </summary>
    private static void Tire()
    {
        long now = TimeSupervision.GetUnixTime();
        Player.RecoverFieldVillagers(now);
        foreach (int friend in (int[])[Tamsy, Dumpling]) Player.DecreaseFieldVillagerVitality(friend, 20, now);
    }

    /// <summary>
    /// A tuple compares by value even when boxed, so it can be held against the row's (20, 20).
    /// </summary>
    private static object Pep() => (Player.GetLoveParam(Tamsy).mVitality, Player.GetLoveParam(Dumpling).mVitality);

    private static void PlayDerby() => Player.SetChallengeStage(Derby, true);

    /// <summary>
    /// Opening and closing at once leaves a market that has been used on the evening's date, so the
    /// row can show that the next day's opening costs nothing.
    /// </summary>
    private static void ShutMarket()
    {
        Player.OpenEventFieldParam(NightMarket, 30, TimeSupervision.GetUnixTime());
        Player.CloseEventFieldParam(NightMarket);
    }

    /// <summary>What the door's sign, its clock and the record agree on.</summary>
    private static object Door()
    {
        var door = Player.GetEventFieldParam(NightMarket);
        bool hasSign = Playing.FindShown($"{Fair}/State") is not null;
        bool hasClock = Playing.FindShown($"{Fair}/Map/Scroll_View/Scroll_Contents/Map/Time") is not null;
        // Any disagreement returns the three flags themselves, which equal no expected text and
        // show in the failure which one is off. Minutes are rounded from a float: 1798 seconds
        // left give 29.97 and so 30, where whole division would give 29.
        return (door.mIsOpen, hasSign, hasClock) switch
        {
            (true, false, true) => $"open for {Math.Round((door.mCloseTime - TimeSupervision.GetUnixTime()) / 60f)} minutes",
            (false, true, false) => "shut",
            var others => others,
        };
    }

    public sealed class Stage : SettledStage
    {
        protected override void Prepare(PlayerData player)
        {
            LandWindowCases.PreparePlayer();
            Player.SetAppearLand(WorldLandManager.SPECIAL_LAND_ID, true, 5049);
        }

        protected override void Do(string word)
        {
            // The enum values are turned into item ids through GetData; HealItemOf already gives
            // an id.
            int[] goods = [.. ((CItemDefine.ITEM_ENUM[])[CItemDefine.ITEM_ENUM.REDUCTION_MID, CItemDefine.ITEM_ENUM.SPECIAL_KEY])
                .Select(static item => CItemDefine.GetData((int)item).mItemId), UIWorldPartyDeckController.HealItemOf(Tamsy)];
            Player.NetworkRequestAddUserItems([.. goods.Select(static item => new UserItem { item_id = item, num = 9 })], null);
        }
    }
}
