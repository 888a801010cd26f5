namespace Quorel;

/// <summary></summary>
public abstract class CSpiritDescriptionText : Table<CSpiritDescriptionText.SSpiritDescriptionText>
{
    public static TableRows<SSpiritDescriptionText> mSpiritDescriptionTextStructDic => Rows;

    public struct SSpiritDescriptionText
    {
        public int mSPIRIT_DESCRIPTION_ID;
        public string? mSpiritDescription;
        public string? mSpiritSecret;
    }
}
