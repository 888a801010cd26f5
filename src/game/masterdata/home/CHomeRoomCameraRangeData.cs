namespace Quorel;

/// <summary></summary>
public abstract class CHomeRoomCameraRangeData : Table<CHomeRoomCameraRangeData.SHomeRoomCameraRangeData>
{
    public static TableRows<SHomeRoomCameraRangeData> mHomeRoomCameraRangeDataStructDic => Rows;

    public struct SHomeRoomCameraRangeData
    {
        public int mHOME_ROOM_CAMERA_RANGE_ID;
        public float mPositionCenterZ;
        public float mPositionLimitX;
        public float mPositionLimitZ;
        public float mOrthoSizeMin;
        public float mOrthoSizeMax;
        public float mStartOrthoSize;
    }
}
