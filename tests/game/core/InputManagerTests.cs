/*
 * Checks how InputManager turns raw fingers into clicks, flicks, pinches and touch states. A test
 * presses, moves or releases a finger on Devices, and Frame carries that through the devices, the
 * clock and Update, after which the static questions describe that one frame. Initialize runs for
 * each test, since the manager's state is static.
 */
using static Quorel.InputManager;

namespace Quorel.Tests.Game;

public sealed class InputManagerTests : SceneTest
{
    private static readonly Vector2 here = new(700, 400);

    public InputManagerTests()
    {
        // In the first scenes no light follows the finger.
        SceneStateManager.Initialize();
        Initialize();
    }

    /// <param name="way">Pixels; a UI unit is one and a half of them.</param>
    [Theory]
    [InlineData(0.3f, 30, true, false)]
    [InlineData(0.6f, 30, false, false)]
    [InlineData(0.3f, 60, false, false)]
    [InlineData(0.3f, 150, false, true)]
    public void AShortTouchIsAClickAndAQuickStrokeAFlick(float seconds, float way, bool isClick, bool isFlick)
    {
        // In UI units the ways are 20, 40 and 100. Twenty within 0.3 seconds is a click, but in
        // 0.6 it takes too long; 40 is too far for a click and too short for a flick; 100 is a
        // flick.
        Devices.Press(1, here);
        Frame();
        Assert.Equal((TOUCH_STATE.PUSH, false), (GetTouchInfo(0).mState, IsClick(0)));
        for (float time = 0; time < seconds; time += Clock.FrameTime)
        {
            Devices.Move(1, here + new Vector2(way * time / seconds, 0));
            Frame();
        }
        Devices.Release(1, here + new Vector2(way, 0));
        Frame();

        Assert.Equal((isClick, isFlick), (IsClick(0), IsFlick()));
        Assert.True(IsPointMove());
        // Switching input off silences the results of the current frame at once. They last only
        // for that frame, so after the next one they are gone even with input on again.
        SetEnable(false);
        Assert.False(IsClick(0) || IsFlick());
        SetEnable(true);
        Frame();
        Assert.Equal((false, false, TOUCH_STATE.NONE), (IsClick(0), IsFlick(), GetTouchInfo(0).mState));
        Assert.False(IsPointMove());
    }

    [Fact]
    public void APauseOnTheWayRestartsTheTimeOfAFlick()
    {
        Devices.Press(1, here);
        Frame();
        // The finger rests for three seconds before the stroke. Measured from the press it would
        // be far too slow for a flick, so the time must count from the end of the rest.
        for (int i = 0; i < 3 * Clock.StepsPerSecond; i++) Frame();
        Devices.Move(1, here + new Vector2(200, 0));
        Frame();
        Devices.Release(1, here + new Vector2(200, 0));
        Frame();
        Assert.True(IsFlick());
    }

    [Fact]
    public void AFingerThatLeavesThePictureIsLiftedAndPressesAnewWhenItComesBack()
    {
        var states = new List<TOUCH_STATE>();
        Devices.Press(1, here);
        Note();
        // 5 is still inside and moves; -20 is outside and counts as a release; -30 finds nothing;
        // 15 presses anew and 30 moves. The cancelled touch then goes straight to NONE, with no
        // release between.
        foreach (float x in new float[] { 5, -20, -30, 15, 30 })
        {
            Devices.Move(1, new(x, 400));
            Note();
        }
        Devices.Cancel(1);
        Note();

        Assert.Equal(
            [
                TOUCH_STATE.PUSH, TOUCH_STATE.MOVE, TOUCH_STATE.RELEASE, TOUCH_STATE.NONE, TOUCH_STATE.PUSH, TOUCH_STATE.MOVE,
                TOUCH_STATE.NONE,
            ],
            states);

        void Note()
        {
            Frame();
            states.Add(GetTouchInfo(0).mState);
        }
    }

    [Fact]
    public void TwoFingersMeasureAPinch()
    {
        Devices.Press(1, here);
        Devices.Press(2, here + new Vector2(0, 90));
        Frame();
        // The distance is in pixels, 90, and not in UI units, which would make 60.
        Assert.Equal((90, true, 2), (GetPinchDistance(), IsPinchStart(), GetTouchCount()));
        Devices.Release(1, here);
        // A lifted finger still has its release frame, so the count is read one frame later.
        Frame();
        Frame();
        Assert.Equal((0, 1), (GetPinchDistance(), GetTouchCount()));
    }

    private static void Frame()
    {
        Devices.Advance();
        Clock.Advance();
        Update();
    }
}
