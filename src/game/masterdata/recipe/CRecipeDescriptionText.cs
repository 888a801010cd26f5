namespace Quorel;

/// <summary>What the shrine and the picture book say about recipes.</summary>
public abstract class CRecipeDescriptionText : Table<CRecipeDescriptionText.SRecipeDescriptionText>
{
    public static TableRows<SRecipeDescriptionText> mRecipeDescriptionTextStructDic => Rows;

    public struct SRecipeDescriptionText
    {
        public int mRECIPE_DESCRIPTION_ID;
        public string? mRecipeDescription;
    }
}
