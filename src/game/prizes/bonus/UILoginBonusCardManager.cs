/*
 * Fills the stamp card as its window is initialised; base.Initialize comes first, then SetItem
 * writes into the controller's slots.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The ten days of the daily bonus.</summary>
[Window(UI_CALL_DEFINITION.LOGIN_BONUS_CARD, PATH_PREFAB_UI_MYTOWN + "UI_LoginBonus_Card", Panel = 1)]
public sealed class UILoginBonusCardManager : UIWindowManager<UILoginBonusCardController>
{
    public override void Initialize()
    {
        base.Initialize();
        Controller.SetItem();
    }
}
