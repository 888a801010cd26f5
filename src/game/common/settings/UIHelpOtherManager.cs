using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The help page with the terms, the privacy policy and the credits.</summary>
[Window(UI_CALL_DEFINITION.HELP_OTHER, DefineResource.PATH_PREFAB_UI_HELP + "UI_Help_Other", Frame = 2,
    Needs = [UIButtonHelpOtherController.Template])]
public sealed class UIHelpOtherManager : UIWindowManager<UIHelpOtherController>
{
    public UIHelpOtherController GetHelpOtherController() => Controller;
}
