namespace Quorel;

/// <summary>What the filters of spirit lists are called.</summary>
public abstract class CSpiritFilterText : Table<CSpiritFilterText.SSpiritFilterText>
{
    public static TableRows<SSpiritFilterText> mSpiritFilterTextStructDic => Rows;

    public struct SSpiritFilterText
    {
        public int mSPIRIT_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
