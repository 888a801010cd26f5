namespace Quorel;

/// <summary>The clips that action files of characters name by number.</summary>
public abstract class CCharacterMotionResourceData : Table<CCharacterMotionResourceData.SCharacterMotionResourceData>
{
    public static TableRows<SCharacterMotionResourceData> mCharacterMotionResourceDataStructDic => Rows;

    public struct SCharacterMotionResourceData
    {
        [Named(10101)] public int mCHARACTER_MOTION_RESOURCE_ID;
        [Asset<MotionClip>] public string? mResourcePath;
    }
}
