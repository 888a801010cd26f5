namespace Quorel;

/// <summary></summary>
public abstract class CEventMessageText : Table<CEventMessageText.SEventMessageText>
{
    public static TableRows<SEventMessageText> mEventMessageTextStructDic => Rows;

    public struct SEventMessageText
    {
        public int mEVENT_MESSAGE_ID;
        public int mStoryProgress;
        public int mEventProgress;
        public int mFaceDisplayType;
        public int mCharacterId;
        public string? mText;
    }
}
