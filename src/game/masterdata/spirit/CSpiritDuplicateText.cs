namespace Quorel;

/// <summary>What a spirit says when the shrine would summon it again, and gives two of its runes instead.</summary>
public abstract class CSpiritDuplicateText : Table<CSpiritDuplicateText.SSpiritDuplicateText>
{
    public static TableRows<SSpiritDuplicateText> mSpiritDuplicateTextStructDic => Rows;

    public struct SSpiritDuplicateText
    {
        public int mSPIRIT_DUPLICATE_ID;
        public string? mSpiritDuplicate;
    }
}
