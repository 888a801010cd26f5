/*
 * Operates the dialogs and the sort and filter window by taps and keys, and checks what their
 * callbacks get and when. A test opens a window through UIManager or a named case, sets up its
 * controller, lets some time run and then presses a button. The game is shared by the class, so
 * windows that a test leaves open are closed at its end.
 */
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

public sealed class DialogTests(StagedGame game) : IClassFixture<StagedGame>
{
    [Fact]
    public void AnAnswerRunsItsActionAndThenCloses()
    {
        var log = new List<string>();
        game.Open("question");
        var dialog = UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller();
        // The action notes whether the window is closed at that moment; False in the log proves
        // that it runs before the closing.
        dialog.Ask("?", "yes", "no", () => log.Add($"yes, closed: {UIManager.IsClosed(DIALOG_WINDOW_02)}"), () => log.Add("no"));
        game.Host.Run(0.3f);
        game.Host.Tap("UI_Window_Dialog_02/Controller/Button_OK");
        Assert.True(UIManager.IsClosed(DIALOG_WINDOW_02));

        // The next one who asks without saying what an answer does gets none of the old actions.
        UIManager.Open(DIALOG_WINDOW_02);
        // SetButtonTwo without actions must clear both from before. If one were left, Escape or a
        // later tap could add a second line to the log.
        dialog.SetButtonTwo();
        game.Host.Run(0.3f);
        game.Host.Key(Key.Escape);

        Assert.True(UIManager.IsClosed(DIALOG_WINDOW_02));
        Assert.Equal(["yes, closed: False"], log);
    }

    /// <summary>The first Escape may only end the typing.</summary>
    [Theory]
    [InlineData("message", DIALOG_WINDOW_02, true)]
    [InlineData("kinds-6", SORT_FILTER, true)]
    [InlineData("names", NAME_INPUT, false)]
    [InlineData("names-town", NAME_INPUT, false)]
    [InlineData("codes", DIALOG_WINDOW_01, false)]
    public void EscapeLeavesWhatHasOneWayOutAndConfirmsNothing(string name, UI_CALL_DEFINITION window, bool closes)
    {
        game.Open(name);
        // Two presses are made, so a window that stays open has withstood more than the one that
        // ends the typing.
        for (int i = 0; i < 2; i++)
        {
            game.Host.Run(0.5f);
            game.Host.Key(Key.Escape);
        }
        Assert.Equal(closes, UIManager.IsClosed(window));
        // Some cases leave their window open, which would disturb the next one in the shared game.
        game.Open("nothing");
    }

    [Fact]
    public void ARetryRunsBeforeTheErrorCloses()
    {
        var log = new List<bool>();
        var dialog = UIManager.Open<UIWindowDialogErrorManager>()!.GetWindowDialogErrorController();
        // The callback records the state at the time of the retry, so the single false means that
        // the error was still open.
        dialog.SetFuncRetry(() => log.Add(UIManager.IsClosed(DIALOG_WINDOW_ERROR)));
        dialog.Open("lost");
        dialog.SetMoveType(UI_DIALOG_ERROR_MOVE_TYPE.RETRY);
        // It has an object of its own: the question before a download stays open below it.
        UIManager.Open<UIWindowDialogDownloadConfirmManager>()!.GetWindowDialogDownloadConfirmController().Open("more");
        UIManager.Open(DIALOG_WINDOW_ERROR);

        // The move is processed directly instead of by a tap, so the result depends only on the
        // type set above.
        dialog.ProcessMove();

        Assert.Equal([false], log);
        Assert.True(UIManager.IsClosed(DIALOG_WINDOW_ERROR));
        Assert.True(Scene.Find("UI_Window_Dialog_Download")!.IsShown);
        UIManager.Close(DIALOG_WINDOW_DOWNLOAD);
    }

    [Fact]
    [Provokes("アイテムの設定を必要としていません")]
    public void OnlyDialogsWithRoomForAThingTakeOne()
    {
        const string Complaint = "Error:ダイアログウインドウのタイプ設定が, アイテムの設定を必要としていません.";
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.Open(UI_DIALOG_01_TYPE.ITEM_HAVE);
        // The same item is set twice, so the type given to Open alone makes the difference between
        // silence and a complaint.
        dialog.SetItem(7003);
        Assert.DoesNotContain(Complaint, game.Complaints);
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetItem(7003);
        Assert.Contains(Complaint, game.Complaints);
        UIManager.Close(DIALOG_WINDOW_01);
    }

    [Theory]
    [InlineData(4, "Sort_Small")]
    [InlineData(5, "Sort_Medium")]
    [InlineData(8, "Sort_Medium")]
    [InlineData(9, "Sort_Large")]
    public void OrdersAreToldByTheirPlaces(int count, string layout)
    {
        (int Index, bool IsDown)? chosen = null;
        var popup = UIManager.Open<UISortFilterManager>()!.GetSortFilterController();
        // Up to 4 orders take the small layout, 5 to 8 the medium one and 9 the large one. All
        // orders have the same value 0, so the 2 in the answer can only be a place.
        popup.SetSort((index, isDown) => chosen = (index, isDown), new int[count], 0, is_down_sort: false);
        game.Host.Run(0.3f);
        Assert.Equal("UI_Sort_Filter_Controller_" + layout, popup.Object.Find("Controller")!.Get<UIAnimator>()!.StateName);

        // The direction starts as not down, and this toggle turns it round, hence the true in the
        // answer.
        game.Host.Tap("Sequence/Toggle_02");
        game.Host.Run(0.1f);
        popup.Object.GetAllBelow<UIButtonSortController>()[2].Object.GetBelow<Button>()!.Click();
        game.Host.Run(0.1f);
        game.Host.Tap("UI_Sort_Filter/Controller/Button_OK");

        Assert.Equal((2, true), chosen);
        Assert.True(UIManager.IsClosed(SORT_FILTER));
    }

    [Fact]
    public void KindsAndColoursAreToldByTheirPlaces()
    {
        var chosen = new List<string>();
        var popup = UIManager.Open<UISortFilterManager>()!.GetSortFilterController();
        void Tell(List<int> kinds, List<int> colours) => chosen.Add($"{string.Join(' ', kinds)}|{string.Join(' ', colours)}");
        foreach (string press in (string[])["", "Switching/Button_All", "Switching/Button_Clear"])
        {
            UIManager.Open(SORT_FILTER);
            // Kinds 7, 8 and 9 are offered, with place 2 and colours 0 and 9 chosen beforehand.
            // Pressing nothing gives these back, All gives the places 0 1 2 rather than 7 8 9
            // together with ten colours, and Clear gives two empty lists, written as a bare "|".
            popup.SetFilterColor(Tell, [7, 8, 9], [2], [0, 9]);
            game.Host.Run(0.3f);
            if (press.Length > 0) game.Host.Tap(press);
            game.Host.Run(0.1f);
            game.Host.Tap("UI_Sort_Filter/Controller/Button_OK");
            game.Host.Run(0.1f);
        }
        Assert.Equal(["2|0 9", "0 1 2|0 1 2 3 4 5 6 7 8 9", "|"], chosen);
    }
}
