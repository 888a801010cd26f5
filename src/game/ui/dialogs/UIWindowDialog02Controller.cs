using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A message with up to three answers. A click on an answer runs what was set for it and then closes the dialog.
/// </summary>
public class UIWindowDialog02Controller : UIWindowController
{
    private const string State = "UI_Window_Dialog_02_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Dialog")] private readonly Text mTextDialog = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_Cancel")] private readonly UIButtonControllerAndroidReturn mButtonControllerCancel = null!;
    [Child("Button_Center")] private readonly UIButtonController mButtonControllerCenter = null!;
    [Child("Button_OK/Text_OK")] private readonly Text mTextButtonOK = null!;
    [Child("Button_Cancel/Text_Cancel")] private readonly Text mTextButtonCancel = null!;
    [Child("Button_Center/Text_Center")] private readonly Text mTextButtonCenter = null!;

    /// <summary>The button that stands alone.</summary>
    protected UIButtonController ButtonCenter => mButtonControllerCenter;

    /// <summary>Shows only the centre button.</summary>
    public void SetButtonOne() => mAnimator.Play(State + "One");

    /// <summary>Shows OK and cancel.</summary>
    public void SetButtonTwo() => mAnimator.Play(State + "Two");

    /// <summary>Shows OK, centre and cancel.</summary>
    public void SetButtonThree() => mAnimator.Play(State + "Three");

    public void SetTextDialog(string text) => mTextDialog.Value = text;

    public void SetTextButtonOK(string text) => mTextButtonOK.Value = text;

    public void SetTextButtonCancel(string text) => mTextButtonCancel.Value = text;

    public void SetTextButtonCenter(string text) => mTextButtonCenter.Value = text;

    public void SetFuncButtonOK(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_ENTER_03) =>
        mButtonControllerOK.SetAnswer(action, ProcessClose, sound_define);

    public void SetFuncButtonCancel(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_CANCEL) =>
        mButtonControllerCancel.SetAnswer(action, ProcessClose, sound_define);

    public void SetFuncButtonCenter(Action? action, CCommonSoundDefine.COMMON_SOUND_ENUM sound_define = COMMON_SE_CANCEL) =>
        mButtonControllerCenter.SetAnswer(action, ProcessClose, sound_define);

    /// <summary>Forgets what the last user had set: every answer only closes the dialog.</summary>
    public void Reset()
    {
        SetFuncButtonOK(null);
        SetFuncButtonCancel(null);
        SetFuncButtonCenter(null);
    }

    /// <summary>Asks a question with two answers.</summary>
    public void Ask(string text, string ok, string cancel, Action? on_ok, Action? on_cancel = null)
    {
        SetButtonTwo();
        SetTextDialog(text);
        SetTextButtonOK(ok);
        SetTextButtonCancel(cancel);
        SetFuncButtonOK(on_ok);
        SetFuncButtonCancel(on_cancel);
    }

    /// <summary>Asks a question for yes or no.</summary>
    public void Ask(string text, Action? on_ok, Action? on_cancel = null) =>
        Ask(text, UIManager.GetCommonUIText(ID_UI_TEXT_0000001), UIManager.GetCommonUIText(ID_UI_TEXT_0000002), on_ok, on_cancel);

    /// <summary>Tells something that the player only has to read.</summary>
    public void Tell(string text, Action? on_read = null)
    {
        SetButtonOne();
        SetTextDialog(text);
        SetTextButtonCenter(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
        SetFuncButtonCenter(on_read);
    }

    public virtual void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_02);
}
