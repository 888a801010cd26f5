using static Quorel.CTownData;

namespace Quorel;

/// <summary>
/// The camera of the town: one finger draws it over the ground, it glides to rest, and takes height and turn from the
/// guide lines between the camera anchors of three areas.
/// </summary>
public sealed class MyTownCameraController : AreaCameraController
{
    private const float CAMERA_SPEED_ATTENUATION = 0.6f;
    private const float FieldOfView = 11;

    private static readonly Vector3 initialPosition = new(0, 9, 23), initialRotation = new(20, 180, 0);

    private readonly List<LINE> mListLine = [];
    private SceneObject mGroundTransform = null!;
    private Vector3 mPreMoveVector;

    /// <summary>A guide line from one camera anchor to another.</summary>
    public readonly record struct LINE(SceneObject start, SceneObject end);

    public void Initialize(SceneObject ground_transform)
    {
        mCamera = Get<Camera>()!;
        mCamera.FieldOfView = FieldOfView;
        mGroundTransform = ground_transform;
        Object.LocalPosition = initialPosition;
        Object.LocalAngles = initialRotation;

        // The camera looks toward -z, so the smaller x lies on its right.
        var carpenter = PlaceOf(TOWN_AREA.CARPENTER);
        mPositionLimitRight = carpenter.X;
        mPositionLimitForward = carpenter.Z;
        mPositionLimitLeft = PlaceOf(TOWN_AREA.FURNITURE).X;
        mPositionLimitBack = PlaceOf(TOWN_AREA.PARK).Z;

        mListLine.Clear();
        AddLine(TOWN_AREA.HOME, TOWN_AREA.HOUSE_C);
        AddLine(TOWN_AREA.HOUSE_C, TOWN_AREA.PARK);
    }

    public override void ProcessCameraMove()
    {
        // The lifted finger rests where it was; the glide must not end with it.
        bool isHeld = InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE;
        // The town has no zoom, and the fingers that the wheel spreads are no drag.
        if (isHeld && Input.Touches is not [{ IsWheel: true }, ..] && InputManager.GetMoveDistance(0) > DragThreshold)
        {
            if (mIsDragging)
            {
                mPreMoveVector = MoveTo(GetCameraMovePosition());
            }
            else
            {
                mPreTouchPosition = InputManager.GetTouchPos(0);
                mIsDragging = true;
            }
            return;
        }
        mIsDragging = false;
        mPreMoveVector *= CAMERA_SPEED_ATTENUATION;
        MoveTo(Object.LocalPosition + mPreMoveVector);
    }

    /// <summary>The town stands still while something is placed in it.</summary>
    public override void TouchPosMove() { }

    /// <summary>Finds what the guide lines say about a place: height and turn of the camera above it.</summary>
    /// <param name="target_position">Takes over the height.</param>
    /// <param name="length">Distance over the ground to the nearest line.</param>
    public void GetNearestPoint(
        ref Vector3 target_position, out Vector3 nearest_position, out Vector3 nearest_rotation, out float length)
    {
        nearest_position = target_position;
        nearest_rotation = Vector3.Zero;
        float best = float.MaxValue;
        LINE? nearest = null;
        foreach (var line in mListLine)
        {
            var point = PointOn(line, target_position);
            float distance = OverGround(point, target_position);
            if (distance >= best) continue;
            best = distance;
            nearest_position = point;
            nearest = line;
        }
        length = best;
        if (nearest is not var (start, end))
        {
            // Without a line the camera keeps what it has.
            nearest_rotation = Object.LocalAngles;
            return;
        }
        float toStart = OverGround(nearest_position, start.Position), toEnd = OverGround(nearest_position, end.Position);
        float share = toStart + toEnd > 0 ? toStart / (toStart + toEnd) : 0;
        nearest_rotation = Vector3.Lerp(start.WorldAngles, end.WorldAngles, share);
        nearest_position = Vector3.Lerp(start.Position, end.Position, share);
        target_position.Y = nearest_position.Y;
    }

    /// <returns>The way that the camera went.</returns>
    private Vector3 MoveTo(Vector3 target)
    {
        GetNearestPoint(ref target, out _, out var rotation, out _);
        target.X = MathF.Min(MathF.Max(target.X, mPositionLimitRight), mPositionLimitLeft);
        target.Z = MathF.Min(MathF.Max(target.Z, mPositionLimitForward), mPositionLimitBack);
        var way = target - Object.LocalPosition;
        // A camera at rest leaves everything that follows it at rest, too.
        if (way == Vector3.Zero && Vector3.DistanceSquared(rotation, Object.LocalAngles) < 1e-6f) return way;
        Object.LocalPosition = target;
        Object.LocalAngles = rotation;
        return way;
    }

    private static Vector3 PointOn(LINE line, Vector3 target)
    {
        Vector3 start = line.start.Position, way = line.end.Position - start;
        float whole = way.X * way.X + way.Z * way.Z;
        float share = whole > 0 ? ((target.X - start.X) * way.X + (target.Z - start.Z) * way.Z) / whole : 0;
        return share switch
        {
            <= 0 => start,
            >= 1 => start + way,
            _ => new(start.X + way.X * share, target.Y, start.Z + way.Z * share),
        };
    }

    private static float OverGround(Vector3 a, Vector3 b) => Vector2.Distance(new(a.X, a.Z), new(b.X, b.Z));

    private void AddLine(TOWN_AREA from, TOWN_AREA to)
    {
        if (AnchorOf(from) is { } start && AnchorOf(to) is { } end) mListLine.Add(new(start, end));
    }

    private Vector3 PlaceOf(TOWN_AREA area)
    {
        if (AnchorOf(area) is { } anchor) return anchor.Position;
        SystemLog.OutputLogError($"The town's ground has no camera anchor for {area}; the camera can't be moved there.");
        return initialPosition;
    }

    private SceneObject? AnchorOf(TOWN_AREA area) => TownAreas.FindCameraAnchor(mGroundTransform, CTownData.GetData((int)area));
}
