/*
 * Checks which object hears of a touch, a drag or the wheel, and in what order. Small components
 * at the end write a line to a shared log when they are called, and the tests compare that log
 * with the expected story. Down, MoveTo and Up steer a finger in canvas units, and Tap is a whole
 * click. The log is static so that the nested components can reach it, and therefore has to be
 * emptied before each test.
 */
namespace Quorel.Tests.Engine;

public sealed class PointerEventsTests : UITest
{
    private static readonly List<string> log = [];

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each of them.
    /// </summary>
    public PointerEventsTests() => log.Clear();

    /// <summary>An event goes to all that hear of it on one object: the one hit, else its nearest ancestor.</summary>
    [Fact]
    public void EventsGoToOneObject()
    {
        var window = Area("Window", 0, 0, 400, 400);
        window.Add<Presses>();
        window.Add<Clicks>();
        var cell = Area("Cell", 0, 0, 200, 200, window);
        cell.Add<Clicks>();
        cell.Add<Clicks>();
        var off = Area("Picture", 0, 0, 100, 100, cell).Add<Clicks>();
        off.Enabled = false;

        Tap(0, 0);

        // Each kind of event looks for its own listener. The cell has none for down and up, so
        // these climb to the window, while the click stops at the cell and reaches both of its
        // listeners. The disabled one on the picture doesn't count.
        Assert.Equal(["down Window", "up Window", "click Cell", "click Cell"], log);
    }

    [Fact]
    public void ButtonNeedsDownAndUpOnItself()
    {
        int clicks = 0;
        var item = Area("Button", 0, 0, 100, 40);
        var button = item.Add<Button>();
        button.Clicked = () => clicks++;
        var group = Canvas.Object.Add<CanvasGroup>();

        Tap(0, 0);
        Assert.Equal(1, clicks);

        Down(0, 0);
        Assert.Equal(button.PressedColour, item.Get<Image>()!.Tint);
        MoveTo(200, 0);
        // Leaving the button with the finger down already releases it, before the finger is
        // lifted.
        Assert.False(button.IsPressed);
        Up(200, 0);
        // The other way round: a press that began outside doesn't become a click by ending on the
        // button.
        Down(200, 0);
        Up(0, 0);
        Assert.Equal(1, clicks);

        button.Interactable = false;
        Assert.Equal(button.DisabledColour, item.Get<Image>()!.Tint);
        Tap(0, 0);
        button.Interactable = true;
        // A disabled component, a button that isn't interactable and a group that isn't are three
        // separate ways to refuse the tap, so each is tried while the other two allow it.
        button.Enabled = false;
        Tap(0, 0);
        button.Enabled = true;
        group.Interactable = false;
        Assert.Equal(button.DisabledColour, item.Get<Image>()!.Tint);
        Tap(0, 0);
        Assert.Equal(1, clicks);

        group.Interactable = true;
        Down(0, 0);
        // The system takes the touch away: the button must come up again without counting a click.
        Devices.Cancel(1);
        Frame();
        Assert.Equal(1, clicks);
        Assert.False(button.IsPressed);
    }

    [Fact]
    public void ClickMayReplaceItsListenerAndDestroyItsButton()
    {
        var button = Area("Button", 0, 0, 100, 40).Add<Button>();
        button.Clicked = () =>
        {
            log.Add("first");
            button.Clicked = () =>
            {
                log.Add("second");
                button.Object.Destroy();
            };
        };
        button.Object.Add<Clicks>();

        // The first tap still runs only the handler it found, the second runs the new one, and the
        // third finds no button.
        Tap(0, 0);
        Tap(0, 0);
        Tap(0, 0);

        // What came after the destroyed button on the same object hears nothing more.
        Assert.Equal(["first", "click Button", "second"], log);
    }

    [Fact]
    public void DragTakenByAnotherObjectCancelsTheClick()
    {
        var list = Area("List", 0, 0, 300, 300);
        list.Add<Drags>();
        var button = Area("Button", 0, 0, 100, 40, list);
        button.Add<Presses>();
        button.Add<Clicks>();

        Down(0, 0);
        // Four units are still a tremble of the finger, not a drag, so the click stands.
        MoveTo(4, 0);
        Up(4, 0);
        Assert.Equal(["down Button", "up Button", "click Button"], log);

        log.Clear();
        Down(0, 0);
        MoveTo(0, 12);
        MoveTo(0, 30);
        // A frame without movement tells no move, but it brings the delta back to 0, which the end
        // then reports.
        MoveTo(0, 30);
        Up(0, 30);
        // The list takes the finger over at 12 units. The button gets its up at that moment, so it
        // doesn't stay pressed, and no click follows.
        Assert.Equal(
            ["down Button", "up Button", "begin List", "move List 12", "move List 18", "end List 0"], log);

        // A flick: the finger leaves while it still moves.
        log.Clear();
        Down(0, 0);
        MoveTo(0, 20);
        Up(0, 20);
        Assert.Equal("end List 20", log[^1]);
    }

    [Fact]
    public void ADoubleClickMeansWhatLayThereFirst()
    {
        // The link lies in front of the page, which starts hidden. The neighbour begins at 60,
        // just beside both.
        var list = Area("List", 0, 0, 400, 400);
        list.Add<Drags>();
        var link = Area("Link", 0, 0, 100, 100);
        var page = Area("Page", 0, 0, 100, 100, list);
        Area("Neighbour", 110, 0, 100, 100).Add<Clicks>();
        link.Add<Clicks>();
        page.Add<Clicks>();
        page.IsActive = false;

        // Who clicks on is answered once he has had time to see the page; who goes on to a neighbour, at once.
        Tap(50, 0);
        (link.IsActive, page.IsActive) = (false, true);
        // Each trial waits three frames and taps, and Where keeps the numbers of those that were
        // answered. So the first two taps on the new page are swallowed and the third gets
        // through.
        Assert.Equal([3, 4], Enumerable.Range(1, 4).Where(_ => Answers(50, pause: 3)));
        // Only 12 units further on, but the neighbour was there before the first tap, so there is
        // nothing to protect the player from.
        Tap(62, 0);
        Assert.Equal("click Neighbour", log[^1]);

        // The same thing, opened anew, is another one, but a finger may always scroll.
        Wait(20);
        Tap(0, 0);
        Reopen();
        log.Clear();
        Down(0, 0);
        MoveTo(0, 30);
        Up(0, 30);
        Assert.Equal(["begin List", "move List 30", "end List 30"], log);
        // The scroll in between counts as a deliberate act, so the tap after it is answered
        // without a pause.
        Assert.True(Answers(0));

        // From one press to the next, those of a double click take 0.3 s at most, others 0.45 s and more.
        Reopen();
        Assert.False(Answers(0, pause: 7));
        Wait(20);
        Tap(0, 0);
        Reopen();
        Assert.True(Answers(0, pause: 12));

        // A finger that slips has clicked, too.
        link.IsActive = true;
        Down(0, 0);
        MoveTo(20, 0);
        Up(20, 0);
        link.IsActive = false;
        // The page was active under the link all the time. What counts is that the finger had hit
        // something else there.
        Assert.False(Answers(20));

        // What the player has moved himself doesn't surprise him.
        Wait(20);
        Tap(0, 0);
        Reopen();
        // Turning the wheel, and below pressing a key, lifts the protection at once, even for a
        // page just opened.
        Devices.TurnWheel(new(0, -1), Pixel(0, 0));
        Assert.True(Answers(0, pause: 1));
        Reopen();
        Devices.KeyDown(Key.Escape);
        Assert.True(Answers(0, pause: 1));

        // The inner assignment switches the page off and yields false; its negation then switches
        // it on again. The object stays the same, yet it counts as newly shown.
        void Reopen() => page.IsActive = !(page.IsActive = false);

        // Says whether the tap reached any listener, by whether the log has grown.
        static bool Answers(float x, int pause = 0)
        {
            int before = log.Count;
            Wait(pause);
            Tap(x, 0);
            return log.Count > before;
        }

        static void Wait(int frames)
        {
            for (int i = 0; i < frames; i++) Frame();
        }
    }

    [Fact]
    public void FingersDontMix()
    {
        Area("Left", -100, 0, 100, 100).Add<Clicks>();
        Area("Right", 100, 0, 100, 100).Add<Clicks>();

        Down(-100, 0, finger: 1);
        Down(100, 0, finger: 2);
        Up(100, 0, finger: 2);
        Up(-100, 0, finger: 1);

        // Each finger keeps its own press, so the one lifted first clicks first, whichever came
        // down first.
        Assert.Equal(["click Right", "click Left"], log);
    }

    [Fact]
    public void EnterAndExitFollowTheFinger()
    {
        Area("A", -100, 0, 100, 100).Add<Borders>();
        Area("Inside", 0, 0, 20, 20, Area("B", 100, 0, 100, 100).Add<Borders>().Object);

        Down(-100, 0);
        MoveTo(140, 0);
        // This lands on the child of B, which is still inside B, so neither an exit nor a second
        // enter is told.
        MoveTo(100, 0);
        // A lifted finger is nowhere any more, so B is left.
        Up(100, 0);

        Assert.Equal(["enter A", "exit A", "enter B", "exit B"], log);
    }

    [Fact]
    public void HitTestListsTheFrontFirst()
    {
        var front = SceneObject.Create("Front").Add<Canvas>();
        front.SortingLayer = "UI_CANVAS_02";
        Canvas.SortingLayer = "UI_CANVAS_04";
        Area("A", 0, 0, 100, 100);
        var b = Area("B", 0, 0, 100, 100);
        Area("C", 0, 0, 10, 10, b).LocalAngles = new(0, 0, 45);
        // From here on nothing but D may appear in the answers. The others are out of reach,
        // hidden, disabled, transparent to pointers, flattened, filtered or masked.
        Area("Far", 200, 0, 100, 100);
        Area("Hidden", 0, 0, 100, 100).IsActive = false;
        Area("Off", 0, 0, 100, 100).Get<Image>()!.Enabled = false;
        Area("Through", 0, 0, 100, 100).Get<Image>()!.CatchesPointers = false;
        Area("Flat", 0, 0, 100, 100).LocalScale = new(1, 0, 1);
        // The filter sits on the parent and still rules out the child, which has none itself.
        Area("Child", 0, 0, 100, 100, Area("Ignoring", 0, 0, 100, 100).Add<Ignoring>().Object);
        Area("Cut", 0, 0, 100, 100, Masked("Mask", 60, 0, 100, 100));
        Area("D", 0, 0, 100, 100, front.Object);

        Assert.Equal("D C B A", Hits(0, 0));
        // Turned by 45 degrees, C reaches 5 * 1.414 = 7.07 up, so 7 still hits. At (5, 5) the
        // unturned square would be hit, the turned one is missed.
        Assert.Equal("D C B A", Hits(0, 7));
        Assert.Equal("D B A", Hits(5, 5));

        // Whatever a nearer camera draws lies in front.
        var camera = Camera(1);
        // Depth 2 is drawn after depth 1, so the camera now outranks the sorting layer that had
        // put D first.
        Canvas.Camera = Camera(2);
        front.Camera = camera;
        Assert.Equal("C B A D", Hits(0, 0));
        // What a disabled camera would draw can't be seen, and so can't be hit.
        camera.Enabled = false;
        Assert.Equal("C B A", Hits(0, 0));

        static Camera Camera(float depth)
        {
            var made = SceneObject.Create("Camera").Add<Camera>();
            (made.IsOrthographic, made.OrthographicSize, made.Depth) = (true, 270, depth);
            return made;
        }
    }

    private static string Hits(float x, float y) =>
        string.Join(' ', PointerEvents.HitTest(Pixel(x, y)).Select(static hit => hit.Object.Name));

    private SceneObject Masked(string name, float x, float y, float width, float height)
    {
        var mask = Box(Canvas.Object, name, x, y, width, height);
        mask.Add<RectMask>();
        return mask;
    }

    private sealed class Presses : Component, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerEvent pointer) => log.Add("down " + Object.Name);

        public void OnPointerUp(PointerEvent pointer) => log.Add("up " + Object.Name);
    }

    private sealed class Clicks : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) => log.Add("click " + Object.Name);
    }

    /// <summary>
    /// Logs only the vertical part of a movement, in whole units. The wheel is accepted without a
    /// log entry.
    /// </summary>
    private sealed class Drags : Component, IDragBegin, IDragMove, IDragEnd, IWheelTurn
    {
        public bool CanScroll => true;

        public void OnDragBegin(PointerEvent pointer) => log.Add("begin " + Object.Name);

        public void OnDragMove(PointerEvent pointer) => log.Add($"move {Object.Name} {pointer.Delta.Y:0}");

        public void OnDragEnd(PointerEvent pointer) => log.Add($"end {Object.Name} {pointer.Delta.Y:0}");

        public void OnWheelTurn(Vector2 notches) { }
    }

    private sealed class Borders : Component, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent pointer) => log.Add("enter " + Object.Name);

        public void OnPointerExit(PointerEvent pointer) => log.Add("exit " + Object.Name);
    }

    private sealed class Ignoring : Component, IPointFilter
    {
        public bool TakesPoint(Vector2 point) => false;
    }
}
