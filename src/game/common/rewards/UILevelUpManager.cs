using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The popup for a new level of the player.</summary>
[Window(UI_CALL_DEFINITION.LEVEL_UP, DefineResource.PATH_PREFAB_UI_COMMON + "UI_LevelUp", Stays = true)]
public sealed class UILevelUpManager : UIWindowManager<UILevelUpController>
{
    public UILevelUpController GetLevelUpController() => Controller;
}
