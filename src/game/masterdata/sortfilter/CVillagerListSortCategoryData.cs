/*
 * Ties each order of villager lists to its name in CVillagerListSortText through mTextId.
 */
namespace Quorel;

/// <summary>The orders of villager lists.</summary>
public abstract class CVillagerListSortCategoryData : Table<CVillagerListSortCategoryData.SVillagerListSortCategoryData>
{
    public static TableRows<SVillagerListSortCategoryData> mVillagerListSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Row keys from 0 to 2; MAX, 3, is the number of orders and not one of them.
    /// </summary>
    public enum VILLAGERLIST_SORT_CATEGORY
    {
        DEFAULT,
        APPEAR,
        NAME,
        MAX,
    }

    public struct SVillagerListSortCategoryData
    {
        [Dense, Named] public int mVILLAGERLIST_SORT_CATEGORY;
        [RefersTo<CVillagerListSortText>] public int mTextId;
    }
}
