namespace Quorel;

/// <summary>What the orders of recipe lists are called.</summary>
public abstract class CRecipeSortText : Table<CRecipeSortText.SRecipeSortText>
{
    public static TableRows<SRecipeSortText> mRecipeSortTextStructDic => Rows;

    public struct SRecipeSortText
    {
        public int mRECIPE_SORT_TEXT_ID;
        public string? mSortName;
    }
}
