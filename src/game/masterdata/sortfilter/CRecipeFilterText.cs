namespace Quorel;

/// <summary>What the filters of recipe lists are called.</summary>
public abstract class CRecipeFilterText : Table<CRecipeFilterText.SRecipeFilterText>
{
    public static TableRows<SRecipeFilterText> mRecipeFilterTextStructDic => Rows;

    public struct SRecipeFilterText
    {
        public int mRECIPE_FILTER_TEXT;
        public string? mFilterName;
    }
}
