/*
 * Plays the lottery by taps in one game that the tests share, and checks tickets, prizes, sounds
 * and windows. AtTheCounter brings the player to the shop before the first test. Each test then
 * leaves a single prize in the table, so that chance has no say in what is won. Because the game
 * lives on, a test must end at the shop front, with the cards it has changed put back.
 */
using System.Runtime.InteropServices;
using static Quorel.CCommonCategoryObjectData;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CLotteryPrizeList;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>Visits to the lottery's machine: what they cost and give, and what is seen and heard on the way.</summary>
public sealed class LotteryTests : IClassFixture<LotteryTests.AtTheCounter>, IDisposable
{
    /// <summary>
    /// Gold and White are keys of the prize table and numbers of balls at once; Tea and Pot are
    /// what the one prize gives as an item or as furniture.
    /// </summary>
    private const int Gold = 0, White = 5, Tea = 12001, Pot = 2806;

    private readonly AtTheCounter game;
    private readonly Ears ears = new();
    /// <summary>
    /// Read when the test begins, since earlier tests have already spent some of the shared
    /// tickets.
    /// </summary>
    private readonly int tickets = Player.GetLotteryTicket();

    public LotteryTests(AtTheCounter game) => this.game = game;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Counts the cheers that are on the machine at this moment, so it falls again as they vanish.
    /// </summary>
    private static int Cheers => Scene.Find("UI_Lot_MachineUpper")!.Children.Count(static c => c.Name == "UI_Lot_Congratulations");

    public void Dispose() => ears.Dispose();

    /// <summary>As many draws as there are tickets for, and as there are parts in a drum with nothing but cards.</summary>
    [Theory]
    [InlineData(0, CATEGORY_OBJECT.ITEM, false, false)]
    [InlineData(9, CATEGORY_OBJECT.ITEM, true, false)]
    [InlineData(10, CATEGORY_OBJECT.ITEM, true, true)]
    [InlineData(10, CATEGORY_OBJECT.CARD, true, false)]
    public void NobodyDrawsMoreThanHeCan(int owned, CATEGORY_OBJECT kind, bool isOne, bool isTen)
    {
        var cards = Player.GetListCardCollectionParam();
        // The lists of parts are copied too, because "with" alone would share them and the next
        // line would change the copies as well.
        var before = cards.ConvertAll(static card => card with { mIsHave = [.. card.mIsHave] });
        // Part 0 is passed over, so a card that lacks it still has one part to win. That leaves
        // enough for one draw but not for ten.
        foreach (var card in cards) card.mIsHave.AsSpan(1).Fill(true);
        LeaveOnePrize(White, kind);
        Player.SetLotteryTicket(owned);
        ComeBackToTheCounter();
        // What is offered is noted here and compared after the restoring, so that a wrong answer
        // doesn't leave the shared game with altered cards and tickets.
        var offered = (IsOffered("Button_A"), IsOffered("Button_B"));
        string shown = Playing.FindShown("UI_ShopFront/Controller/ticket/Text_Num")!.Get<Text>()!.Value;

        Player.SetLotteryTicket(tickets);
        // The list belongs to the player, so it is refilled in place instead of being replaced.
        cards.Clear();
        cards.AddRange(before);
        LeaveOnePrize(White, CATEGORY_OBJECT.ITEM);
        ComeBackToTheCounter();
        Assert.Equal((isOne, isTen), offered);
        Assert.EndsWith(owned.ToString(), shown);

        // Opening and closing the list of prizes makes the counter show its buttons and tickets
        // for the state just set.
        void ComeBackToTheCounter() => game.Play(
            "wait 0.5  tap UI_ShopFront/Controller/Button_D  wait 0.5  tap UI_Lot_PrizeList/Controller/Button_Close  wait 0.5");

        static bool IsOffered(string draw) =>
            Playing.FindShown("UI_ShopFront/Controller/" + draw)!.Get<UIButtonController>()!.IsInteractable();
    }

    [Fact]
    public void TenDrawsCostTenTicketsAndEachBallIsHeard()
    {
        int tea = Player.GetItemParamById(Tea).mCount;
        Spin("Button_B", White, CATEGORY_OBJECT.ITEM);
        Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(OBTAIN_10_WINDOW), 20));

        // Ten balls with two teas each make 20.
        Assert.Equal((tickets - 10, tea + 20), (Player.GetLotteryTicket(), Player.GetItemParamById(Tea).mCount));
        // The drum rolls once under the finger, and once for each ball.
        Assert.Equal((11, 10, 1),
            (ears.Heard(COMMON_SE_FUKUBIKI_ROLL), ears.Heard(COMMON_SE_FUKUBIKI_BALL_01), ears.Heard(COMMON_SE_WINDOW_OPEN)));
        game.Play("wait 0.5  tap UI_Obtaining_10/Controller/Button_OK  wait object UI_ShopFront");
    }

    [Fact]
    public void AGoodBallIsCheeredBeforeItsPrizeIsShown()
    {
        Spin("Button_A", Gold, CATEGORY_OBJECT.FURNITURE);
        // The cheer must be there first, and be gone by the time the window has opened, as the
        // count of 0 below shows. The two pots are the prize's number, so the player must have
        // owned none before.
        Assert.True(game.Host.RunUntil(static () => Cheers == 1, 3));
        Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(OBTAIN_WINDOW), 3));

        Assert.Equal((tickets - 1, 2, 0), (Player.GetLotteryTicket(), Player.GetLayoutObjectNum(Pot, 0), Cheers));
        Assert.Contains(Scene.Find("UI_Obtaining")!.GetAllBelow<Image>(), static image => image.Object.Name.Contains("New"));
        game.Play("wait 0.5  tap UI_Obtaining/Controller/Button_OK  wait object UI_ShopFront");
    }

    [Fact]
    public void ASkipLeavesOneCheerAndOneSound()
    {
        Spin("Button_B", Gold, CATEGORY_OBJECT.ITEM);
        // Two cheers at once mean that the balls are still coming, so the tap below cuts the
        // drawing short midway.
        Assert.True(game.Host.RunUntil(static () => Cheers == 2, 3));
        // Sounds from before the skip would spoil the counts below.
        ears.Forget();

        game.Play("tap 480,400  wait 0.1");
        // The tap brings out all ten balls at once but leaves one cheer.
        Assert.Equal((1, 10), (Cheers, Scene.Find("LotMachine")!.Children.Count(static c => c.IsActive && c.Name.StartsWith("Ball_"))));
        Assert.True(game.Host.RunUntil(static () => Cheers == 0, 3));
        // The window must open between 0.9 and 1.1 after the last cheer has gone.
        game.Play("wait 0.9  expect gone UI_Obtaining_10  wait 0.2  expect object UI_Obtaining_10");

        Assert.Equal((1, 0), (ears.Heard(COMMON_SE_FUKUBIKI_BALL_03), ears.Heard(COMMON_SE_FUKUBIKI_ROLL)));
        game.Play("wait 0.5  tap UI_Obtaining_10/Controller/Button_OK  wait object UI_ShopFront");
    }

    /// <summary>The next card opens at once, or at the first visit after its villager has come.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLastPartOfACardShowsItWholeAndOpensTheNextCard(bool isVillagerThere)
    {
        const int First = 1, Next = 4, Villager = 105;
        var cards = Player.GetListCardCollectionParam();
        // Copying the references is enough here, because the loop puts new cards into the list and
        // leaves the old ones untouched.
        PlayerCardCollectionParameter[] before = [.. cards];
        // The span gives access to the list's own slots, so assigning to card replaces the entry.
        // The list must not grow or shrink meanwhile.
        foreach (ref var card in CollectionsMarshal.AsSpan(cards))
        {
            card = new(card.mCardId) { mIsOpen = card.mCardId != Next };
            // Part 0 of the first card is the only one left to win, so a single draw completes
            // that card.
            card.mIsHave.AsSpan(card.mCardId == First ? 1 : 0).Fill(true);
        }
        // Both cases set the villager explicitly, since the other case may have run before in the
        // same game.
        if (isVillagerThere) Player.AddLocateParam(Villager, 0, true);
        else Player.RemoveLocateParam(Villager);

        Spin("Button_A", White, CATEGORY_OBJECT.CARD);
        // A drum of cards alone would be too empty for the next ten draws.
        LeaveOnePrize(White, CATEGORY_OBJECT.ITEM);
        // The window for the part comes first, then the one with the whole card.
        game.Play("tap UI_Obtaining/Controller/Button_OK  tap UI_Lot_CardComplete/Controller/Button_OK  wait 0.5");

        Assert.True(Player.GetCardCollectionParamById(First).mIsComplete);
        Assert.Equal(isVillagerThere, Player.GetCardCollectionParamById(Next).mIsOpen);
        if (!isVillagerThere)
        {
            Player.AddLocateParam(Villager, 0, true);
            // Leaves the counter and goes in again, because the card opens on a visit and not at
            // the moment the villager arrives.
            game.Play("wait object UI_ShopFront  wait 0.5  tap UI_ShopFront/Controller/Button  wait 1  tap BuildingAnchor008");
        }
        // It is announced.
        game.Play("tap UI_Window_Dialog_01/Controller/Button_OK  wait object UI_ShopFront");
        Assert.True(Player.GetCardCollectionParamById(Next).mIsOpen);
        cards.Clear();
        cards.AddRange(before);
    }

    /// <summary>
    /// Replaces the whole table by one row. The row names both an item and a piece of furniture,
    /// and its kind decides which is given, two at a time.
    /// </summary>
    private static void LeaveOnePrize(int grade, CATEGORY_OBJECT kind)
    {
        var table = TableStore.Of(typeof(SLotteryPrizeList));
        table.Clear();
        table.Rows.Add(grade, new SLotteryPrizeList
        {
            mPrizeID = grade, mBallID = grade, mRate = 1, mPrizeKind = (int)kind, mNum1 = 2,
            mPrizeItemID1 = Tea, mPrizeItemID2 = -1, mPrizeLayOutObjID = Pot,
        });
    }

    /// <summary>Leaves one prize in the drum, pays and turns it.</summary>
    private void Spin(string button, int grade, CATEGORY_OBJECT kind)
    {
        LeaveOnePrize(grade, kind);
        // The drag runs from the top round the centre 480,270 at a distance of 130, and ends about
        // 18 degrees past the top. It must pass the top again, because that is what starts the
        // drum.
        game.Play($"""
            wait 0.5  tap UI_ShopFront/Controller/{button}  wait 1
            drag 480,140 610,270 480,400 350,270 480,140 520,150 1
            """);
    }

    /// <summary>The player stands before the keeper with tickets to spare.</summary>
    public sealed class AtTheCounter : SettledGame<ShopsStage>
    {
        public AtTheCounter()
        {
            // The tests spend 10 + 1 + 10 + 1 + 1 = 23 tickets between them, so 30 last in
            // whatever order they run.
            Player.NetworkRequestAddUserItems([new() { item_id = DefineCommon.TICKET_ID, num = 30 }], null);
            Play("""
                wait 0.5  drag 160,260 860,260 0.4  wait 0.6  drag 160,260 860,260 0.4  wait 1
                tap BuildingAnchor008
                tap UI_Window_Dialog_01/Controller/Button_OK
                """);
        }
    }
}
