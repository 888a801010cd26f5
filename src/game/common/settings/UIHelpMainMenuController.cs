/*
 * Shows the first help page with four buttons. Initialize puts an icon on each, the Child
 * attributes give captions and sounds, and the SetFunc methods let the caller decide where each
 * button leads.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CUiEtcAtlasData;

namespace Quorel;

/// <summary>Four ways to help.</summary>
[Child("Title/Text_Title", Text = UI_TEXT_HELP_MAIN)]
[Child("Button/Button_Help/Text_Button", Text = UI_TEXT_HELP_QUESTION)]
[Child("Button/Button_Contact/Text_Button", Text = UI_TEXT_HELP_CONTACT)]
[Child("Button/Button_PassKey/Text_Button", Text = UI_TEXT_HELP_PASSWORD)]
[Child("Button/Button_Other/Text_Button", Text = ID_UI_TEXT_0000028)]
public sealed class UIHelpMainMenuController : UIWindowController
{
    [Child("Button/Button_Help", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mQuestion = null!;
    [Child("Button/Button_Contact", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mContact = null!;
    /// <summary>
    /// The prefab calls this object Button_PassKey although the code speaks of a password; the path
    /// has to follow the prefab.
    /// </summary>
    [Child("Button/Button_PassKey", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mPassword = null!;
    [Child("Button/Button_Other", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mOther = null!;

    public override void Initialize()
    {
        base.Initialize();
        ShowIcon(mQuestion, ICON_ETC.ICON_HELP_QUESTION);
        ShowIcon(mContact, ICON_ETC.ICON_HELP_CONTACT);
        ShowIcon(mPassword, ICON_ETC.ICON_HELP_PASSWORD);
        ShowIcon(mOther, ICON_ETC.ICON_HELP_OTHER);
    }

    public void SetFuncButtonQuestion(Action action) => mQuestion.SetListenerOnClick(action);

    public void SetFuncButtonContact(Action action) => mContact.SetListenerOnClick(action);

    public void SetFuncButtonPassword(Action action) => mPassword.SetListenerOnClick(action);

    public void SetFuncButtonOther(Action action) => mOther.SetListenerOnClick(action);

    /// <summary>
    /// Finds the icon by its name below the button, so one path serves all four instead of a field
    /// for each. If Sprite_Icon or its Image is absent, the chain ends before the sprite is
    /// fetched, and the button stays without a new icon, with no log entry.
    /// </summary>
    private static void ShowIcon(UIButtonController button, ICON_ETC icon) =>
        button.Object.Find("Sprite_Icon")?.Get<Image>()?.Show(UIManager.AtlasManager.GetSpriteFromEtcAtlas(icon));
}
