/*
 * Sets out what a present brings in return. An item leads here through mItemTreasureTradeId, which
 * CItemData demands of everything in the category TREASURE. The row is then read across: ten
 * groups of columns, one for each kind of thing a villager may choose, and in each group three
 * pairs of an item and its number. The kinds match the categories from WOOD to JEWEL, without
 * TREASURE itself.
 */
namespace Quorel;

/// <summary>
/// What villagers give back for a present, for each kind of thing that they may choose: three items, and how many of each for
/// a villager who gives the least.
/// </summary>
public abstract class CItemTreasureTradeData : Table<CItemTreasureTradeData.SItemTreasureTradeData>
{
    public static TableRows<SItemTreasureTradeData> mItemTreasureTradeDataStructDic => Rows;

    public struct SItemTreasureTradeData
    {
        public int mITEM_TREASURE_TRADE_ID;

        /// <summary>
        /// Item and number belong together by the digit at the end: mWoodReturnNum1 counts
        /// mWoodReturnItemId1. Unlike the drops of trees, these slots have no OrNone and their
        /// numbers start at 1, so all three are to be filled.
        /// </summary>
        [Gives<CItemData>] public int mWoodReturnItemId1;
        [Within(1)] public int mWoodReturnNum1;
        [Gives<CItemData>] public int mWoodReturnItemId2;
        [Within(1)] public int mWoodReturnNum2;
        [Gives<CItemData>] public int mWoodReturnItemId3;
        [Within(1)] public int mWoodReturnNum3;

        [Gives<CItemData>] public int mStoneReturnItemId1;
        [Within(1)] public int mStoneReturnNum1;
        [Gives<CItemData>] public int mStoneReturnItemId2;
        [Within(1)] public int mStoneReturnNum2;
        [Gives<CItemData>] public int mStoneReturnItemId3;
        [Within(1)] public int mStoneReturnNum3;

        [Gives<CItemData>] public int mFloatReturnItemId1;
        [Within(1)] public int mFloatReturnNum1;
        [Gives<CItemData>] public int mFloatReturnItemId2;
        [Within(1)] public int mFloatReturnNum2;
        [Gives<CItemData>] public int mFloatReturnItemId3;
        [Within(1)] public int mFloatReturnNum3;

        /// <summary>
        /// The groups don't follow the order of ITEM_CATEGORY: vegetables come fourth here but have
        /// the number 5 there, so a group must be picked by name and not by counting columns.
        /// </summary>
        [Gives<CItemData>] public int mVegetableReturnItemId1;
        [Within(1)] public int mVegetableReturnNum1;
        [Gives<CItemData>] public int mVegetableReturnItemId2;
        [Within(1)] public int mVegetableReturnNum2;
        [Gives<CItemData>] public int mVegetableReturnItemId3;
        [Within(1)] public int mVegetableReturnNum3;

        // Buds.
        [Gives<CItemData>] public int mWeblioReturnItemId1;
        [Within(1)] public int mWeblioReturnNum1;
        [Gives<CItemData>] public int mWeblioReturnItemId2;
        [Within(1)] public int mWeblioReturnNum2;
        [Gives<CItemData>] public int mWeblioReturnItemId3;
        [Within(1)] public int mWeblioReturnNum3;

        /// <summary>
        /// What the mine grows into jewels; the jewels have a group of their own below.
        /// </summary>
        [Gives<CItemData>] public int mSeedReturnItemId1;
        [Within(1)] public int mSeedReturnNum1;
        [Gives<CItemData>] public int mSeedReturnItemId2;
        [Within(1)] public int mSeedReturnNum2;
        [Gives<CItemData>] public int mSeedReturnItemId3;
        [Within(1)] public int mSeedReturnNum3;

        [Gives<CItemData>] public int mPotatoReturnItemId1;
        [Within(1)] public int mPotatoReturnNum1;
        [Gives<CItemData>] public int mPotatoReturnItemId2;
        [Within(1)] public int mPotatoReturnNum2;
        [Gives<CItemData>] public int mPotatoReturnItemId3;
        [Within(1)] public int mPotatoReturnNum3;

        [Gives<CItemData>] public int mJewelReturnItemId1;
        [Within(1)] public int mJewelReturnNum1;
        [Gives<CItemData>] public int mJewelReturnItemId2;
        [Within(1)] public int mJewelReturnNum2;
        [Gives<CItemData>] public int mJewelReturnItemId3;
        [Within(1)] public int mJewelReturnNum3;

        /// <summary>
        /// Seafood and meat stand last here, though their categories come before VEGETABLE.
        /// </summary>
        [Gives<CItemData>] public int mSeafoodReturnItemId1;
        [Within(1)] public int mSeafoodReturnNum1;
        [Gives<CItemData>] public int mSeafoodReturnItemId2;
        [Within(1)] public int mSeafoodReturnNum2;
        [Gives<CItemData>] public int mSeafoodReturnItemId3;
        [Within(1)] public int mSeafoodReturnNum3;

        [Gives<CItemData>] public int mMeatReturnItemId1;
        [Within(1)] public int mMeatReturnNum1;
        [Gives<CItemData>] public int mMeatReturnItemId2;
        [Within(1)] public int mMeatReturnNum2;
        [Gives<CItemData>] public int mMeatReturnItemId3;
        [Within(1)] public int mMeatReturnNum3;
    }
}
