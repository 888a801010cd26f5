using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player chooses a deck.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_ORGANIZE_SELECT_DECK, PATH_PREFAB_UI_SPIRIT + "UI_SpiritOrganize",
    Frame = 3, Background = true, Stays = true,
    Needs = [UISpiritOrganizeDeckController.DeckTemplate, UISpiritOrganizeListController.Template])]
public sealed class UISpiritOrganizeSelectDeckManager : UISpiritOrganizeManager;
