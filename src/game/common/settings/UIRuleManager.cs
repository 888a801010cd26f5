using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the terms and other pages to read.</summary>
[Window(UI_CALL_DEFINITION.RULE, DefineResource.PATH_PREFAB_UI_TITLE + "UI_Rule", Panel = 1, Stays = true)]
public sealed class UIRuleManager : UIWindowManager<UIRuleController>
{
    public UIRuleController GetRuleController() => Controller;
}
