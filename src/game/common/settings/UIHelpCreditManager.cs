using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window that tells who made the game.</summary>
[Window(UI_CALL_DEFINITION.HELP_CREDIT, DefineResource.PATH_PREFAB_UI_HELP + "UI_Credit", Panel = 1,
    Needs = [UIHelpCreditController.StaffTemplate])]
public sealed class UIHelpCreditManager : UIWindowManager<UIHelpCreditController>
{
    public UIHelpCreditController GetHelpCreditController() => Controller;
}
