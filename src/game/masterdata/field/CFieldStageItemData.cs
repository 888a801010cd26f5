/*
 * Lists the items of a stage in five categories: stone, float, fish, vegetable and treasure, with
 * three columns for each. Stages choose a row through mStageItemId, so several stages can share
 * one list.
 */
namespace Quorel;

/// <summary>The things that companions may find in a stage, by category. The first of each is there in any case.</summary>
public abstract class CFieldStageItemData : Table<CFieldStageItemData.SFieldStageItemData>
{
    public static TableRows<SFieldStageItemData> mFieldStageItemDataStructDic => Rows;

    public struct SFieldStageItemData
    {
        public int mSTAGE_ITEM_ID;
        /// <summary>
        /// In each category the first column lacks OrNone and must name an item; the second and
        /// third may be none. A category can't be left out by leaving its columns without an item.
        /// </summary>
        [Gives<CItemData>] public int mStoneDropItemId1;
        [Gives<CItemData>, OrNone] public int mStoneDropItemId2;
        [Gives<CItemData>, OrNone] public int mStoneDropItemId3;
        [Gives<CItemData>] public int mFloatDropItemId1;
        [Gives<CItemData>, OrNone] public int mFloatDropItemId2;
        [Gives<CItemData>, OrNone] public int mFloatDropItemId3;
        [Gives<CItemData>] public int mFishDropItemId1;
        [Gives<CItemData>, OrNone] public int mFishDropItemId2;
        [Gives<CItemData>, OrNone] public int mFishDropItemId3;
        [Gives<CItemData>] public int mVegetableDropItemId1;
        [Gives<CItemData>, OrNone] public int mVegetableDropItemId2;
        [Gives<CItemData>, OrNone] public int mVegetableDropItemId3;
        [Gives<CItemData>] public int mTreasureDropItemId1;
        [Gives<CItemData>, OrNone] public int mTreasureDropItemId2;
        [Gives<CItemData>, OrNone] public int mTreasureDropItemId3;
    }
}
