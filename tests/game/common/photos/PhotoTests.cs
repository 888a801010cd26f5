/*
 * Checks that the photo window keeps one PNG per opening, hands its address to the system's
 * opener, and tells the player when saving fails. A test calls Open with a folder, presses buttons
 * through Tap and closes the resulting dialog with Answer; each of these runs the game a little so
 * that the windows can react. xUnit makes a new instance for each test, so the album and the
 * window manager are fresh while the staged game is shared.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

public sealed class PhotoTests(StagedGame game) : IClassFixture<StagedGame>, IDisposable
{
    private const string Buttons = "UI_Photo/Controller/Button/";

    private readonly DirectoryInfo album = Directory.CreateTempSubdirectory("quorel-photos-");
    private readonly PlayerPhotoWindowManager photos = new();

    [Fact]
    public void AnOpeningKeepsOnePageAndShowsIt()
    {
        string? shown = null;
        var opener = Platform.UrlOpener;
        // Records the address instead of opening it, and reports success because the recorded
        // string isn't null.
        Platform.UrlOpener = address => (shown = address) is not null;
        bool isClosed = false;
        photos.SetFuncClosed(() => isClosed = true);
        Open(Path.Combine(album.FullName, "new"));

        Tap("Button_Save");
        string page = Assert.Single(album.GetFiles("*", SearchOption.AllDirectories)).FullName;
        Assert.Matches(@"QUOREL_\d{14}\.png$", page);
        Assert.Contains(Path.Combine(album.Name, "new"), Scene.Find("UI_Window_Dialog_02")!.GetAllBelow<Text>().First().Value);
        Answer();
        // The page is already kept, so a second save brings no dialog, and the other button shows
        // that same file instead of writing another.
        Tap("Button_Save");
        Assert.True(UIManager.IsClosed(DIALOG_WINDOW_02));
        Tap("Button_Cooperation");
        Assert.Equal(new Uri(page).AbsoluteUri, shown);
        Assert.Single(album.GetFiles("*", SearchOption.AllDirectories));

        Platform.UrlOpener = opener;
        Tap("Button_Close");
        Assert.True(isClosed && UIManager.IsClosed(PHOTO));
    }

    [Fact]
    [Provokes("The photo can't be kept")]
    public void APageThatCannotBeKeptIsToldAndCanBeTriedAgain()
    {
        // A plain file lies where the folder should be, so no page can be written below it. Once
        // it is deleted, the same opening can save without being reopened.
        string file = Path.Combine(album.FullName, "no folder");
        File.WriteAllText(file, "");
        Open(file);
        foreach (string button in (string[])["Button_Save", "Button_Cooperation"])
        {
            Tap(button);
            Assert.False(UIManager.IsClosed(DIALOG_WINDOW_02));
            Answer();
        }
        File.Delete(file);
        Tap("Button_Save");
        Assert.Single(album.GetFiles("*.png", SearchOption.AllDirectories));
        Answer();
        Tap("Button_Close");
    }

    public void Dispose() => album.Delete(recursive: true);

    private void Open(string folder)
    {
        Platform.PicturesFolder = folder;
        PlayerManager.GetPlayerDataManager()!.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SCREEN_SHOT_01, true);
        photos.Open(true, true);
        game.Host.Run(0.6f);
    }

    private void Tap(string button)
    {
        game.Host.Tap(Buttons + button);
        game.Host.Run(0.4f);
    }

    private void Answer()
    {
        game.Host.Tap("UI_Window_Dialog_02/Controller/Button_Center");
        game.Host.Run(0.4f);
    }
}
