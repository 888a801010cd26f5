namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageMinigameData : Table<CFieldStageMinigameData.SFieldStageMinigameData>
{
    public static TableRows<SFieldStageMinigameData> mFieldStageMinigameDataStructDic => Rows;

    public struct SFieldStageMinigameData
    {
        public int mFIELD_MINIGAME_ID;
        [RefersTo<CFieldData>] public int mFieldId;
        public int mStartDay;
        public int mStartTime;
        public int mEndDay;
        public int mEndTime;
        [RefersTo<CFieldMinigameRankPrizeData>] public int mRankPrizeID;
        [RefersTo<CFieldEventResourceData>] public int mEventBannerResourceId;
        [RefersTo<CFieldMinigameTitleNameText>] public int mMinigameTitleNameId;
        public int mDisplayEndDay;
    }
}
