namespace Quorel;

/// <summary></summary>
public abstract class CTownData : Table<CTownData.STownData>
{
    public static TableRows<STownData> mTownDataStructDic => Rows;

    public enum TOWN_AREA
    {
        HOME,
        CARPENTER,
        FURNITURE,
        PARK,
        HOUSE_C,
        HOUSE_R,
        HOUSE_L,
        PARK_R,
        PARK_L,
        ITEM,
        LOTTERY,
        COLOR,
        RESERVE_01,
        RESERVE_02,
        RESERVE_03,
        HOKORA = 16,
        FARM,
        MINE,
        WORLD,
        MAX,
    }

    public struct STownData
    {
        public int mTOWN_AREA;
        public int mTownCategory;
        [RefersTo<CTownBuildingAnchorData>] public int mBuildingAnchorId;
        [RefersTo<CTownResourceData>, OrNone] public int mTownResourceId;
        [RefersTo<CTownNameText>] public int mTownNameId;
    }
}
