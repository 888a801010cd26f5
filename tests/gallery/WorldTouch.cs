namespace Quorel.Gallery;

/// <summary>Lies behind all controls and hands a touch on to whoever stands there in the world.</summary>
public sealed class WorldTouch : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent pointer)
    {
        if (Camera.Main is not { } camera) return;
        if (Rays.Cast(camera.RayThrough(pointer.Position), out var hit)) hit.Object.Get<Actor>()?.Touch();
    }
}
