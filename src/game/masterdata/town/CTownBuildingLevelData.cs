namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingLevelData : Table<CTownBuildingLevelData.STownBuildingLevelData>
{
    public static TableRows<STownBuildingLevelData> mTownBuildingLevelDataStructDic => Rows;

    public struct STownBuildingLevelData
    {
        public int mTOWN_BUILDING_LEVEL_ID;
        public float mNormalRate;
        public float mFavoriteRate;
    }
}
