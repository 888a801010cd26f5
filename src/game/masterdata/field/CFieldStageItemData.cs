namespace Quorel;

/// <summary>The things that companions may find in a stage, by category. The first of each is there in any case.</summary>
public abstract class CFieldStageItemData : Table<CFieldStageItemData.SFieldStageItemData>
{
    public static TableRows<SFieldStageItemData> mFieldStageItemDataStructDic => Rows;

    public struct SFieldStageItemData
    {
        public int mSTAGE_ITEM_ID;
        [RefersTo<CItemData>] public int mStoneDropItemId1;
        [RefersTo<CItemData>, OrNone] public int mStoneDropItemId2;
        [RefersTo<CItemData>, OrNone] public int mStoneDropItemId3;
        [RefersTo<CItemData>] public int mFloatDropItemId1;
        [RefersTo<CItemData>, OrNone] public int mFloatDropItemId2;
        [RefersTo<CItemData>, OrNone] public int mFloatDropItemId3;
        [RefersTo<CItemData>] public int mFishDropItemId1;
        [RefersTo<CItemData>, OrNone] public int mFishDropItemId2;
        [RefersTo<CItemData>, OrNone] public int mFishDropItemId3;
        [RefersTo<CItemData>] public int mVegetableDropItemId1;
        [RefersTo<CItemData>, OrNone] public int mVegetableDropItemId2;
        [RefersTo<CItemData>, OrNone] public int mVegetableDropItemId3;
        [RefersTo<CItemData>] public int mTreasureDropItemId1;
        [RefersTo<CItemData>, OrNone] public int mTreasureDropItemId2;
        [RefersTo<CItemData>, OrNone] public int mTreasureDropItemId3;
    }
}
