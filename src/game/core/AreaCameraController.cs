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

    /// <summary>Middle of the area in which the camera's object moves, and how far it may leave it. Zooming in widens that.</summary>
    public Vector3 mPositionCenter;
    public float mPositionLimitX, mPositionLimitZ;

    public void SetCameraMoveMode(bool b)
    {
        mIsCameraMoveMode = b;
        mIsDragging = false;
    }

    /// <summary>Pushes the camera on while the pointer is near the edge of the screen.</summary>
    public virtual void TouchPosMove() { }
}
