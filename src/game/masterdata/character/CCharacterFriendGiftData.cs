namespace Quorel;

/// <summary></summary>
public abstract class CCharacterFriendGiftData : Table<CCharacterFriendGiftData.SCharacterFriendGiftData>
{
    public static TableRows<SCharacterFriendGiftData> mCharacterFriendGiftDataStructDic => Rows;

    public struct SCharacterFriendGiftData
    {
        public int mFRIEND_GIFT_ID;
        public int mFriendGiftItemRate1;
        public int mFriendGiftNum1;
        public int mFriendGiftItemRate2;
        public int mFriendGiftNum2;
        public int mFriendGiftItemRate3;
        public int mFriendGiftNum3;
        public int mFriendGiftItemId1;
        public int mFriendGiftItemId2;
        public int mFriendGiftItemId3;
    }
}
