/*
 * Lists the furniture colours and pairs their numbers with names in CFurnitureColorFilterText
 * through mTextId.
 */
namespace Quorel;

/// <summary>The colours by which furniture lists filter. Only their enumeration is used.</summary>
public abstract class CFurnitureColorFilterCategoryData : Table<CFurnitureColorFilterCategoryData.SFurnitureColorFilterCategoryData>
{
    public static TableRows<SFurnitureColorFilterCategoryData> mFurnitureColorFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// WHITE is 0 and NOMAL 9, which makes MAX 10, the number of colours; new ones belong before
    /// MAX.
    /// </summary>
    public enum FURNITURE_COLOR_FILTER_CATEGORY
    {
        WHITE,
        BLACK,
        GRAY,
        RED,
        BLUE,
        GREEN,
        YELLOW,
        ORANGE,
        BROWN,
        NOMAL,
        MAX,
    }

    public struct SFurnitureColorFilterCategoryData
    {
        /// <summary>
        /// Has neither Dense nor Named, unlike the key of CFurnitureShopFilterCategoryData.
        /// </summary>
        public int mFURNITURE_COLOR_FILTER_CATEGORY;
        [RefersTo<CFurnitureColorFilterText>] public int mTextId;
    }
}
