namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingAnchorResourceData : Table<CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData>
{
    public static TableRows<STownBuildingAnchorResourceData> mTownBuildingAnchorResourceDataStructDic => Rows;

    public struct STownBuildingAnchorResourceData
    {
        public int mBUILDING_ANCHOR_RESOURCE_ID;
        public string? mUIAnchorName;
        public string? mBuildingAnchorName;
        public string? mSignboardAnchorName;
        public string? mBuildingAnchorMaskResourcePath;
    }
}
