using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that asks how the player likes the game.</summary>
[Window(UI_CALL_DEFINITION.REVIEW, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Review", Panel = 1)]
public sealed class UIReviewManager : UIWindowManager<UIReviewController>
{
    public UIReviewController GetReviewController() => Controller;
}
