namespace Quorel;

/// <summary>What the orders of spirit lists are called.</summary>
public abstract class CSpiritSortText : Table<CSpiritSortText.SSpiritSortText>
{
    public static TableRows<SSpiritSortText> mSpiritSortTextStructDic => Rows;

    public struct SSpiritSortText
    {
        public int mSPIRIT_SORT_TEXT_ID;
        public string? mSortName;
    }
}
