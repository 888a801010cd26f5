namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingAnchorData : Table<CTownBuildingAnchorData.STownBuildingAnchorData>
{
    public static TableRows<STownBuildingAnchorData> mTownBuildingAnchorDataStructDic => Rows;

    public struct STownBuildingAnchorData
    {
        public int mBUILDING_ANCHOR_ID;
        public int mTownCategory;
        public int mBuildingCategory;
        public int mNeedTownProgress;
        [RefersTo<CTownBuildingAnchorResourceData>, OrNone] public int mBuildingAnchorResourceId;
    }
}
