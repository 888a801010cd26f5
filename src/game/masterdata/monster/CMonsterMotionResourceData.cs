namespace Quorel;

/// <summary></summary>
public abstract class CMonsterMotionResourceData : Table<CMonsterMotionResourceData.SMonsterMotionResourceData>
{
    public static TableRows<SMonsterMotionResourceData> mMonsterMotionResourceDataStructDic => Rows;

    public struct SMonsterMotionResourceData
    {
        public int mMONSTER_MOTION_RESOURCE_ID;
        public string? mResourcePath;
    }
}
