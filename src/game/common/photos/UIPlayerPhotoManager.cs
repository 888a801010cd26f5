/*
 * Ties the photo window's id to its prefab and hands out the controller that fills the page.
 */
namespace Quorel;

/// <summary>The window that shows a photo.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PHOTO, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Photo", Panel = 1, Stays = true)]
public sealed class UIPlayerPhotoManager : UIWindowManager<UIPlayerPhotoController>
{
    public UIPlayerPhotoController GetPlayerPhotoController() => Controller;
}
