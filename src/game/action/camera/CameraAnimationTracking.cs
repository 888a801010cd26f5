namespace Quorel;

/// <summary>Takes the main camera along while a <see cref="CameraAnimation"/> plays, and brings it back.</summary>
public sealed class CameraAnimationTracking : Component
{
    private bool isTrackingStart;
    private CameraAnimation? camAnim;

    /// <summary>Comes after everything else that moves the camera.</summary>
    protected override int Order => 1;

    public void TrackingStart()
    {
        camAnim = CameraAnimation.OfScene();
        isTrackingStart = true;
    }

    public void TrackingEnd()
    {
        if (!isTrackingStart || !camAnim.Exists()) return;
        // A shake that began on the way would take the camera back there when it ends.
        Get<CameraShake>()?.ShakeEnd();
        Place(camAnim.GetOriginPosition(), camAnim.GetOriginRotate(), camAnim.GetOriginScale().Z);
        isTrackingStart = false;
    }

    public bool IsTracking() => isTrackingStart;

    protected override void OnStep()
    {
        if (!isTrackingStart || !camAnim.Exists()) return;
        if (camAnim.IsPlayingAnimation()) Place(camAnim.GetPosition(), camAnim.GetRotate(), camAnim.GetScale().Z);
        else TrackingEnd();
    }

    private void Place(Vector3 position, Quaternion rotation, float fieldOfView)
    {
        Object.LocalPosition = position;
        Object.LocalRotation = rotation;
        if (Get<Camera>() is { } camera) camera.FieldOfView = fieldOfView;
    }
}
