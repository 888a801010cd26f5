namespace Quorel;

/// <summary>What comes before a spirit's name: "the match with stage fright".</summary>
public abstract class CSpiritTitleText : Table<CSpiritTitleText.SSpiritTitleText>
{
    public static TableRows<SSpiritTitleText> mSpiritTitleTextStructDic => Rows;

    public struct SSpiritTitleText
    {
        public int mSPIRIT_TITLE_ID;
        public string? mSpiritTitle;
    }
}
