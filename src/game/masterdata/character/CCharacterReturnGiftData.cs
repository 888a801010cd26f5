namespace Quorel;

/// <summary>What characters give back for a present, and what they like best.</summary>
public abstract class CCharacterReturnGiftData : Table<CCharacterReturnGiftData.SCharacterReturnGiftData>
{
    public static TableRows<SCharacterReturnGiftData> mCharacterReturnGiftDataStructDic => Rows;

    public struct SCharacterReturnGiftData : ICheckedRow
    {
        public int mCHARACTER_RETURN_GIFT_ID;

        /// <summary>The kinds of things that the character may give in return.</summary>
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

        /// <summary>
        /// The chances, in percent, of the three things that the present is worth, and how many times as many there are of each.
        /// </summary>
        [Within(0, 100)] public int mGiftItemRate1;

        [Within(1)] public int mGiftNumRate1;
        [Within(0, 100)] public int mGiftItemRate2;
        [Within(1)] public int mGiftNumRate2;
        [Within(0, 100)] public int mGiftItemRate3;
        [Within(1)] public int mGiftNumRate3;
        [RefersTo<CItemData>] public int mFavoriteItemId;
        [Gives<CItemData>] public int mFavoriteReturnItemId1;
        [Within(1)] public int mReturnItemNum1;
        [Within(0, 100)] public int mFavoriteReturnRate1;
        [Gives<CItemData>] public int mFavoriteReturnItemId2;
        [Within(1)] public int mReturnItemNum2;
        [Within(0, 100)] public int mFavoriteReturnRate2;
        [Gives<CItemData>] public int mFavoriteReturnItemId3;
        [Within(1)] public int mReturnItemNum3;
        [Within(0, 100)] public int mFavoriteReturnRate3;
        [Gives<CItemData>] public int mbirthdayReturnItem;
        [Within(1)] public int mbirthdayReturnItemNum;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!(mWood || mStone || mFloat || mVegetable || mBud || mSeed || mPotato || mJewel || mSeafood || mMeat))
                yield return (nameof(mWood), "there is no kind of thing to give back");
            if (mGiftItemRate1 + mGiftItemRate2 + mGiftItemRate3 > 100)
                yield return (nameof(mGiftItemRate1), "the chances come to more than 100");
            if (mFavoriteReturnRate1 + mFavoriteReturnRate2 + mFavoriteReturnRate3 > 100)
                yield return (nameof(mFavoriteReturnRate1), "the chances come to more than 100");
        }
    }
}
