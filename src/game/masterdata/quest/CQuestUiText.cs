namespace Quorel;

/// <summary>The texts of each quest: its title, the thank you at its end, and the titles of its events.</summary>
public abstract class CQuestUiText : GroupedTable<CQuestUiText.CQUEST_UI_TEXT_ID, CQuestUiText.SQuestUiText>
{
    public static TableRows<CQUEST_UI_TEXT_ID> mQuestUiTextStructDic => Rows;

    public struct SQuestUiText
    {
        public int mQUEST_UI_TEXT_ID;
        [Dense, OneOf<CQuestEnum.QUEST_UI_TEXT_CATEGORY>] public int mQuestUiTextCategory;
        public string? mQuestUiText;
    }

    public sealed class CQUEST_UI_TEXT_ID : TableGroup<SQuestUiText>
    {
        public int mQUEST_UI_TEXT_ID => Key;
    }
}
