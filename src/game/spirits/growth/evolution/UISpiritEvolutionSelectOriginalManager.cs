using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses the spirit that evolves.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_SELECT_ORIGINAL, Template, Frame = 3, Background = true, Stays = true,
    Needs = [UISpiritOrganizeListController.Template, UIButtonSpiritIconController.Template,
        UISpiritEvolutionMaterialContentController.Template])]
public sealed class UISpiritEvolutionSelectOriginalManager : UISpiritEvolutionManager;
