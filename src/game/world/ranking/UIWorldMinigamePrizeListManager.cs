/*
 * Ties the prize list's prefab to its window definition and hands out the controller, through
 * which a caller sets the minigame and the close action.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the prizes of a minigame.</summary>
[Window(UI_CALL_DEFINITION.WORLD_MINIGAME_AWARD_CONFIRM, PATH_PREFAB_UI_WORLD + "UI_Minigame_PrizeList_01",
    Name = "UI_Minigame_PrizeList")]
public sealed class UIWorldMinigamePrizeListManager : UIWindowManager<UIWorldMinigamePrizeListController>
{
    public UIWorldMinigamePrizeListController GetUIWorldMinigamePrizeListController() => Controller;
}
