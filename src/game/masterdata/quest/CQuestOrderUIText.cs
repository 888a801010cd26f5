namespace Quorel;

/// <summary></summary>
public abstract class CQuestOrderUIText : Table<CQuestOrderUIText.SQuestOrderUIText>
{
    public static TableRows<SQuestOrderUIText> mQuestOrderUITextStructDic => Rows;

    public struct SQuestOrderUIText
    {
        public int mQUEST_ORDER_ID;
        public string? mQuestOrderUIText;
    }
}
