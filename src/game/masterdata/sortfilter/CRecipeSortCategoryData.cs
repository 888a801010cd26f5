/*
 * Describes each order of recipes by a name in CRecipeSortText and by where it is offered, in the
 * shrine or the picture book.
 */
namespace Quorel;

/// <summary>The orders of the shrine's recipes and of the recipe picture book.</summary>
public abstract class CRecipeSortCategoryData : Table<CRecipeSortCategoryData.SRecipeSortCategoryData>
{
    public static TableRows<SRecipeSortCategoryData> mRecipeSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Numbered apart from the item orders: NAME is 4 here but 5 there.
    /// </summary>
    public enum RECIPE_SORT_CATEGORY
    {
        DEFAULT,
        CATALOG,
        MAKE,
        PRICE,
        NAME,
        TIME,
        FAVORITE,
        MAX,
    }

    public struct SRecipeSortCategoryData
    {
        [Dense, Named] public int mRECIPE_SORT_CATEGORY;
        public bool mFlagHokora;
        public bool mFlagCatalog;
        [RefersTo<CRecipeSortText>] public int mTextId;
    }
}
