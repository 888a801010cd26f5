namespace Quorel;

/// <summary></summary>
public abstract class CFieldManaPointData : Table<CFieldManaPointData.SFieldManaPointData>
{
    public static TableRows<SFieldManaPointData> mFieldManaPointDataStructDic => Rows;

    public struct SFieldManaPointData
    {
        public int mMANA_POINT_ID;
        public bool mIsGaugeFull;
        public int mManaIncrement;
        public int mInterval;
        [RefersTo<CEffectResourceData>] public int mLoopEffectId;
        [RefersTo<CEffectResourceData>] public int mEndEffectId;
    }
}
