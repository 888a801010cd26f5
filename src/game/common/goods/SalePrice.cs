namespace Quorel;

/// <summary>What the player gets for each thing that he sells; 0 for what nobody wants.</summary>
internal static class SalePrice
{
    public static int OfItem(int id) => CItemData.GetData(id).mShopBuyback;

    public static int OfFurniture(int id) => CLayoutObjectData.GetData(id).mSellMoney;
}
