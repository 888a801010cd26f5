/*
 * Plays the land of events in a whole game with a clock that the tests hold in their hands. Each
 * test gets its own game and save folder, opens a door through Open, and gives its taps and
 * expectations to Play as lines of a road script. Between these steps it moves the field now,
 * which is how doors fall shut, strength returns and months end. State is read from the player
 * data only after the script has given the game time to notice.
 */
namespace Quorel.Tests.Game;

/// <summary>The land of events as time goes by: its doors, its midnight, its tired visitors, and the seasons of its dice game.</summary>
public sealed class EventLandTests : IDisposable
{
    private const string Land = "UI_World_EventSelection/Controller", Go = $"tap {Land}/Button/Button_OK  wait 1";
    private const string Yes = "tap UI_Window_Dialog_02/Controller/Button_OK  wait 0.5";
    private const int Door = 503, Derby = 501021;

    private readonly string data = Directory.CreateTempSubdirectory("quorel-events-").FullName;
    private readonly WholeGame game;

    /// <summary>On the clock of the land, which in Japanese is nine hours ahead of the world's.</summary>
    private DateTime now = new(2027, 3, 9, 12, 0, 0, DateTimeKind.Utc);

    public EventLandTests()
    {
        game = new(data);
        // The function reads the field at each call, so assigning now is enough to move time, and
        // waiting in a script doesn't move it. It is set before the stage is added, which thus
        // starts on this clock.
        Clock.DeviceUtc = () => now.AddHours(-9);
        SceneObject.Create("Windows").Add<LandWindowStage>();
        Play("wait object Stage 30");
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// The game goes first, as it works in the folder that is deleted after it.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    /// <summary>Nine o'clock is the world's midnight.</summary>
    [Theory]
    [InlineData(8, true)]
    [InlineData(23, false)]
    public void AStageBeginsOnlyOnTheDayOnWhichItWasOffered(int hour, bool begins)
    {
        // The party window opens a minute before the hour and the start is pressed a minute after
        // it. From 8:59 to 9:01 the land's day stays the same and the stage begins; from 23:59 to
        // 0:01 the day is over, and a dialog comes instead.
        now = now.Date.AddHours(hour).AddMinutes(59);
        Open(501);
        Play(Go, "tap 480,20  wait 0.6");
        now = now.AddMinutes(2);

        Play("wait 0.5  tap UI_WorldSelection_Party/Controller/Button_OK  wait 1");

        Assert.Equal((begins, !begins), (Scene.Find("Gone to 501011") is not null, Playing.FindShown("UI_Window_Dialog_02") is not null));
    }

    [Fact]
    public void TheBannerLeavesWithThePartyWindowAndComesAgain()
    {
        const string Back = "tap UI_Window_Menu_02/Controller/Button_Return  wait 1";
        Open(501);
        Play(Go, "expect object UI_Information", Back, "expect gone UI_Information", Go, "expect object UI_Information");
    }

    [Fact]
    public void ATiredFriendComesAlongAfterARestOrASnack()
    {
        const int Dumpling = 102, Quill = 105, Aloe = 106;
        const string Start = "tap UI_WorldSelection_Party/Controller/Button_OK  wait 0.5";
        const string Snack = "tap Villager_Right/Vitality/Button_Vitality  wait 0.5";
        int snack = UIWorldPartyDeckController.HealItemOf(Dumpling);
        // With no snack left, the first tap on the vitality button must open no dialog; one is
        // added later for the second try.
        Player.RemoveItem(snack, Player.GetItemParamById(snack).mCount);
        // Quill is a stranger again, and nobody has built a house for Aloe.
        var friends = Player.GetDictionaryLoveParam();
        friends[Quill] = friends[Quill] with { mLevel = -1 };
        Player.AddLoveParam(Aloe, true);
        Player.AddLocateParam(Aloe, 0, false);
        Open(501);

        // Neither the stranger nor the friend without a house is offered. Dumpling can be dragged
        // into the party, but with a vitality of 1 the start is refused.
        Play(Go, "tap 480,20  wait 0.6", "expect gone Villager_105", "expect gone Villager_106",
            "drag 230,430 530,240 0.5  wait 0.3", Start, "expect gone \"Gone to 501011\"", Snack, "expect gone UI_Window_Dialog_01");
        Assert.Equal(1, Player.GetLoveParam(Dumpling).mVitality);
        // Four minutes bring back one point, and the 31 minutes further down bring ten, which fits
        // one point in three minutes.
        now = now.AddMinutes(4);
        Play("wait 0.5");
        Assert.Equal(2, Player.GetLoveParam(Dumpling).mVitality);
        Player.NetworkRequestAddUserItems([new() { item_id = snack, num = 1 }], null);
        Play("wait 0.5", Snack, "tap UI_Window_Dialog_01/Controller/Button_Left_OK  wait 0.5");
        // One snack fills the vitality to 20 and is used up.
        Assert.Equal((20, 0), (Player.GetLoveParam(Dumpling).mVitality, Player.GetItemParamById(snack).mCount));

        // He is one person, and he is remembered.
        Play("drag 230,430 200,240 0.5  wait 0.3", Start, "expect object \"Gone to 501011\"");
        Assert.Equal([-1, Dumpling], Player.GetArrayFieldVillagerId());
        Open(501);
        // Takes all 20 points, so that the 10 found later can only come from the rest.
        Player.DecreaseFieldVillagerVitality(Dumpling, 20, TimeSupervision.GetUnixTime());
        now = now.AddMinutes(31);
        Play("wait 0.5", Go, "expect object Villager_Right/VillagerImage", "expect gone Villager_Left/VillagerImage");
        Assert.Equal(10, Player.GetLoveParam(Dumpling).mVitality);
    }

    [Fact]
    public void ADoorOpensOnceForNothingAndThenForAKey()
    {
        int key = CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.SPECIAL_KEY).mItemId;
        // Makes sure that there is at least one key, so an unchanged count shows that the first
        // opening was free and not that keys were lacking.
        Player.NetworkRequestAddUserItems([new() { item_id = key, num = 1 }], null);
        Open(Door);
        int keys = Player.GetItemParamById(key).mCount;
        Play(Go, Yes);
        Assert.Equal((true, keys), State());
        // The open door must also be in the save, not just in memory.
        Assert.True(Belongings.Read(DealWatcher.ReadSave()).mDictionaryEventFieldParam[Door].mIsOpen);

        // The two checks enclose the half hour that a door stays open: still open after 29
        // minutes, shut after 31.
        now = now.AddMinutes(29);
        Open(Door);
        Assert.Equal((true, keys), State());
        now = now.AddMinutes(2);
        Open(Door);
        Assert.Equal((false, keys), State());

        Play(Go, "tap UI_Window_Dialog_01/Controller/Button_Left_OK  wait 1");
        Assert.Equal((true, keys - 1), State());

        // One key was spent just now, so this removes all that are left. Once the door has shut
        // again, no offer to use a key may appear.
        Player.RemoveItem(key, keys - 1);
        now = now.AddMinutes(31);
        Open(Door);
        Play(Go, "expect gone UI_Window_Dialog_01");

        (bool IsOpen, int Keys) State() => (Player.GetEventFieldParam(Door).mIsOpen, Player.GetItemParamById(key).mCount);
    }

    /// <summary>On a slow machine more time passes than the game takes steps.</summary>
    [Fact]
    public void ADoorFallsShutBeforeThePlayerAndAKeyGivesItAllItsTime()
    {
        int key = CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.SPECIAL_KEY).mItemId;
        Player.NetworkRequestAddUserItems([new() { item_id = key, num = 1 }], null);
        Open(Door);
        Play(Go, Yes);
        // The window stays open while time passes, so the door has to shut by itself without being
        // opened anew.
        Pass(29);
        Play($"expect gone {Land}/State", Time("expect object"));
        Pass(2);
        Play($"expect object {Land}/State", Time("expect gone"), Go);
        // Ten minutes go by with the key dialog open. The half hour must count from the use of the
        // key, so exactly 1800 seconds remain.
        Pass(10);
        Play("tap UI_Window_Dialog_01/Controller/Button_Left_OK  wait 1", Time("expect object"));
        Assert.Equal(30 * 60, Player.GetEventFieldParam(Door).mCloseTime - TimeSupervision.GetUnixTime());

        Play(Go, "tap 480,20  wait 0.6");
        // The door shuts while the party is being chosen: the start is refused, and closing the
        // dialog leads back to the shut door.
        Pass(31);
        Play("tap UI_WorldSelection_Party/Controller/Button_OK  wait 1", "expect gone \"Gone to 501031\"",
            "tap UI_Window_Dialog_02/Controller/Button_Center  wait 1", $"expect object {Land}/State");

        static string Time(string expectation) => $"{expectation} {Land}/Map/Scroll_View/Scroll_Contents/Map/Time";

        void Pass(int minutes)
        {
            // A step moves the clock by four seconds, so fifteen make a minute; 29 minutes take
            // 435 steps. Time thus passes in small pieces that the game sees, unlike a single jump
            // of now.
            for (int i = 0; i < minutes * 15; i++)
            {
                now = now.AddSeconds(4);
                game.Host.Step();
            }
        }
    }

    [Fact]
    public void WhoWaitsBeforeTheLandFindsWhatTheDayOffers()
    {
        // The night before a Sunday.
        now = new(2027, 3, 13, 22, 0, 0, DateTimeKind.Utc);
        Open(501);
        Play("expect gone Field_504");
        // It is now Sunday, six o'clock, on the land's clock but still Saturday, 21 o'clock, in
        // UTC, so the field follows the land's day.
        now = now.AddHours(8);
        Play("wait 1  expect object Field_504");
        // But the clock was wrong.
        now = now.AddHours(-8);
        Play("wait 1  expect gone Field_504", Go, "tap 480,20  wait 0.6", "tap UI_WorldSelection_Party/Controller/Button_OK  wait 1",
            "expect object \"Gone to 501011\"");
    }

    [Theory]
    [InlineData(2027, 2, false)]
    [InlineData(2036, 12, false)]
    [InlineData(2027, 2, true)]
    public void TheWinnerOfAMonthGetsAllPrizesOnceWhenItIsOver(int year, int month, bool areFetchedMeanwhile)
    {
        const int Armchair = 2806, Series = 3, Token = 18001, Gift = 13001;
        const string Ranking = $"tap {Land}/Button/Button_Get  wait 1.5";
        // Half an hour before the month ends: for February 2027 this is the 28th at 23:30. The
        // December case makes the later step of one hour cross into a new year as well.
        now = new DateTime(year, month, 1, 0, 30, 0, DateTimeKind.Utc).AddMonths(1).AddHours(-1);
        Open(502);
        Play(Ranking, "expect gone UI_Minigame_Ranking");
        Player.SetChallengeStage(Derby, true);
        // The finish is sent from the callback of the start, so that the score belongs to a stage
        // already begun.
        Player.NetworkRequestStartFieldStage(Derby, () =>
            Player.NetworkRequestFinishFieldStage(Derby, true, 0, 0, [], new() { score = 99_999 }, null));
        // It is explained once.
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RANKING_01, false);
        Open(502);
        Play(Ranking, "tap UI_Window_Dialog_02/Controller/Button_Center  wait 0.5", "expect object UI_Minigame_Ranking",
            "expect gone UI_Minigame_Reward");

        now = now.AddHours(1);
        Open(502);
        Play(Ranking);
        if (areFetchedMeanwhile)
        {
            // The prizes are claimed while the reward window is already open. Its button must then
            // add nothing, so tokens, gifts and furniture stay at none.
            Player.NetworkRequestReceiveMinigameReward((int)Player.GetListNotReceivedRank()[0].minigame_id, null);
            Play("wait 0.5");
        }
        Play("tap UI_Minigame_Reward/Controller/Card/Button_OK  wait 1.5");
        Open(502);
        Play(Ranking, "expect gone UI_Minigame_Reward");

        // The armchair and all furniture of the series are expected together; the filter below
        // keeps those discovered, so a single missing piece fails the comparison.
        int[] won = [Armchair, .. CLayoutObjectData.mLayoutObjectDataStructDic.Values
            .Where(static f => f.mLayoutObjSeriesId == Series).Select(static f => f.mLAYOUT_OBJ_ID)];
        Assert.Equal(areFetchedMeanwhile ? (0, 0) : (1, 2), (Player.GetItemParamById(Token).mCount, Player.GetItemParamById(Gift).mCount));
        Assert.Equal(areFetchedMeanwhile ? [] : won, won.Where(Player.GetPlayerData().mListDiscoveredFurniture.Contains));
    }

    /// <summary>
    /// Calls up the land afresh with the typed word and taps the field, so that its window is built
    /// from the present time and data.
    /// </summary>
    private void Open(int field) =>
        Play("wait 0.5", "type \"!events\"  key Enter  wait 1.5", $"tap Field_{field}/Controller/Button_Area  wait 1.2");

    /// <summary>
    /// The steps become one script with a line each. A failed step fails the test at once, with the
    /// script's output as the message.
    /// </summary>
    private void Play(params string[] steps)
    {
        var output = new StringWriter();
        Assert.True(new RoadPlayer(game.Host, new FrameFigures(), null, output).Play(string.Join('\n', steps)), output.ToString());
    }
}
