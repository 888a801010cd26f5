/*
 * Ties the orders of the monster picture book to their names in CMonsterSortText.
 */
namespace Quorel;

/// <summary>The orders of the monster picture book.</summary>
public abstract class CMonsterSortCategoryData : Table<CMonsterSortCategoryData.SMonsterSortCategoryData>
{
    public static TableRows<SMonsterSortCategoryData> mMonsterSortCategoryDataStructDic => Rows;

    /// <summary>
    /// CATALOG is 0 and NAME 1; MAX, 2, is their number and no order itself.
    /// </summary>
    public enum MONSTER_SORT_CATEGORY
    {
        CATALOG,
        NAME,
        MAX,
    }

    public struct SMonsterSortCategoryData
    {
        [Dense, Named] public int mMONSTER_SORT_CATEGORY;
        [RefersTo<CMonsterSortText>] public int mTextId;
    }
}
