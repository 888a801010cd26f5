using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The lottery machine, which the player turns.</summary>
[Window(UI_CALL_DEFINITION.LOTTERY_DRAWING_LOTMACHINE, PATH_PREFAB_UI_MYTOWN + "UI_Lot_Machine")]
public sealed class UILotMachineManager : UIWindowManager<UILotMachineController>;
