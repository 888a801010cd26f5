using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which a stage of a land is chosen.</summary>
[Window(UI_CALL_DEFINITION.WORLD_SELECTION, PATH_PREFAB_UI_WORLD + "UI_WorldSelection", Frame = 2,
    Needs = [UIWorldAreaController.Template, UIButtonWorldSelectionController.Template])]
public sealed class UIWorldSelectionManager : UIWindowManager<UIWorldSelectionController>
{
    public UIWorldSelectionController GetWorldSelectionController() => Controller;
}
