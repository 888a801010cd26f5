namespace Quorel;

public enum ITEM_SHOP_TYPE
{
    /// <summary>The player's bag.</summary>
    ITEM_LIST = 0,

    /// <summary>What the shop sells.</summary>
    ITEM_BUY = 1,

    /// <summary>What the shop takes.</summary>
    ITEM_SELL = 2,
}
