using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The page of one entry. All seven books write on the same two pages, each with a controller of its own; a stroke of the finger
/// turns to the neighbouring entry like the arrows do.
/// </summary>
public abstract class UIPictureBookContentControllerBase : UIWindowController
{
    [Child] protected readonly UIAnimator mAnimator = null!;
    [Child("Left/Title/Text_Number")] protected readonly Text mTextPictureBookNumber = null!;
    [Child("Left/Title/Icon_Category")] protected readonly Image mImageIconCategory = null!;
    [Child("Left/Title/Text_Name")] protected readonly Text mTextName = null!;
    [Child("Left/Title/Text_Name_Sub")] protected readonly Text mTextNameSub = null!;
    [Child("Left/Icon_Main")] protected readonly Image mImageIconMain = null!;
    [Child("Left/Description/Text_Message")] protected readonly Text mTextDescriptionLeft = null!;
    [Child("Left/Title/Sprite_New")] private readonly SceneObject mIconNewObject = null!;
    [Child("Arrow/Button_Arrow_L")] private readonly UIButtonController mButtonControllerArrowLeft = null!;
    [Child("Arrow/Button_Arrow_R")] private readonly UIButtonController mButtonControllerArrowRight = null!;

    private Action? mFuncMoveToPrev, mFuncMoveToNext;
    private Action mFuncReturnToCatalog = static () => { };

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected abstract PICTURE_BOOK Book { get; }

    /// <summary>Shows the page of an entry, from which the return button leads back to the catalogue.</summary>
    /// <param name="is_open">False when the page of a neighbour gives way to it.</param>
    /// <returns>None if the book's window isn't loaded.</returns>
    public static UIPictureBookContentControllerBase? Show(
        PICTURE_BOOK book, int id, Action return_to_catalog, bool is_open = true, int id_prev = -1, int id_next = -1)
    {
        var number = WindowOf(book);
        if (UIManager.Open(number) is not IPictureBookContentManager window) return null;
        window.Cover.SetToggleGroupActive(false);
        window.Cover.SetReturn(number, return_to_catalog);
        var page = window.Page;
        page.mFuncReturnToCatalog = return_to_catalog;
        if (is_open) page.Open();
        page.SetStatus(id, id_prev, id_next);
        Player.AddCheckedByPictureBook(book, id);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        return page;
    }

    public void SetFuncButtonArrows(Action left, Action right)
    {
        mFuncMoveToPrev = left;
        mFuncMoveToNext = right;
        mButtonControllerArrowLeft.SetListenerOnClick(left);
        mButtonControllerArrowRight.SetListenerOnClick(right);
    }

    /// <summary>The page is entered from the catalogue or from another entry's page.</summary>
    protected virtual void Open() { }

    /// <summary>Fills the page with an entry.</summary>
    protected abstract void SetStatus(int id);

    /// <summary>Leaves this page for that of something it tells of.</summary>
    protected void Jump(PICTURE_BOOK book, int id)
    {
        UIManager.Close(WindowOf(Book));
        Show(book, id, mFuncReturnToCatalog);
    }

    protected void SetNumber(int number) =>
        mTextPictureBookNumber.Value = UIManager.GetCommonUIText(UI_TEXT_PICTURE_BOOK_NUMBER) + number;

    protected override void OnStep()
    {
        if (!InputManager.IsFlick()) return;
        float way = InputManager.GetFlickDir().X;
        if (way > 0 && mButtonControllerArrowLeft.Object.IsActive) mFuncMoveToPrev?.Invoke();
        else if (way < 0 && mButtonControllerArrowRight.Object.IsActive) mFuncMoveToNext?.Invoke();
    }

    private static UI_CALL_DEFINITION WindowOf(PICTURE_BOOK book) => UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_ITEM + (int)book;

    private void SetStatus(int id, int id_prev, int id_next)
    {
        SetNumber(BookCatalog.Of(Book)!.NumberOf(id));
        SetStatus(id);
        mButtonControllerArrowLeft.Object.IsActive = id_prev >= 0;
        mButtonControllerArrowRight.Object.IsActive = id_next >= 0;
        mIconNewObject.IsActive = !Player.IsCheckedByPictureBook(Book, id);
    }
}
