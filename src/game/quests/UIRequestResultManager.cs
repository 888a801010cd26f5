using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that shows what a villager gives for a wish.</summary>
[Window(UI_CALL_DEFINITION.REQUEST_RESULT, PATH_PREFAB_UI_QUEST + "UI_Request_Result", Stays = true)]
public sealed class UIRequestResultManager : UIWindowManager<UIRequestResultController>
{
    public UIRequestResultController GetController() => Controller;
}
