namespace Quorel;

/// <summary>The prizes of minigames. A player gets those of every row that reaches down to the player's place.</summary>
public abstract class CFieldMinigameRankPrizeData
    : GroupedTable<CFieldMinigameRankPrizeData.CFIELD_MINIGAME_PRIZE_ID, CFieldMinigameRankPrizeData.SFieldMinigameRankPrizeData>
{
    public static TableRows<CFIELD_MINIGAME_PRIZE_ID> mFieldMinigameRankPrizeDataStructDic => Rows;

    public struct SFieldMinigameRankPrizeData : ICheckedRow
    {
        public int mFIELD_MINIGAME_PRIZE_ID;
        public int mPrizeRankAward;
        [Within(1)] public int mStartRank;
        [Within(1)] public int mEndRank;

        // One of the three.
        [Gives<CItemData>, OrNone] public int mPrizeItemID;
        [Gives<CLayoutObjectData>, OrNone] public int mPrizeLayoutObjID;
        [RefersTo<CLayoutObjectSeriesData>, OrNone] public int mPrizeLayoutObjSeries;
        [Within(1)] public int mPrizeNum;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            int[] prizes = [mPrizeItemID, mPrizeLayoutObjID, mPrizeLayoutObjSeries];
            // The list of prizes knows only this number for none.
            if (prizes.Count(static p => p != -1) != 1)
                yield return (nameof(mPrizeItemID), "one of the three is the prize, the others are -1");
        }
    }

    public sealed class CFIELD_MINIGAME_PRIZE_ID : TableGroup<SFieldMinigameRankPrizeData>
    {
        public int mFIELD_MINIGAME_PRIZE_ID => Key;

        /// <summary>Adds a row, whose key must be new.</summary>
        public void SetData(int key, SFieldMinigameRankPrizeData data) => Records.Add(key, data);
    }
}
