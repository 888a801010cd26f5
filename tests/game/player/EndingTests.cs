/*
 * Checks when the record reaches the save file on closing, how a failed save is told, and that a
 * data folder serves one program at a time. The first test walks a game through several scenes and
 * lets IsKeptOnClosing try a quit in each; the game goes on afterwards, so the tries can follow
 * one another.
 */
using Quorel.Desktop;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>What is kept when the program ends, and what the player hears when nothing can be.</summary>
public sealed class EndingTests : SavedGameTest
{
    [Fact]
    public void ClosingSavesWhereTheRecordIsAtRest()
    {
        using var game = StartInTown();
        Assert.True(IsKeptOnClosing());

        SceneStateManager.ChangeScene(SCENE.MYHOME);
        Assert.True(game.RunUntil(SCENE.MYHOME));
        Tap(game, "UI_Button_Set_Furniture/Controller/Button");
        game.Host.Run(0.5f);
        Assert.False(IsKeptOnClosing());

        // The keeper of the farm gives something for the lesson alone.
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FARM_01, false);
        Player.SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.FARM);
        SceneStateManager.ChangeScene(SCENE.SANCTUARY);
        Assert.True(game.Host.RunUntil(static () => Playing.FindShown("UI_Message_System_Talk/Controller") is not null, limit: 20));
        game.Host.Run(5);
        game.Host.Tap(480, 480);
        game.Host.Run(1);
        Assert.False(IsKeptOnClosing());

        SceneStateManager.ChangeScene(SCENE.WORLD);
        Assert.True(game.RunUntil(SCENE.WORLD));
        game.Host.Run(3);
        Assert.True(IsKeptOnClosing());

        Player.SetSpiritTalkId(1);
        SceneStateManager.ChangeScene(SCENE.SPIRIT_TALK);
        Assert.True(game.RunUntil(SCENE.SPIRIT_TALK));
        Assert.False(IsKeptOnClosing());
    }

    [Fact]
    [Provokes("can't be saved")]
    public void ASaveThatFailsIsToldOnceAndLosesNothingWhileTheGameRuns()
    {
        using var game = StartInTown();
        // A folder under the name that the save is first written to makes the writing fail, with
        // the same exception that the expected notice is made from.
        Directory.CreateDirectory(Save + ".new");
        Player.IncreaseGold(1);
        int gold = Player.GetGold();
        Player.SavePlayerData();
        Player.SavePlayerData();
        game.Host.Run(1);

        Assert.True(IsShown(TroubleNotice.Unwritten(new UnauthorizedAccessException())));
        Tap(game, "UI_Window_Dialog_Error/Controller/Button_Center");
        game.Host.Run(1);
        Assert.True(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR));
        // The gold was never written, so loading must not bring back the older record from the
        // file.
        Player.LoadPlayerData();
        Assert.Equal(gold, Player.GetGold());
    }

    [Fact]
    public void OneProgramAtATimePlaysInAFolder()
    {
        using (DataLock.Take(Data))
        {
            Assert.Contains("already running", Assert.Throws<DesktopException>(() => DataLock.Take(Data)).Message);
        }
        DataLock.Take(Data).Dispose();
        // The lock taken above leaves a file named lock, and no folder can be made below a file.
        string belowAFile = Path.Combine(Data, "lock", "data");
        Assert.Contains("can't keep", Assert.Throws<DesktopException>(() => DataLock.Take(belowAFile)).Message);
        Assert.Throws<DesktopException>(() => LaunchOptions.Read(["--data", ""]));
    }

    private bool IsKeptOnClosing()
    {
        // One more gold before each quit makes the amount new, so a file from an earlier save
        // can't pass for this one. The gold stays raised even where the quit saves nothing.
        Player.IncreaseGold(1);
        Broadcast.Quit();
        return Belongings.Of(File.ReadAllBytes(Save)).Contains($"gold {Player.GetGold()}");
    }
}
