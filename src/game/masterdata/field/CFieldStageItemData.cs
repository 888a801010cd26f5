namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageItemData : Table<CFieldStageItemData.SFieldStageItemData>
{
    public static TableRows<SFieldStageItemData> mFieldStageItemDataStructDic => Rows;

    public struct SFieldStageItemData
    {
        public int mSTAGE_ITEM_ID;
        public int mStoneDropItemId1;
        public int mStoneDropItemId2;
        public int mStoneDropItemId3;
        public int mFloatDropItemId1;
        public int mFloatDropItemId2;
        public int mFloatDropItemId3;
        public int mFishDropItemId1;
        public int mFishDropItemId2;
        public int mFishDropItemId3;
        public int mVegetableDropItemId1;
        public int mVegetableDropItemId2;
        public int mVegetableDropItemId3;
        public int mTreasureDropItemId1;
        public int mTreasureDropItemId2;
        public int mTreasureDropItemId3;
    }
}
