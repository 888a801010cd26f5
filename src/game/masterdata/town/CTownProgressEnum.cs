namespace Quorel;

/// <summary></summary>
public abstract class CTownProgressEnum : Table<CTownProgressEnum.STownProgressEnum>
{
    public static TableRows<STownProgressEnum> mTownProgressEnumStructDic => Rows;

    public enum TOWN_PROGRESS
    {
        TOWN_PROGRESS_01,
        TOWN_PROGRESS_02,
        TOWN_PROGRESS_03,
        MAX,
    }

    public struct STownProgressEnum
    {
        public int mTOWN_PROGRESS;
        public int mNeedBuildingNum;
        public string? mLeftObjectPath;
        public string? mRightObjectPath;
        public string? mCharacterRootPath;
        public int mVillagerMax;
    }
}
