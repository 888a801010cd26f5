namespace Quorel;

/// <summary>What the orders of the potatoes for a spirit are called.</summary>
public abstract class CPotatoSortText : Table<CPotatoSortText.SPotatoSortText>
{
    public static TableRows<SPotatoSortText> mPotatoSortTextStructDic => Rows;

    public struct SPotatoSortText
    {
        public int mPOTATO_SORT_TEXT_ID;
        public string? mSortName;
    }
}
