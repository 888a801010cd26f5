namespace Quorel;

/// <summary>Finds what the first finger touches in the world. Windows and scene changes switch this off for all.</summary>
public static class TouchFunctions
{
    private static bool mRaycastEnable;

    public static void SetRaycastEnable(bool b) => mRaycastEnable = b;

    public static bool IsRaycastEnable() => mRaycastEnable;

    /// <summary>The point of the world under the pointer, at a depth in front of the main camera.</summary>
    public static Vector3 GetTouchedWorldPosition(float z_distance) =>
        Camera.Main?.ScreenToWorld(new(Input.Pointer, z_distance)) ?? Vector3.Zero;

    /// <summary>Looks from the main camera through the first finger.</summary>
    /// <param name="hit">Empty when nothing was met, the search is switched off or the touch was meant for something else.</param>
    public static bool GetTouchedRaycastHit(out RayHit hit, int layer_mask = Rays.DefaultMask)
    {
        hit = default;
        return mRaycastEnable
            && !PointerEvents.IsBelated
            && Camera.Main is { } camera
            && Rays.Cast(camera.RayThrough(InputManager.GetTouchInfo(0).mPosition), out hit, layerMask: layer_mask);
    }
}
