namespace Quorel;

/// <summary>Base of the cameras that one finger moves and two fingers zoom.</summary>
public abstract class CameraController : Component
{
    /// <summary>Pixels that a finger must leave its first place by before it drags.</summary>
    protected const float DragThreshold = 30;

    public float mPositionLimitLeft, mPositionLimitRight, mPositionLimitForward, mPositionLimitBack;
    public Vector2 mPreTouchPosition;
    public float mPreTouchDistance;
    public bool mIsPinch;
    public bool mIsDragging;

    public virtual void ProcessCameraZoom() { }

    public virtual void ProcessCameraMove() { }

    /// <summary>Shares this frame's touches out to zooming and moving.</summary>
    public void CameraControlBase()
    {
        if (InputManager.GetTouchCount() == 2) ProcessCameraZoom();
        else if (mIsPinch) mIsPinch = InputManager.GetTouchCount() > 0;
        else if (InputManager.GetMoveDistance(0) > DragThreshold) ProcessCameraMove();
        else mIsDragging = false;
    }

    /// <summary>The point of the ground that is seen at a place of the screen.</summary>
    public Vector3 GetGroundPosition(Vector2 position) =>
        Camera.Main is { } camera ? GetGroundPosition(camera, position) : Object.Position;

    /// <inheritdoc cref="GetGroundPosition(Vector2)"/>
    public static Vector3 GetGroundPosition(Camera camera, Vector2 position)
    {
        var ray = camera.RayThrough(position);
        // A level line of sight never meets the ground.
        if (ray.Direction.Y == 0) return ray.Origin with { Y = 0 };
        return (ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y)) with { Y = 0 };
    }

    /// <summary>Where the camera must stand so that the ground stays under the finger.</summary>
    public Vector3 GetCameraMovePosition()
    {
        var before = GetGroundPosition(mPreTouchPosition);
        mPreTouchPosition = InputManager.GetTouchPos(0);
        return Object.LocalPosition - (GetGroundPosition(mPreTouchPosition) - before);
    }
}
