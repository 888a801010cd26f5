namespace Quorel;

/// <summary>Fields of the land of events that are open only at times. Days are numbers like 20260401, times like 1830.</summary>
public abstract class CFieldStageEventData : Table<CFieldStageEventData.SFieldStageEventData>
{
    public static TableRows<SFieldStageEventData> mFieldStageEventDataStructDic => Rows;

    public struct SFieldStageEventData
    {
        [RefersTo<CFieldData>] public int mFieldId;
        [OneOf<CFieldStageEventEnum.FIELD_EVENT_ID>] public int mFieldEventId;

        /// <summary>0 for no beginning.</summary>
        public int mOpenDay;

        public int mOpenTime;

        /// <summary>0 for no end, whatever the time says.</summary>
        public int mCloseDay;

        public int mCloseTime;

        /// <summary>Minutes that it stays open once the player has opened it; 0 where nobody has to.</summary>
        public int mLimitTime;

        [OneOf<CWeekEnum.ID_WEEK>, OrNone] public int mOpenWeek;
        [RefersTo<CFieldEventResourceData>, OrNone] public int mEventBannerResourceId;
    }
}
