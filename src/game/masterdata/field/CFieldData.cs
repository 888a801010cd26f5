namespace Quorel;

/// <summary></summary>
public abstract class CFieldData : Table<CFieldData.SFieldData>
{
    public static TableRows<SFieldData> mFieldDataStructDic => Rows;

    public struct SFieldData
    {
        public int mFIELD_ID;
        public int mConditionFieldId;
        [RefersTo<CFieldStageData>] public int mFieldStageId1;
        public int mFieldStageId2;
        public int mFieldStageId3;
        [RefersTo<CWorldLandData>] public int mParentLandId;
        [RefersTo<CFieldNameText>] public int mFieldNameId;
    }
}
