using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The picture book while it is open: its first page, and the catalogue of the book that the player chooses.</summary>
public sealed class PictureBookTopManager
{
    private readonly PictureBookCatalogManager mPictureBookCatalogManager = new();
    private Action? mFuncClosed;

    /// <summary>The book that opens as soon as its pictures are loaded.</summary>
    private PICTURE_BOOK? mAwaited;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void SetFuncClosed(Action action) => mFuncClosed = action;

    public void SetStateTop()
    {
        if (UIManager.Open<UIPictureBookTopManager>() is not { } window) return;
        window.GetPictureBookTopController().SetFuncButton(book => mAwaited = book);
        window.GetPictureBookTopController().SetAchievement(Player);
        window.GetWindowMenuController().SetReturn(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_TOP, () => mFuncClosed?.Invoke());
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_PICTURE_BOOK_MENU_01);
    }

    /// <summary>Goes straight to the spirits, from whose pages the player left to hear a talk again.</summary>
    public void SetStateSpirit() => OpenCatalog(PICTURE_BOOK.SPIRIT);

    public void UpdateGame()
    {
        if (mAwaited is not { } book || !ResourceLoader.IsEndAll()) return;
        mAwaited = null;
        OpenCatalog(book);
    }

    private void OpenCatalog(PICTURE_BOOK picture_book_type)
    {
        mPictureBookCatalogManager.ResetSortFilter();
        mPictureBookCatalogManager.Open();
        mPictureBookCatalogManager.SetPictureBookType(picture_book_type);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_TOP);
    }
}
