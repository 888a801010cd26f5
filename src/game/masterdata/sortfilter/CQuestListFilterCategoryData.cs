namespace Quorel;

/// <summary>Filters of the quest list. The list itself uses only two members of the enumeration.</summary>
public abstract class CQuestListFilterCategoryData : Table<CQuestListFilterCategoryData.SQuestListFilterCategoryData>
{
    public static TableRows<SQuestListFilterCategoryData> mQuestListFilterCategoryDataStructDic => Rows;

    public enum QUEST_FILTER_CATEGORY
    {
        STATUS_ACCEPTED,
        STATUS_COMPLETED,
        STATUS_NONE,
        TYPE_SUBDUE,
        TYPE_EXPLORE,
        TYPE_OBTAIN,
        TYPE_DELIVERY,
        TYPE_ETC,
        MAX,
    }

    public struct SQuestListFilterCategoryData
    {
        public int mQUEST_FILTER_CATEGORY;
        [OrNone] public int mIconResourceId;
        [RefersTo<CQuestListFilterText>] public int mTextId;
    }
}
