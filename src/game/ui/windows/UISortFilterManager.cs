using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The popup in which all lists are ordered and narrowed down.</summary>
[Window(UI_CALL_DEFINITION.SORT_FILTER, PATH_PREFAB_UI_COMMON + "UI_Sort_Filter", Panel = 1, Stays = true,
    Needs = [UIButtonSortController.Template, UIToggleFilterController.Template])]
public sealed class UISortFilterManager : UIWindowManager<UISortFilterController>
{
    public UISortFilterController GetSortFilterController() => Controller;

    /// <summary>Opens the popup with the orders of a list.</summary>
    /// <param name="nameOf">Tells what one of the orders is called.</param>
    public static void OfferSorts(
        UISortFilterController.ChangeSortDelegate change, IReadOnlyList<int> sorts, int selected, bool isDown, Func<int, string?> nameOf)
    {
        if (UIManager.Open<UISortFilterManager>()?.Controller is not { } popup) return;
        popup.SetSort(change, sorts, selected, isDown);
        for (int i = 0; i < sorts.Count; i++) popup.SetSortItemParam(i, nameOf(sorts[i]) ?? "");
    }
}
