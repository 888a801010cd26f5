/*
 * Answers what the player has discovered or opened from lists of ids in mPlayerData. Discovered
 * and Checked pick the list for a catalogue, and the public methods search it, count it or add to
 * it. An unknown catalogue ends in NoBook, which logs and gives null; the callers turn that into
 * false, -1 or no change.
 */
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
        // AddOnce gets the record's own list, so the new id lands in mPlayerData directly.
        if (Checked(picture_book_type) is { } list) AddOnce(list, id);
    }

    public bool IsDiscoveredLand(int land_id) => mPlayerData.mListDiscoveredLand.Contains(land_id);

    /// <summary>How many of a catalogue's entries are discovered.</summary>
    /// <param name="tag_index">The tag of the item catalogue that is counted; -1 for all, and for the other catalogues.</param>
    public int GetDiscoveredNum(PICTURE_BOOK picture_book_type, int tag_index)
    {
        // -1 means that the request was wrong; a catalogue in which nothing is discovered gives 0.
        if (Discovered(picture_book_type) is not { } list) return -1;
        // The range is checked for every catalogue, so a 6 fails for monsters too, although their
        // count ignores the tag.
        if (tag_index is < -1 or > 5)
        {
            SystemLog.OutputLogError("上部タグの選択番号が不正です.");
            return -1;
        }
        // Tag 2 with ITEM counts only the items under that tag; with MONSTER it counts the same as
        // -1.
        bool isTagged = picture_book_type == PICTURE_BOOK.ITEM && tag_index >= 0;
        // A discovered id without a page isn't counted. The order matters: CItemData is asked only
        // when isTagged holds, since the ids of other catalogues aren't item ids.
        return list.Count(id => BookPages.Has(picture_book_type, id)
            && (!isTagged || BookPages.TagOf(CItemData.GetData(id).mItemCategory) == tag_index));
    }

    /// <summary>No recipe has to be found: the book knows them all.</summary>
    public void DiscoverAllRecipe()
    {
        // Takes recipe ids as running from 0 without gaps: a table of three rows adds 0, 1 and 2.
        for (int id = 0; id < CRecipeData.mRecipeDataStructDic.Count; id++) AddOnce(mPlayerData.mListDiscoveredRecipe, id);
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

    /// <summary>
    /// Typed as a list so that it can stand as the default arm of both switches.
    /// </summary>
    private static List<int>? NoBook()
    {
        SystemLog.OutputLogError(WRONG_BOOK);
        return null;
    }
}
