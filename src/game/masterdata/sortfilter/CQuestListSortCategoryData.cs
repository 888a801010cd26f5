/*
 * Ties the orders of the quest list to their names in CQuestListSortText through mTextId.
 */
namespace Quorel;

/// <summary>Orders of the quest list.</summary>
public abstract class CQuestListSortCategoryData : Table<CQuestListSortCategoryData.SQuestListSortCategoryData>
{
    public static TableRows<SQuestListSortCategoryData> mQuestListSortCategoryDataStructDic => Rows;

    public enum QUEST_SORT_CATEGORY
    {
        APPEAR,
        PROGRESS,
        LEVEL,
        CLEAR,
        NAME,
        MAX,
    }

    public struct SQuestListSortCategoryData
    {
        /// <summary>
        /// Has neither Dense nor Named, unlike the keys of the other tables of orders.
        /// </summary>
        public int mQUEST_SORT_CATEGORY;
        [RefersTo<CQuestListSortText>] public int mTextId;
    }
}
