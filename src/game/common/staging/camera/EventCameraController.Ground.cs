namespace Quorel;

/// <content>What lies under the camera's view, and the ways over the town, where a rail says how steeply it looks.</content>
public sealed partial class EventCameraController
{
    /// <summary>A place high over the town, from which its ground is measured.</summary>
    private static readonly Vector3 overTown = new(0, 19, 54);

    private readonly CameraRail mRail = new();

    public SceneObject? GetGroundTransform() => mTransformGround;

    /// <summary>Takes the town's ground with the rail on it.</summary>
    public void SetGroundTransform(SceneObject ground_transform)
    {
        mTransformGround = ground_transform;
        mRail.Lay(ground_transform);
    }

    /// <summary>The point of the ground that is seen at a point of the screen.</summary>
    public Vector3 GetGroundPosition(Vector2 position) =>
        Camera.Main is { } camera ? CameraController.GetGroundPosition(camera, position) : mLookAtPosition;

    /// <summary>The point of the ground that is seen where a point of the world is seen.</summary>
    public Vector3 GetTargetGroundPosition(Vector3 pos)
    {
        if (!mCamera.Exists()) return pos with { Y = 0 };
        var seen = mCamera.WorldToScreen(pos);
        return GetGroundPosition(new(seen.X, seen.Y));
    }

    /// <summary>From now on looks at the ground in the middle of the screen.</summary>
    public void SetGroundPos() => mLookAtPosition = MiddleOfView();

    /// <summary>Where the camera must stand to see a point of the ground in the middle, looking as it does now.</summary>
    public Vector3 GetPositionAfterMove(Vector3 target) => target + mLocalPosition - MiddleOfView();

    /// <summary>Where the camera of the world's map must stand to see a point in the middle, as high and as steep as it is now.</summary>
    public Vector3 GetPositionWorldMapCameraAfterMove(Vector3 target_pos)
    {
        float height = GetPosition().Y;
        return new(target_pos.X, height, target_pos.Z + (height - target_pos.Y) / MathF.Tan(float.DegreesToRadians(GetRotation().X)));
    }

    /// <summary>A place over a point of the ground, as far off as one high over the town is from the ground that it hides.</summary>
    public Vector3 GetPositionMyTownMoveAfterMove(Vector3 target) => target + overTown - GetTargetGroundPosition(overTown);

    /// <summary>Moves over the town until a point of the ground is seen in the middle.</summary>
    public void MyTownMove(Vector3 target, float duration, CURVE curve)
    {
        SetGroundPos();
        var angles = GetRotation();
        var rail_angles = mRail.AnglesAt(mLocalPosition - (mLookAtPosition - target));
        float distance = Vector3.Distance(mLookAtPosition, mLocalPosition);
        var forward = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(rail_angles));
        mMyTownMove = new(mLocalPosition, target - forward * distance, duration, curve);
        mMyTownTurn = new(angles, rail_angles, duration, curve);
    }

    private Vector3 MiddleOfView() => GetGroundPosition(new(Screen.Width / 2, Screen.Height / 2));
}
