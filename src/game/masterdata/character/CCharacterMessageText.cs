namespace Quorel;

/// <summary></summary>
public abstract class CCharacterMessageText : Table<CCharacterMessageText.SCharacterMessageText>
{
    public static TableRows<SCharacterMessageText> mCharacterMessageTextStructDic => Rows;

    public struct SCharacterMessageText
    {
        public int mCHARACTER_MESSAGE_ID;
        public int mTextPriority;
        public int mStoryMin;
        public int mEventMin;
        public int mStoryMax;
        public int mEventNax;
        public int mFaceDisplayType;
        [RefersTo<CCharacterData>] public int mCharacterId;
        public string? mText;
    }
}
