namespace Quorel;

/// <summary>What the filters of the potatoes for a spirit are called.</summary>
public abstract class CPotatoFilterText : Table<CPotatoFilterText.SPotatoFilterText>
{
    public static TableRows<SPotatoFilterText> mPotatoFilterTextStructDic => Rows;

    public struct SPotatoFilterText
    {
        public int mPOTATO_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
