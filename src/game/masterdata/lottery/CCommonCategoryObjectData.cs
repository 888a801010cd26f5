namespace Quorel;

/// <summary>The kinds of things that the player can get.</summary>
public static class CCommonCategoryObjectData
{
    /// <summary>From COMMON_MATERIAL on: any ordinary item, of any kind or of the one named.</summary>
    public enum CATEGORY_OBJECT
    {
        ITEM,
        FURNITURE,
        CARD,
        EGG,
        COMMON_MATERIAL,
        COMMON_WOOD,
        COMMON_STONE,
        COMMON_FLOAT,
        COMMON_MEAT,
        COMMON_SEAFOOD,
        COMMON_VEGETABLE,
        COMMON_TREASURE,
        COMMON_BUD,
        COMMON_SEED,
        COMMON_CHARGE_HEAL,
        MAX,
    }
}
