namespace Quorel;

/// <summary>The treasures that can be given to somebody.</summary>
public sealed class UIPresentItemShoppingController : UIOwnedItemListController;
