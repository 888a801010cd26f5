namespace Quorel;

/// <summary>The kinds of recipes, by the elements of the spirits that come of them.</summary>
public abstract class CRecipeCategoryData : Table<CRecipeCategoryData.SRecipeCategoryData>
{
    public static TableRows<SRecipeCategoryData> mRecipeCategoryDataStructDic => Rows;

    /// <summary>Each is a kind of its own to filters: ALL holds the recipes for any element, not all recipes.</summary>
    public enum RECIPE_CATEGORY { FIRE, WATER, WIND, LIGHT, DARK, ALL, FI_WA_WI, LI_DA, MAX }

    public struct SRecipeCategoryData
    {
        [Named] public int mRECIPE_CATEGORY;
        [EtcIcon] public string? mAtlasName;
        [RefersTo<CRecipeCategoryNameText>] public int mRecipeCategoryNameId;
    }
}
