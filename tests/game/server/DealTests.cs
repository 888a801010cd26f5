/*
 * Checks that a deal between game and server is either done or undone, wherever the program stops.
 * Watch plays a road once while a DealWatcher collects the deals, each with its belongings before
 * and after and the files that its frames left. The main test puts each of these sets of files
 * back, starts a game from it and compares what Belongings finds. The other tests refuse a request
 * in the middle of a deal and look at which stages are open after a win.
 */
using Quorel.Services;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>A deal is whole or hasn't happened, whenever the program ends.</summary>
public sealed class DealTests : SavedGameTest
{
    /// <summary>A road is played once, and the game is started again from what each frame of each of its deals has left.</summary>
    [Theory]
    [InlineData("shops.road", typeof(ShopsStage), 3)]
    [InlineData("prizes.road", typeof(PrizeStage), 3)]
    [InlineData("talks.road", typeof(TalkStage), 3)]
    [InlineData("sanctuary.road", typeof(SanctuaryStage), 5)]
    [InlineData("carpenter.road", typeof(CarpenterStage), 3)]
    [InlineData("growth.road", typeof(GrowthStage), 2)]
    [InlineData("journey.road", typeof(JourneyStage), 2)]
    [Provokes("ネットワークエラー：")]
    public void NoEndLeavesHalfADeal(string road, Type stage, int leastDeals)
    {
        var deals = Watch(road, stage);

        // A road that breaks its deals off early would otherwise pass with hardly anything tested.
        Assert.True(deals.Count >= leastDeals, $"The road has only {deals.Count} deals.");
        foreach (var (deal, files) in deals.SelectMany(d => d.Ends.Select(files => (d, files))))
        {
            // The folder must be empty first, or files from the last round would mix with a state
            // that didn't have them.
            Empty();
            foreach (var (name, bytes) in files) File.WriteAllBytes(Path.Combine(Data, name), bytes);
            using var game = Start(until: SCENE.DOWNLOAD, hours: 1);
            // Also fails if game and server disagree, so a state that only one of them holds as
            // whole isn't enough.
            var found = Belongings.AgreedIn(game);
            // The whole set has to match one side. Gold paid without the goods, for example,
            // equals neither Before nor After.
            Assert.True(found.SetEquals(deal.Before) || found.SetEquals(deal.After),
                $"Deal {deals.IndexOf(deal)} ({deal.Commands}) brought {string.Join(", ", found.Except(deal.Before))}\n"
                + $"but not {string.Join(", ", deal.After.Except(found))}");
        }
    }

    [Theory]
    [InlineData("add_user_items")]
    [InlineData("hello")]
    [Provokes("INVALID_PROTOCOL_FORMAT")]
    public void ADealThatIsGivenUpIsUndoneAtTheTitle(string refused)
    {
        using var game = StartInTown();
        var before = Belongings.AgreedIn(game);
        // A present to a villager asks for the day before the villager gives something back.
        if (refused == "hello") Player.HoldSaving();
        // The 10 tickets are already gone on both sides when the second request is refused, so the
        // deal stands half done at that moment.
        Player.NetworkRequestConsumeUserItems([new() { item_id = DefineCommon.TICKET_ID, num = 10 }], () =>
        {
            Player.SetLotteryTicket(Player.GetLotteryTicket() - 10);
            var refusal = new Trouble(TroubleKind.REFUSAL, refused, ProtocolErrors.ErrorCode.INVALID_PROTOCOL_FORMAT);
            // Two refusals, one for each of the two dialogs that are tapped away below; after the
            // second the game goes back to the title.
            game.Server.Troubles.AddRange(refusal, refusal);
            if (refused == "hello") Player.NetworkRequestHello(null);
            else Player.NetworkRequestAddUserItems([new() { item_id = 1001, num = 1 }], null);
        });
        Tap(game, "UI_Window_Dialog_Error/Controller/Button_Center");
        Tap(game, "UI_Window_Dialog_Error/Controller/Button_Center");
        Assert.True(game.RunUntil(SCENE.TITLE));
        TapTitle(game);
        Assert.True(game.RunUntil(SCENE.MYTOWN));

        Assert.False(Player.IsDealOpen);
        // Compares with the server's count as well, so the 10 tickets must be back there too.
        Assert.Equal(before, Belongings.AgreedIn(game));
    }

    [Fact]
    public void AStageThatWasWonOpensTheNextOneAlthoughTheWorldWasNeverReached()
    {
        using var game = Start();
        Player.SetChallengeStage(1011, true);
        Player.SetAttainStage(1011, true);
        // Leaves the title directly after the win, without the world ever being entered. Stage
        // 1011 is won and opens its successor; 1021 isn't, so nothing opens behind it.
        Scene.Get<TitleGameManager>()!.ChangeScene();
        Assert.Equal((true, false), (Player.IsNextStageOpened(1011), Player.IsNextStageOpened(1021)));
    }

    private List<DealWatcher.Deal> Watch(string road, Type stage)
    {
        // Starts a game once and closes it, so that the one below finds a saved record in the
        // folder.
        Start().Dispose();
        using var game = new WholeGame(Data);
        // The stage and the watcher hang on an object of their own and run along with the frames
        // of the game.
        var beside = SceneObject.Create("Windows");
        beside.Add((Component)Activator.CreateInstance(stage)!);
        var watcher = beside.Add<DealWatcher>();
        watcher.Server = game.Server;
        // Takes what the player of the road reports, which becomes the message if a step fails.
        var output = new StringWriter();
        string steps = File.ReadAllText(Path.Combine(WholeGame.Source, "../tests/roads", road));
        Assert.True(new RoadPlayer(game.Host, new FrameFigures(), null, output).Play($"expect error ネットワークエラー：\n{steps}\nwait 1"),
            output.ToString());
        return watcher.Deals;
    }
}
