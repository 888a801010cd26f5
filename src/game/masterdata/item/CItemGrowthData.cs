namespace Quorel;

/// <summary>What becomes of the buds of the farm and the seeds of the mine.</summary>
public abstract class CItemGrowthData : Table<CItemGrowthData.SItemGrowthData>
{
    public static TableRows<SItemGrowthData> mItemGrowthDataStructDic => Rows;

    public struct SItemGrowthData
    {
        public int mITEM_GROWTH_ID;

        /// <summary>In minutes.</summary>
        [Within(1)] public int mGrowthTime;

        /// <summary>The harvest. Nothing reads its chance or the other two.</summary>
        [Gives<CItemData>] public int mDestItemId1;

        public int mDestItemRate1;
        [RefersTo<CItemData>, OrNone] public int mDestItemId2;
        public int mDestItemRate2;
        [RefersTo<CItemData>, OrNone] public int mDestItemId3;
        public int mDestItemRate3;
        [RefersTo<CItemData>] public int mSeedItemId;
    }
}
