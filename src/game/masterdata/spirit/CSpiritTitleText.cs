namespace Quorel;

/// <summary></summary>
public abstract class CSpiritTitleText : Table<CSpiritTitleText.SSpiritTitleText>
{
    public static TableRows<SSpiritTitleText> mSpiritTitleTextStructDic => Rows;

    public struct SSpiritTitleText
    {
        public int mSPIRIT_TITLE_ID;
        public string? mSpiritTitle;
    }
}
