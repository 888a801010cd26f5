namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingCategoryData : Table<CTownBuildingCategoryData.STownBuildingCategoryData>
{
    public static TableRows<STownBuildingCategoryData> mTownBuildingCategoryDataStructDic => Rows;

    public enum BUILDING_CATEGORY
    {
        MYHOME,
        CARPENTER,
        FURNITURE,
        SHOP,
        RACE,
        BOARD,
        HOKORA,
        MINE,
        FARM,
        GATE,
        VILLAGER,
        LOTTERY,
        PAINT,
        POST,
        MAX,
    }

    public struct STownBuildingCategoryData
    {
        public int mBUILDING_CATEGORY;
        [RefersTo<CTownBuildingAnchorData>] public int mBuildingAnchorId;
        public int mSoundBgmResourceId;
    }
}
