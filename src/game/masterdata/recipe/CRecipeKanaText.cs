namespace Quorel;

/// <summary>How the recipes' names are read. Lists sort by it; it is never shown.</summary>
public abstract class CRecipeKanaText : Table<CRecipeKanaText.SRecipeKanaText>
{
    public static TableRows<SRecipeKanaText> mRecipeKanaTextStructDic => Rows;

    public struct SRecipeKanaText
    {
        public int mRECIPE_KANA_ID;
        public string? mRecipeKana;
    }
}
