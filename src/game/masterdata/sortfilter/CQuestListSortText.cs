namespace Quorel;

/// <summary>What the orders of the quest list are called.</summary>
public abstract class CQuestListSortText : Table<CQuestListSortText.SQuestListSortText>
{
    public static TableRows<SQuestListSortText> mQuestListSortTextStructDic => Rows;

    public struct SQuestListSortText
    {
        public int mQUEST_SORT_TEXT_ID;
        public string? mSortName;
    }
}
