namespace Quorel;

/// <content>What lies under the camera's view, and the ways over the town, where a rail says how steeply it looks.</content>
public sealed partial class EventCameraController
{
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
