using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which the player answers a question.</summary>
[Window(UI_CALL_DEFINITION.CHOICES, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Choices", Stays = true)]
public sealed class UIChoicesManager : UIWindowManager<UIChoicesController>
{
    public UIChoicesController GetChoicesController() => Controller;
}
