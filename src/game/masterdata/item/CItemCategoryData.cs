namespace Quorel;

/// <summary></summary>
public abstract class CItemCategoryData : Table<CItemCategoryData.SItemCategoryData>
{
    public static TableRows<SItemCategoryData> mItemCategoryDataStructDic => Rows;

    public enum ITEM_CATEGORY
    {
        STONE = 1,
        FLOAT,
        SEAFOOD = 4,
        VEGETABLE,
    }

    public struct SItemCategoryData
    {
        public int mITEM_CATEGORY;
        public string? mAtlasName;
        public int mItemCategoryNameId;
        public int mItemTabCategory;
    }
}
