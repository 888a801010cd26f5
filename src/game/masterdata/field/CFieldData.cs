/*
 * Declares the columns of the fields' table and a check that holds each row against its stages and
 * its land. The check reads those through the lookup it is given, not through the loaded tables,
 * and runs only as its result is walked.
 */
using static Quorel.CFieldStageData;
using static Quorel.CWorldLandCategoryData;
using static Quorel.CWorldLandData;

namespace Quorel;

/// <summary>The places of a land to which the player can go, each with a stage for every difficulty.</summary>
public abstract class CFieldData : Table<CFieldData.SFieldData>
{
    public static TableRows<SFieldData> mFieldDataStructDic => Rows;

    public struct SFieldData : ICheckedRow
    {
        public int mFIELD_ID;
        [RefersTo<CFieldData>, OrNone] public int mConditionFieldId;
        [RefersTo<CFieldStageData>] public int mFieldStageId1;
        [RefersTo<CFieldStageData>, OrNone] public int mFieldStageId2;
        [RefersTo<CFieldStageData>, OrNone] public int mFieldStageId3;
        [RefersTo<CWorldLandData>] public int mParentLandId;
        [RefersTo<CFieldNameText>] public int mFieldNameId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Stages fill up without a gap: 5, -1, 7 is a fault, while 5, -1, -1 passes.
            if (mFieldStageId3 >= 0 && mFieldStageId2 < 0)
            {
                yield return (nameof(mFieldStageId2), "there is a third stage and no second");
            }
            int[] stages = [mFieldStageId1, mFieldStageId2, mFieldStageId3];
            // The place counts from 0, so the second stage must have difficulty 1. A stage that
            // isn't found is passed over here.
            for (int i = 0; i < stages.Length; i++)
            {
                // Lists of stages take the difficulty from the place here.
                if (tables.Rows<SFieldStageData>().TryGetValue(stages[i], out var stage) && stage.mDifficulty != i)
                {
                    yield return ($"mFieldStageId{i + 1}", $"the stage has difficulty {stage.mDifficulty}");
                }
            }

            // Without its land the row can't be checked further. This ends the whole walk, so
            // checks that don't need the land belong above it.
            if (!tables.Rows<SWorldLandData>().TryGetValue(mParentLandId, out var land)) yield break;
            int[] fields =
            [
                land.mFieldId1, land.mFieldId2, land.mFieldId3, land.mFieldId4, land.mFieldId5, land.mFieldId6,
                land.mConnectOpenFieldId1, land.mConnectOpenFieldId2,
            ];
            // Lands of the event category may leave the field out of their eight columns.
            if (land.mLandCategory != (int)LAND_CATEGORY.EVENT_FIELD && !fields.Contains(mFIELD_ID))
            {
                yield return (nameof(mParentLandId), "the land doesn't know the field");
            }
        }
    }
}
