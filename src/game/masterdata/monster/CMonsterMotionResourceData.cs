/*
 * Gives each movement an id and the path of its motion clip; the path may be null, so readers must
 * allow for that.
 */
namespace Quorel;

/// <summary>The movements that action files of monsters name.</summary>
public abstract class CMonsterMotionResourceData : Table<CMonsterMotionResourceData.SMonsterMotionResourceData>
{
    public static TableRows<SMonsterMotionResourceData> mMonsterMotionResourceDataStructDic => Rows;

    public struct SMonsterMotionResourceData
    {
        public int mMONSTER_MOTION_RESOURCE_ID;
        [Asset<MotionClip>] public string? mResourcePath;
    }
}
