namespace Quorel.Gallery;

/// <summary>Hands a touch that no control takes on to whoever stands there in the world.</summary>
public sealed class WorldTouch : Component
{
    protected override void OnStep()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Began } touch, ..] || PointerEvents.Hit(touch.Position) is not null) return;
        if (Camera.Main is { } camera && Rays.Cast(camera.RayThrough(touch.Position), out var hit)) hit.Object.Get<Actor>()?.Touch();
    }
}
