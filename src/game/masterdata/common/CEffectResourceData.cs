/*
 * Maps the ID of a particle effect to the path of its scene object, which isn't marked as
 * optional.
 */
namespace Quorel;

/// <summary>Particle effects.</summary>
public abstract class CEffectResourceData : Table<CEffectResourceData.SEffectResourceData>
{
    public static TableRows<SEffectResourceData> mEffectResourceDataStructDic => Rows;

    public struct SEffectResourceData
    {
        public int mEFFECT_RESOURCE_ID;
        [Asset<SceneObject>] public string? mResourcePath;
    }
}
