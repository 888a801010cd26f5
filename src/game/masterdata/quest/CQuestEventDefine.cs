namespace Quorel;

/// <summary></summary>
public abstract class CQuestEventDefine : Table<CQuestEventDefine.SQuestEventDefine>
{
    public static TableRows<SQuestEventDefine> mQuestEventDefineStructDic => Rows;

    public enum QUEST_EVENT_ENUM
    {
        OPEN_HOKORA,
        OPEN_FARM,
        OPEN_MINE,
        OPEN_HOME,
        OPEN_CARPENTER,
        OPEN_FURNITURE,
        OPEN_ITEM,
        OPEN_LOTTERY,
        OPEN_COLOR,
        OPEN_BUILD,
        OPEN_EXTEND,
        OPEN_RELOCATE,
        OPEN_REBUILD,
        OPEN_CHANGE_TOWN_NAME,
        OPEN_FRIEND,
        FIELD_SPIRIT,
        FIELD_VILLAGER,
        TUTORIAL_RESTRICT_START,
        TUTORIAL_RESTRICT_END,
        REVIEW,
        OGRE_APPEAR,
        OGRE_LAND,
        OGRE_DEAD,
        OPEN_2F,
    }

    public struct SQuestEventDefine
    {
        public int mQUEST_EVENT_ENUM;
        [RefersTo<CQuestData>] public int mQuestId;
        public int mProgress;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
