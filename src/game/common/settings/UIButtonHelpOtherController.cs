/*
 * Makes one entry of a list of buttons: the list creates the row from Template and calls Set once,
 * which supplies caption, click action and sound, so entries that do different things share a
 * template.
 */
namespace Quorel;

/// <summary>A row of <see cref="UIHelpOtherController"/>.</summary>
[Template(Template)]
public sealed class UIButtonHelpOtherController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_HELP + "UI_Button_Help_Other";

    [Child("Button")] private readonly UIButtonController mButtonController = null!;
    [Child("Button/Text_Button")] private readonly Text mTextButton = null!;

    public void Set(CCommonUiText.COMMON_UI_TEXT label, Action action, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        mTextButton.Value = UIManager.GetCommonUIText(label);
        mButtonController.SetListenerOnClick(action);
        mButtonController.SetSoundSE(sound);
    }
}
