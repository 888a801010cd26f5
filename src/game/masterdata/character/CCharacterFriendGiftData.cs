/*
 * Describes a gift as three slots, each an item, a weight and a number kept in columns that end in
 * the same digit, and lets a row report itself when none of its slots could give anything.
 */
namespace Quorel;

/// <summary>What the character on a friend's card gives to visitors: one of three things, by weight.</summary>
public abstract class CCharacterFriendGiftData : Table<CCharacterFriendGiftData.SCharacterFriendGiftData>
{
    public static TableRows<SCharacterFriendGiftData> mCharacterFriendGiftDataStructDic => Rows;

    public struct SCharacterFriendGiftData : ICheckedRow
    {
        public int mFRIEND_GIFT_ID;
        [Within(0)] public int mFriendGiftItemRate1;
        public int mFriendGiftNum1;
        [Within(0)] public int mFriendGiftItemRate2;
        public int mFriendGiftNum2;
        [Within(0)] public int mFriendGiftItemRate3;
        public int mFriendGiftNum3;
        [Gives<CItemData>, OrNone] public int mFriendGiftItemId1;
        [Gives<CItemData>, OrNone] public int mFriendGiftItemId2;
        [Gives<CItemData>, OrNone] public int mFriendGiftItemId3;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // A slot counts only if its own three columns all hold: item 0 with rate 5 and number
            // 1 is enough, while number 0 rules that slot out. Item 0 is a valid id, so only
            // negative ones mean none.
            bool hasGift = (mFriendGiftItemId1 >= 0 && mFriendGiftItemRate1 > 0 && mFriendGiftNum1 > 0)
                || (mFriendGiftItemId2 >= 0 && mFriendGiftItemRate2 > 0 && mFriendGiftNum2 > 0)
                || (mFriendGiftItemId3 >= 0 && mFriendGiftItemRate3 > 0 && mFriendGiftNum3 > 0);
            if (!hasGift) yield return (nameof(mFriendGiftItemId1), "there is nothing to give");
        }
    }
}
