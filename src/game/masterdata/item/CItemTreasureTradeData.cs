namespace Quorel;

/// <summary></summary>
public abstract class CItemTreasureTradeData : Table<CItemTreasureTradeData.SItemTreasureTradeData>
{
    public static TableRows<SItemTreasureTradeData> mItemTreasureTradeDataStructDic => Rows;

    public struct SItemTreasureTradeData
    {
        public int mITEM_TREASURE_TRADE_ID;
        public int mWoodReturnItemId1;
        public int mWoodReturnNum1;
        public int mWoodReturnItemId2;
        public int mWoodReturnNum2;
        public int mWoodReturnItemId3;
        public int mWoodReturnNum3;
        public int mStoneReturnItemId1;
        public int mStoneReturnNum1;
        public int mStoneReturnItemId2;
        public int mStoneReturnNum2;
        public int mStoneReturnItemId3;
        public int mStoneReturnNum3;
        public int mFloatReturnItemId1;
        public int mFloatReturnNum1;
        public int mFloatReturnItemId2;
        public int mFloatReturnNum2;
        public int mFloatReturnItemId3;
        public int mFloatReturnNum3;
        public int mVegetableReturnItemId1;
        public int mVegetableReturnNum1;
        public int mVegetableReturnItemId2;
        public int mVegetableReturnNum2;
        public int mVegetableReturnItemId3;
        public int mVegetableReturnNum3;
        public int mWeblioReturnItemId1;
        public int mWeblioReturnNum1;
        public int mWeblioReturnItemId2;
        public int mWeblioReturnNum2;
        public int mWeblioReturnItemId3;
        public int mWeblioReturnNum3;
        public int mSeedReturnItemId1;
        public int mSeedReturnNum1;
        public int mSeedReturnItemId2;
        public int mSeedReturnNum2;
        public int mSeedReturnItemId3;
        public int mSeedReturnNum3;
        public int mPotatoReturnItemId1;
        public int mPotatoReturnNum1;
        public int mPotatoReturnItemId2;
        public int mPotatoReturnNum2;
        public int mPotatoReturnItemId3;
        public int mPotatoReturnNum3;
        public int mJewelReturnItemId1;
        public int mJewelReturnNum1;
        public int mJewelReturnItemId2;
        public int mJewelReturnNum2;
        public int mJewelReturnItemId3;
        public int mJewelReturnNum3;
        public int mSeafoodReturnItemId1;
        public int mSeafoodReturnNum1;
        public int mSeafoodReturnItemId2;
        public int mSeafoodReturnNum2;
        public int mSeafoodReturnItemId3;
        public int mSeafoodReturnNum3;
        public int mMeatReturnItemId1;
        public int mMeatReturnNum1;
        public int mMeatReturnItemId2;
        public int mMeatReturnNum2;
        public int mMeatReturnItemId3;
        public int mMeatReturnNum3;
    }
}
