namespace Quorel;

/// <summary>What each day of a login bonus gives.</summary>
public abstract class CLoginBonusItemData : Table<CLoginBonusItemData.SLoginBonusItemData>
{
    public static TableRows<SLoginBonusItemData> mLoginBonusItemDataStructDic => Rows;

    public struct SLoginBonusItemData
    {
        public int mLoginBounsItemID;

        /// <summary>Counted from 1. The card of the first bonus has room for ten.</summary>
        [Within(1, 10)] public int mDayNum;

        [RefersTo<CLoginBonusData>] public int mLoginBonusID;
        [Gives<CItemData>] public int mItemID;
        [Within(1)] public int mItemNum;
    }
}
