namespace Quorel;

/// <summary></summary>
public abstract class CFieldMinigameRankPrizeData : GroupedTable<CFieldMinigameRankPrizeData.CFIELD_MINIGAME_PRIZE_ID, CFieldMinigameRankPrizeData.SFieldMinigameRankPrizeData>
{
    public static TableRows<CFIELD_MINIGAME_PRIZE_ID> mFieldMinigameRankPrizeDataStructDic => Rows;

    public struct SFieldMinigameRankPrizeData
    {
        public int mFIELD_MINIGAME_PRIZE_ID;
        public int mPrizeRankAward;
        public int mStartRank;
        public int mEndRank;
        public int mPrizeItemID;
        public int mPrizeLayoutObjID;
        [RefersTo<CLayoutObjectSeriesData>, OrNone] public int mPrizeLayoutObjSeries;
        public int mPrizeNum;
    }

    public sealed class CFIELD_MINIGAME_PRIZE_ID : TableGroup<SFieldMinigameRankPrizeData>
    {
        public int mFIELD_MINIGAME_PRIZE_ID => Key;
    }
}
