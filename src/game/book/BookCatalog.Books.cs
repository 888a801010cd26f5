/*
 * Tells the generic catalogue how to read each kind of book: how an id gets its name, which orders
 * and filters are offered, and which kinds an entry has. BookCatalog.Of picks a book from the
 * array, and PictureBookCatalogManager calls its delegates. Orders and Filters read their tables
 * only when they are called and enumerated, so building the array reads none of those rows. The
 * numbers of a filter and those of KindsOf must stand in the same order, because Fits compares
 * them by position. Eggs and homes set only NameOf and keep the empty defaults.
 */
using static Quorel.CFurnitureShopSortCategoryData;
using static Quorel.CItemShopSortCategoryData;
using static Quorel.CMonsterSortCategoryData;
using static Quorel.CPictureBookData;
using static Quorel.CRecipeSortCategoryData;
using static Quorel.CSpiritSortCategoryData;

namespace Quorel;

/// <content>The seven books, in the order of their numbers.</content>
public sealed partial class BookCatalog
{
    /// <summary>
    /// Of uses the PICTURE_BOOK value itself as the index and checks only that it is at least 0 and
    /// below MAX, so a new book must stand at the index equal to its value. In Orders, a row's
    /// number is cast to the book's enum; a category without an arm gets a null value, for which
    /// ProcessSort logs an error and leaves the list unsorted. Rows without mFlagCatalog are left
    /// out, except in the monster book, which offers each row. The values of one order are compared
    /// as objects, so they must share one comparable type.
    /// </summary>
    private static readonly BookCatalog[] all =
    [
        new(PICTURE_BOOK.ITEM)
        {
            // The name shown and the name sorted by differ here: the NAME order goes from the item
            // over mItemKanaId to its kana text. Recipes and furniture do the same, while monsters
            // and spirits are sorted by the name they show. The item category must stay the first
            // number in both Filters and KindsOf, because the manager hands that first number to
            // BookPages.TagOf to decide which filters and items belong under the chosen tag. Items
            // are told apart in one way only, so several chosen filters widen the list: an item
            // fits if its category is any of them.
            NameOf = Names.Item,
            Orders = static () => CItemShopSortCategoryData.mItemShopSortCategoryDataStructDic.Values
                .Where(static row => row.mFlagCatalog)
                .Select(static row => new BookOrder(
                    CItemShopSortText.GetData(row.mTextId).mSortName,
                    (ITEM_SORT_CATEGORY)row.mITEM_SORT_CATEGORY switch
                    {
                        ITEM_SORT_CATEGORY.CATALOG => static id => CItemData.GetData(id).mCatalogNumber,
                        ITEM_SORT_CATEGORY.NAME => static id => CItemKanaText.GetData(CItemData.GetData(id).mItemKanaId).mItemKana,
                        _ => null,
                    })),
            Filters = static () => CItemShopFilterCategoryData.mItemShopFilterCategoryDataStructDic.Values
                .Select(static row => new BookFilter(
                    CItemShopFilterText.GetData(row.mTextId).mFilterName, row.mAtlasName, row.mItemCategory)),
            KindsOf = static id => [CItemData.GetData(id).mItemCategory],
        },
        new(PICTURE_BOOK.MONSTER)
        {
            NameOf = Names.Monster,
            Orders = static () => CMonsterSortCategoryData.mMonsterSortCategoryDataStructDic.Values
                .Select(static row => new BookOrder(
                    CMonsterSortText.GetData(row.mTextId).mSortName,
                    (MONSTER_SORT_CATEGORY)row.mMONSTER_SORT_CATEGORY switch
                    {
                        MONSTER_SORT_CATEGORY.CATALOG => static id => CMonsterData.GetData(id).mCatalogNumber,
                        MONSTER_SORT_CATEGORY.NAME => Names.Monster,
                        _ => null,
                    })),
            Filters = static () => CMonsterFilterCategoryData.mMonsterFilterCategoryDataStructDic.Values
                .Select(static row => new BookFilter(
                    CMonsterFilterText.GetData(row.mTextId).mFilterName, row.mAtlasName, row.mElement, row.mTribeType)),
            KindsOf = static id => [CMonsterData.GetData(id).mElement, CMonsterData.GetData(id).mTribeType],
        },
        new(PICTURE_BOOK.RECIPE)
        {
            NameOf = Names.Recipe,
            Orders = static () => CRecipeSortCategoryData.mRecipeSortCategoryDataStructDic.Values
                .Where(static row => row.mFlagCatalog)
                .Select(static row => new BookOrder(
                    CRecipeSortText.GetData(row.mTextId).mSortName,
                    (RECIPE_SORT_CATEGORY)row.mRECIPE_SORT_CATEGORY switch
                    {
                        RECIPE_SORT_CATEGORY.CATALOG => static id => CRecipeData.GetData(id).mCatalogNumber,
                        RECIPE_SORT_CATEGORY.NAME => static id =>
                            CRecipeKanaText.GetData(CRecipeData.GetData(id).mRecipeKanaId).mRecipeKana,
                        _ => null,
                    })),
            Filters = static () => CRecipeFilterCategoryData.mRecipeFilterCategoryDataStructDic.Values
                .Select(static row => new BookFilter(
                    CRecipeFilterText.GetData(row.mTextId).mFilterName, row.mAtlasName, row.mRecipeCategory)),
            KindsOf = static id => [CRecipeData.GetData(id).mRecipeCategory],
        },
        new(PICTURE_BOOK.FURNITURE)
        {
            NameOf = Names.Furniture,
            Orders = static () => CFurnitureShopSortCategoryData.mFurnitureShopSortCategoryDataStructDic.Values
                .Where(static row => row.mFlagCatalog)
                .Select(static row => new BookOrder(
                    CFurnitureShopSortText.GetData(row.mTextId).mSortName,
                    (FURNITURE_SORT_CATEGORY)row.mFURNITURE_SORT_CATEGORY switch
                    {
                        FURNITURE_SORT_CATEGORY.CATALOG => static id => CLayoutObjectData.GetData(id).mCatalogNumber,
                        FURNITURE_SORT_CATEGORY.NAME => static id =>
                            CLayoutObjectKanaText.GetData(CLayoutObjectData.GetData(id).mLayoutObjectKanaId).mLayoutObjectKana,
                        _ => null,
                    })),
            Filters = static () => CFurnitureShopFilterCategoryData.mFurnitureShopFilterCategoryDataStructDic.Values
                .Select(static row => new BookFilter(
                    CFurnitureShopFilterText.GetData(row.mTextId).mFilterName, row.mIconAtlasName, row.mObjectCategory)),
            KindsOf = static id => [CLayoutObjectData.GetData(id).mObjectCategory],
        },
        new(PICTURE_BOOK.EGG)
        {
            NameOf = Names.Egg,
        },
        new(PICTURE_BOOK.HOME)
        {
            NameOf = static id => CTownBuildingNameText.GetData(CTownBuildingData.GetData(id).mBuildingNameId).mBuildingName,
        },
        new(PICTURE_BOOK.SPIRIT)
        {
            NameOf = Names.Spirit,
            Orders = static () => CSpiritSortCategoryData.mSpiritSortCategoryDataStructDic.Values
                .Where(static row => row.mFlagCatalog)
                .Select(static row => new BookOrder(
                    CSpiritSortText.GetData(row.mTextId).mSortName,
                    (SPIRIT_SORT_CATEGORY)row.mSPIRIT_SORT_CATEGORY switch
                    {
                        SPIRIT_SORT_CATEGORY.CATALOG => static id => CSpiritData.GetData(id).mCatalogNumber,
                        SPIRIT_SORT_CATEGORY.EVOLUTION_LEVEL => static id => CSpiritData.GetData(id).mEvoLevel,
                        SPIRIT_SORT_CATEGORY.COST => static id => CSpiritData.GetData(id).mCost,
                        SPIRIT_SORT_CATEGORY.NAME => Names.Spirit,
                        _ => null,
                    })),
            Filters = static () => CSpiritFilterCategoryData.mSpiritFilterCategoryDataStructDic.Values
                .Select(static row => new BookFilter(
                    CSpiritFilterText.GetData(row.mTextId).mFilterName, row.mAtlasName, row.mElement, row.mEvoLevel)),
            KindsOf = static id => [CSpiritData.GetData(id).mElementMain, CSpiritData.GetData(id).mEvoLevel],
        },
    ];
}
