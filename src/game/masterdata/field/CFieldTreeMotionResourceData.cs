/*
 * Maps ids to the paths of motion clips; the action files themselves are listed in
 * CFieldTreeActionTimeData, under keys of their own.
 */
namespace Quorel;

/// <summary>The movements that action files of trees name.</summary>
public abstract class CFieldTreeMotionResourceData : Table<CFieldTreeMotionResourceData.SFieldTreeMotionResourceData>
{
    public static TableRows<SFieldTreeMotionResourceData> mFieldTreeMotionResourceDataStructDic => Rows;

    public struct SFieldTreeMotionResourceData
    {
        public int mFIELD_TREE_MOTION_RESOURCE_ID;
        [Asset<MotionClip>] public string? mResourcePath;
    }
}
