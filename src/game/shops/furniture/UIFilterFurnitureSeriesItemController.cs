/*
 * Draws one toggle with the icon and name of a series, and passes clicks to the action it was
 * given. It knows neither number nor place of its series; the list that fills the cell ties the
 * action to them.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>A series of furniture that the player can let through.</summary>
[Template(Template)]
public sealed class UIFilterFurnitureSeriesItemController : UIWindowController
{
    /// <summary>
    /// Also named among the needs of the popup's window, so both go by this one path.
    /// </summary>
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Toggle_Series";

    [Child(Sound = COMMON_SE_CURSOR_01)] private readonly UIToggleController mToggleController = null!;
    [Child("Icon_Item")] private readonly Image mImage = null!;
    [Child("Text_Name")] private readonly Text mText = null!;

    public void SetClickAction(Action<bool> action) => mToggleController.SetListenerOnClick(action);

    public void SetName(string text) => mText.Value = text;

    public void SetSprite(string icon_atlas_name)
    {
        var icons = UIManager.AtlasManager;
        mImage.Show(
            icons.GetSpriteFromFurnitureAtlasByName(icon_atlas_name), icons.GetMaterialFromFurnitureIconMaterial(icon_atlas_name));
    }

    public void SetSelected(bool value) => mToggleController.SetOn(value);

    public bool IsSelected() => mToggleController.IsOn();
}
