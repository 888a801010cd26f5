/*
 * Builds the credits page: Initialize creates the staff template below the scrolling contents,
 * Open moves them back to the top for each showing, and the caller supplies what the close button
 * does.
 */
namespace Quorel;

/// <summary>Shows the credits, which are a template of their own, in a scrolling panel.</summary>
[Child("Title/Text_Title", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_HELP_OTHER_CREDIT)]
public sealed class UIHelpCreditController : UIWindowController
{
    /// <summary>
    /// Also named in Needs of UIHelpCreditManager, so that what the window asks for and what
    /// Initialize makes stay the same.
    /// </summary>
    internal const string StaffTemplate = DefineResource.PATH_PREFAB_UI_HELP + "UI_Staff";

    [Child("Scroll_View/Scroll_Contents")] private readonly SceneObject mScrollContentsRoot = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mUIButtonControllerClose = null!;

    public override void Initialize()
    {
        base.Initialize();
        UIManager.Make(StaffTemplate, "UI_Staff", mScrollContentsRoot);
    }

    /// <summary>Begins from the top.</summary>
    public void Open() => mScrollContentsRoot.AddRect().AnchoredPosition = Vector2.Zero;

    public void SetFuncButtonClose(Action action) => mUIButtonControllerClose.SetListenerOnClick(action);
}
