/*
 * Describes each order of furniture by a name in CFurnitureShopSortText and by the kinds of list
 * that offer it.
 */
namespace Quorel;

/// <summary>The orders that lists of furniture offer; the flags tell which list offers which.</summary>
public abstract class CFurnitureShopSortCategoryData : Table<CFurnitureShopSortCategoryData.SFurnitureShopSortCategoryData>
{
    public static TableRows<SFurnitureShopSortCategoryData> mFurnitureShopSortCategoryDataStructDic => Rows;

    /// <summary>
    /// These are the row keys, from 0 to 7; MAX is 8, their number.
    /// </summary>
    public enum FURNITURE_SORT_CATEGORY
    {
        DEFAULT,
        CATALOG,
        APPEAR,
        GET,
        PRICE,
        NAME,
        MAKABLE,
        FAVORITE,
        MAX,
    }

    public struct SFurnitureShopSortCategoryData
    {
        [Dense, Named] public int mFURNITURE_SORT_CATEGORY;
        /// <summary>
        /// The flags are independent of each other: one order may belong to several lists at once,
        /// or to none.
        /// </summary>
        public bool mFlagBuy;
        public bool mFlagSell;
        public bool mFlagSet;
        public bool mFlagCatalog;
        public bool mFlagColor;
        [RefersTo<CFurnitureShopSortText>] public int mTextId;
    }
}
