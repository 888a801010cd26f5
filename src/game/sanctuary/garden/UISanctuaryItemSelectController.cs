namespace Quorel;

/// <summary>The buds or seeds that can be planted.</summary>
public sealed class UISanctuaryItemSelectController : UIOwnedItemListController;
