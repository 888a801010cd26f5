using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>A card whose last part has just been won.</summary>
[Window(UI_CALL_DEFINITION.LOTTERY_CARD_COMPLETE, PATH_PREFAB_UI_MYTOWN + "UI_Lot_CardComplete", Panel = 1)]
public sealed class UICardCompleteManager : UIWindowManager<UICardCompleteController>
{
    public UICardCompleteController GetUICardCompleteController() => Controller;
}
