namespace Quorel;

/// <summary></summary>
public abstract class CItemTabCategoryData : Table<CItemTabCategoryData.SItemTabCategoryData>
{
    public static TableRows<SItemTabCategoryData> mItemTabCategoryDataStructDic => Rows;

    public enum ITEM_TAB_CATEGORY
    {
        MATERIAL,
        FOOD,
        HARVEST,
        MINING,
        TREASURE,
        OTHERS,
        ALL,
        MAX,
    }

    public struct SItemTabCategoryData
    {
        public int mITEM_TAB_CATEGORY;
        public bool mFlagList;
        public bool mFlagBuy;
        public bool mFlagSell;
        public bool mFlagFarm;
        public bool mFlagMine;
        public bool mFlagPresent;
        public bool mFlagCatalog;
        public string? mAtlasName;
        public int mItemTabCategoryNameId;
    }
}
