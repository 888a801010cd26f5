/*
 * Ties the evolution stage's prefab to its window definition and hands out the controller that
 * plays the scene.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which a spirit becomes another.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_STAGE, PATH_PREFAB_UI_SPIRIT + "UI_Spirit_EvolutionStage", Stays = true)]
public sealed class UISpiritEvolutionStageManager : UIWindowWithoutBarManager<UISpiritEvolutionStageController>
{
    public UISpiritEvolutionStageController GetSpiritEvolutionStageController() => Controller;
}
