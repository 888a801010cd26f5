/*
 * Opens the window of the lottery's prizes and fills its rows at each Initialize, after the base
 * class's own.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>What the lottery can give.</summary>
[Window(UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM, PATH_PREFAB_UI_MYTOWN + "UI_Lot_PrizeList", Panel = 1)]
public sealed class UIPrizeConfirmManager : UIWindowManager<UIPrizeConfirmController>
{
    public override void Initialize()
    {
        base.Initialize();
        Controller.SetUpPrizeList();
    }
}
