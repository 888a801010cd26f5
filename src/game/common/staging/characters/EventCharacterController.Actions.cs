/*
 * Starts and advances the actions that only characters know. After an action's delay, RunActions
 * calls StartAction once, which stores what the action needs in fields and names the step to run;
 * Progress then advances that step each frame until it returns true. The fields hold one action's
 * state at a time, which suffices because actions run one after the other. Action types and steps
 * not handled here go on to the base class.
 */
namespace Quorel;

/// <content>What scripts tell characters to do besides what every actor can.</content>
public sealed partial class EventCharacterController
{
    private Vector3 mStartRotate, mTargetRotate;
    /// <summary>
    /// The base class keeps a private mRotateSpeed of its own for Turn; this one serves ROTATE_XYZ.
    /// </summary>
    private float mRotateSpeed, mRotateDuration, mRotateTime;
    private float mStartSize, mTargetSize, mFadeDuration, mFadeTime;

    /// <summary>
    /// Who fades shrinks to his feet, since a figure that can be seen through shows its seams. Who is gone may be shown again.
    /// </summary>
    private float Size
    {
        get => mSkeleton is { IsActive: true } ? mSkeleton.LocalScale.Y : 0;
        // At 0 the skeleton is switched off and its scale set back to 1, so the getter must check
        // IsActive to report 0, from which a later fade in can start.
        set
        {
            SetActive(value > 0);
            if (mSkeleton is not null) mSkeleton.LocalScale = new(value > 0 ? value : 1);
        }
    }

    public override void AddAction(ActionData action_data)
    {
        // Loading begins when the action is queued, not when its turn comes.
        if (action_data.actionId >= 0) AddDictionaryAction(action_data.actionId);
        base.AddAction(action_data);
    }

    protected override ACTION_STEP StartAction(in ActionData action)
    {
        switch (action.type)
        {
            case ActionData.TYPE.MOVE_TO_CHARA:
                if (mFindOther(action.targetCharaIndex) is not { } goal) return ACTION_STEP.END;
                // Walks the given distance toward where the other stands now: with 2, two units
                // along the line, wherever he goes afterwards.
                return Move(action, Place + Maths.Normalize(goal.Place - Place) * action.distance);

            case ActionData.TYPE.MOVE_CHARACTER_DISTANCE:
                return Move(action, Place + Object.Forward * action.distance);

            case ActionData.TYPE.MOVE_CIRCLE:
                PlayAction(action.actionId);
                return StartCircle(action);

            case ActionData.TYPE.PLAY_MOTION:
                PlayAction(action.actionId);
                // Ends at once, so the next action doesn't wait for the motion to finish.
                return ACTION_STEP.END;

            case ActionData.TYPE.TURN_TO_CHARA:
                if (mFindOther(action.targetCharaIndex) is not { } other) return ACTION_STEP.END;
                return Turn(HeadingTo(Place, other.Object.Position), action.speed, action.rotDir);

            case ActionData.TYPE.ROTATE_XYZ:
                return Tilt(action, ACTION_STEP.ROTATE_XYZ);

            case ActionData.TYPE.ROTATE_XYZ_ATTIME:
                return Tilt(action, ACTION_STEP.ROTATE_XYZ_ATTIME);

            case ActionData.TYPE.FADE_CHARACTER:
                mStartSize = Size;
                mTargetSize = action.direction;
                mFadeDuration = action.speed;
                mFadeTime = 0;
                return ACTION_STEP.FADE;

            default:
                return base.StartAction(action);
        }
    }

    protected override ACTION_STEP Move(in ActionData action, Vector3 target)
    {
        PlayAction(action.actionId);
        return base.Move(action, target);
    }

    protected override bool Progress(ACTION_STEP step)
    {
        switch (step)
        {
            case ACTION_STEP.CIRCLE:
                return Circle();

            case ACTION_STEP.ROTATE_XYZ:
                // mStartRotate holds the present angles here. Each axis moves at the full speed,
                // so they may arrive at different times; less than one degree in total counts as
                // there.
                mStartRotate = new(
                    Maths.MoveTowards(mStartRotate.X, mTargetRotate.X, mRotateSpeed * Clock.FrameTime),
                    Maths.MoveTowards(mStartRotate.Y, mTargetRotate.Y, mRotateSpeed * Clock.FrameTime),
                    Maths.MoveTowards(mStartRotate.Z, mTargetRotate.Z, mRotateSpeed * Clock.FrameTime));
                Object.LocalAngles = mStartRotate;
                return Vector3.DistanceSquared(mStartRotate, mTargetRotate) < 1;

            case ACTION_STEP.ROTATE_XYZ_ATTIME:
                mRotateTime += Clock.FrameTime;
                Object.LocalAngles = Maths.Lerp(mStartRotate, mTargetRotate, Part(mRotateTime, mRotateDuration));
                return mRotateTime >= mRotateDuration;

            case ACTION_STEP.FADE:
                mFadeTime += Clock.FrameTime;
                Size = Maths.Lerp(mStartSize, mTargetSize, Part(mFadeTime, mFadeDuration));
                return mFadeTime >= mFadeDuration;

            default:
                // The base takes whatever isn't MOVE for a turn, so a new step needs its own case
                // above.
                return base.Progress(step);
        }
    }

    private ACTION_STEP Tilt(in ActionData action, ACTION_STEP step)
    {
        mStartRotate = Object.LocalAngles;
        var way = action.targetrotate - mStartRotate;
        // Each axis goes the shorter way: from 350 to 10, way is -340, which becomes 20, and the
        // target is 370.
        mTargetRotate = mStartRotate
            + new Vector3(Angles.Difference(0, way.X), Angles.Difference(0, way.Y), Angles.Difference(0, way.Z));
        mRotateSpeed = Pace(action.speed);
        mRotateDuration = action.direction;
        mRotateTime = 0;
        return step;
    }

    /// <summary>
    /// Without a duration the whole change happens in the first frame, and nothing is divided by
    /// zero.
    /// </summary>
    private static float Part(float time, float duration) => duration > 0 ? time / duration : 1;
}
