using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that shows from where to where a house moves; it lies over the map.</summary>
[Window(UI_CALL_DEFINITION.CARPENTER_MOVE, PATH_PREFAB_UI_MYTOWN + "UI_Carpenter_Move", Panel = 1)]
public sealed class UICarpenterMoveManager : UIWindowManager<UICarpenterMoveController>
{
    public UICarpenterMoveController GetCarpenterMoveController() => Controller;
}
