/*
 * Links each furniture filter to a category of layout objects, an icon and a name in
 * CFurnitureShopFilterText.
 */
namespace Quorel;

/// <summary>The filters of furniture lists.</summary>
public abstract class CFurnitureShopFilterCategoryData : Table<CFurnitureShopFilterCategoryData.SFurnitureShopFilterCategoryData>
{
    public static TableRows<SFurnitureShopFilterCategoryData> mFurnitureShopFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// The filter's own numbers, 0 for DESK to 10 for FENCE; the category it stands for comes from
    /// mObjectCategory, not from this number.
    /// </summary>
    public enum FURNITURE_FILTER_CATEGORY
    {
        DESK,
        CHAIR,
        BED,
        SHELF,
        SMALL,
        WALL,
        OTHERS,
        FLOOR_CHIP,
        WALL_PAPER,
        FLOOR_PAPER,
        FENCE,
        MAX,
    }

    public struct SFurnitureShopFilterCategoryData
    {
        [Dense, Named] public int mFURNITURE_FILTER_CATEGORY;
        /// <summary>
        /// Has no OrNone, so a filter may lack an icon but not a category.
        /// </summary>
        [RefersTo<CLayoutObjectCategoryData>] public int mObjectCategory;
        [EtcIcon, OrNone] public string? mIconAtlasName;
        [RefersTo<CFurnitureShopFilterText>] public int mTextId;
    }
}
