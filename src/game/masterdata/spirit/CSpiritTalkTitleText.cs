/*
 * Holds the titles of talks; each row of CSpiritTalkData must name one of them by its
 * mSpiritTalkTitleId.
 */
namespace Quorel;

/// <summary>The titles of the spirits' talks.</summary>
public abstract class CSpiritTalkTitleText : Table<CSpiritTalkTitleText.SSpiritTalkTitleText>
{
    public static TableRows<SSpiritTalkTitleText> mSpiritTalkTitleTextStructDic => Rows;

    public struct SSpiritTalkTitleText
    {
        public int mSPIRIT_TALK_TITLE_ID;
        public string? mSpiritTalkTitle;
    }
}
