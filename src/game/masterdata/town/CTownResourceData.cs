namespace Quorel;

/// <summary>Where the camera stands in the parts of the town: names of objects right below the town's ground.</summary>
public abstract class CTownResourceData : Table<CTownResourceData.STownResourceData>
{
    public static TableRows<STownResourceData> mTownResourceDataStructDic => Rows;

    public struct STownResourceData
    {
        public int mTOWN_RESOURCE_ID;
        [OrNone] public string? mIconAtlasName;
        [OrNone] public string? mCharacterAnchorsName;
        public string? mCameraAnchorName;
    }
}
