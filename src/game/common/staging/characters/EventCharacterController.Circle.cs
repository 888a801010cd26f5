namespace Quorel;

/// <content>Walking round a point, so far, or until somebody says where to stop.</content>
public sealed partial class EventCharacterController
{
    private Vector3 mCircleCentre;
    private float mCircleSpeed, mCircleCharacterAddRotation;

    /// <summary>Angle to walk; 1 and -1 stand for without an end, that way or the other.</summary>
    private float mCircleEndDirection;

    /// <summary>Angle walked so far, and the place on the circle, counted from the start.</summary>
    private float mCircleCurrentDirection, mCircleStartDirection;

    /// <summary>Where on the circle to stop; none as long as nobody has asked for it.</summary>
    private float? mCircleEndAddDirection;

    /// <summary>The start has been passed since somebody asked to stop.</summary>
    private bool mIsCircleCheckStartCurrent;

    private bool IsEndless => mCircleEndDirection is 1 or -1;

    /// <summary>Lets a walk round a point end at an angle from its start, when that has been passed once more.</summary>
    public void EndMoveCircle(float direction) => mCircleEndAddDirection = direction < 0 ? direction + 360 : direction;

    private ACTION_STEP StartCircle(in ActionData action)
    {
        mCircleEndAddDirection = null;
        mIsCircleCheckStartCurrent = false;
        mCircleStartDirection = mCircleCurrentDirection = 0;
        mCircleCentre = action.targetposition;
        mCircleEndDirection = action.direction;
        mCircleCharacterAddRotation = action.orientation;
        mCircleSpeed = action.direction < 0 ? -action.speed : action.speed;
        if (action.speed > 0) return ACTION_STEP.CIRCLE;
        // Without a speed the end is reached at once, if there is one.
        if (!IsEndless) GoRound(mCircleEndDirection);
        return ACTION_STEP.END;
    }

    private bool Circle()
    {
        float step = mCircleSpeed * Clock.FrameTime;
        mCircleCurrentDirection += step;
        float place = mCircleStartDirection + step;
        mCircleStartDirection = Angles.Repeat(place, 360);
        if (place is < 0 or >= 360 && mCircleEndAddDirection is not null) mIsCircleCheckStartCurrent = true;

        var before = Place;
        GoRound(step);
        Object.Forward = Place - before;
        Object.LocalAngles += new Vector3(0, mCircleCharacterAddRotation, 0);

        if (mCircleEndAddDirection is not { } end)
        {
            if (IsEndless || MathF.Abs(mCircleCurrentDirection) < MathF.Abs(mCircleEndDirection)) return false;
            GoRound(mCircleEndDirection - mCircleCurrentDirection);
            return true;
        }
        if (!mIsCircleCheckStartCurrent) return false;
        // An end so near to the start would be missed between two frames.
        bool isThere = mCircleSpeed > 0
            ? end > 350 || mCircleStartDirection >= end
            : end < 10 || mCircleStartDirection <= end;
        if (isThere) GoRound(end - mCircleStartDirection);
        return isThere;
    }

    private void GoRound(float degrees)
    {
        Object.Position = Place;
        Object.RotateAround(mCircleCentre, Vector3.UnitY, degrees);
        Place = Object.Position;
    }
}
