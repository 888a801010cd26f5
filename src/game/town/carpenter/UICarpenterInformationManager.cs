using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window about one house; it lies over the map.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_INFO, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Information", Panel = 1)]
public sealed class UICarpenterInformationManager : UIWindowManager<UICarpenterInformationController>
{
    public UICarpenterInformationController GetCarpenterInformationController() => Controller;
}
