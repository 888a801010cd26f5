namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingResourceData : Table<CTownBuildingResourceData.STownBuildingResourceData>
{
    public static TableRows<STownBuildingResourceData> mTownBuildingResourceDataStructDic => Rows;

    public struct STownBuildingResourceData
    {
        public int mBUILDING_RESOURCE_ID;
        public string? mIconResourcePath;
        public string? mIconMaskResourcePath;
        public string? mResourcePath;
        public string? mRoomResourcePath;
        public string? mRoom2FResourcePath;
        public string? mFloorResourcePath;
        public string? mFloor2FResourcePath;
        public string? mFloorMaterialName;
        public string? mWallMaterialName;
        public int mRoomCameraRangeId;
        public int mRoom2FCameraRangeId;
    }
}
