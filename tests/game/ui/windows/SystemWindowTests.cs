/*
 * Drives the system windows of a staged game and checks what they leave behind: memory taken per
 * frame, rows of a hint, stored settings, the order of pages, the colour of a sheet. A test opens
 * its window, moves time on through game.Host, and then reads the controller, the scene or the
 * player data. The StagedGame is shared by the tests of this class, so settings and volumes carry
 * over from one test to the next, and the settings tests therefore write their own starting values
 * first.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

public sealed class SystemWindowTests(StagedGame game) : IClassFixture<StagedGame>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void AnOpenWindowAtRestAllocatesNothing()
    {
        // The first time, tables and letters are still being taken in.
        for (int time = 0; time < 2; time++)
        {
            foreach (string name in WindowCases.Names)
            {
                game.Open(name);
                // The second and a half lets the window finish opening, so that only its rest is
                // measured.
                game.Host.Run(1.5f);
                int busyFrames = 0;
                for (int i = 0; i < 15; i++)
                {
                    long before = GC.GetAllocatedBytesForCurrentThread();
                    game.Host.Step();
                    // Frames are counted and not bytes: one small allocation weighs as much as a
                    // big one, and up to two such frames in 15 pass.
                    if (GC.GetAllocatedBytesForCurrentThread() > before) busyFrames++;
                }
                // The title lives on behind the windows, and may want something now and then.
                Assert.True(time == 0 || busyFrames < 3, $"{name}: {busyFrames} of 15 frames allocate");
            }
        }
        game.Open("nothing");
    }

    /// <summary>Of the six places where radishes grow, one lies on a land that the player hasn't seen.</summary>
    [Fact]
    public void AHintNamesOnlyPlacesOnDiscoveredLands()
    {
        var hint = UIManager.Open<UIItemHintManager>()!.GetItemHintController();
        // No close action is handed over here, so the test closes the hint itself at the end.
        hint.SetupItem(null, 6001);
        Assert.Equal(5, hint.Object.GetAllBelow<UIItemHintRowController>().Count);
        UIManager.Close(ITEM_HINT);
    }

    /// <summary>
    /// Volumes are stored in whole percent but leave the window as fractions (0.9f is kept as 90 in
    /// the next test). A value that lost a hair on the way there and back would show up here as a
    /// changed setting.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(53)]
    [InlineData(59)]
    [InlineData(100)]
    public void LookingAtTheSettingsChangesNothing(int volume)
    {
        var settings = Player.GetConfigurationParam();
        settings.mVolumeBGM = settings.mVolumeSE = volume;
        Player.SetConfigurationParam(settings);
        var manager = new PlayerConfigurationManager();
        manager.Initialize();
        manager.Open();
        game.Host.Run(0.5f);
        // With nothing changed, Escape closes the window without the question that the next test
        // has to answer.
        game.Host.Key(Key.Escape);

        Assert.True(UIManager.IsClosed(CONFIGURATION));
        Assert.Equal(settings, Player.GetConfigurationParam());
    }

    [Theory]
    [InlineData("Button_Cancel", 40)]
    [InlineData("Button_OK", 90)]
    public void WhatWasTriedOutInTheSettingsIsKeptOrForgotten(string answer, int kept)
    {
        var settings = Player.GetConfigurationParam();
        settings.mVolumeBGM = settings.mVolumeSE = 40;
        settings.mIsProductionSkippedSkill = false;
        Player.SetConfigurationParam(settings);
        var manager = new PlayerConfigurationManager();
        manager.Initialize();
        manager.Open();
        var window = UIManager.Open<UIConfigurationManager>()!.GetConfigurationController();
        window.OnValueChangedVolumeBGM(0.9f);
        window.OnValueChangedVolumeSE(0.9f);
        window.ChangeProductionSkippedSkill(true);
        // What is tried out is heard at once, before any answer is given; Cancel therefore has to
        // bring the masters back to 0.4.
        Assert.Equal((0.9f, 0.9f), (SoundManager.mBGMVolumeMaster, SoundManager.mSEVolumeMaster));
        game.Host.Run(0.5f);
        game.Host.Key(Key.Escape);
        game.Host.Run(0.5f);
        game.Host.Tap("UI_Window_Dialog_02/Controller/" + answer);

        Assert.True(UIManager.IsClosed(CONFIGURATION));
        Assert.Equal((kept / 100f, kept / 100f), (SoundManager.mBGMVolumeMaster, SoundManager.mSEVolumeMaster));
        // Reads the player data in again, so that the values below are the saved ones and not
        // those left in memory.
        Player.LoadPlayerData();
        settings = Player.GetConfigurationParam();
        Assert.Equal((kept, kept, answer == "Button_OK"), (settings.mVolumeBGM, settings.mVolumeSE, settings.mIsProductionSkippedSkill));
    }

    /// <summary>Lengths come from scripts, also without any.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(0.5f, false)]
    [InlineData(0.5f, true)]
    public void PagesTurnAndThenTheWindowCloses(float fade, bool isAuto)
    {
        bool isClosedByPlayer = false;
        var words = UIManager.Open<UIFullScreenTextManager>()!.GetUIFullScreenTextController();
        words.SetCloseAction(() => isClosedByPlayer = true);
        words.AddMessage("one", 0);
        words.AddMessage("two", 0);
        words.SetTimeFade(fade);
        words.SetIsAuto(isAuto);
        words.SetTimeNextPaging(0.5f);
        words.SetStateWriting();
        var seen = new List<string>();
        // Twenty turns of a quarter second are the limit: a window that hangs fails below and
        // doesn't loop forever.
        for (int i = 0; i < 20 && !UIManager.IsClosed(FULLSCREEN_MESSAGE); i++)
        {
            game.Host.Run(0.25f);
            string shown = words.Object.GetBelow<Text>()!.Value;
            // Between two pages the text may be empty, and a page is met in several turns; the
            // list keeps each text once, in the order of appearance.
            if (shown.Length > 0 && !seen.Contains(shown)) seen.Add(shown);
            // Without paging by itself the window needs a tap, which comes in turns 3, 7, 11 and
            // so on, after each four quarter seconds.
            if (!isAuto && i % 4 == 3) game.Host.Tap(480, 270);
        }
        Assert.True(UIManager.IsClosed(FULLSCREEN_MESSAGE));
        Assert.Equal(["one", "two"], seen);
        Assert.Equal(!isAuto, isClosedByPlayer);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void ASheetReachesItsColourAndGoesAgain(float seconds)
    {
        var sheet = UIManager.Open<UIFullScreenManager>()!.GetUIFullScreenController();
        var colour = new Colour(0.2f, 0.4f, 0.6f, 0.8f);
        sheet.SetColor(colour);
        sheet.SetTimeFade(seconds);
        sheet.SetStateMove();
        game.Host.Run(seconds + 0.2f);
        Assert.False(sheet.IsMoving());
        var shown = sheet.Object.GetBelow<Image>()!.Colour;
        Assert.True(MathF.Abs(shown.R - colour.R) < 0.01f && MathF.Abs(shown.A - colour.A) < 0.01f, shown.ToString());

        sheet.SetTimeFade(seconds);
        // The way back ends with the window closing by itself; nobody calls Close here.
        sheet.SetStateStopFilter();
        game.Host.Run(seconds + 0.2f);
        Assert.True(UIManager.IsClosed(FULLSCREEN_FILTER));
    }
}
