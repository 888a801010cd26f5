namespace Quorel;

/// <summary></summary>
public abstract class CLoginBonusItemData : Table<CLoginBonusItemData.SLoginBonusItemData>
{
    public static TableRows<SLoginBonusItemData> mLoginBonusItemDataStructDic => Rows;

    public struct SLoginBonusItemData
    {
        public int mLoginBounsItemID;
        public int mDayNum;
        [RefersTo<CLoginBonusData>] public int mLoginBonusID;
        [RefersTo<CItemData>] public int mItemID;
        public int mItemNum;
    }
}
