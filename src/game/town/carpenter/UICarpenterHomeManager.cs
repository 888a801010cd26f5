using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the carpenter shows what the player's home could become.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_HOME, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Home", Frame = 2, Message = true)]
public sealed class UICarpenterHomeManager : UIWindowManager<UICarpenterHomeController>
{
    public UICarpenterHomeController GetCarpenterHomeController() => Controller;
}
