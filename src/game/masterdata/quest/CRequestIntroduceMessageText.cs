namespace Quorel;

/// <summary>What villagers say who would like to move in.</summary>
public abstract class CRequestIntroduceMessageText : Table<CRequestIntroduceMessageText.SRequestIntroduceMessageText>
{
    public static TableRows<SRequestIntroduceMessageText> mRequestIntroduceMessageTextStructDic => Rows;

    public struct SRequestIntroduceMessageText
    {
        /// <summary>Row 0 is said when there is no line for the occasion.</summary>
        [Named(0)] public int mINTRODUCE_MESSAGE_ID;

        /// <summary>The occasion, by a number that the script asks for.</summary>
        public int mIntroduceMessageStatus;

        [OneOf<CQuestEnum.FACE_DISPLAY_TYPE>] public int mFaceDisplayType;
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        public string? mText;
    }
}
