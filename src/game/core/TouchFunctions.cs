namespace Quorel;

/// <summary>Finds what the first finger touches in the world. Windows and scene changes switch this off for all.</summary>
public static class TouchFunctions
{
    private static bool mRaycastEnable;

    public static void SetRaycastEnable(bool b) => mRaycastEnable = b;

    public static bool IsRaycastEnable() => mRaycastEnable;

    /// <summary>Looks from the main camera through the first finger.</summary>
    /// <param name="hit">Empty when nothing was met or the search is switched off.</param>
    public static bool GetTouchedRaycastHit(out RayHit hit, int layer_mask = Rays.DefaultMask)
    {
        hit = default;
        return mRaycastEnable
            && Camera.Main is { } camera
            && Rays.Cast(camera.RayThrough(InputManager.GetTouchInfo(0).mPosition), out hit, layerMask: layer_mask);
    }
}
