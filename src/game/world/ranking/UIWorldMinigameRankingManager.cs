using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the ranking of a minigame.</summary>
[Window(UI_CALL_DEFINITION.WORLD_MINIGAME_RANKING, PATH_PREFAB_UI_WORLD + "UI_Minigame_Ranking_01", Name = "UI_Minigame_Ranking",
    Frame = 3, Background = true)]
public sealed class UIWorldMinigameRankingManager : UIWindowManager<UIWorldMinigameRankingController>
{
    public UIWorldMinigameRankingController GetUIWorldMinigameRankingController() => Controller;

    /// <summary>What the return button does.</summary>
    public void SetClosedFunc(Action action) => GetWindowMenuController().SetReturn(action);
}
