namespace Quorel;

/// <summary>The lines of one talk among spirits, from the first on. The scene reads the file of the talk that it plays.</summary>
public abstract class CSpiritTalkText : Table<CSpiritTalkText.SSpiritTalkText>
{
    public static TableRows<SSpiritTalkText> mSpiritTalkTextStructDic => Rows;

    public struct SSpiritTalkText
    {
        [Dense] public int mSPIRIT_TALK_MESSAGE_ID;

        /// <summary>Who speaks: the first, second or third of those who take part.</summary>
        [Within(1, 3)] public int mSpiritIndex;

        public string? mText;
    }
}
