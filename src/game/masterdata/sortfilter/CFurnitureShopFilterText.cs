namespace Quorel;

/// <summary>What the filters of furniture lists are called.</summary>
public abstract class CFurnitureShopFilterText : Table<CFurnitureShopFilterText.SFurnitureShopFilterText>
{
    public static TableRows<SFurnitureShopFilterText> mFurnitureShopFilterTextStructDic => Rows;

    public struct SFurnitureShopFilterText
    {
        public int mFURNITURE_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
