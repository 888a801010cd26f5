namespace Quorel;

/// <summary></summary>
public abstract class CSpiritDuplicateText : Table<CSpiritDuplicateText.SSpiritDuplicateText>
{
    public static TableRows<SSpiritDuplicateText> mSpiritDuplicateTextStructDic => Rows;

    public struct SSpiritDuplicateText
    {
        public int mSPIRIT_DUPLICATE_ID;
        public string? mSpiritDuplicate;
    }
}
