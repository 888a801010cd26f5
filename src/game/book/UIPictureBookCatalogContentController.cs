/*
 * Fills one cell of the catalogue's table from a book and an entry number. The list's controller
 * attaches the click handler in one table callback and calls SetStatus in another, and the two
 * meet in the stored number.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>An entry in the catalogue. What isn't discovered yet is a shadow with a masked name.</summary>
[Template(DefineResource.PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Catalog_List")]
public sealed class UIPictureBookCatalogContentController : UIWindowController
{
    [Child("Button_List")] private readonly UIButtonController mButtonControllerRoot = null!;
    [Child("Button_List/Text_Number")] private readonly Text mTextNumber = null!;
    [Child("Button_List/Text_Name")] private readonly Text mTextName = null!;
    [Child("Button_List/Icon")] private readonly Image mImageIcon = null!;
    [Child("Button_List/Sprite_New")] private readonly SceneObject mNewObject = null!;
    private int mId;

    /// <summary>
    /// The number is read at the click, not when the handler is set, so a cell that is filled again
    /// with another entry reports the one it shows now.
    /// </summary>
    public void SetFuncOnClick(Action<int> action) => mButtonControllerRoot.SetListenerOnClick(() => action(mId));

    public void SetStatus(PICTURE_BOOK picture_book_type, int id)
    {
        mId = id;
        var player = PlayerManager.GetPlayerDataManager()!;
        var catalog = BookCatalog.Of(picture_book_type)!;
        bool isDiscovered = player.IsDiscovered(picture_book_type, id);
        string name = catalog.NameOf(id) ?? "";
        mTextNumber.Value = UIManager.GetCommonUIText(UI_TEXT_PICTURE_BOOK_NUMBER) + catalog.NumberOf(id);
        mTextName.Value = isDiscovered ? name : UIManager.ConvertTextQuestionMark(name) ?? "";
        mImageIcon.ShowEntry(picture_book_type, id);
        mImageIcon.Colour = isDiscovered ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        // Needs both conditions: an undiscovered entry carries no mark, and a discovered one loses
        // it on the next filling after its page was shown.
        mNewObject.IsActive = isDiscovered && !player.IsCheckedByPictureBook(picture_book_type, id);
    }
}
