namespace Quorel;

/// <summary>Which items the player wants to see, and in which order.</summary>
/// <param name="Sort">A value of <see cref="CItemShopSortCategoryData.ITEM_SORT_CATEGORY"/>.</param>
/// <param name="Filters">Rows of <see cref="CItemShopFilterCategoryData"/>; what none of them names isn't listed.</param>
/// <param name="Tab">A value of <see cref="CItemTabCategoryData.ITEM_TAB_CATEGORY"/>.</param>
/// <param name="IsAll">Whether no filter is set; only the button says so.</param>
public readonly record struct ItemChoice(int Sort, bool IsDown, List<int> Filters, int Tab, bool IsAll);
