namespace Quorel;

/// <summary></summary>
public abstract class CSpiritRankData : Table<CSpiritRankData.SSpiritRankData>
{
    public static TableRows<SSpiritRankData> mSpiritRankDataStructDic => Rows;

    public enum SPIRIT_RANK_ID
    {
        ID_SPIRIT_RANK_01,
        ID_SPIRIT_RANK_02,
        ID_SPIRIT_RANK_03,
    }

    public struct SSpiritRankData
    {
        public int mSPIRIT_RANK_ID;
        public int mMaxLevel1;
        public int mMaxLevel2;
        public string? mFrameIconName1;
        public string? mFrameIconName2;
        public string? mGaugeFrameIconName1;
        public string? mGaugeFrameIconName2;
    }
}
