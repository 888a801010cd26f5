/*
 * Ties the power-up stage's window id to its prefab, and gives callers typed access to the
 * controller that the base class holds.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which a spirit has eaten.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_POWER_UP_STAGE, PATH_PREFAB_UI_SPIRIT + "UI_Spirit_PowerUpStage", Stays = true)]
public sealed class UISpiritPowerUpStageManager : UIWindowWithoutBarManager<UISpiritPowerUpStageController>
{
    public UISpiritPowerUpStageController GetSpiritPowerUpStageController() => Controller;
}
