/*
 * Joins each quest category to an icon's row. Quests store these enum values in mCategoryID, so a
 * changed order would give them other categories.
 */
namespace Quorel;

/// <summary>The kinds of quests, and their icons.</summary>
public abstract class CQuestCategoryData : Table<CQuestCategoryData.SQuestCategoryData>
{
    public static TableRows<SQuestCategoryData> mQuestCategoryDataStructDic => Rows;

    public enum QUEST_CATEGORY { MAIN_STORY, SUB_STORY, CHARACTER_QUEST, SUBJUATION, HAND_OVER, ETC, MAX }

    public struct SQuestCategoryData
    {
        [Named] public int mQUEST_CATEGORY;
        [RefersTo<CUiEtcAtlasData>] public int mResourceId;
    }
}
