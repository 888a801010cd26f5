namespace Quorel;

/// <summary></summary>
public abstract class CQuestEventData : GroupedTable<CQuestEventData.CQUEST_EVENT_ID, CQuestEventData.SQuestEventData>
{
    public static TableRows<CQUEST_EVENT_ID> mQuestEventDataStructDic => Rows;

    public struct SQuestEventData
    {
        public int mQUEST_EVENT_ID;
        public int mProgress;
        public string? mEventFile;
        public int mEventTrigger;
        [RefersTo<CMapData>, OrNone] public int mTargetMap;
        public int mTargetCharacter;
        public int mTargetBuildingCategory;
        public int mTargetMonster;
        public int mTargetItem;
        public int mTargetNum;
        public int mFollowerId;
        [RefersTo<CMapData>, OrNone] public int mEventBgMap;
        public int mEventBgMapOrigin;
        public int mOpenWorld;
        [RefersTo<CQuestOrderUIText>, OrNone] public int mRequestText;
    }

    public sealed class CQUEST_EVENT_ID : TableGroup<SQuestEventData>
    {
        public int mQUEST_EVENT_ID => Key;
    }
}
