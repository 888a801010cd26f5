namespace Quorel;

/// <summary></summary>
public abstract class CQuestCategoryData : Table<CQuestCategoryData.SQuestCategoryData>
{
    public static TableRows<SQuestCategoryData> mQuestCategoryDataStructDic => Rows;

    public enum QUEST_CATEGORY
    {
        MAIN_STORY,
        SUB_STORY,
        CHARACTER_QUEST,
        SUBJUATION,
        HAND_OVER,
        ETC,
        MAX,
    }

    public struct SQuestCategoryData
    {
        public int mQUEST_CATEGORY;
        public int mResourceId;
    }
}
