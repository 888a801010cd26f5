namespace Quorel;

/// <summary></summary>
public abstract class CRequestIntroduceMessageText : Table<CRequestIntroduceMessageText.SRequestIntroduceMessageText>
{
    public static TableRows<SRequestIntroduceMessageText> mRequestIntroduceMessageTextStructDic => Rows;

    public struct SRequestIntroduceMessageText
    {
        public int mINTRODUCE_MESSAGE_ID;
        public int mIntroduceMessageStatus;
        public int mFaceDisplayType;
        public int mCharacterId;
        public string? mText;
    }
}
