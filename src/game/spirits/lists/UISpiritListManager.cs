using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The page of the spirit menu with all spirits.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_LIST, PATH_PREFAB_UI_SPIRIT + "UI_SpiritList", Frame = 3, Background = true, Stays = true)]
public sealed class UISpiritListManager : UIWindowManager<UISpiritListController>
{
    public UISpiritListController GetSpiritListController() => Controller;
}
