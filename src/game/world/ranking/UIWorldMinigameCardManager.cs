using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the cards of those in the ranking.</summary>
[Window(UI_CALL_DEFINITION.WORLD_MINIGAME_CARD, PATH_PREFAB_UI_WORLD + "UI_Minigame_Card_01",
    Name = "UI_Minigame_Card", Panel = 1)]
public sealed class UIWorldMinigameCardManager : UIWindowManager<UIWorldMinigameCardController>
{
    public UIWorldMinigameCardController GetUIFriendCardController() => Controller;
}
