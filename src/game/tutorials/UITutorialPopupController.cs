/*
 * Loads the pictures of a tutorial, then lays out its pages in a table view and follows which one
 * is near. SetStatus starts the loading and hides mControllerObject; that hidden state tells
 * OnStep that the list is still to be built, which happens once the loader is done. The table view
 * calls back CreateTutorialList to prepare a cell and UpdateTutorialList to fill it. Initialize
 * must come first, as it hands over these callbacks.
 */
using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The pages of a tutorial side by side; two arrows turn them. Unless it may be left at any time, it can be closed only when its
/// last page has been seen.
/// </summary>
public sealed class UITutorialPopupController : UIWindowController
{
    private readonly List<UITutorialPopupContentController> mListTutorialPopupContentController = [];
    [Child] private readonly SceneObject mControllerObject = null!;
    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Button_Arrow_L")] private readonly SceneObject mButtonObjectLeft = null!;
    [Child("Button_Arrow_R")] private readonly SceneObject mButtonObjectRight = null!;
    private CTUTORIAL_TYPE? mDictionaryTutorialData;
    private bool mIsReachedLastPage, mIsAbleToClose;
    private Action? mFuncClose;

    private int PageCount => mDictionaryTutorialData?.Length ?? 0;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.ActiveScroll = false;
        mUITableViewController.Setup(CreateTutorialList, UpdateTutorialList);
    }

    /// <summary>Chooses the tutorial; its pages appear when their pictures are loaded.</summary>
    public void SetStatus(TUTORIAL_TYPE tutorial_type, bool is_able_to_close)
    {
        mDictionaryTutorialData = CTutorialData.GetData((int)tutorial_type);
        for (int i = 0; i < PageCount; i++)
        {
            // PictureOf is asked again when a page is filled, so the path loaded here is the one
            // fetched there.
            string? picture = PictureOf(mDictionaryTutorialData!.GetData(i));
            if (!string.IsNullOrEmpty(picture)) ResourceLoader.Load(picture, DefineResource.RESOURCE_CATEGORY.TEMP_RELEASE);
        }
        mIsAbleToClose = is_able_to_close;
        mControllerObject.IsActive = false;
    }

    /// <summary>Runs when the window has been closed.</summary>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    protected override void OnStep()
    {
        if (!mControllerObject.IsActive)
        {
            // UpdateTutorialList fetches the pictures without waiting, so no page may be filled
            // earlier.
            if (!ResourceLoader.IsEndAll()) return;
            mControllerObject.IsActive = true;
            mListTutorialPopupContentController.Clear();
            mUITableViewController.SetData(PageCount, 0);
            mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
            mIsReachedLastPage = false;
        }
        int page = mUITableViewController.GetNearIndex();
        // Once true it stays true, so the button remains when the player turns back. Of 3 pages,
        // page 2 sets it; a single page does so at once, and mIsAbleToClose grants it from the
        // start.
        mIsReachedLastPage |= mIsAbleToClose || page >= PageCount - 1;
        foreach (var content in mListTutorialPopupContentController) content.SetButtonCloseActive(mIsReachedLastPage);
        // Of 3 pages, page 0 shows only the right arrow, page 1 both and page 2 only the left.
        mButtonObjectLeft.IsActive = page > 0;
        mButtonObjectRight.IsActive = page < PageCount - 1;
    }

    private static string? PictureOf(in STutorialData page) =>
        GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? page.mImagePathEn : page.mImagePath;

    private void CreateTutorialList(int index, SceneObject cell)
    {
        var content = cell.GetOrAdd<UITutorialPopupContentController>();
        content.Initialize();
        content.SetFuncClose(Close);
        mListTutorialPopupContentController.Add(content);
    }

    private void UpdateTutorialList(int index, SceneObject cell)
    {
        cell.Name = $"Tutorial_{index:00}";
        // A page number missing from the data changes nothing in the cell but its name.
        if (mDictionaryTutorialData is null || !mDictionaryTutorialData.m_data.TryGetValue(index, out var page))
        {
            SystemLog.OutputLogError("テーブルビューからのチュートリアルデータ参照が不正です.");
            return;
        }
        var content = cell.Get<UITutorialPopupContentController>()!;
        content.ResetScroll();
        content.SetPageType((CTutorialEnum.TUTORIAL_PAGE_TYPE)page.mTutorialPageType);
        content.SetTitle(CTutorialText.GetData(page.mTutorialPageTitle).mTutorialText);
        if (PictureOf(page) is { Length: > 0 } picture) content.SetImage(picture);
        content.SetText(UIManager.ConvertTagText(CTutorialText.GetData(page.mTutorialPageText).mTutorialText));
    }

    private void Close()
    {
        // The window is closed first, so one that the action opens comes after it. The action is
        // kept afterwards; TutorialManager.Open replaces it each time, with null as well.
        UIManager.Close(UI_CALL_DEFINITION.TUTORIAL_POP);
        mFuncClose?.Invoke();
    }
}
