namespace Quorel;

/// <summary>
/// Something that scripts send about: it does what it was told, one thing after the other, each after a delay of its own. Here
/// is what characters and effects have in common, walking and turning.
/// </summary>
public abstract partial class EventActor : Component
{
    private readonly Queue<ActionData> mQueueActionData = [];
    private ACTION_STEP mActionStep;
    private float mActionWait;
    private Vector3 mTargetPosition;
    private float mMoveSpeed, mRotateSpeed;
    private float mCurrentDirection, mTargetDirection;

    /// <summary>What is being done of the first action.</summary>
    protected enum ACTION_STEP
    {
        /// <summary>Before its delay begins, what it needs must be there.</summary>
        LOAD,

        WAIT,
        MOVE,
        CIRCLE,
        ROTATE,
        ROTATE_XYZ,
        ROTATE_XYZ_ATTIME,
        FADE,
        END,
    }

    /// <summary>Where it stands in the world.</summary>
    protected abstract Vector3 Place { get; set; }

    protected virtual bool IsLoaded => true;

    public virtual void AddAction(ActionData action_data)
    {
        if (mQueueActionData.Count == 0) mActionStep = ACTION_STEP.LOAD;
        mQueueActionData.Enqueue(action_data);
    }

    /// <summary>Ends the present action where it is; the next one follows.</summary>
    public void SkipAction()
    {
        if (mQueueActionData.Count > 0) mActionStep = ACTION_STEP.END;
    }

    /// <summary>Forgets everything that was still to do, and what is being done.</summary>
    public void ClearAction() => mQueueActionData.Clear();

    /// <summary>How many actions there are to do, the present one included.</summary>
    public int GetActionCount() => mQueueActionData.Count;

    /// <summary>Does a frame's share of what is to do.</summary>
    protected void RunActions()
    {
        while (mQueueActionData.TryPeek(out var action))
        {
            switch (mActionStep)
            {
                case ACTION_STEP.LOAD:
                    if (!IsLoaded) return;
                    mActionWait = 0;
                    mActionStep = ACTION_STEP.WAIT;
                    return;

                case ACTION_STEP.WAIT:
                    mActionWait += Clock.FrameTime;
                    if (mActionWait < action.delay) return;
                    mActionStep = StartAction(action);
                    break;

                case ACTION_STEP.END:
                    mQueueActionData.Dequeue();
                    mActionStep = ACTION_STEP.LOAD;
                    return;

                default:
                    if (!Progress(mActionStep)) return;
                    mActionStep = ACTION_STEP.END;
                    break;
            }
        }
    }

    /// <returns>What has to be done for it; END if nothing.</returns>
    protected virtual ACTION_STEP StartAction(in ActionData action) => action.type switch
    {
        ActionData.TYPE.MOVE_LOCATION => Move(action, action.targetposition),
        ActionData.TYPE.MOVE_RELATIVE => Move(action, Place + action.targetposition),
        ActionData.TYPE.MOVE_DIRECTION => Move(action, Place + Along(action.direction) * action.distance),
        ActionData.TYPE.MOVE_ORIENTATION =>
            Move(action, Place + Along(Object.LocalAngles.Y + action.direction) * action.distance),
        ActionData.TYPE.TURN_ANGLE => Turn(action.direction, action.speed, 0),
        ActionData.TYPE.TURN_DIRECTION => Turn(action.direction, action.speed, action.rotDir),
        _ => ACTION_STEP.END,
    };

    /// <returns>Whether the step is done.</returns>
    protected virtual bool Progress(ACTION_STEP step)
    {
        if (step == ACTION_STEP.MOVE)
        {
            Place = Maths.MoveTowards(Place, mTargetPosition, mMoveSpeed * Clock.FrameTime);
            return Maths.IsNear(Place, mTargetPosition);
        }
        mCurrentDirection = Maths.MoveTowards(mCurrentDirection, mTargetDirection, mRotateSpeed * Clock.FrameTime);
        Object.WorldAngles = new(0, mCurrentDirection, 0);
        return mCurrentDirection == mTargetDirection;
    }

    protected virtual ACTION_STEP Move(in ActionData action, Vector3 target)
    {
        mTargetPosition = target;
        mMoveSpeed = Pace(action.speed);
        return ACTION_STEP.MOVE;
    }

    /// <param name="sense">
    /// 0 turns the shorter way, 1 from +z toward +x, 2 the other way round, 3 by the angle instead of to it; any other number
    /// goes from the present angle's number straight to the given one.
    /// </param>
    protected ACTION_STEP Turn(float direction, float speed, int sense)
    {
        mCurrentDirection = Object.LocalAngles.Y;
        float way = Angles.Difference(mCurrentDirection, direction);
        mTargetDirection = sense switch
        {
            0 => mCurrentDirection + way,
            1 => mCurrentDirection + (way < 0 ? way + 360 : way),
            2 => mCurrentDirection + (way > 0 ? way - 360 : way),
            3 => mCurrentDirection + direction,
            _ => direction,
        };
        mRotateSpeed = Pace(speed);
        return ACTION_STEP.ROTATE;
    }

    /// <summary>Whoever is given no speed is there at once, instead of never.</summary>
    protected static float Pace(float speed) => speed > 0 ? speed : float.MaxValue;

    /// <summary>The heading from one place to another, 0 toward +z and 90 toward +x.</summary>
    internal static float HeadingTo(Vector3 from, Vector3 to)
    {
        var way = Maths.Normalize(to - from);
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }

    private static Vector3 Along(float heading)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(heading));
        return new(sin, 0, cos);
    }
}
