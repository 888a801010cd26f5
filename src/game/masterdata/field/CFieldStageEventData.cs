namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageEventData : Table<CFieldStageEventData.SFieldStageEventData>
{
    public static TableRows<SFieldStageEventData> mFieldStageEventDataStructDic => Rows;

    public struct SFieldStageEventData
    {
        public int mFieldId;
        public int mFieldEventId;
        public int mOpenDay;
        public int mOpenTime;
        public int mCloseDay;
        public int mCloseTime;
        public int mLimitTime;
        public int mOpenWeek;
        [RefersTo<CFieldEventResourceData>] public int mEventBannerResourceId;
    }
}
