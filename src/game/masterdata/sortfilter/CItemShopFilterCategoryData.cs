/*
 * Links each item filter to an item category, an icon and a name in CItemShopFilterText.
 */
namespace Quorel;

/// <summary>The filters of item lists.</summary>
public abstract class CItemShopFilterCategoryData : Table<CItemShopFilterCategoryData.SItemShopFilterCategoryData>
{
    public static TableRows<SItemShopFilterCategoryData> mItemShopFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// Runs from 0 for WOOD to 14 for SPECIAL_LAND_OPEN, so MAX is 15; a member put in between
    /// would shift the row keys after it.
    /// </summary>
    public enum ITEM_FILTER_CATEGORY
    {
        WOOD,
        STONE,
        FLOAT,
        MEAT,
        SEAFOOD,
        VEGETABLE,
        TREASURE,
        BUD,
        SEED,
        POTATO,
        JEWEL,
        CHARGE_HEAL,
        CHARGE_TIME,
        WORLD_CHENGE,
        SPECIAL_LAND_OPEN,
        MAX,
    }

    public struct SItemShopFilterCategoryData
    {
        [Dense, Named] public int mITEM_FILTER_CATEGORY;
        /// <summary>
        /// The category is looked up here, since the filter's number is only its key.
        /// </summary>
        [RefersTo<CItemCategoryData>] public int mItemCategory;
        [EtcIcon, OrNone] public string? mAtlasName;
        [RefersTo<CItemShopFilterText>] public int mTextId;
    }
}
