namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLovelityMessageText : Table<CCharacterLovelityMessageText.SCharacterLovelityMessageText>
{
    public static TableRows<SCharacterLovelityMessageText> mCharacterLovelityMessageTextStructDic => Rows;

    public struct SCharacterLovelityMessageText
    {
        public int mLovelityMessageID;
        public int mLovelityBehaviorId;
        public int mLovelityMessageStatus;
        public int mLovelityTypeID;
        public int mFaceDisplayType;
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        public string? mText;
    }
}
