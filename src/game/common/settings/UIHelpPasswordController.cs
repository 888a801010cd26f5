/*
 * Explains the move to another device and passes the click on its button to the action given to
 * SetFunc, which does the issuing.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Explains how to move to another device and issues the codes for it.</summary>
[Child("Title/Text_Title", Text = UI_TEXT_HELP_PASSWORD)]
[Child("Password/Heading/Text_Heading", Text = UI_TEXT_HELP_PASSWORD_METHOD)]
[Child("Password/Text_Commentary", Text = UI_TEXT_HELP_PASSWORD_METHOD_DESCRIPTION)]
[Child("Password/Button_Password/Text_Button", Text = UI_TEXT_HELP_PASSWORD)]
public sealed class UIHelpPasswordController : UIWindowController
{
    [Child("Password/Text_Description")] private readonly Text mTextDescription = null!;
    [Child("Password/Button_Password")] private readonly UIButtonController mButtonControllerPassword = null!;

    public override void Initialize()
    {
        base.Initialize();
        // Set in code rather than by an attribute because the folder is known only at run time. A
        // text without the [FOLDER] mark is shown unchanged.
        mTextDescription.Value = UIManager.GetCommonUIText(UI_TEXT_HELP_PASSWORD_DESCRIPTION)
            .Replace("[FOLDER]", Text.Verbatim(Platform.DataFolder));
    }

    public void SetFunc(Action func) => mButtonControllerPassword.SetListenerOnClick(func);
}
