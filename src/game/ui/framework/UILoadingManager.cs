using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The screen that covers everything while a scene loads.</summary>
[Window(UI_CALL_DEFINITION.LOADING, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Loading", Panel = 3, Stays = true)]
public sealed class UILoadingManager : UIWindowManager<UILoadingController>
{
    public UILoadingController GetLoadingController() => Controller;
}
