namespace Quorel;

/// <summary></summary>
public abstract class CSpiritTalkText : Table<CSpiritTalkText.SSpiritTalkText>
{
    public static TableRows<SSpiritTalkText> mSpiritTalkTextStructDic => Rows;

    public struct SSpiritTalkText
    {
        public int mSPIRIT_TALK_MESSAGE_ID;
        public int mSpiritIndex;
        public string? mText;
    }
}
