using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The words that are written over the whole screen.</summary>
[Window(UI_CALL_DEFINITION.FULLSCREEN_MESSAGE, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_FullScreen",
    Name = "UI_FullScreen_Text", Stays = true)]
public sealed class UIFullScreenTextManager : UIWindowManager<UIFullScreenTextController>
{
    public UIFullScreenTextController GetUIFullScreenTextController() => Controller;
}
