using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The popup in which all lists are ordered and narrowed down.</summary>
[Window(UI_CALL_DEFINITION.SORT_FILTER, PATH_PREFAB_UI_COMMON + "UI_Sort_Filter", Panel = 1, Stays = true,
    Needs = [UIButtonSortController.Template, UIToggleFilterController.Template])]
public sealed class UISortFilterManager : UIWindowManager<UISortFilterController>
{
    public UISortFilterController GetSortFilterController() => Controller;
}
