using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The help page for moving to another device.</summary>
[Window(UI_CALL_DEFINITION.HELP_PASSWORD, DefineResource.PATH_PREFAB_UI_HELP + "UI_Help_Password", Frame = 2)]
public sealed class UIHelpPasswordManager : UIWindowManager<UIHelpPasswordController>
{
    public UIHelpPasswordController GetHelpPasswordController() => Controller;
}
