/*
 * Hands out the controller of the screen filter window, on which callers set colour and time and
 * start fades.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The coloured sheet over the screen.</summary>
[Window(UI_CALL_DEFINITION.FULLSCREEN_FILTER, DefineResource.PATH_PREFAB_UI_COMMON + "UI_FullScreen", Stays = true)]
public sealed class UIFullScreenManager : UIWindowManager<UIFullScreenController>
{
    public UIFullScreenController GetUIFullScreenController() => Controller;
}
