using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The first page of the help menu.</summary>
[Window(UI_CALL_DEFINITION.HELP_MAIN, DefineResource.PATH_PREFAB_UI_HELP + "UI_Help_Main", Frame = 2)]
public sealed class UIHelpMainMenuManager : UIWindowManager<UIHelpMainMenuController>
{
    public UIHelpMainMenuController GetHelpMainController() => Controller;
}
