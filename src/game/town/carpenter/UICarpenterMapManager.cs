using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The carpenter's map, on which the player chooses a site.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_MAP, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Map", Frame = 2, Message = true,
    Needs = [UIButtonCarpenterMapController.Template])]
public sealed class UICarpenterMapManager : UIWindowManager<UICarpenterMapController>
{
    public UICarpenterMapController GetCarpenterMapController() => Controller;
}
