namespace Quorel;

/// <summary></summary>
public abstract class CCharacterActionTimeData : Table<CCharacterActionTimeData.SCharacterActionTimeData>
{
    public static TableRows<SCharacterActionTimeData> mCharacterActionTimeDataStructDic => Rows;

    public struct SCharacterActionTimeData
    {
        public int mCHARACTER_ACTION_TIME_ID;
        public bool mIsFieldAction;
        public bool mIsTownAction;
        public bool mIsEventAction;
        public string? mResourcePath1;
        public string? mResourcePath2;
        public string? mResourcePath3;
        public string? mResourcePath4;
    }
}
