/*
 * Moves a finger round a circle and checks when DrumTurning reports a start. Turn reads the
 * strokes, and Step shifts the finger and hands the drum the point it has reached. Finger and drum
 * keep their state within a test, so a second Turn goes on from where the first ended.
 */
using static Quorel.InputManager;

namespace Quorel.Tests.Game;

/// <summary>Which strokes set the lottery's drum going.</summary>
public sealed class DrumTurningTests
{
    private readonly DrumTurning drum = new();
    private int finger;

    /// <param name="strokes">Degrees with the clock; "|" lifts the finger and puts it down again.</param>
    [Theory]
    [InlineData("355", false)]
    [InlineData("365", true)]
    [InlineData("170 | 195", true)]
    [InlineData("270 | 110", false)]
    [InlineData("270 | 455", true)]
    [InlineData("100 -20 295", true)]
    [InlineData("300 -20 100", false)]
    [InlineData("300 -20 450", true)]
    [InlineData("-800", false)]
    public void ItRunsAfterAStrokeThatBeganInTheFirstHalf(string strokes, bool isStarted) => Assert.Equal(isStarted, Turn(strokes));

    [Fact]
    public void ItFollowsBothWaysAndSinksBack()
    {
        Turn("-40");
        // Forty degrees back from 0 is read as 320, and the 60 forward that follow end at 20.
        Assert.Equal((320, false), (MathF.Round(drum.Angle), drum.IsRolling));
        Turn("60");
        Assert.Equal((20, true), (MathF.Round(drum.Angle), drum.IsRolling));
        Step(TOUCH_STATE.STAY);
        Assert.False(drum.IsRolling);

        Step(TOUCH_STATE.RELEASE);
        for (int frame = 0; frame < 30; frame++) Step(TOUCH_STATE.NONE);
        // The drum comes to rest at 5 degrees, not at 0.
        Assert.Equal(5, drum.Angle, 0.01f);
    }

    /// <summary>
    /// "170 | 195" starts the drum because its second touch begins at 170 and passes the top at
    /// 360. "270 | 110" passes it too, but that touch began beyond 180.
    /// </summary>
    private bool Turn(string strokes)
    {
        bool isStarted = Step(TOUCH_STATE.PUSH);
        foreach (string stroke in strokes.Split(' '))
        {
            // The single | runs both steps whatever the first returns. A stroke must be a multiple
            // of 5, or the finger never meets its goal and the loop doesn't end.
            if (stroke == "|") isStarted |= Step(TOUCH_STATE.RELEASE) | Step(TOUCH_STATE.PUSH);
            else for (int goal = finger + int.Parse(stroke); finger != goal;) isStarted |= Step(TOUCH_STATE.MOVE, goal > finger ? 5 : -5);
        }
        return isStarted;
    }

    /// <summary>
    /// Sine points right and cosine up, so 0 degrees is the top and growing degrees go with the
    /// clock.
    /// </summary>
    private bool Step(TOUCH_STATE state, int degrees = 0)
    {
        var (right, up) = float.SinCos(float.DegreesToRadians(finger += degrees));
        return drum.Step(state, new Vector2(right, up) * 200);
    }
}
