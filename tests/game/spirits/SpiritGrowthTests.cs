/*
 * Plays the spirit menu by touches and compares what its pages show with what the player then
 * owns. The constructor refills the larder when spuds run low and opens the spirit page; Dispose
 * leaves it again, so that the next test can start from the same place. The game is shared through
 * the class fixture, so gold, items and levels carry over, and tests that depend on them set them
 * first.
 */
namespace Quorel.Tests.Game;

/// <summary>What spirits need to grow, and what it brings them, as the player does it by touches.</summary>
public sealed class SpiritGrowthTests : IClassFixture<SettledGame<GrowthStage>>, IDisposable
{
    private const int Matchka = 1010011, Teapon = 2010151, Spud = 10001, Dew = 10002, Gem = 11001;

    private readonly SettledGame<GrowthStage> game;

    public SpiritGrowthTests(SettledGame<GrowthStage> game)
    {
        this.game = game;
        // To evolve takes five spuds.
        if (Player.GetItemParamById(Spud).mCount < 5) game.Say("larder");
        Play("tap UI_MenuBar/Controller/Button_Menu  wait 0.5", "tap Menu_Spirits", "wait object UI_Spirit_Top 10");
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        // The meal test puts in loaded dice, which mustn't reach the next test of the shared game.
        Dice.Seed(0);
        Play("key Escape  wait 1", "key Escape  wait 1", "tap UI_MenuBar/Controller/Button_Menu  wait 0.5");
        Assert.Null(Playing.FindShown("UI_Spirit_Top"));
    }

    /// <summary>
    /// The first row has just enough of everything, and each other row is short by one: a level, a
    /// coin or a gem. A missing gem closes the button but turns neither the price nor the level
    /// red.
    /// </summary>
    [Theory]
    [InlineData(20, 550, 2, true)]
    [InlineData(19, 550, 2, false)]
    [InlineData(20, 549, 2, false)]
    [InlineData(20, 550, 1, false)]
    public void OnlyAGrownSpiritEvolvesForTheFullPrice(int level, int gold, int gems, bool canEvolve)
    {
        Player.SetSpiritLevel(Matchka, level);
        SetGold(gold);
        // Emptied first, so that the count is exact whatever an earlier test left.
        Player.RemoveItem(Gem, Player.GetItemParamById(Gem).mCount);
        Player.AddItem(Gem, gems);

        Play("tap UI_Spirit_Top/Controller/Button_D  wait 0.8", "drag 97,370 300,262 0.4  wait 0.3",
            "tap UI_SpiritOrganize_List/Controller/Button_OK  wait 0.8");

        Assert.Equal(canEvolve, IsOpen("UI_SpiritEvolution"));
        Assert.Equal((gold < 550, level < 20),
            (IsRed("SpiritName/Price/Text_Price"), IsRed("Spirit_Pre/SpiritIcon/UI_Button_SpiritIcon/Controller/Text_Level")));

        // A text that isn't shown gives null and ends the test here, instead of passing as not
        // red.
        static bool IsRed(string text) =>
            Playing.FindShown("OriginalStatus/" + text)!.Get<Text>()!.Colour == DefineColor.COMMON_NOT_ENOUGH;
    }

    [Fact]
    public void AnOpenedDeckLeavesTheListWholeForTheNextPage()
    {
        // Turns to the second deck and back, because the touches that follow are meant for deck 0.
        Play("tap UI_Spirit_Top/Controller/Button_A  wait 0.8", "tap UI_SpiritOrganize/Controller/SpiritDeck/Button_R  wait 0.6");
        Assert.Equal(1, Player.GetSelectedSpiritDeckIndex());
        Play("tap UI_SpiritOrganize/Controller/SpiritDeck/Button_L  wait 0.6", "tap UI_SpiritOrganize/Controller/SpiritDeck  wait 0.8",
            "drag 322,202 620,480 0.4  wait 0.3", "expect gone Assult01_Spirit/SpiritIcon/UI_Button_SpiritIcon",
            "key Escape  wait 1", "key Escape  wait 1", "tap UI_Spirit_Top/Controller/Button_D  wait 0.8");

        // The drag emptied a place on the page, but Escape left without keeping that, so the deck
        // is still the one from the stage's Prepare.
        Assert.Equal([Matchka, Teapon, -1], Player.GetArraySpiritDeck(0));
        foreach (string button in (string[])["Button_Sort", "Button_Filter"])
        {
            Play($"tap UI_SpiritOrganize_List/Controller/{button}  wait 0.5", "tap UI_Sort_Filter/Controller/Button_OK  wait 0.3");
        }
    }

    /// <param name="luck">What the dice say, of 0 to 99.</param>
    [Theory]
    [InlineData(9, 2)]
    [InlineData(10, 1)]
    public void AMealCostsWhatItSaysAndFeedsTheSpirit(int luck, int times)
    {
        Player.SetSpiritLevel(Teapon, 1);
        Player.SetSpiritSkillLevel(Teapon, 1);
        SetGold(39);
        // There is only one spud, so that the second isn't served.
        Player.AddItem(Spud, 1);
        // The spud just added makes sure that there is at least one, so the number to remove can't
        // be negative and exactly one is left. The next constructor then finds fewer than five and
        // refills.
        Player.RemoveItem(Spud, Player.GetItemParamById(Spud).mCount - 1);
        int spuds = Player.GetItemParamById(Spud).mCount, dews = Player.GetItemParamById(Dew).mCount;

        Play("tap UI_Spirit_Top/Controller/Button_C  wait 0.8", "tap UI_SpiritPowerUp/Controller/OriginalStatus  wait 0.8",
            "drag 190,370 300,262 0.4  wait 0.3", "tap UI_SpiritOrganize_List/Controller/Button_OK  wait 0.8");
        Assert.False(IsOpen("UI_SpiritPowerUp"), "There is nothing on the plate.");
        // Four drags alternate between two foods, but with the second spud refused the plate holds
        // two dews and one spud.
        Play("tap UI_SpiritPowerUp/Controller/Material  wait 0.8", "drag 100,465 640,170 0.4  wait 0.3",
            "drag 100,370 640,170 0.4  wait 0.3", "drag 100,465 640,170 0.4  wait 0.3", "drag 100,370 640,170 0.4  wait 0.3",
            "tap UI_Spirit_ItemList/Controller/Button_OK  wait 0.8");
        // This meal costs 40, and there are 39.
        Assert.False(IsOpen("UI_SpiritPowerUp"), "A coin is missing.");

        // Whoever changes the plate and then goes back has changed nothing.
        SetGold(40);
        Play("tap UI_SpiritPowerUp/Controller/Material  wait 0.8", "drag 552,170 300,160 0.4  wait 0.3", "key Escape  wait 0.8");
        Assert.True(IsOpen("UI_SpiritPowerUp"));
        // Goes in just before the meal is confirmed. A 9 still doubles what the meal gives, a 10
        // no longer does.
        Dice.Use(new LoadedDice(luck));
        Play("tap UI_SpiritPowerUp/Controller/Button_OK", "wait object UI_Spirit_PowerUpStage 10", "tap 480,270  wait 0.3",
            "tap 480,270", "wait object UI_Spirit_Status", "wait 0.5", "tap 480,20  wait 2",
            "tap UI_Spirit_Status/Controller/Table_View/Scroll_Contents/Status_000/Status_Controller/Button_Close  wait 0.5");

        Assert.Equal((0, spuds - 1, dews - 2),
            (Player.GetGold(), Player.GetItemParamById(Spud).mCount, Player.GetItemParamById(Dew).mCount));
        var spirit = Player.GetSpiritParameter(Teapon);
        Assert.Equal((1, 2), (spirit.mSkillLevel, spirit.mSkillExp));
        // mExp counts within the current level, so the steps of the levels already passed are
        // added back. At level 3 these are the steps from 1 and 2; at level 1 the range is empty
        // and adds 0.
        int exp = spirit.mExp + Enumerable.Range(1, spirit.mLevel - 1).Sum(static l => SpiritFunctions.GetSpiritNextExp(Teapon, l));
        // Two dews at 60 and a spud at 50 make 170, or 340 when doubled.
        Assert.Equal(times * (60 + 50 + 60), exp);
        Assert.False(IsOpen("UI_SpiritPowerUp"), "The plate is empty.");
    }

    private static void SetGold(int gold)
    {
        Player.DecreaseGold(Player.GetGold());
        Player.IncreaseGold(gold);
    }

    /// <summary>Whether a page's main button can be pressed.</summary>
    private static bool IsOpen(string page) =>
        Playing.FindShown(page + "/Controller/Button_OK")!.Get<UIButtonController>()!.IsInteractable();

    private void Play(params string[] steps) => game.Play(string.Join('\n', steps));

    /// <summary>Always gives the same one of a hundred.</summary>
    internal sealed class LoadedDice(int luck) : Random(0)
    {
        /// <summary>
        /// Only the draw from 0 to 100 is fixed. Other ranges come from a Random seeded with 0, so
        /// they repeat from run to run.
        /// </summary>
        public override int Next(int minValue, int maxValue) => (minValue, maxValue) == (0, 100) ? luck : base.Next(minValue, maxValue);
    }
}
