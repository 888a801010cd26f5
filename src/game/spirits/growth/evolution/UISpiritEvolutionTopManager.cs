using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that shows what an evolution takes and brings.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_EVOLUTION_TOP, Template, Frame = 3, Background = true, Stays = true,
    Needs = [UISpiritOrganizeListController.Template, UIButtonSpiritIconController.Template,
        UISpiritEvolutionMaterialContentController.Template])]
public sealed class UISpiritEvolutionTopManager : UISpiritEvolutionManager;
