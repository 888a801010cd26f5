using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The notice that the carpenters are at work.</summary>
[Window(UI_CALL_DEFINITION.WORKING, PATH_PREFAB_UI_COMMON + "UI_Working")]
public sealed class UIWorkingManager : UIWindowManager<UIWorkingController>
{
    public UIWorkingController GetWorkingController() => Controller;
}
