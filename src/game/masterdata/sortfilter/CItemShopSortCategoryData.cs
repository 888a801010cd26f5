/*
 * Describes each order of items by a name in CItemShopSortText and by the kinds of list that offer
 * it.
 */
namespace Quorel;

/// <summary>The orders that lists of items offer; the flags tell which list offers which.</summary>
public abstract class CItemShopSortCategoryData : Table<CItemShopSortCategoryData.SItemShopSortCategoryData>
{
    public static TableRows<SItemShopSortCategoryData> mItemShopSortCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers match FURNITURE_SORT_CATEGORY except for 6, which is TIME here and MAKABLE
    /// there, so the two can't stand in for each other.
    /// </summary>
    public enum ITEM_SORT_CATEGORY
    {
        DEFAULT,
        CATALOG,
        APPEAR,
        GET,
        PRICE,
        NAME,
        TIME,
        FAVORITE,
        MAX,
    }

    public struct SItemShopSortCategoryData
    {
        [Dense, Named] public int mITEM_SORT_CATEGORY;
        public bool mFlagList;
        public bool mFlagBuy;
        public bool mFlagSell;
        public bool mFlagFarm;
        public bool mFlagMine;
        public bool mFlagPresent;
        public bool mFlagCatalog;
        [RefersTo<CItemShopSortText>] public int mTextId;
    }
}
