namespace Quorel;

/// <summary>The steps of quests that open the game's features. A feature is there once its step is past.</summary>
public abstract class CQuestEventDefine : Table<CQuestEventDefine.SQuestEventDefine>
{
    public static TableRows<SQuestEventDefine> mQuestEventDefineStructDic => Rows;

    public enum QUEST_EVENT_ENUM
    {
        OPEN_HOKORA,
        OPEN_FARM,
        OPEN_MINE,

        // Marks on the map of the town. These wait for the whole quest.
        OPEN_HOME,
        OPEN_CARPENTER,
        OPEN_FURNITURE,
        OPEN_ITEM,
        OPEN_LOTTERY,
        OPEN_COLOR,

        // What the carpenter does.
        OPEN_BUILD,
        OPEN_EXTEND,
        OPEN_RELOCATE,
        OPEN_REBUILD,

        OPEN_CHANGE_TOWN_NAME,
        OPEN_FRIEND,

        // Spirits and villagers on stages.
        FIELD_SPIRIT,
        FIELD_VILLAGER,

        /// <summary>When this quest is complete, the way out of the town is closed ...</summary>
        TUTORIAL_RESTRICT_START,

        /// <summary>... until this one has been accepted.</summary>
        TUTORIAL_RESTRICT_END,

        REVIEW,

        // The ogre: he wanders over the world, settles down, and lets go of the town.
        OGRE_APPEAR,
        OGRE_LAND,
        OGRE_DEAD,

        OPEN_2F,
        MAX,
    }

    public struct SQuestEventDefine : ICheckedRow
    {
        [Named] public int mQUEST_EVENT_ENUM;
        [RefersTo<CQuestData>] public int mQuestId;
        public int mProgress;
        [Within(0, 1)] public int mChapterId;
        [Within(0, 1)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!QuestSteps.Exists(tables, mQuestId, mProgress)) yield return (nameof(mProgress), QuestSteps.Fault);
        }
    }
}
