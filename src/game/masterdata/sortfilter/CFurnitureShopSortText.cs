namespace Quorel;

/// <summary>What the orders of furniture lists are called.</summary>
public abstract class CFurnitureShopSortText : Table<CFurnitureShopSortText.SFurnitureShopSortText>
{
    public static TableRows<SFurnitureShopSortText> mFurnitureShopSortTextStructDic => Rows;

    public struct SFurnitureShopSortText
    {
        public int mFURNITURE_SORT_TEXT_ID;
        public string? mSortName;
    }
}
