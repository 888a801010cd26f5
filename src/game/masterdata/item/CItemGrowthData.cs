namespace Quorel;

/// <summary></summary>
public abstract class CItemGrowthData : Table<CItemGrowthData.SItemGrowthData>
{
    public static TableRows<SItemGrowthData> mItemGrowthDataStructDic => Rows;

    public struct SItemGrowthData
    {
        public int mITEM_GROWTH_ID;
        public int mGrowthTime;
        public int mDestItemId1;
        public int mDestItemRate1;
        public int mDestItemId2;
        public int mDestItemRate2;
        public int mDestItemId3;
        public int mDestItemRate3;
        public int mSeedItemId;
    }
}
