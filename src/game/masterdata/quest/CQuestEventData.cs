using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>
/// The steps of the quests, in their order: what the player has to do, and the event that plays when it is done. The first
/// step's event is the one that offers the quest.
/// </summary>
public abstract class CQuestEventData : GroupedTable<CQuestEventData.CQUEST_EVENT_ID, CQuestEventData.SQuestEventData>
{
    public static TableRows<CQUEST_EVENT_ID> mQuestEventDataStructDic => Rows;

    public struct SQuestEventData : ICheckedRow
    {
        public int mQUEST_EVENT_ID;

        /// <summary>10, 20, 30 and so on.</summary>
        [Within(10, 200)] public int mProgress;

        [Asset<TextAsset>] public string? mEventFile;
        [OneOf<EVENT_TRIGGER>] public int mEventTrigger;

        // What the step is about. Windows make a sentence of it, unless mRequestText has one.
        [RefersTo<CMapData>, OrNone] public int mTargetMap;
        [RefersTo<CCharacterData>, OrNone] public int mTargetCharacter;
        [OneOf<CTownBuildingCategoryData.BUILDING_CATEGORY>, OrNone] public int mTargetBuildingCategory;
        [RefersTo<CMonsterData>, OrNone] public int mTargetMonster;
        [RefersTo<CItemData>, OrNone] public int mTargetItem;
        [OrNone] public int mTargetNum;

        /// <summary>Whom [follower] means.</summary>
        [RefersTo<CCharacterData>, OrNone] public int mFollowerId;

        // Where the event plays, and around which hex if that is a stage.
        [RefersTo<CMapData>, OrNone] public int mEventBgMap;
        [Within(0, (int)EVENT_ORIGIN.MAX)] public int mEventBgMapOrigin;

        /// <summary>The land whose egg the event gives.</summary>
        [Gives<CWorldLandData>, OrNone] public int mOpenWorld;

        [RefersTo<CQuestOrderUIText>, OrNone] public int mRequestText;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mProgress % 10 != 0) yield return (nameof(mProgress), "steps are numbered by tens");
            if ((mTargetMonster >= 0 || mTargetItem >= 0) && mTargetNum < 1) yield return (nameof(mTargetNum), "how many?");
            if (mRequestText >= 0 && mRequestText <= CQuestOrderUIText.LastTemplate)
                yield return (nameof(mRequestText), "that row is a template, no text of its own");
            if (mTargetMap < 0 && mTargetCharacter < 0 && mTargetItem < 0 && mTargetMonster < 0)
                yield return (nameof(mTargetMap), "without a target the step can't be achieved");
            switch ((EVENT_TRIGGER)mEventTrigger)
            {
                case EVENT_TRIGGER.TRIG_TALK when mTargetCharacter < 0:
                    yield return (nameof(mTargetCharacter), "whom should the player talk to?");
                    break;
                case EVENT_TRIGGER.TRIG_MAPIN or EVENT_TRIGGER.TRIG_MAPOUT when mTargetMap < 0:
                    yield return (nameof(mTargetMap), "which place is it?");
                    break;
                case EVENT_TRIGGER.TRIG_UIOPEN or EVENT_TRIGGER.TRIG_UICLOSE when mRequestText < 0:
                    yield return (nameof(mRequestText), "no sentence can be made of this step");
                    break;
            }
        }
    }

    public sealed class CQUEST_EVENT_ID : TableGroup<SQuestEventData>
    {
        public int mQUEST_EVENT_ID => Key;
    }
}
