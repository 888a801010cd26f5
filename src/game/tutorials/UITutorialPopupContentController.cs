/*
 * Shows one page of the tutorial window by switching between two scroll areas, one for a picture
 * with text and one for text alone. SetPageType has to run before SetImage and SetText, since both
 * go by the stored mPageType to decide where their content belongs. UITutorialPopupController
 * fills the page in that order and shows or hides its closing button at each step.
 */
using static Quorel.CTutorialEnum;

namespace Quorel;

/// <summary>A page of <see cref="UITutorialPopupController"/>: a picture with a text below it, or a text alone.</summary>
[Template(DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Popup_Page")]
public sealed class UITutorialPopupContentController : UIWindowController
{
    private const string Image = "Scroll_View_Image/Scroll_View_Contents/";

    [Child("Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Scroll_View_Image")] private readonly SceneObject mImageRootObject = null!;
    [Child("Scroll_View_Text")] private readonly SceneObject mTextRootObject = null!;
    [Child("Scroll_View_Image/Scroll_View_Contents")] private readonly SceneObject mImageContents = null!;
    [Child(Image + "Contents_Image/Controller_Image/Sprite_Image")] private readonly RawImage mRawImage = null!;
    [Child(Image + "Contents_Text/Text_Image")] private readonly Text mTextImage = null!;
    [Child("Scroll_View_Text/Text_Only")] private readonly Text mTextOnly = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    /// <summary>
    /// HasPage doesn't accept MAX, so a text set before SetPageType is logged and dropped.
    /// </summary>
    private TUTORIAL_PAGE_TYPE mPageType = TUTORIAL_PAGE_TYPE.MAX;

    public void SetTitle(string? title) => mTextTitle.Value = title ?? "";

    /// <summary>Scrolls both kinds of pages back to their top.</summary>
    public void ResetScroll()
    {
        foreach (var item in (ReadOnlySpan<SceneObject>)[mImageContents, mTextOnly.Object])
            item.AddRect().AnchoredPosition = new(item.AddRect().AnchoredPosition.X, 0);
    }

    public void SetPageType(TUTORIAL_PAGE_TYPE page_type)
    {
        // The type is stored even if it is neither of the two; HasPage then logs it and both areas
        // stay as they were.
        mPageType = page_type;
        if (!HasPage()) return;
        mImageRootObject.IsActive = page_type == TUTORIAL_PAGE_TYPE.TUTO_PAGE_IMG_A;
        mTextRootObject.IsActive = page_type == TUTORIAL_PAGE_TYPE.TUTO_PAGE_TXT_A;
    }

    public void SetImage(string image_path)
    {
        // The picture must be loaded by now, as nothing here waits for it; data that is no Texture
        // leaves the image without one.
        if (mPageType == TUTORIAL_PAGE_TYPE.TUTO_PAGE_IMG_A) mRawImage.Picture = ResourceLoader.GetData(image_path) as Texture;
        else SystemLog.OutputLogError("画像付きでないチュートリアルに, 画像を設定しようとしました.");
    }

    public void SetText(string? text)
    {
        if (HasPage()) (mPageType == TUTORIAL_PAGE_TYPE.TUTO_PAGE_IMG_A ? mTextImage : mTextOnly).Value = text ?? "";
    }

    public void SetButtonCloseActive(bool b) => mButtonControllerClose.Object.IsActive = b;

    public void SetFuncClose(Action action) => mButtonControllerClose.SetListenerOnClick(action);

    /// <summary>
    /// Logs as well as answers, so filling a page of a wrong type complains twice, from SetPageType
    /// and from SetText.
    /// </summary>
    private bool HasPage()
    {
        if (mPageType is TUTORIAL_PAGE_TYPE.TUTO_PAGE_IMG_A or TUTORIAL_PAGE_TYPE.TUTO_PAGE_TXT_A) return true;
        SystemLog.OutputLogError("チュートリアルのページタイプの指定が不正です.");
        return false;
    }
}
