/*
 * Opens, closes and rebuilds windows through UIManager and checks what survives a change of scene.
 * The constructor puts two small window classes under the numbers CHOICES and WORKING, both built
 * from one template, and Dispose puts the former table back. Tests follow the order that the
 * manager expects: Load, AwaitResources, then Open. A change of scene is played by CleanUpManager
 * followed by CreateBaseUI.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>Canvases and windows by number, through openings and changes of scene.</summary>
public sealed class WindowTests : InterfaceTest
{
    /// <summary>
    /// Field initialisers run before the base constructor, so this copy is taken before anything of
    /// the test touches the table.
    /// </summary>
    private readonly Dictionary<DefineUI.UI_CALL_DEFINITION, Type> real = new(UIManager.Managers);

    public WindowTests()
    {
        UIManager.Managers[CHOICES] = typeof(LastingWindow);
        UIManager.Managers[WORKING] = typeof(SceneWindow);
        // The template has no Button_Close, although TestController asks for one; a test below
        // depends on that.
        Template("Test/Window", """<object name="Window" size="400 300"><object name="Controller"><object name="Text_Title"><Text/></object></object></object>""");
    }

    public override void Dispose()
    {
        // The base cleans up the manager while the test's window types are still registered; only
        // then is the static table refilled.
        base.Dispose();
        UIManager.Managers.Clear();
        foreach (var (number, manager) in real) UIManager.Managers.Add(number, manager);
    }

    [Fact]
    [Provokes("読み込んでいない UI", "UI の指定が不正")]
    public void TouchesReachTheWorldOnlyWhenAllWindowsAreClosed()
    {
        var manager = UIManager.Load(CHOICES);
        Assert.Same(manager, UIManager.Load(CHOICES));
        UIManager.Load(WORKING);
        AwaitResources();
        Assert.Equal((true, true), (UIManager.IsClosedAll(), TouchFunctions.IsRaycastEnable()));

        UIManager.Open(CHOICES);
        Assert.IsType<SceneWindow>(UIManager.Open(WORKING));
        UIManager.Close(CHOICES);
        // One window still open is enough to keep touches from the world.
        Assert.Equal((true, false, false), (UIManager.IsClosed(CHOICES), UIManager.IsClosed(WORKING), TouchFunctions.IsRaycastEnable()));
        UIManager.Close(WORKING);
        Assert.True(TouchFunctions.IsRaycastEnable());

        Assert.Null(UIManager.Open(HELP_MAIN));
        Assert.Equal("Error:読み込んでいない UI を, 開こうとしました", LastError);
        // An Open that fails must not count as an open window, or the world would stay out of
        // reach.
        Assert.True(TouchFunctions.IsRaycastEnable());
        Assert.Null(UIManager.Load(PICTURE_BOOK_MODEL_WATCH));
        Assert.Equal("Error:読み込もうとした UI の指定が不正です.", LastError);
    }

    [Fact]
    [Provokes("範囲外の MaskPanel", "読み込んでいない UI")]
    public void AChangeOfSceneForgetsItsWindowsAndRebuildsTheOthers()
    {
        UIManager.Load(CHOICES);
        UIManager.Load(WORKING);
        AwaitResources();
        var lasting = (LastingWindow)UIManager.Open(CHOICES)!;
        var first = lasting.Window;
        Assert.Equal(("Window", UIManager.GetMaskPanel(1)), (first.Name, first.Parent));

        UIManager.CleanUpManager();
        // Cleaning up closes the open window through its own Close, and just once.
        Assert.Equal((1, true), (lasting.Closed, lasting.IsClosed()));
        Assert.Null(UIManager.GetMaskPanel(0));
        Assert.Equal("Error:範囲外の MaskPanel を参照しています.", LastError);

        UIManager.CreateBaseUI();
        // WORKING has to be loaded again after the change. CHOICES keeps its manager but gets a
        // new window object, so a reference to the old one is of no use.
        Assert.Null(UIManager.Open(WORKING));
        Assert.Same(lasting, UIManager.Open(CHOICES));
        Assert.False(first.Exists());
        Assert.Equal((true, true), (lasting.Window.IsShown, lasting.GetController().IsLive));
    }

    [Fact]
    [Provokes("範囲外の Canvas")]
    public void CanvasesAreCountedFromTheMainOneAndTwoOutliveTheScene()
    {
        // The index runs against the names: 0 is Canvas_04, 3 is Canvas_01 and -1 is Canvas_05.
        // Anything outside -1 to 3 gives null.
        Assert.Equal("Canvas_01 Canvas_04 Canvas_05",
            $"{UIManager.GetCanvas(3)!.Name} {UIManager.GetCanvas().Name} {UIManager.GetCanvas(-1)!.Name}");
        Assert.Null(UIManager.GetCanvas(4));
        Assert.Null(UIManager.GetCanvas(-2));
        SceneObject front = UIManager.GetCanvas(3)!, main = UIManager.GetCanvas();
        // Without a clean-up in between, a second call must leave the existing canvases in place.
        UIManager.CreateBaseUI();
        Assert.Same(main, UIManager.GetCanvas());

        UIManager.CleanUpManager();
        UIManager.CreateBaseUI();
        Assert.Same(front, UIManager.GetCanvas(3));
        Assert.False(main.Exists());
        Assert.Equal("UI_CANVAS_04", UIManager.GetCanvas().Get<Canvas>()!.SortingLayer);

        var item = Area(Area(UIManager.GetMaskPanel(), "Group", 100, 50, 10, 10), "Item", 20, 0, 10, 10);
        // The offsets of item and group add up: 100 + 20 across and 50 + 0 upwards.
        Assert.Equal(new Vector2(120, 50), UIManager.GetCanvasPosition(0, item));
    }

    [Fact]
    public void AMissingChildIsToldAndTheWindowStillClosesByTheReturnKey()
    {
        UIManager.Load(CHOICES);
        AwaitResources();
        var window = (LastingWindow)UIManager.Open(CHOICES)!;
        // The missing button is reported, but the controller still gets an object for it.
        // Otherwise the AddListenerOnClick in Initialize would throw, and Escape could not close
        // the window.
        Assert.Contains("finds no UIButtonControllerAndroidReturn at \"Button_Close\"", LastError);
        Assert.Equal("", window.GetController().Title.Value);

        Frame();
        Devices.KeyDown(Key.Escape);
        Frame();
        Assert.True(window.IsClosed());
    }

    [Fact]
    public void SharedPiecesAreMadeOnceAndOnlyTheFrontOneTellsOfAConnection()
    {
        Template("Prefabs/UI/Common/UI_Connecting", """<object name="UI_Connecting" active="false"><object name="Controller"><object name="Text_Connecting"><Text/></object></object></object>""");
        UIManager.RequestTemplate("Prefabs/UI/Common/UI_Connecting", stays: true);
        AwaitResources();
        var front = UIManager.GetConnecting(0);
        Assert.Same(front, UIManager.GetConnecting(0));
        Assert.Equal("Connecting...", front.Get<Text>("Controller/Text_Connecting")!.Value);
        // Without an argument another piece than number 0 is meant, so showing it leaves
        // IsConnecting false.
        UIManager.GetConnecting().IsActive = true;
        Assert.False(UIManager.IsConnecting());
        front.IsActive = true;
        Assert.True(UIManager.IsConnecting());
        UIManager.CleanUpManager();
        UIManager.CreateBaseUI();
        // The front piece was active before the change of scene and must come through it in that
        // state.
        Assert.True(UIManager.IsConnecting());
    }

    public sealed class TestController : UIWindowController
    {
        [Child("Text_Title")] public Text Title = null!;
        [Child("Button_Close")] public UIButtonControllerAndroidReturn Close = null!;

        public override void Initialize()
        {
            base.Initialize();
            Close.AddListenerOnClick(static () => UIManager.Close(CHOICES));
        }
    }

    private abstract class TestWindow : UIWindowManager<TestController>
    {
        /// <summary>
        /// Opens the protected controller to the tests.
        /// </summary>
        public TestController GetController() => Controller;
    }

    [Window(CHOICES, "Test/Window", Panel = 1)]
    private sealed class LastingWindow : TestWindow
    {
        public int Closed { get; private set; }

        public override void Close()
        {
            base.Close();
            Closed++;
        }
    }

    [Window(WORKING, "Test/Window", Name = "Other")]
    private sealed class SceneWindow : TestWindow;
}
