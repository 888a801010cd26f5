using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with what the player has won in a minigame that is over.</summary>
[Window(UI_CALL_DEFINITION.WORLD_MINIGAME_REWARD, PATH_PREFAB_UI_WORLD + "UI_Minigame_Reward_01", Name = "UI_Minigame_Reward",
    Needs = [UIWorldMinigameRewardItemController.Template])]
public sealed class UIWorldMinigameRewardManager : UIWindowManager<UIWorldMinigameRewardController>
{
    public UIWorldMinigameRewardController GetUIWorldMinigameRewardController() => Controller;
}
