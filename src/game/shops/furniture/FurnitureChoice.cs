namespace Quorel;

/// <summary>What the player wants to see of his furniture, and in which order. The ids are all to be accepted.</summary>
/// <param name="Sort">A value of <see cref="CFurnitureShopSortCategoryData.FURNITURE_SORT_CATEGORY"/>.</param>
/// <param name="Filters">Rows of <see cref="CFurnitureShopFilterCategoryData"/>.</param>
/// <param name="Colours">Values of <see cref="CFurnitureColorFilterCategoryData.FURNITURE_COLOR_FILTER_CATEGORY"/>.</param>
/// <param name="Tab">A value of <see cref="CLayoutObjectTabCategoryData.LAYOUT_OBJ_TAB_CATEGORY"/>.</param>
/// <param name="IsAllKinds">Whether neither kinds nor colours are restricted; so far only the button says so.</param>
public readonly record struct FurnitureChoice(
    int Sort, bool IsDown, List<int> Filters, List<int> Colours, List<int> Series, int Tab, bool IsAllKinds, bool IsAllSeries);
