/*
 * Feeds raw events to Devices and checks what the game sees of them in Input, TextEditing and
 * ScreenKeyboard. Events wait until host.Step, which turns them into the state of one frame, so
 * each test queues events, steps and then looks. Frames does this for several frames and writes
 * the touches of each as a line of text.
 */
namespace Quorel.Tests.Engine;

public sealed class InputTests : IDisposable
{
    private static readonly Vector2 here = new(400, 300), there = new(500, 300);

    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ATapWithinOneFrameIsSeenGoingDownAndUpAndOnlyThenTheNext()
    {
        for (int tap = 0; tap < 2; tap++)
        {
            Devices.Press(Devices.Mouse, here);
            Devices.Move(Devices.Mouse, there);
            Devices.Release(Devices.Mouse, there);
        }

        // Going down and going up never share a frame, and the second tap waits for the first to
        // end. The move has no frame of its own: its place, 500, shows in the end of the tap.
        Assert.Equal(
            ["Began 400", "Ended 500", "Began 400", "Ended 500", ""],
            Frames(5));
    }

    [Fact]
    public void AFingerKeepsItsNumberWhileOthersComeAndGo()
    {
        Devices.Press(71, here);
        Devices.Press(72, there);
        host.Step();
        Devices.Release(71, here);
        host.Step();
        Devices.Move(72, here);
        host.Step();

        // Device 72 was the second to come and keeps number 1 after 71, which had 0, has gone.
        Assert.Equal([new Touch(1, TouchPhase.Moved, here)], Input.Touches.ToArray());

        // With the finger still held this makes thirteen, more than there are slots; the surplus
        // is left out.
        for (int finger = 0; finger < 12; finger++) Devices.Press(100 + finger, here);
        host.Step();
        Assert.Equal(Input.Slots, Input.Touches.Length);
    }

    [Fact]
    public void AWindowThatLosesThePlayerEndsTouchesWithoutAClick()
    {
        Devices.Press(Devices.Mouse, here);
        host.Step();
        Devices.LetGo();

        Assert.Equal(["Cancelled 400", ""], Frames(2));
    }

    /// <summary>What the game's cameras ask of a pinch, on a screen 1440 pixels wide.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(25)]
    [InlineData(-0.3f)]
    public void TheWheelIsAPinchThatCamerasCount(float notches)
    {
        // A notch is worth 100 pixels of distance. For 25 notches that is 2500, more than the
        // screen is wide, so it takes several pinches one after another.
        Devices.TurnWheel(new(0, notches), here);
        var distances = new List<float>();
        float travelled = 0;
        for (int frame = 0; frame < 300; frame++)
        {
            host.Step();
            if (Input.Touches.Length == 0) continue;
            var (one, other) = (Input.Touches[0], Input.Touches[1]);
            float distance = Vector2.Distance(one.Position, other.Position);
            // The limits are parts of the width of 1440: fingers stay just over a tenth apart, and
            // a move changes that by a thousandth to a tenth.
            Assert.InRange(distance, 144.1f, 1440);
            Assert.Equal(one.Phase, other.Phase);
            Assert.NotEqual(TouchPhase.Ended, one.Phase);
            if (one.Phase == TouchPhase.Moved)
            {
                // This needs an earlier distance, so a pinch may not open with a move. A new pinch
                // enters its first distance below without counting the jump from the last one as
                // travel.
                float change = distance - distances[^1];
                Assert.InRange(MathF.Abs(change), 1.44f, 144);
                travelled += change;
            }
            else if (one.Phase == TouchPhase.Cancelled)
            {
                // The frame that cancels must not move the fingers, or that part of the way would
                // be missing from the sum.
                Assert.Equal(distances[^1], distance);
            }
            distances.Add(distance);
        }

        Assert.Equal(notches * 100, travelled, 1f);
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void TheWheelScrollsWhereSomethingScrollsAndGivesWayToFingers()
    {
        // The point here, at 400, scrolls; there, at 500, doesn't, so the wheel becomes a pinch of
        // two touches.
        Input.ScrollsAt = static point => point.X < 450;
        Devices.TurnWheel(new(0, 2), here);
        host.Step();
        Assert.Equal(new Vector2(0, 2), Input.Wheel);
        Assert.Equal(0, Input.Touches.Length);
        host.Step();
        Assert.Equal(Vector2.Zero, Input.Wheel);

        Devices.TurnWheel(new(0, 5), there);
        host.Step();
        host.Step();
        Devices.Press(Devices.Mouse, there);
        // The press is held back for one frame so that both touches of the pinch are cancelled
        // before the finger begins.
        Assert.Equal(["Cancelled Cancelled", "Began", "Stationary"], Frames(3, static t => $"{t.Phase}"));
    }

    [Fact]
    public void TypingKeepsTheOrderOfLettersAndKeys()
    {
        var editing = new TextEditing { Text = "はな" };
        Devices.KeyDown(Key.Backspace);
        Devices.KeyUp(Key.Backspace);
        Devices.Type("し👩‍🌾");
        // The emoji is several characters joined into one sign, and one step to the left must
        // cross it whole. The second step crosses し, so x lands after は.
        Devices.KeyDown(Key.Left);
        Devices.KeyDown(Key.Left);
        Devices.Type("x");
        for (int frame = 0; frame < 5; frame++)
        {
            host.Step();
            editing.Take();
        }

        Assert.Equal("はxし👩‍🌾", editing.Text);
    }

    [Fact]
    public void TextIsSelectedCopiedAndCutToItsLimit()
    {
        var editing = new TextEditing { Text = "Rose", Limit = 6 };
        void Strike(Key key)
        {
            Devices.KeyDown(key);
            host.Step();
            // Take comes after each step, since it reads the keys and text of the current frame.
            editing.Take();
        }

        Strike(Key.SelectAll);
        Strike(Key.Copy);
        Strike(Key.End);
        Strike(Key.Paste);
        // The paste would give RoseRose; the limit of 6 cuts it to RoseRo.
        Assert.Equal("RoseRo", editing.Text);

        Clipboard.Text = "a\nb\t\u0007c";
        Strike(Key.SelectAll);
        Strike(Key.Paste);
        // The line break turns into a space, and the tab and the control character together leave
        // one more.
        Assert.Equal("a b c", editing.Text);
    }

    [Fact]
    public void TheScreenKeyboardTakesAllKeysAndTellsDoneFromCancelled()
    {
        ScreenKeyboard.Open("はな");
        host.Type("こ");
        // While the keyboard is open it takes the typed text, and the game's own Input.Text stays
        // empty.
        Assert.Equal(("はなこ", ""), (ScreenKeyboard.Text, Input.Text));
        host.Key(Key.Enter);
        Assert.True(ScreenKeyboard.IsDone && !ScreenKeyboard.IsCancelled && !ScreenKeyboard.IsOpen);

        ScreenKeyboard.Open();
        Devices.KeyDown(Key.Escape);
        host.Step();
        Assert.True(ScreenKeyboard.IsCancelled && !ScreenKeyboard.IsDone);
        Assert.False(Input.IsPressed(Key.Escape));
    }

    private List<string> Frames(int count, Func<Touch, string>? tell = null)
    {
        var told = new List<string>();
        for (int frame = 0; frame < count; frame++)
        {
            host.Step();
            // A frame without touches gives an empty string, so the lists above show quiet frames
            // too.
            told.Add(string.Join(' ', Input.Touches.ToArray().Select(tell ?? (static t => $"{t.Phase} {t.Position.X}"))));
        }
        return told;
    }
}
