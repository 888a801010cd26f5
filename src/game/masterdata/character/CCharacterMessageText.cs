namespace Quorel;

/// <summary>What characters say in everyday talk, one line at a time.</summary>
public abstract class CCharacterMessageText : Table<CCharacterMessageText.SCharacterMessageText>
{
    public static TableRows<SCharacterMessageText> mCharacterMessageTextStructDic => Rows;

    public struct SCharacterMessageText
    {
        [Dense] public int mCHARACTER_MESSAGE_ID;
        [OneOf<CCharacterMessageStatusEnum.TEXT_PRIORITY>] public int mTextPriority;

        /// <summary>The line is said only while this quest has got beyond the next column's step.</summary>
        [RefersTo<CQuestData>, OrNone] public int mStoryMin;

        [OrNone] public int mEventMin;

        /// <summary>And only while this one hasn't reached the step behind it.</summary>
        [RefersTo<CQuestData>, OrNone] public int mStoryMax;

        [OrNone] public int mEventNax;
        public int mFaceDisplayType;
        [RefersTo<CCharacterData>] public int mCharacterId;
        public string? mText;
    }
}
