/*
 * Shows one row of the order list, whose cursor is both the mark the player sees and the only
 * record that the row is chosen.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>An order that the player can choose in <see cref="UISortFilterController"/>.</summary>
[Template(Template)]
public sealed class UIButtonSortController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Button_Sort";

    [Child(Sound = COMMON_SE_CURSOR_01)] private readonly UIButtonController mButtonController = null!;
    [Child("Text_Sort_Name")] private readonly Text mTextSortName = null!;
    [Child("Sprite_Cursor")] private readonly SceneObject mCursorObject = null!;

    public void SetClickAction(Action action) => mButtonController.SetListenerOnClick(action);

    public void SetName(string name) => mTextSortName.Value = name;

    /// <summary>
    /// Reads the choice back from the cursor, so whatever hides the cursor also unselects the row.
    /// </summary>
    public bool IsSelected() => mCursorObject.IsActive;

    public void SetSelected(bool b) => mCursorObject.IsActive = b;
}
