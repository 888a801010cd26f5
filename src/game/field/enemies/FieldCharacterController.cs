using static Quorel.DefineField;

namespace Quorel;

/// <summary>
/// Walks a character of the field along a route of hexes and turns it. Where to go, and when, is up to its owner, who asks in
/// every frame whether the next hex is reached.
/// </summary>
public class FieldCharacterController : Component
{
    // Shares of the way from hex to hex in 1/30 s.
    public const float FIELD_CHARACTER_DEFAULT_MOVE_SPEED = 0.2f;
    public const float FIELD_CHARACTER_KUACKA_MOVE_SPEED = 0.05f;
    public const float FIELD_CHARACTER_DEFAULT_ROTATE_SPEED = 0.75f;

    /// <summary>Squared degrees that are left of a turn when it counts as done.</summary>
    private const float TurnedSquared = 10;

    /// <summary>Squared distance at which a hex counts as reached.</summary>
    private const float ReachedSquared = 0.1f;

    private const float StepX = FieldHexManager.HexWidth, StepZ = FieldHexManager.RowDepth;

    public FieldHexManager mHexManager = null!;
    public float mMoveVelocity = FIELD_CHARACTER_DEFAULT_MOVE_SPEED;

    /// <summary>From the hex on which the walk begins to the one on which it ends.</summary>
    public List<int> mListHexRoute = [];

    public int mMoveTargetHexId;

    private bool mIsRotating, mIsMoving;
    private Vector3 mMoveVector, mRotateTargetPosition, mMoveTargetPosition;
    private int mMoveTargetHexIndex;

    public void SetMoveVelocityKuacka(bool is_kuacka) =>
        mMoveVelocity = is_kuacka ? FIELD_CHARACTER_KUACKA_MOVE_SPEED : FIELD_CHARACTER_DEFAULT_MOVE_SPEED;

    public bool IsMoving() => mIsMoving;

    /// <summary>Begins to turn toward a place on the board.</summary>
    public void SetRotating(Vector3 target_position)
    {
        if (Maths.IsNear(Object.LocalPosition, target_position)) return;
        mRotateTargetPosition = target_position;
        mIsRotating = true;
    }

    /// <summary>Begins to turn toward the next hex in a direction.</summary>
    public void SetRotatingForLineDirection(FIELD_DIRECTION direction) => SetRotatingBy(direction switch
    {
        FIELD_DIRECTION.FORWARD_LEFT => new(StepX / 2, 0, -StepZ),
        FIELD_DIRECTION.FORWARD_RIGHT => new(-StepX / 2, 0, -StepZ),
        FIELD_DIRECTION.RIGHT => new(-StepX, 0, 0),
        FIELD_DIRECTION.BACK_RIGHT => new(-StepX / 2, 0, StepZ),
        FIELD_DIRECTION.BACK_LEFT => new(StepX / 2, 0, StepZ),
        FIELD_DIRECTION.LEFT => new(StepX, 0, 0),
        _ => Vector3.Zero,
    }, "向きの指定が不正です.");

    /// <summary>Begins to turn toward the middle of a cone.</summary>
    public void SetRotatingForConeSkill(FIELD_CONE_DIRECTION cone_direction) => SetRotatingBy(cone_direction switch
    {
        FIELD_CONE_DIRECTION.FORWARD => new(0, 0, -1),
        FIELD_CONE_DIRECTION.RIGHT => new(-StepX * 2, 0, StepZ),
        FIELD_CONE_DIRECTION.LEFT => new(StepX * 2, 0, StepZ),
        _ => Vector3.Zero,
    }, "扇形の向きの指定が不正です.");

    /// <summary>Aims the next steps at a hex; the character keeps its height above the board.</summary>
    public void SetMoveTargetHex(int target_hex_id)
    {
        mMoveTargetHexId = target_hex_id;
        mMoveTargetPosition = mHexManager.GetHexPosition(target_hex_id) + new Vector3(0, Object.LocalPosition.Y, 0);
        mMoveVector = mMoveTargetPosition - Object.LocalPosition;
    }

    /// <summary>Begins to walk the route, which leads over two hexes at least.</summary>
    public void StartMoving()
    {
        mIsMoving = true;
        mMoveTargetHexIndex = 1;
        SetMoveTargetHex(mListHexRoute[1]);
    }

    /// <summary>Whether the character stands on the hex at which it aims; it is then placed exactly there.</summary>
    public bool TryReachTargetPosition()
    {
        var rest = mMoveTargetPosition - Object.LocalPosition;
        // Whoever has run past the hex in the last frame has it behind.
        if (rest.LengthSquared() > ReachedSquared && Vector3.Dot(rest, mMoveVector) > 0) return false;
        Object.LocalPosition = mMoveTargetPosition;
        return true;
    }

    public void StartMoveToNextHex()
    {
        if (IsMoveCompleted())
        {
            SystemLog.OutputLogError("目的地を通り過ぎようとしています.");
            return;
        }
        SetMoveTargetHex(mListHexRoute[++mMoveTargetHexIndex]);
    }

    /// <summary>Whether the character aims at the last hex of its route.</summary>
    public bool IsMoveCompleted() => mMoveTargetHexIndex + 1 >= mListHexRoute.Count;

    public void StopMoving()
    {
        mIsMoving = false;
        Object.LocalPosition = mMoveTargetPosition;
        mMoveVector = Vector3.Zero;
    }

    protected override void OnStep()
    {
        if (mIsRotating) mIsRotating = TurnToward(mRotateTargetPosition) >= TurnedSquared;
        if (!mIsMoving) return;
        TurnToward(mMoveTargetPosition);
        Object.LocalPosition += mMoveVector * (mMoveVelocity * Clock.FrameTime * Clock.StepsPerSecond);
    }

    private void SetRotatingBy(Vector3 offset, string complaint)
    {
        if (offset == Vector3.Zero)
        {
            SystemLog.OutputLogError(complaint);
            return;
        }
        mRotateTargetPosition = Object.LocalPosition + offset;
        mIsRotating = true;
    }

    /// <returns>The squared degrees that are left.</returns>
    private float TurnToward(Vector3 target)
    {
        var direction = target - Object.LocalPosition;
        if (Maths.IsNear(direction, Vector3.Zero)) return 0;
        var wanted = Angles.Looking(direction, Vector3.UnitY);
        float share = Clock.FrameTime * FIELD_CHARACTER_DEFAULT_ROTATE_SPEED * Clock.StepsPerSecond;
        Object.LocalRotation = Maths.Slerp(Object.LocalRotation, wanted, share);
        Vector3 to = Angles.Of(wanted), at = Object.LocalAngles;
        return new Vector3(Angles.Difference(at.X, to.X), Angles.Difference(at.Y, to.Y), Angles.Difference(at.Z, to.Z))
            .LengthSquared();
    }
}
