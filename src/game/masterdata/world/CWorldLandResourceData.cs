namespace Quorel;

/// <summary>The models and pictures of lands and their eggs.</summary>
public abstract class CWorldLandResourceData : Table<CWorldLandResourceData.SWorldLandResourceData>
{
    public static TableRows<SWorldLandResourceData> mWorldLandResourceDataStructDic => Rows;

    public struct SWorldLandResourceData : ICheckedRow
    {
        public int mLAND_RESOURCE_ID;
        public int mAnimationFrameLength;
        public int mAnimationLoopFrame;
        public int mAnimationFrameLengthSub;
        public int mAnimationLoopFrameSub;
        [Asset<SceneObject>] public string? mPrefabPath;
        [Asset<SceneObject>] public string? mEggResourcePath;
        [RefersTo<CEffectResourceData>, OrNone] public int mAppearEffectResourceId;
        [RefersTo<CEffectResourceData>, OrNone] public int mAlwaysEffectResourceId;

        // Pieces of the land's own map, on which its fields stand three by three. The last one named serves for the rest.
        [Asset<SceneObject>] public string? mAreaSelectionMapPath1;
        [Asset<SceneObject>, OrNone] public string? mAreaSelectionMapPath2;
        [Asset<SceneObject>, OrNone] public string? mAreaSelectionMapPath3;
        [SpriteOf("UI/Atlas/UI_Worldmap_Atlas")] public string? mAreaSelectionMapAtlasName;
        [SpriteOf("UI/Atlas/UI_Worldmap_Obj_Atlas")] public string? mAreaSelectionObjAtlasName1;
        [SpriteOf("UI/Atlas/UI_Worldmap_Obj_Atlas")] public string? mAreaSelectionObjAtlasName2;
        [SpriteOf("UI/Atlas/UI_Worldmap_Obj_Atlas")] public string? mAreaSelectionObjAtlasName3;

        [SpriteOf("UI/Atlas/UI_Icon_Fieldcategory_Atlas")] public string? mIconAtlasName;
        [Asset<Texture>] public string? mEggTexturePath;
        public string? mEggMaskTexturePath;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Pictures carry their own edges; a mask is only asked for, by this name.
            if (mEggMaskTexturePath != mEggTexturePath + "_m")
            {
                yield return (nameof(mEggMaskTexturePath), "it is named like the picture, with _m");
            }
        }
    }
}
