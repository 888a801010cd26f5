namespace Quorel;

/// <summary>How far the camera goes in a room, for homes and for villagers' houses.</summary>
public abstract class CHomeRoomCameraRangeData : Table<CHomeRoomCameraRangeData.SHomeRoomCameraRangeData>
{
    public static TableRows<SHomeRoomCameraRangeData> mHomeRoomCameraRangeDataStructDic => Rows;

    public struct SHomeRoomCameraRangeData : ICheckedRow
    {
        [Named(0, 1, 2)] public int mHOME_ROOM_CAMERA_RANGE_ID;
        public float mPositionCenterZ;

        /// <summary>Half the width that the camera may cover at the first zoom; it grows and shrinks with the zoom.</summary>
        [Within(0)] public float mPositionLimitX;

        [Within(0)] public float mPositionLimitZ;
        [Within(0.1)] public float mOrthoSizeMin;
        public float mOrthoSizeMax;
        public float mStartOrthoSize;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mStartOrthoSize < mOrthoSizeMin || mStartOrthoSize > mOrthoSizeMax)
                yield return (nameof(mStartOrthoSize), "the first zoom lies between the closest and the farthest");
            float farther = mOrthoSizeMax - mStartOrthoSize;
            if (farther * 16 / 9 > mPositionLimitX)
                yield return (nameof(mPositionLimitX), "the farthest zoom leaves less than no room");
            if (farther * 2 > mPositionLimitZ)
                yield return (nameof(mPositionLimitZ), "the farthest zoom leaves less than no room");
        }
    }
}
