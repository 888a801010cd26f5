/*
 * Offers three buttons on the contact page and leaves their meaning to the caller. Captions and
 * sounds come from the Child attributes, while the three SetFunc methods pass each click action on
 * to its button. Nothing here opens a page, so the caller has to set all three actions.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Leads to the answers, to the privacy policy and to the contact form.</summary>
[Child("Title/Text_Title", Text = UI_TEXT_HELP_CONTACT)]
[Child("Contact/Text_Description", Text = UI_TEXT_HELP_CONTACT_DESCRIPTION)]
[Child("Contact/Caution/Text_Caution", Text = UI_TEXT_HELP_CONTACT_CAUTION)]
[Child("Contact/Button_Question/Text_Button", Text = UI_TEXT_HELP_QUESTION)]
[Child("Contact/Button_Privacy/Text_Button", Text = UI_TEXT_HELP_OTHER_PRIVACY_POLICY)]
[Child("Contact/Button_Contact/Text_Button", Text = UI_TEXT_HELP_CONTACT)]
public sealed class UIHelpContactController : UIWindowController
{
    /// <summary>
    /// The caption is bound by its own path in the attributes of the class, so moving this button
    /// in the prefab means changing both paths.
    /// </summary>
    [Child("Contact/Button_Question", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerQuestion = null!;
    [Child("Contact/Button_Privacy", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerPrivacyPolicy = null!;
    [Child("Contact/Button_Contact", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerContact = null!;

    public void SetFuncButtonQuestion(Action action) => mButtonControllerQuestion.SetListenerOnClick(action);

    public void SetFuncButtonPrivacyPolicy(Action action) => mButtonControllerPrivacyPolicy.SetListenerOnClick(action);

    public void SetFuncButtonContact(Action action) => mButtonControllerContact.SetListenerOnClick(action);
}
