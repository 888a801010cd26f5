namespace Quorel;

/// <summary>The objects in models of characters on which effects are placed.</summary>
public static class CEffectPointData
{
    public enum EFFECT_POINT
    {
        REFERENCE_ROOT,
        EP_01,
        EP_02,
        EP_03,
        EP_04,
        HIPS,
        MIDDLE,
        R_WEAPON_LOC,
        SHADOW_LOC,
        TOP,
        TOP_FIX,
        MAX,
    }
}
