/*
 * Drives the game's button, stepper, toggle, gauge and text field frame by frame, with touches and
 * keys fed in through Devices. The helpers Touch, Lift, Frame and Area come from InterfaceTest.
 * Controls are placed around the middle of a mask panel and report to a list or a counter, which
 * is compared after an exact number of frames. Several rules depend on the frame in which
 * something happens, so adding or removing a Frame or Touch can change what a test proves.
 */
namespace Quorel.Tests.Game;

/// <summary>The game's own rules on top of the toolkit's controls.</summary>
public sealed class ControlTests : InterfaceTest
{
    private readonly List<string> told = [];

    [Fact]
    public void OnlyOnePressCountsInAFrameAndNoneWhileTheGameWaits()
    {
        UIButtonController left = Button("Left", -200), right = Button("Right", 200);
        // Two fingers press different buttons and are both released before the next frame; neither
        // press may be heard.
        Touch(-200, 0, 1);
        Touch(200, 0, 2);
        Devices.Release(1, default);
        Devices.Release(2, default);
        Frame();
        Frame();
        Assert.Empty(told);

        // Both in one frame: what comes second finds the mark of the first.
        left.ButtonFunc();
        right.ButtonFunc();
        Assert.Equal(["Left"], told);
        // A new frame clears the mark, so the right button, refused a moment ago, is heard now.
        Frame();
        Tap(200, 0);
        Assert.Equal(["Left", "Right"], told);

        // The object is tiny and lies away from both buttons, so it covers nothing. Its presence
        // alone must stop the presses.
        Area(UIManager.GetMaskPanel(3)!, "UI_Connecting", 0, 200, 10, 10);
        Tap(-200, 0);
        Assert.Equal(2, told.Count);
        Assert.False(UIManager.TryButtonDown());
    }

    [Fact]
    public void AHeldStepperCountsOnUntilTheFingerLifts()
    {
        var stepper = Area(UIManager.GetMaskPanel(), "Plus", 0, 0, 80, 40).Add<UIButtonControllerTouch>();
        stepper.Initialize();
        stepper.SetThreshold(0.3f);
        stepper.SetInterval(0.3f);
        int count = 0;
        stepper.AddListenerOnTouched(() => count++);
        stepper.AddListenerOnTouchedLongUpdate(() => count++);

        Touch(0, 0);
        Assert.Equal(1, count);
        // The first touch counts at once. After 17 frames the count is still 1, and after 35 it is
        // 3, so both repeats fall within the second loop.
        for (int i = 0; i < 16; i++) Touch(0, 0);
        Assert.Equal(1, count);
        for (int i = 0; i < 18; i++) Touch(0, 0);
        Assert.Equal(3, count);
        Lift(0, 0);
        for (int i = 0; i < 30; i++) Frame();
        Assert.Equal(3, count);
    }

    [Fact]
    public void ATintIsTakenBackWhereverThePressEnds()
    {
        var button = Button("Button", 0).Object;
        var icon = Area(button, "Icon", 0, 0, 20, 20).Get<Image>()!;
        // The icon lies on the button and would otherwise take the touch meant for it.
        icon.CatchesPointers = false;
        icon.Colour = Palette.Get("honey");
        button.Get<Button>()!.PressedColour = new(0, 0.5f, 1);
        var untouched = icon.Colour;

        Touch(0, 0);
        // The tint is multiplied into the icon's own colour: red by 0, green by 0.5, blue by 1.
        AssertNear(new(0, untouched.G * 0.5f, untouched.B), Drawn());
        Touch(300, 0);
        AssertNear(untouched, Drawn());
        Touch(0, 0);
        Lift(0, 0);
        AssertNear(untouched, Drawn());

        // Switched off under the finger, and given another colour meanwhile.
        Touch(0, 0);
        button.Get<Button>()!.Interactable = false;
        Lift(0, 0);
        // White multiplied by a tint is the tint itself, so the drawn colour can be compared with
        // DisabledColour directly. Switched on again, the icon must be white and not the honey it
        // had when it was pressed.
        icon.Colour = Colour.White;
        AssertNear(button.Get<Button>()!.DisabledColour, Drawn());
        button.Get<Button>()!.Interactable = true;
        AssertNear(Colour.White, Drawn());

        Colour Drawn() => icon.Corners[0].Colour;
    }

    [Fact]
    public void AToggleTellsOfEveryChangeButTheSilentOne()
    {
        var toggle = Area(UIManager.GetMaskPanel(), "Toggle", 0, 0, 80, 40).Add<Toggle>();
        var controller = toggle.Object.Add<UIToggleController>();
        controller.Initialize();
        controller.AddListenerOnClick(isOn => told.Add($"{isOn}"));
        // Setting the value through the controller is the silent way; setting IsOn on the toggle
        // itself, or tapping it, is reported.
        controller.SetOn(true);
        Frame();
        Frame();
        Assert.Empty(told);
        toggle.IsOn = false;
        Frame();
        Tap(0, 0);
        Frame();
        Assert.Equal(["False", "True"], told);
    }

    /// <param name="frames">After how many frames the gauge is there.</param>
    [Theory]
    [InlineData(0, 50, 100, 16)]
    [InlineData(80, 20, 100, 18)]
    [InlineData(7, 7, 40, 1)]
    public void AGaugeRunsToItsGoalAndStopsExactlyThere(float from, float goal, float highest, int frames)
    {
        var image = Area(UIManager.GetMaskPanel(), "Gauge", 0, 0, 80, 40).Get<Image>()!;
        var gauge = image.Object.Add<UIGaugeController>();
        gauge.Initialize(image);
        gauge.SetValueNow(from);
        gauge.SetValueMax(highest);
        gauge.SetValueGoal(goal);
        Frame();
        gauge.SetStateMoving();
        Assert.True(gauge.IsMoving());
        // A request becomes current at the end of the next step.
        for (int i = 0; i < frames; i++) Frame();
        Assert.True(gauge.IsMoving());
        Frame();
        // Compared without tolerance, so the last step has to land on the goal and not just near
        // it.
        Assert.Equal((goal, goal / highest, false), (gauge.GetValueNow(), image.Fill, gauge.IsMoving()));
    }

    [Fact]
    public void TypedTextIsCleanedAndLimitedAndCancellingBringsTheOldOneBack()
    {
        var field = Area(UIManager.GetMaskPanel(), "Field", 0, 0, 200, 40).Add<InputField>();
        field.Label = SceneObject.Create("Text", field.Object).Add<Text>();
        var controller = field.Object.Add<UIInputFieldController>();
        controller.Initialize(5);
        controller.SetInputText("ポポ");
        controller.AddListerOnEndEdit(told.Add);

        Tap(0, 0);
        Assert.True(field.IsEditing);
        Devices.Type("🐸のぼうし屋");
        Frame();
        // The limit of 5 counts UTF-16 units: two for ポポ, two for the frog and one for の. The frog
        // is removed only when the edit ends, and nothing moves up into its place.
        Assert.Equal("ポポ🐸の", field.Label.Value);
        Press(Key.Enter);
        Assert.Equal("ポポの", field.Value);

        Tap(0, 0);
        Devices.Type("!");
        Frame();
        Press(Key.Escape);
        // Cancelling is reported, too, with the text from before the edit.
        Assert.Equal(["ポポの", "ポポの"], told);
        Assert.False(field.IsEditing);
    }

    private static void Press(Key key)
    {
        // Down and up get a frame each, so that the key is seen as pressed before it is released.
        Devices.KeyDown(key);
        Frame();
        Devices.KeyUp(key);
        Frame();
    }

    private static void Tap(float x, float y)
    {
        Touch(x, y);
        Lift(x, y);
    }

    private static void AssertNear(Colour expected, Colour actual) =>
        Assert.True(MathF.Abs(expected.R - actual.R) + MathF.Abs(expected.G - actual.G) < 0.001f, $"{actual}");

    private UIButtonController Button(string name, float x)
    {
        var button = Area(UIManager.GetMaskPanel(), name, x, 0, 100, 40).Add<UIButtonController>();
        button.Initialize();
        button.AddListenerOnClick(() => told.Add(name));
        return button;
    }
}
