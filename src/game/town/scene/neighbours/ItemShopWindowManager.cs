namespace Quorel.Borrowed.Town;

/// <summary>The item shop, which has no counter yet, and the player's bag, which has no window.</summary>
public sealed class ItemShopWindowManager() : ClosedShop(CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP)
{
    public void SetShopFrontTop(bool is_open) => Knock();

    public void SetItemHave(bool is_open) => Knock();
}
