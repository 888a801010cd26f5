/*
 * Plays the status bar's counting in a staged game and waits for it to come to rest. Each test
 * calls ShowBar for a known start, changes the player, hands the new values to SetStatusAfter and
 * then starts a movement. The game is shared by the tests of the class, so ShowBar sets level,
 * experience and gold anew.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>The status bar counts gains and payments, frame by frame.</summary>
public sealed class CountingTests(StagedGame game) : IClassFixture<StagedGame>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(10, 11)]
    [InlineData(100, 34)]
    [InlineData(-10, 1)]
    [InlineData(-90, 31)]
    public void GoldRunsToItsNewSum(int gain, int frames)
    {
        var bar = ShowBar(gold: 1000);
        Player.GetPlayerData().mGold += gain;
        bar.SetStatusAfter(Player.GetPlayerData());
        bar.SetStateMoneyMove();
        // This first step isn't counted in the expected frames.
        game.Host.Step();

        int count = 0;
        // The limit of 100 ends the loop if the bar never comes to rest; the comparison of frames
        // then fails.
        while (!bar.IsWait() && count < 100)
        {
            game.Host.Step();
            count++;
        }

        Assert.Equal(frames, count);
        Assert.Equal((1000 + gain).ToStringMoney(), TextOf("UI_StatusBar", "Money/Text_Money"));
    }

    [Fact]
    public void EachNewLevelIsCelebrated()
    {
        var bar = ShowBar(gold: 0);
        var player = Player.GetPlayerData();
        (player.mLevel, player.mExp) = (14, 5);
        bar.SetStatusAfter(player);
        bar.SetStateExpMove();

        // From level 12 to 14 the window has to come twice, once for 13 and once for 14, and the
        // second only after the first was tapped away.
        for (int level = 13; level <= 14; level++)
        {
            Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(LEVEL_UP), limit: 5));
            Assert.EndsWith(level.ToString(), TextOf("UI_LevelUp", "Leve/Text_Level"));
            game.Host.Run(2);
            game.Host.Tap(480, 20);
            game.Host.Run(0.1f);
            Assert.True(UIManager.IsClosed(LEVEL_UP));
        }
        Assert.True(game.Host.RunUntil(bar.IsWait, limit: 5));
        // The gauge tells what is still missing to the next level, so the 5 points already gained
        // are taken off.
        Assert.EndsWith((CPlayerLevelData.GetData(14).mNext - 5).ToString(), bar.GetExpGaugeText());
    }

    private static string TextOf(string window, string path) =>
        Scene.Find(window)!.Find("Controller/" + path)!.Get<Text>()!.Value;

    private static UIStatusBarController ShowBar(int gold)
    {
        var player = Player.GetPlayerData();
        (player.mLevel, player.mExp, player.mGold) = (12, 60, gold);
        WindowCases.Open("bars-full");
        var bar = UIManager.GetStatusBar().Get<UIStatusBarController>()!;
        bar.SetStatus(player);
        return bar;
    }
}
