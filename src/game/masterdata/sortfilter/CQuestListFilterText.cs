namespace Quorel;

/// <summary>What the filters of the quest list are called.</summary>
public abstract class CQuestListFilterText : Table<CQuestListFilterText.SQuestListFilterText>
{
    public static TableRows<SQuestListFilterText> mQuestListFilterTextStructDic => Rows;

    public struct SQuestListFilterText
    {
        public int mQUEST_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
