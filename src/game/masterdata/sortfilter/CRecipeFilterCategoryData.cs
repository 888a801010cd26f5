/*
 * Links each recipe filter to a recipe category, an icon and a name in CRecipeFilterText.
 */
namespace Quorel;

/// <summary>The filters of recipe lists.</summary>
public abstract class CRecipeFilterCategoryData : Table<CRecipeFilterCategoryData.SRecipeFilterCategoryData>
{
    public static TableRows<SRecipeFilterCategoryData> mRecipeFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// Ends without a MAX, unlike the other filter enumerations, so the number of filters, 8, can't
    /// be read from a member.
    /// </summary>
    public enum RECIPE_FILTER_CATEGORY
    {
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        ALL,
        FI_WA_WI,
        LI_DA,
    }

    public struct SRecipeFilterCategoryData
    {
        [Dense, Named] public int mRECIPE_FILTER_CATEGORY;
        [EtcIcon, OrNone] public string? mAtlasName;
        [OneOf<CRecipeCategoryData.RECIPE_CATEGORY>, OrNone] public int mRecipeCategory;
        [RefersTo<CRecipeFilterText>] public int mTextId;
    }
}
