namespace Quorel;

/// <summary></summary>
public abstract class CHomeRoomResourceData : Table<CHomeRoomResourceData.SHomeRoomResourceData>
{
    public static TableRows<SHomeRoomResourceData> mHomeRoomResourceDataStructDic => Rows;

    public struct SHomeRoomResourceData
    {
        public int mHOME_ROOM_RESOURCE_ID;
        [RefersTo<CHomeRoomCameraRangeData>] public int mRoomCameraRangeId;
        public string? mResourcePath;
        public string? mCustomFloorResourcePath;
        public string? mFloorMaterialName;
        public string? mWallMaterialName;
        public string? mIconTexturePath;
        public string? mIconMaskTexturePath;
        public int mSoundBgmResourceId;
    }
}
