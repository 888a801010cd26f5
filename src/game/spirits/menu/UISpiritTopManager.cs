using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The first page of the spirit menu, with a spirit that has something to say.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_TOP, PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Top",
    Frame = 3, Background = true, Message = true, Stays = true)]
public sealed class UISpiritTopManager : UIWindowManager<UISpiritTopController>
{
    public UISpiritTopController GetSpiritTopController() => Controller;
}
