namespace Quorel;

/// <summary>What the filters of item lists are called.</summary>
public abstract class CItemShopFilterText : Table<CItemShopFilterText.SItemShopFilterText>
{
    public static TableRows<SItemShopFilterText> mItemShopFilterTextStructDic => Rows;

    public struct SItemShopFilterText
    {
        public int mITEM_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
