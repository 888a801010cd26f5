using static Quorel.CItemCategoryData.ITEM_CATEGORY;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>Which things have a page in the picture book, and where.</summary>
public static class BookPages
{
    /// <summary>The things that have a page in a catalogue, in the order of their table.</summary>
    public static IEnumerable<int> Of(PICTURE_BOOK book) => Rows(book).Where(id => Has(book, id));

    /// <summary>Whether a thing has a page in the game's language.</summary>
    public static bool Has(PICTURE_BOOK book, int id)
    {
        var (number, jp, en) = Place(book, id);
        return number >= 1 && Chapter.IsOpen(jp, en);
    }

    public static int NumberOf(PICTURE_BOOK book, int id) => Place(book, id).Number;

    /// <summary>The tag of the item book under which a category of items is found; -1 for none.</summary>
    public static int TagOf(int item_category) => (CItemCategoryData.ITEM_CATEGORY)item_category switch
    {
        WOOD or STONE or FLOAT => 0,
        MEAT or SEAFOOD or VEGETABLE => 1,
        BUD or POTATO => 2,
        SEED or JEWEL => 3,
        TREASURE => 4,
        >= CHARGE_HEAL and <= SPECIAL_LAND_OPEN => 5,
        _ => -1,
    };

    private static IEnumerable<int> Rows(PICTURE_BOOK book) => book switch
    {
        PICTURE_BOOK.ITEM => CItemData.mItemDataStructDic.Keys,
        PICTURE_BOOK.MONSTER => CMonsterData.mMonsterDataStructDic.Keys,
        PICTURE_BOOK.RECIPE => CRecipeData.mRecipeDataStructDic.Keys,
        PICTURE_BOOK.FURNITURE => CLayoutObjectData.mLayoutObjectDataStructDic.Keys,
        PICTURE_BOOK.EGG => CWorldLandData.mWorldLandDataStructDic.Keys,
        PICTURE_BOOK.HOME => CTownBuildingData.mTownBuildingDataStructDic.Keys,
        PICTURE_BOOK.SPIRIT => CSpiritData.mSpiritDataStructDic.Keys,
        _ => [],
    };

    private static (int Number, int ChapterJp, int ChapterEn) Place(PICTURE_BOOK book, int id) => book switch
    {
        PICTURE_BOOK.ITEM when CItemData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.MONSTER when CMonsterData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.RECIPE when CRecipeData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.FURNITURE when CLayoutObjectData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.EGG when CWorldLandData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.HOME when CTownBuildingData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        PICTURE_BOOK.SPIRIT when CSpiritData.GetData(id) is var row => (row.mCatalogNumber, row.mChapterId, row.mChapterIdEn),
        _ => default,
    };
}
