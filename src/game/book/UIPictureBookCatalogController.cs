/*
 * Shows a book's title page beside a scrolling table of its entries. Initialize prepares the
 * table, whose cells later read the book type and the list of entry numbers from fields of this
 * controller. The book type therefore has to be set before the list, which fills the table and
 * counts discoveries for that type. A touched cell hands its number to the stored click action.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The left page tells of the book, the right one lists its entries.</summary>
[Child("Left/Discovery/Text_Discovery", Text = UI_TEXT_PICTURE_BOOK_DISCOVERY)]
public sealed class UIPictureBookCatalogController : UIWindowController
{
    [Child("Left/Title/Text_Title")] private readonly Text mTextPictureBookTitle = null!;
    [Child("Left/Ornament/Icon_PictureBook")] private readonly Image mImageIconPictureBook = null!;
    [Child("Left/Discovery/Text_Num")] private readonly Text mTextDiscoveryNum = null!;
    [Child("Left/Button_Filter", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerFilter = null!;
    [Child("Left/Button_Filter/Text_Button")] private readonly Text mTextFilter = null!;
    [Child("Left/Button_Sort", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerSort = null!;
    [Child("Left/Button_Sort/Text_Button")] private readonly Text mTextSort = null!;
    [Child("Right/Table_View")] private readonly UITableViewController mUITableViewController = null!;

    private PICTURE_BOOK mPictureBookType;
    /// <summary>
    /// The entries in the order shown; a row's index in the table is its index here. Starts empty,
    /// so that it can be read before a list is set.
    /// </summary>
    private IReadOnlyList<int> mListContentId = [];
    private Action<int>? mFuncOnClick;
    private float mScrollPosition;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(
            (_, cell) =>
            {
                var entry = cell.GetOrAdd<UIPictureBookCatalogContentController>();
                entry.Initialize();
                // Goes through the field rather than taking its present value, so SetFuncOnClick
                // may come after Initialize or replace the action later. Without an action a touch
                // does nothing.
                entry.SetFuncOnClick(id => mFuncOnClick?.Invoke(id));
            },
            (index, cell) => cell.Get<UIPictureBookCatalogContentController>()!.SetStatus(mPictureBookType, mListContentId[index]));
    }

    public void SetPictureBookType(PICTURE_BOOK picture_book_type)
    {
        // Stored for the cells and for the count in SetListContent; changing it here doesn't
        // refill the table or the count.
        mPictureBookType = picture_book_type;
        var book = CPictureBookData.GetData((int)picture_book_type);
        mTextPictureBookTitle.Value = CPictureBookNameText.GetData(book.mNameId).mName ?? "";
        mImageIconPictureBook.Show(UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(book.mPictureBookIconName));
    }

    /// <summary>Shows the entries from the first one on, and how many of them are discovered.</summary>
    public void SetListContent(IReadOnlyList<int> list_content_id)
    {
        // Has to come before SetData, because the cell callback looks up its entry in this field.
        mListContentId = list_content_id;
        mUITableViewController.SetData(list_content_id.Count, 0);
        // Counts within the given list, not the whole book: a list cut down to 12 entries with 5
        // discovered passes 5 and 12 to the figures.
        int found = list_content_id.Count(id => Player.IsDiscovered(mPictureBookType, id));
        mTextDiscoveryNum.Value = Figures.OutOf(found, list_content_id.Count);
    }

    /// <param name="action">Gets the number of the entry that was touched.</param>
    public void SetFuncOnClick(Action<int> action) => mFuncOnClick = action;

    /// <param name="action">None for a book that can't be ordered.</param>
    public void SetFuncButtonSort(Action? action) => SetFunc(mButtonControllerSort, action);

    /// <inheritdoc cref="SetFuncButtonSort"/>
    public void SetFuncButtonFilter(Action? action) => SetFunc(mButtonControllerFilter, action);

    public void SetTextSort(string sort_name) => mTextSort.Value = sort_name;

    public void SetTextFilter(string filter_text) => mTextFilter.Value = filter_text;

    public void SaveScrollPosition() => mScrollPosition = mUITableViewController.GetScrollPos();

    /// <summary>
    /// Belongs after SetListContent, which starts the table at the first entry again. Before any
    /// save the stored position is 0.
    /// </summary>
    public void LoadScrollPosition() => mUITableViewController.SetScrollPos(mScrollPosition);

    private static void SetFunc(UIButtonController button, Action? action)
    {
        // No action hides the button and also clears what was passed to it before, so an earlier
        // book's action isn't kept.
        button.Object.IsActive = action is not null;
        button.SetListenerOnClick(action);
    }
}
