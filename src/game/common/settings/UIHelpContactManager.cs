using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The help page for questions to those who run the game.</summary>
[Window(UI_CALL_DEFINITION.HELP_CONTACT, DefineResource.PATH_PREFAB_UI_HELP + "UI_Help_Contact", Frame = 2)]
public sealed class UIHelpContactManager : UIWindowManager<UIHelpContactController>
{
    public UIHelpContactController GetHelpContactController() => Controller;
}
