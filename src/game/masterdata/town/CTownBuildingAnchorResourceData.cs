namespace Quorel;

/// <summary>Where sites are: names of objects right below the town's ground, and on its map.</summary>
public abstract class CTownBuildingAnchorResourceData : Table<CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData>
{
    public static TableRows<STownBuildingAnchorResourceData> mTownBuildingAnchorResourceDataStructDic => Rows;

    public struct STownBuildingAnchorResourceData
    {
        public int mBUILDING_ANCHOR_RESOURCE_ID;
        [OrNone] public string? mUIAnchorName;
        public string? mBuildingAnchorName;
        [OrNone] public string? mSignboardAnchorName;

        /// <summary>What covers the site until it is cleared.</summary>
        [Asset<SceneObject>, OrNone] public string? mBuildingAnchorMaskResourcePath;
    }
}
