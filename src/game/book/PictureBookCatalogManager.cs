/*
 * Lists the entries of one picture book, filtered and sorted, and leads to their pages. Open must
 * come first, since it fetches the window and cover that the rest uses. SetPictureBookType then
 * picks the BookCatalog and runs SetOffers, ProcessFilter and ProcessSort in turn; a new filter
 * enters that chain at ProcessFilter, a new order at ProcessSort. The result stands in
 * mListContentId, which the window shows and in which ProcessOpen seeks the neighbouring pages.
 * Filter and order are kept while a page is open, so the same list can be built again on return.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Runs the catalogue of one book at a time: what it lists in which order, and the way to the page of an entry and back.
/// </summary>
public sealed class PictureBookCatalogManager
{
    private readonly List<int> mListContentId = [];
    private PICTURE_BOOK mPictureBookType;
    private BookCatalog mCatalog = BookCatalog.Of(PICTURE_BOOK.ITEM)!;
    private UIPictureBookCatalogController mWindow = null!;
    private UIPictureBookCoverController mCover = null!;

    /// <summary>The chosen tag of the item book; -1 elsewhere.</summary>
    private int mSelectedTagIndex = -1;

    private IReadOnlyList<BookOrder> mListSort = [];
    private int mSelectedSortIndex;
    private bool mIsDownSort;
    private IReadOnlyList<BookFilter> mListFilter = [];
    private List<int> mListSelectedFilterIndex = [];

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Eggs and houses stay in the order of their numbers.</summary>
    private bool IsOrdered => mPictureBookType is not (PICTURE_BOOK.EGG or PICTURE_BOOK.HOME);

    public void Open()
    {
        if (UIManager.Open<UIPictureBookCatalogManager>() is not { } window) return;
        mWindow = window.GetPictureBookCatalogController();
        mCover = window.Cover;
        mCover.SetFuncToggleChange(ProcessTagChanged);
        mCover.SetReturn(ReturnToTop);
    }

    /// <summary>Makes a book the current one and shows its list.</summary>
    public void SetPictureBookType(PICTURE_BOOK picture_book_type)
    {
        if (BookCatalog.Of(picture_book_type) is not { } catalog)
        {
            SystemLog.OutputLogError("図鑑種類の指定が不正です.");
            return;
        }
        mPictureBookType = picture_book_type;
        mCatalog = catalog;
        mWindow.SetFuncOnClick(id => ProcessOpen(id, is_open: true));
        mWindow.SetFuncButtonSort(IsOrdered ? OpenSortWindow : null);
        mWindow.SetFuncButtonFilter(IsOrdered ? OpenFilterWindow : null);
        mWindow.SetPictureBookType(picture_book_type);
        mCover.SetToggleGroupActive(picture_book_type == PICTURE_BOOK.ITEM);
        if (picture_book_type != PICTURE_BOOK.ITEM)
        {
            // Makes the next visit to the item book begin at its first tag, whereas a return from
            // an item's page keeps the tag.
            mSelectedTagIndex = -1;
        }
        else if (mSelectedTagIndex < 0)
        {
            mSelectedTagIndex = 0;
            mCover.ResetToggleSelect();
        }
        SetOffers();
        // Applies the kept choice again. Its indexes count in mListFilter, so ResetSortFilter must
        // run before a change to a book with other filters, or they would pick wrong ones or run
        // past the end.
        ProcessFilter(mListSelectedFilterIndex);
        // Comes after the list is filled, because ProcessOpen looks for the neighbours in it.
        if (picture_book_type == PICTURE_BOOK.SPIRIT && Player.IsReplaySpiritTalk())
            ProcessOpen(Player.GetReplaySpiritId(), is_open: true);
    }

    /// <summary>Nothing left out, the first order, smallest first.</summary>
    public void ResetSortFilter()
    {
        mListSelectedFilterIndex = [];
        mSelectedSortIndex = 0;
        mIsDownSort = false;
    }

    private void ReturnToTop()
    {
        mSelectedTagIndex = -1;
        mCover.ResetToggleSelect();
        UIManager.Close(UI_CALL_DEFINITION.PICTURE_BOOK_CATALOG);
        UIManager.Open(UI_CALL_DEFINITION.PICTURE_BOOK_TOP);
    }

    private void ProcessTagChanged()
    {
        mSelectedTagIndex = mCover.GetSelectedToggleIndex();
        // The chosen indexes belong to the old tag's filters, so they are dropped before SetOffers
        // builds the new list.
        ResetSortFilter();
        SetOffers();
        ProcessFilter(mListSelectedFilterIndex);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
    }

    /// <summary>Under a tag, items have only the filters of their own categories.</summary>
    private void SetOffers()
    {
        mListSort = [.. mCatalog.Orders()];
        mListFilter = [.. mCatalog.Filters().Where(
            filter => mPictureBookType != PICTURE_BOOK.ITEM || BookPages.TagOf(filter.Kinds[0]) == mSelectedTagIndex)];
    }

    private void OpenSortWindow() =>
        SortPopup.AskOrder(mListSort.Count, i => mListSort[i].Name, mSelectedSortIndex, mIsDownSort, ProcessSort);

    private void OpenFilterWindow() => SortPopup.AskKinds(
        mListFilter.Count, i => new(mListFilter[i].Name, mListFilter[i].Icon), mListSelectedFilterIndex, ProcessFilter);

    private void ProcessFilter(List<int> list_selected_filter_index)
    {
        mListSelectedFilterIndex = list_selected_filter_index;
        var chosen = list_selected_filter_index.ConvertAll(i => mListFilter[i]);
        mListContentId.Clear();
        // Choices in one way widen the list, choices in different ways narrow it: with filters (1,
        // -1), (2, -1) and (-1, 3), an entry (2, 3) fits and (2, 4) does not.
        mListContentId.AddRange(mCatalog.Entries.Where(id => mCatalog.Fits(id, chosen)
            && (mPictureBookType != PICTURE_BOOK.ITEM || BookPages.TagOf(mCatalog.KindsOf(id)[0]) == mSelectedTagIndex)));
        mWindow.SetTextFilter(UIManager.GetCommonUIText(
            chosen.Count == 0 || chosen.Count == mListFilter.Count ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER));
        // The list is back in table order now, so the present order is applied again; this also
        // hands it to the window.
        ProcessSort(mSelectedSortIndex, mIsDownSort);
    }

    private void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        mIsDownSort = is_down_sort;
        if (!IsOrdered)
        {
            Sort(id => mCatalog.NumberOf(id));
        }
        else if (index < 0 || index >= mListSort.Count)
        {
            SystemLog.OutputLogError("ソート番号の指定が不正です.");
        }
        else if (mListSort[index].Value is not { } value)
        {
            SystemLog.OutputLogError("ソート項目の指定が不正です.");
        }
        else
        {
            Sort(value);
            var arrow = is_down_sort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2;
            mWindow.SetTextSort($"{mListSort[index].Name} {UIManager.GetCommonUIText(arrow)}");
        }
        // Reached after an error, too: the window then gets the entries in the order they already
        // had.
        mWindow.SetListContent(mListContentId);
    }

    /// <summary>What is equal stands by its number, whichever way the list goes.</summary>
    private void Sort(Func<int, object?> value)
    {
        var sorted = mIsDownSort ? mListContentId.OrderByDescending(value) : mListContentId.OrderBy(value);
        // Copied out before the list is cleared, since the query reads the list only when
        // enumerated. Going down, values 5, 5, 3 with numbers 8, 2, 1 give the numbers 2, 8, 1.
        int[] result = [.. sorted.ThenBy(mCatalog.NumberOf)];
        mListContentId.Clear();
        mListContentId.AddRange(result);
    }

    /// <param name="is_open">False when one entry's page gives way to the next.</param>
    private void ProcessOpen(int id, bool is_open)
    {
        if (!Player.IsDiscovered(mPictureBookType, id)) return;
        int prev = NextDiscovered(id, -1), next = NextDiscovered(id, 1);
        if (is_open)
        {
            // Saved while the window is still open, for ReturnToCatalog; turning pages leaves it
            // as it was.
            mWindow.SaveScrollPosition();
            UIManager.Close(UI_CALL_DEFINITION.PICTURE_BOOK_CATALOG);
        }
        UIPictureBookContentControllerBase.Show(mPictureBookType, id, ReturnToCatalog, is_open, prev, next)
            ?.SetFuncButtonArrows(() => ProcessOpen(prev, is_open: false), () => ProcessOpen(next, is_open: false));
    }

    private void ReturnToCatalog()
    {
        // The order counts: Open sets mWindow anew, then the list is filled, and only then is
        // there something to scroll.
        Open();
        SetPictureBookType(mPictureBookType);
        mWindow.LoadScrollPosition();
    }

    /// <summary>The nearest discovered entry before or after another; -1 for none.</summary>
    private int NextDiscovered(int id, int step)
    {
        // For an id that the list lacks, IndexOf gives -1: backwards the search ends at once,
        // forwards it begins at the first entry.
        for (int i = mListContentId.IndexOf(id) + step; i >= 0 && i < mListContentId.Count; i += step)
        {
            if (Player.IsDiscovered(mPictureBookType, mListContentId[i])) return mListContentId[i];
        }
        return -1;
    }
}
