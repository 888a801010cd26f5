namespace Quorel;

/// <summary></summary>
public abstract class CWorldLandResourceData : Table<CWorldLandResourceData.SWorldLandResourceData>
{
    public static TableRows<SWorldLandResourceData> mWorldLandResourceDataStructDic => Rows;

    public struct SWorldLandResourceData
    {
        public int mLAND_RESOURCE_ID;
        public int mAnimationFrameLength;
        public int mAnimationLoopFrame;
        public int mAnimationFrameLengthSub;
        public int mAnimationLoopFrameSub;
        public string? mPrefabPath;
        public string? mEggResourcePath;
        [RefersTo<CEffectResourceData>, OrNone] public int mAppearEffectResourceId;
        [RefersTo<CEffectResourceData>, OrNone] public int mAlwaysEffectResourceId;
        public string? mAreaSelectionMapPath1;
        public string? mAreaSelectionMapPath2;
        public string? mAreaSelectionMapPath3;
        public string? mAreaSelectionMapAtlasName;
        public string? mAreaSelectionObjAtlasName1;
        public string? mAreaSelectionObjAtlasName2;
        public string? mAreaSelectionObjAtlasName3;
        public string? mIconAtlasName;
        public string? mEggTexturePath;
        public string? mEggMaskTexturePath;
    }
}
