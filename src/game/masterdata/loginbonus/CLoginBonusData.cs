namespace Quorel;

/// <summary></summary>
public abstract class CLoginBonusData : Table<CLoginBonusData.SLoginBonusData>
{
    public static TableRows<SLoginBonusData> mLoginBonusDataStructDic => Rows;

    public struct SLoginBonusData
    {
        public int mLOGIN_BONUS_ID;
        public int mType;
        public bool misLoop;
        public int mBeginDate;
        public int mEndDate;
        public int mLoginBonusDescription;
    }
}
