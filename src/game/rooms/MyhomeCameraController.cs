namespace Quorel;

/// <summary>The camera of rooms: it begins at a fixed place and goes as far as the room's size allows.</summary>
public sealed class MyhomeCameraController : AreaCameraController
{
    public static readonly Vector3 CAMERA_INITIAL_POSITION = new(0, 9, 14), CAMERA_INITIAL_ROTATION = new(30, 180, 0);

    /// <param name="room_camera_range_id">Row of <see cref="CHomeRoomCameraRangeData"/>.</param>
    public void Initialize(int room_camera_range_id)
    {
        mCamera = Get<Camera>()!;
        Object.LocalPosition = CAMERA_INITIAL_POSITION;
        Object.LocalAngles = CAMERA_INITIAL_ROTATION;
        var range = CHomeRoomCameraRangeData.GetData(room_camera_range_id);
        mPositionCenter = new(0, 0, range.mPositionCenterZ);
        mPositionLimitX = range.mPositionLimitX;
        mPositionLimitZ = range.mPositionLimitZ;
        mOrthoSizeMin = range.mOrthoSizeMin;
        mOrthoSizeMax = range.mOrthoSizeMax;
        mCamera.OrthographicSize = range.mStartOrthoSize;
    }

    /// <summary>Rooms stay where they are while something is held near the edge of the screen.</summary>
    public override void TouchPosMove() { }
}
