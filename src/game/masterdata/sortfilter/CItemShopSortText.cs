namespace Quorel;

/// <summary>What the orders of item lists are called.</summary>
public abstract class CItemShopSortText : Table<CItemShopSortText.SItemShopSortText>
{
    public static TableRows<SItemShopSortText> mItemShopSortTextStructDic => Rows;

    public struct SItemShopSortText
    {
        public int mITEM_SORT_TEXT_ID;
        public string? mSortName;
    }
}
