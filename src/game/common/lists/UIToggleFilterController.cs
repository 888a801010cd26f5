/*
 * Shows one kind as a toggle with picture and name, and keeps its chosen state in the toggle
 * alone.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>A kind of things that the player can let through in <see cref="UISortFilterController"/>.</summary>
[Template(Template)]
public sealed class UIToggleFilterController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Toggle_Filter";

    [Child(Sound = COMMON_SE_CURSOR_01)] private readonly UIToggleController mToggleController = null!;
    [Child("Icon_Category")] private readonly Image mImageIconCategory = null!;
    [Child("Text_Name")] private readonly Text mTextFilterName = null!;

    /// <summary>
    /// Unlike a sort row's action, this one receives a bool from the toggle.
    /// </summary>
    public void SetClickAction(Action<bool> action) => mToggleController.SetListenerOnClick(action);

    public void SetName(string name) => mTextFilterName.Value = name;

    public void SetSpriteIconCategory(Sprite? sprite) => mImageIconCategory.Show(sprite);

    public void SetSelected(bool b) => mToggleController.SetOn(b);

    /// <summary>
    /// Asks the toggle itself, so taps by the player and calls of SetSelected are both reflected.
    /// </summary>
    public bool IsSelected() => mToggleController.IsOn();
}
