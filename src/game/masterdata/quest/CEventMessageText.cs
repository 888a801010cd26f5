namespace Quorel;

/// <summary>What is said in the events of one quest. The event scene reads the file of the quest that it plays.</summary>
public abstract class CEventMessageText : Table<CEventMessageText.SEventMessageText>
{
    public static TableRows<SEventMessageText> mEventMessageTextStructDic => Rows;

    public struct SEventMessageText
    {
        public int mEVENT_MESSAGE_ID;
        public int mStoryProgress;
        public int mEventProgress;
        [OneOf<CQuestEnum.FACE_DISPLAY_TYPE>] public int mFaceDisplayType;

        /// <summary>Who says it; nobody for what the game itself tells.</summary>
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;

        public string? mText;
    }
}
