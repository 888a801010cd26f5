namespace Quorel;

/// <summary>
/// What villagers say about what they would like to have. From a request's first line on, the first one with the status that its
/// script asks for is said.
/// </summary>
public abstract class CRequestMessageText : Table<CRequestMessageText.SRequestMessageText>
{
    public static TableRows<SRequestMessageText> mRequestMessageTextStructDic => Rows;

    public struct SRequestMessageText
    {
        [Dense] public int mREQUEST_MESSAGE_ID;
        [OneOf<CQuestEnum.QUEST_STATUS>] public int mRequestStatus;
        [OneOf<CQuestEnum.FACE_DISPLAY_TYPE>] public int mFaceDisplayType;
        [RefersTo<CCharacterData>] public int mCharacterId;
        public string? mText;
    }
}
