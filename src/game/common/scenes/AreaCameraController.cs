namespace Quorel;

/// <summary>
/// The camera of home, town and world map: it looks down without perspective, is drawn over an area by one finger and zoomed
/// by two.
/// </summary>
public abstract class AreaCameraController : CameraController
{
    /// <summary>Whether the player may move the camera; other work with touches switches it off meanwhile.</summary>
    public bool mIsCameraMoveMode = true;
    public Camera mCamera = null!;
    public float mOrthoSizeMin, mOrthoSizeMax;

    /// <summary>Middle of the area in which the camera's object moves, and how far it may go; zooming in widens that.</summary>
    public Vector3 mPositionCenter;
    public float mPositionLimitX, mPositionLimitZ;

    public void SetCameraMoveMode(bool b)
    {
        mIsCameraMoveMode = b;
        mIsDragging = false;
    }

    public override void ProcessCameraMove()
    {
        if (InputManager.GetTouchCount() == 2)
        {
            Zoom();
        }
        else if (mIsPinch)
        {
            mIsPinch = InputManager.GetTouchCount() > 0;
        }
        else if (InputManager.GetMoveDistance(0) <= DragThreshold)
        {
            mIsDragging = false;
        }
        else if (!mIsDragging)
        {
            mPreTouchPosition = InputManager.GetTouchPos(0);
            mIsDragging = true;
        }
        else
        {
            Object.LocalPosition = Limit(GetCameraMovePosition());
        }
    }

    /// <summary>Pushes the camera on while the pointer is near the edge of the screen, as when an object is held there.</summary>
    public virtual void TouchPosMove()
    {
        float x = Nudge(Input.Pointer.X / Screen.Width), z = Nudge(Input.Pointer.Y / Screen.Height);
        Object.LocalPosition = Limit(Object.LocalPosition + new Vector3(x, 0, z));
    }

    protected override void OnStep()
    {
        if (UIManager.TryPreventRaycastUiDown()) mIsDragging = false;
        else if (mIsCameraMoveMode) ProcessCameraMove();
    }

    private void Zoom()
    {
        float distance = InputManager.GetPinchDistance();
        if (InputManager.IsPinchStart())
        {
            mPreTouchDistance = distance;
            mIsPinch = true;
        }
        float change = distance - mPreTouchDistance;
        mPreTouchDistance = distance;
        // Less is a trembling hand, more is a finger that has changed places.
        if (MathF.Abs(change) is <= 0.001f * Screen.Width or >= 0.1f * Screen.Width) return;
        float before = mCamera.OrthographicSize;
        mCamera.OrthographicSize = Math.Clamp(before - 0.005f * change, mOrthoSizeMin, mOrthoSizeMax);
        float gained = before - mCamera.OrthographicSize;
        mPositionLimitX += gained * DefineCommon.DEFAULT_SCREEN_ASPECT;
        mPositionLimitZ += gained * 2;
        Object.LocalPosition = Limit(Object.LocalPosition);
    }

    /// <summary>Step toward an edge for a place between 0 and 1: nothing in the middle half, more the nearer the edge.</summary>
    private static float Nudge(float place)
    {
        float toMiddle = Math.Clamp(0.5f - place, -0.48f, 0.48f);
        return MathF.Abs(toMiddle) < 0.25f ? 0 : Math.Clamp(MathF.Tan(toMiddle * MathF.PI) * 0.02f, -1, 1);
    }

    private Vector3 Limit(Vector3 position)
    {
        // Far out, zooming may have left no room at all.
        Vector3 room = Vector3.Max(new(mPositionLimitX, 0, mPositionLimitZ), Vector3.Zero);
        return Vector3.Clamp(position, mPositionCenter - room, mPositionCenter + room) with { Y = position.Y };
    }
}
