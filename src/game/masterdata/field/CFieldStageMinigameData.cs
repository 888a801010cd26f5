using static Quorel.CFieldData;
using static Quorel.CFieldMinigameEnum;
using static Quorel.CFieldStageData;

namespace Quorel;

/// <summary>When which field is a minigame with ranking and prizes. Days are numbers like 20260401, times like 183000.</summary>
public abstract class CFieldStageMinigameData : Table<CFieldStageMinigameData.SFieldStageMinigameData>
{
    public static TableRows<SFieldStageMinigameData> mFieldStageMinigameDataStructDic => Rows;

    public struct SFieldStageMinigameData : ICheckedRow
    {
        [RefersTo<CFieldStageMinigameEnum>] public int mFIELD_MINIGAME_ID;
        [RefersTo<CFieldData>] public int mFieldId;

        /// <summary>0 for no beginning.</summary>
        public int mStartDay;

        public int mStartTime;

        /// <summary>0 for no end.</summary>
        public int mEndDay;

        public int mEndTime;
        [RefersTo<CFieldMinigameRankPrizeData>] public int mRankPrizeID;
        [RefersTo<CFieldEventResourceData>, OrNone] public int mEventBannerResourceId;
        [RefersTo<CFieldMinigameTitleNameText>] public int mMinigameTitleNameId;

        /// <summary>The last day as the player reads it.</summary>
        public int mDisplayEndDay;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!tables.Rows<SFieldData>().TryGetValue(mFieldId, out var field)) yield break;
            tables.Rows<SFieldStageData>().TryGetValue(field.mFieldStageId1, out var stage);
            if (stage.mMinigameEnum == (int)FIELD_MINIGAME_ENUM.NORMAL)
            {
                yield return (nameof(mFieldId), "its stages are no minigame");
            }
        }
    }
}
