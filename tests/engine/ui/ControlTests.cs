/*
 * Plays taps, drags, typed text and key presses against toggles, a slider, an input field and the
 * screen keyboard, and checks the state they end in and what their callbacks were told. Positions
 * are canvas units with the origin in the middle, so a control 200 wide at 0 reaches from -100 to
 * 100. Callbacks write to a list or a counter, which shows both what was reported and that silent
 * changes were not. The helpers at the end feed a device and then run a frame, so that the control
 * has handled the input before the next assertion.
 */
namespace Quorel.Tests.Engine;

public sealed class ControlTests : UITest
{
    [Fact]
    public void TabsShareOneChoice()
    {
        var group = Canvas.Object.Add<ToggleGroup>();
        var told = new List<string>();
        Toggle Tab(string name, float x)
        {
            var tab = Area(name, x, 0, 80, 40).Add<Toggle>();
            tab.OnPart = Area("On", 0, 0, 10, 10, tab.Object);
            tab.Group = group;
            tab.Changed = isOn => told.Add($"{name} {isOn}");
            return tab;
        }
        Toggle a = Tab("A", -100), b = Tab("B", 0), c = Tab("C", 100);

        // Code switches silently, but the group's rule holds.
        a.IsOn = true;
        b.IsOn = true;
        Assert.Equal((false, true), (a.IsOn, b.OnPart!.IsActive));
        Assert.Empty(told);

        // B is already on, and the group doesn't let a tap leave it without a choice.
        Tap(0, 0);
        Assert.True(b.IsOn);
        Tap(100, 0);
        Assert.Equal((false, true), (b.IsOn, c.IsOn));
        Assert.Same(c, group.Chosen);
        // Two taps, one entry: the first changed nothing, and B, put out by the choice of C,
        // doesn't report it.
        Assert.Equal(["C True"], told);

        group.MayBeOff = true;
        Tap(100, 0);
        Assert.Null(group.Chosen);
    }

    [Fact]
    public void SliderFollowsTheFingerAndCanBeSetSilently()
    {
        var slider = Area("Slider", 0, 0, 200, 20).Add<Slider>();
        slider.Handle = Area("Bead", 0, 0, 20, 20, slider.Object);
        var told = new List<float>();
        slider.Changed = told.Add;

        slider.SetSilently(0.25f);
        // NaN must neither be reported nor spoil the value that follows.
        slider.SetSilently(float.NaN);
        slider.SetSilently(0.5f);
        Assert.Empty(told);
        Assert.Equal(0, slider.Handle.LocalPosition.X, 3);

        Down(-50, 0);
        MoveTo(50, 5);
        MoveTo(500, 5);
        Up(500, 5);
        // The place along the 200 units is the value: (-50 + 100) / 200 = 0.25, then 0.75, and 500
        // is held at 1. Lifting the finger there adds no fourth report.
        Assert.Equal([0.25f, 0.75f, 1], told);
        Assert.Equal(100, slider.Handle.LocalPosition.X, 3);

        slider.Lowest = 1;
        slider.Highest = 5;
        slider.IsWhole = true;
        slider.Value = 3.4f;
        Assert.Equal(3, slider.Value);
    }

    [Fact]
    public void FieldIsEditedInPlace()
    {
        var field = Area("Field", 0, 0, 200, 40).Add<InputField>();
        field.Label = Area("Text", 0, 0, 180, 40, field.Object).Add<Text>();
        field.Hint = Area("Hint", 0, 0, 10, 10, field.Object);
        field.CharacterLimit = 6;
        var ended = new List<string>();
        field.Ended = ended.Add;
        Assert.True(field.Hint.IsActive);

        Type("lost");
        Assert.Equal("", field.Value);

        Tap(0, 0);
        // Five letters and "<" fill the limit of six, so "b>" is dropped.
        Type("はなのみち<b>");
        Assert.Equal("はなのみち<", field.Label.Value);
        Assert.False(field.Hint.IsActive);
        Press(Key.Backspace);
        Press(Key.Enter);
        // Enter has ended the editing, so this text goes nowhere.
        Type("more");
        Assert.Equal(["はなのみち"], ended);

        // What stands there is never checked; what comes new is.
        field.Kind = InputKind.Integer;
        Tap(0, 0);
        Press(Key.End);
        // The letter is refused and the digit taken, which fills the limit of six again. Escape
        // then brings back the text from before this editing.
        Type("a7");
        Assert.Equal("はなのみち7", field.Value);
        Press(Key.Escape);
        Assert.Equal("はなのみち", field.Value);

        Tap(0, 0);
        Tap(300, 0);
        Assert.False(field.IsEditing);
        // Enter, Escape and the tap outside have each reported an end.
        Assert.Equal(3, ended.Count);
    }

    /// <summary>Text longer than the field is shifted, never cut: code reads it from the label.</summary>
    [Fact]
    public void CaretOfLongTextStaysInView()
    {
        var field = Area("Field", 0, 0, 100, 40).Add<InputField>();
        var label = field.Label = Area("Text", 0, 0, 100, 40, field.Object).Add<Text>();
        label.Align = Align.Left;
        Tap(0, 0);
        Type("ながいながいながいなまえ");

        Assert.Equal("ながいながいながいなまえ", label.Value);
        var caret = label.Object.Find("Caret")!;
        // The field reaches from -50 to 50, so the caret must stand within five units of its right
        // edge, and after Home of its left one.
        Assert.InRange(field.Object.ToLocal(caret.Position).X, 45, 50.01f);
        Press(Key.Home);
        Assert.InRange(field.Object.ToLocal(caret.Position).X, -50.01f, -45);
    }

    [Fact]
    public void ScreenKeyboardCoversEverythingElse()
    {
        int clicks = 0;
        Area("Button", 0, 0, 100, 40).Add<Button>().Clicked = () => clicks++;
        ScreenKeyboard.Open("みち");
        Frame();
        Type("こ");
        // This hits the place of the button, but the keyboard's window lies over it.
        Tap(0, 0);

        var window = Scene.Find("ScreenKeyboard")!;
        Assert.Equal("みちこ", window.Get<Text>("Bar/View/Text")!.Value);
        Assert.Equal(0, clicks);

        // Whoever has no keys at hand taps their names.
        Tap(-90, 62);
        // That tap closes the window and keeps the text, so the next one gets through to the
        // button.
        Frame();
        Tap(0, 0);
        Assert.Equal((true, "みちこ"), (ScreenKeyboard.IsDone, ScreenKeyboard.Text));
        Assert.Equal(1, clicks);
    }

    private static void Type(string text)
    {
        Devices.Type(text);
        Frame();
    }

    private static void Press(Key key)
    {
        // The key is up again before the frame runs, and the press must still count.
        Devices.KeyDown(key);
        Devices.KeyUp(key);
        Frame();
        Frame();
    }
}
