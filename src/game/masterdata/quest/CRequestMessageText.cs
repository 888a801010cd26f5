namespace Quorel;

/// <summary></summary>
public abstract class CRequestMessageText : Table<CRequestMessageText.SRequestMessageText>
{
    public static TableRows<SRequestMessageText> mRequestMessageTextStructDic => Rows;

    public struct SRequestMessageText
    {
        public int mREQUEST_MESSAGE_ID;
        public int mRequestStatus;
        public int mFaceDisplayType;
        public int mCharacterId;
        public string? mText;
    }
}
