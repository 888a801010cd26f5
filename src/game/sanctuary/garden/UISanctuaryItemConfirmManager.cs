using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells what a bud or seed becomes before it is planted.</summary>
[Window(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_CONFIRM, PATH_PREFAB_UI_MYTOWN + "UI_Farm_Planting", Frame = 2, Message = true)]
public sealed class UISanctuaryItemConfirmManager : UIWindowManager<UISanctuaryItemConfirmController>
{
    public UISanctuaryItemConfirmController GetItemConfirmController() => Controller;
}
