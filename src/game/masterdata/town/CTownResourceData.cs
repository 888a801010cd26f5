namespace Quorel;

/// <summary></summary>
public abstract class CTownResourceData : Table<CTownResourceData.STownResourceData>
{
    public static TableRows<STownResourceData> mTownResourceDataStructDic => Rows;

    public struct STownResourceData
    {
        public int mTOWN_RESOURCE_ID;
        public string? mIconAtlasName;
        public string? mCharacterAnchorsName;
        public string? mCameraAnchorName;
    }
}
