using static Quorel.CItemCategoryData;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <content>What the player has discovered in the seven catalogues of the picture book, and which pages were opened.</content>
public sealed partial class PlayerDataManager
{
    private const string WRONG_BOOK = "図鑑種類の指定が不正です.";

    public bool IsDiscovered(PICTURE_BOOK picture_book_type, int id) => Discovered(picture_book_type)?.Contains(id) ?? false;

    public bool IsCheckedByPictureBook(PICTURE_BOOK picture_book_type, int id) => Checked(picture_book_type)?.Contains(id) ?? false;

    public void AddCheckedByPictureBook(PICTURE_BOOK picture_book_type, int id)
    {
        if (Checked(picture_book_type) is { } list) AddOnce(list, id);
    }

    public bool IsDiscoveredLand(int land_id) => mPlayerData.mListDiscoveredLand.Contains(land_id);

    /// <summary>How many of a catalogue's entries are discovered.</summary>
    /// <param name="tag_index">The tag of the item catalogue that is counted; -1 for all, and for the other catalogues.</param>
    public int GetDiscoveredNum(PICTURE_BOOK picture_book_type, int tag_index)
    {
        if (Discovered(picture_book_type) is not { } list) return -1;
        int num = 0;
        foreach (int id in list)
        {
            var (number, chapter_jp, chapter_en, category) = Entry(picture_book_type, id);
            if (number < 1 || !Chapter.IsOpen(chapter_jp, chapter_en)) continue;
            if (picture_book_type != PICTURE_BOOK.ITEM || tag_index == -1)
            {
                num++;
                continue;
            }
            if (tag_index is < 0 or > 5)
            {
                SystemLog.OutputLogError("上部タグの選択番号が不正です.");
                return -1;
            }
            if (IsUnderTag((ITEM_CATEGORY)category, tag_index)) num++;
        }
        return num;
    }

    /// <summary>No recipe has to be found: the book knows them all.</summary>
    public void DiscoverAllRecipe()
    {
        for (int id = 0; id < CRecipeData.mRecipeDataStructDic.Count; id++) AddOnce(mPlayerData.mListDiscoveredRecipe, id);
    }

    private static bool IsUnderTag(ITEM_CATEGORY category, int tag_index) => tag_index switch
    {
        0 => category is ITEM_CATEGORY.WOOD or ITEM_CATEGORY.STONE or ITEM_CATEGORY.FLOAT,
        1 => category is ITEM_CATEGORY.MEAT or ITEM_CATEGORY.SEAFOOD or ITEM_CATEGORY.VEGETABLE,
        2 => category is ITEM_CATEGORY.BUD or ITEM_CATEGORY.POTATO,
        3 => category is ITEM_CATEGORY.SEED or ITEM_CATEGORY.JEWEL,
        4 => category is ITEM_CATEGORY.TREASURE,
        _ => category is >= ITEM_CATEGORY.CHARGE_HEAL and <= ITEM_CATEGORY.CAPACITY,
    };

    private static (int Number, int ChapterJp, int ChapterEn, int ItemCategory) Entry(PICTURE_BOOK book, int id)
    {
        switch (book)
        {
            case PICTURE_BOOK.ITEM:
                var item = CItemData.GetData(id);
                return (item.mCatalogNumber, item.mChapterId, item.mChapterIdEn, item.mItemCategory);
            case PICTURE_BOOK.MONSTER:
                var monster = CMonsterData.GetData(id);
                return (monster.mCatalogNumber, monster.mChapterId, monster.mChapterIdEn, -1);
            case PICTURE_BOOK.RECIPE:
                var recipe = CRecipeData.GetData(id);
                return (recipe.mCatalogNumber, recipe.mChapterId, recipe.mChapterIdEn, -1);
            case PICTURE_BOOK.FURNITURE:
                var furniture = CLayoutObjectData.GetData(id);
                return (furniture.mCatalogNumber, furniture.mChapterId, furniture.mChapterIdEn, -1);
            case PICTURE_BOOK.EGG:
                var land = CWorldLandData.GetData(id);
                return (land.mCatalogNumber, land.mChapterId, land.mChapterIdEn, -1);
            case PICTURE_BOOK.HOME:
                var building = CTownBuildingData.GetData(id);
                return (building.mCatalogNumber, building.mChapterId, building.mChapterIdEn, -1);
            default:
                var spirit = CSpiritData.GetData(id);
                return (spirit.mCatalogNumber, spirit.mChapterId, spirit.mChapterIdEn, -1);
        }
    }

    private List<int>? Discovered(PICTURE_BOOK book) => book switch
    {
        PICTURE_BOOK.ITEM => mPlayerData.mListDiscoveredItem,
        PICTURE_BOOK.MONSTER => mPlayerData.mListDiscoveredMonster,
        PICTURE_BOOK.RECIPE => mPlayerData.mListDiscoveredRecipe,
        PICTURE_BOOK.FURNITURE => mPlayerData.mListDiscoveredFurniture,
        PICTURE_BOOK.EGG => mPlayerData.mListDiscoveredEgg,
        PICTURE_BOOK.HOME => mPlayerData.mListDiscoveredHome,
        PICTURE_BOOK.SPIRIT => mPlayerData.mListDiscoveredSpirit,
        _ => NoBook(),
    };

    private List<int>? Checked(PICTURE_BOOK book) => book switch
    {
        PICTURE_BOOK.ITEM => mPlayerData.mListPictureBookCheckedItem,
        PICTURE_BOOK.MONSTER => mPlayerData.mListPictureBookCheckedMonster,
        PICTURE_BOOK.RECIPE => mPlayerData.mListPictureBookCheckedRecipe,
        PICTURE_BOOK.FURNITURE => mPlayerData.mListPictureBookCheckedFurniture,
        PICTURE_BOOK.EGG => mPlayerData.mListPictureBookCheckedEgg,
        PICTURE_BOOK.HOME => mPlayerData.mListPictureBookCheckedHome,
        PICTURE_BOOK.SPIRIT => mPlayerData.mListPictureBookCheckedSpirit,
        _ => NoBook(),
    };

    private static List<int>? NoBook()
    {
        SystemLog.OutputLogError(WRONG_BOOK);
        return null;
    }
}
