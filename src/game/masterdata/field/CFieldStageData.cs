/*
 * Joins a stage to its difficulty, field, boards, items and missions, and holds the cost and the
 * rewards. Faults goes by mMinigameEnum: a normal stage needs both missions and all its prizes,
 * any other kind must have none of them. It then looks up the parent field to see that the field
 * lists the stage in return.
 */
using static Quorel.CFieldData;

namespace Quorel;

/// <summary>The stages: what a trip there costs and earns, its missions and its boards.</summary>
public abstract class CFieldStageData : Table<CFieldStageData.SFieldStageData>
{
    public static TableRows<SFieldStageData> mFieldStageDataStructDic => Rows;

    public struct SFieldStageData : ICheckedRow
    {
        public int mFIELD_STAGE_ID;
        [RefersTo<CFieldStageDifficultyData>] public int mDifficulty;
        [Within(0)] public int mConsumeVitality;
        [Within(0)] public int mExp;
        [Within(0)] public int mMoney;
        [Gives<CItemData>, OrNone] public int mFirstClearItemId;
        [Within(0)] public int mFirstClearItemNum;
        [Gives<CItemData>, OrNone] public int mNormalClearItemId;
        [Within(0)] public int mNormalClearItemNum;
        [RefersTo<CFieldMissionData>, OrNone] public int mMissionId1;
        [Gives<CItemData>, OrNone] public int mMissionClearItemId1;
        [Within(0)] public int mMissionClearNum1;
        [RefersTo<CFieldMissionData>, OrNone] public int mMissionId2;
        [Gives<CItemData>, OrNone] public int mMissionClearItemId2;
        [Within(0)] public int mMissionClearNum2;
        [RefersTo<CFieldStageItemData>] public int mStageItemId;
        [RefersTo<CFieldData>] public int mParentFieldId;

        /// <summary>The first of its boards.</summary>
        [RefersTo<CFieldStageLayoutData>] public int mStageLayoutId;

        /// <summary>When this turn ends, so does the stage. It counts on from board to board.</summary>
        [Within(1)] public int mLimitTurn;

        [OneOf<CFieldMinigameEnum.FIELD_MINIGAME_ENUM>] public int mMinigameEnum;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Ids and amounts share one array so that a single Max or Min can judge all eight. An
            // id of 0 therefore counts as no prize, while a mission id of 0 counts as a mission.
            int[] prizes =
            [
                mFirstClearItemId, mFirstClearItemNum, mNormalClearItemId, mNormalClearItemNum,
                mMissionClearItemId1, mMissionClearNum1, mMissionClearItemId2, mMissionClearNum2,
            ];
            if (mMinigameEnum != (int)CFieldMinigameEnum.FIELD_MINIGAME_ENUM.NORMAL)
            {
                // Ids of -1 with amounts of 0 give a Max of 0 and pass; a single amount of 1 is
                // enough for a fault.
                if (mMissionId1 >= 0 || mMissionId2 >= 0 || prizes.Max() > 0)
                    yield return (nameof(mMinigameEnum), "a minigame settles neither missions nor prizes for clearing");
            }
            else if (mMissionId1 < 0 || mMissionId2 < 0 || prizes.Min() < 1)
            {
                // With valid ids, amounts of 1 give a Min of 1 and pass; one amount left at 0
                // brings it down to 0. The fault is put at mMissionId1 even if only a prize is
                // lacking.
                yield return (nameof(mMissionId1), "a stage has two missions, and a prize for each of them and for clearing");
            }
            // Without the field's row there are no stage ids to compare with, so the check ends
            // here.
            if (!tables.Rows<SFieldData>().TryGetValue(mParentFieldId, out var field)) yield break;
            int[] stages = [field.mFieldStageId1, field.mFieldStageId2, field.mFieldStageId3];
            // The link has to run both ways: the stage names its field, and the field must name
            // the stage in one of its three columns.
            if (!stages.Contains(mFIELD_STAGE_ID))
            {
                yield return (nameof(mParentFieldId), "the field doesn't know the stage");
            }
        }
    }
}
