namespace Quorel;

/// <summary></summary>
public abstract class CQuestUiText : GroupedTable<CQuestUiText.CQUEST_UI_TEXT_ID, CQuestUiText.SQuestUiText>
{
    public static TableRows<CQUEST_UI_TEXT_ID> mQuestUiTextStructDic => Rows;

    public struct SQuestUiText
    {
        public int mQUEST_UI_TEXT_ID;
        public int mQuestUiTextCategory;
        public string? mQuestUiText;
    }

    public sealed class CQUEST_UI_TEXT_ID : TableGroup<SQuestUiText>
    {
        public int mQUEST_UI_TEXT_ID => Key;
    }
}
