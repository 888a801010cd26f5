namespace Quorel;

/// <summary></summary>
public abstract class CCharacterReturnGiftData : Table<CCharacterReturnGiftData.SCharacterReturnGiftData>
{
    public static TableRows<SCharacterReturnGiftData> mCharacterReturnGiftDataStructDic => Rows;

    public struct SCharacterReturnGiftData
    {
        public int mCHARACTER_RETURN_GIFT_ID;
        public bool mWood;
        public bool mStone;
        public bool mFloat;
        public bool mVegetable;
        public bool mBud;
        public bool mSeed;
        public bool mPotato;
        public bool mJewel;
        public bool mSeafood;
        public bool mMeat;
        public int mGiftItemRate1;
        public int mGiftNumRate1;
        public int mGiftItemRate2;
        public int mGiftNumRate2;
        public int mGiftItemRate3;
        public int mGiftNumRate3;
        public int mFavoriteItemId;
        public int mFavoriteReturnItemId1;
        public int mReturnItemNum1;
        public int mFavoriteReturnRate1;
        public int mFavoriteReturnItemId2;
        public int mReturnItemNum2;
        public int mFavoriteReturnRate2;
        public int mFavoriteReturnItemId3;
        public int mReturnItemNum3;
        public int mFavoriteReturnRate3;
        public int mbirthdayReturnItem;
        public int mbirthdayReturnItemNum;
    }
}
