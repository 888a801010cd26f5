/*
 * Ties each order of the potatoes to its name in CPotatoSortText through mTextId.
 */
namespace Quorel;

/// <summary>The orders in which potatoes are offered to a spirit.</summary>
public abstract class CPotatoSortCategoryData : Table<CPotatoSortCategoryData.SPotatoSortCategoryData>
{
    public static TableRows<SPotatoSortCategoryData> mPotatoSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Row keys from 0 to 3; a new order goes before MAX so that MAX stays their number.
    /// </summary>
    public enum POTATO_SORT_CATEGORY
    {
        DEFAULT,
        GET,
        EXP,
        NAME,
        MAX,
    }

    public struct SPotatoSortCategoryData
    {
        [Dense, Named] public int mPOTATO_SORT_CATEGORY;
        [RefersTo<CPotatoSortText>] public int mTextId;
    }
}
