namespace Quorel;

/// <summary></summary>
public abstract class CRecipeCategoryData : Table<CRecipeCategoryData.SRecipeCategoryData>
{
    public static TableRows<SRecipeCategoryData> mRecipeCategoryDataStructDic => Rows;

    public enum RECIPE_CATEGORY
    {
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        ALL,
        FI_WA_WI,
        LI_DA,
        MAX,
    }

    public struct SRecipeCategoryData
    {
        public int mRECIPE_CATEGORY;
        public string? mAtlasName;
        public int mRecipeCategoryNameId;
    }
}
