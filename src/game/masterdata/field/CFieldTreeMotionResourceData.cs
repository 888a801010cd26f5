namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreeMotionResourceData : Table<CFieldTreeMotionResourceData.SFieldTreeMotionResourceData>
{
    public static TableRows<SFieldTreeMotionResourceData> mFieldTreeMotionResourceDataStructDic => Rows;

    public struct SFieldTreeMotionResourceData
    {
        public int mFIELD_TREE_MOTION_RESOURCE_ID;
        public string? mResourcePath;
    }
}
