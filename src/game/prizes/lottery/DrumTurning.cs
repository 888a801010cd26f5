using static Quorel.InputManager;

namespace Quorel;

/// <summary>
/// How a finger turns the lottery's drum. The drum follows it both ways, and sinks back when it is let go. It runs by itself
/// once it has been carried through to the end of its round in one clockwise stroke that began in the first half; one
/// that began later has to go round once more.
/// </summary>
public sealed class DrumTurning
{
    /// <summary>Degrees by which the drum sinks back in a frame.</summary>
    private const float BackTurn = 0.5f;

    /// <summary>Seen from the middle; none while no finger holds the drum.</summary>
    private Vector2? mTouchPreVectol;

    /// <summary>Degrees that the present stroke has reached, counted from the drum's rest.</summary>
    private float mAddDot;

    private bool mIsLeftTurn, mIsCanLottery;

    /// <summary>Degrees with the clock, 0 to 360.</summary>
    public float Angle { get; private set; }

    /// <summary>Whether the drum is going the right way round.</summary>
    public bool IsRolling { get; private set; }

    /// <summary>One frame.</summary>
    /// <param name="finger">From the middle of the drum, y up.</param>
    /// <returns>Whether the turn is complete.</returns>
    public bool Step(TOUCH_STATE state, Vector2 finger)
    {
        if (state is TOUCH_STATE.NONE or TOUCH_STATE.RELEASE or TOUCH_STATE.CANCEL)
        {
            LetGo();
            if (state == TOUCH_STATE.NONE && Angle >= BackTurn) Angle -= BackTurn;
        }
        // A finger may have come down before the machine was ready.
        else if (state == TOUCH_STATE.PUSH || mTouchPreVectol is not { } before) Grip(finger);
        else if (state == TOUCH_STATE.MOVE) Move(before, finger);
        else IsRolling = false;

        if (mAddDot <= 360) return false;
        mAddDot %= 360;
        if (mIsCanLottery) return true;
        mIsCanLottery = true;
        return false;
    }

    public void LetGo()
    {
        mTouchPreVectol = null;
        mIsCanLottery = IsRolling = false;
    }

    private void Grip(Vector2 finger)
    {
        mTouchPreVectol = finger;
        mIsLeftTurn = false;
        mAddDot = Angle;
        if (Angle < 180) mIsCanLottery = true;
    }

    private void Move(Vector2 before, Vector2 finger)
    {
        float clockwise = float.RadiansToDegrees(MathF.Atan2(before.Y * finger.X - before.X * finger.Y, Vector2.Dot(before, finger)));
        mTouchPreVectol = finger;
        if (clockwise == 0) return;
        IsRolling = clockwise > 0;
        if (IsRolling && mIsLeftTurn)
        {
            Grip(finger);
            return;
        }
        Angle = Angles.Repeat(Angle + clockwise, 360);
        if (IsRolling) mAddDot += clockwise;
        else (mIsLeftTurn, mIsCanLottery) = (true, false);
    }
}
