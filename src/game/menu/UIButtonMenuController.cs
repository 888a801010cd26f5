namespace Quorel;

/// <summary>An icon of the menu bar.</summary>
[Template(Template)]
public sealed class UIButtonMenuController : UIWindowController
{
    internal const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_MenuBar_Icon";

    [Child("/Button", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonController = null!;
    [Child("/Button/Icon_Button")] private readonly Image mImage = null!;
    [Child("/Button/Text_Name")] private readonly Text mText = null!;

    /// <summary>Place among the icons.</summary>
    public int Index { get; set; }

    public void SetIcon(Sprite? sprite, string text)
    {
        mImage.Show(sprite);
        mText.Value = text;
    }

    /// <summary>Switches the icon off and on, and shows it.</summary>
    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);

    public bool IsButtonInteractable() => mButtonController.IsInteractable();

    /// <summary>Switches the icon off and on without changing its look.</summary>
    public void SetButtonEnable(bool b) => mButtonController.SetEnable(b);

    public bool IsButtonEnable() => mButtonController.IsEnable();

    public void SetFuncButton(Action? action) => mButtonController.SetListenerOnClick(action);
}
