namespace Quorel;

/// <summary></summary>
public abstract class CCharacterMotionResourceData : Table<CCharacterMotionResourceData.SCharacterMotionResourceData>
{
    public static TableRows<SCharacterMotionResourceData> mCharacterMotionResourceDataStructDic => Rows;

    public struct SCharacterMotionResourceData
    {
        public int mCHARACTER_MOTION_RESOURCE_ID;
        public string? mResourcePath;
    }
}
