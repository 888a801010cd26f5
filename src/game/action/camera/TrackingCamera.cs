/*
 * Copies one camera's settings to the camera on this object: Initialize picks the pair and sets
 * the projection, then Follow renews place, direction and orthographic size, there and in every
 * late step.
 */
namespace Quorel;

/// <summary>Lets a second camera see the same as another one: for what is drawn before or behind a scene.</summary>
public sealed class TrackingCamera : Component
{
    private SceneObject? mParentCameraTransform;
    private Camera? mParentCamera;
    private Camera? mSelfCamra;

    public void Initialize(SceneObject parent_camera)
    {
        mParentCameraTransform = parent_camera;
        mParentCamera = parent_camera.Get<Camera>();
        mSelfCamra = Get<Camera>();
        if (!mParentCamera.Exists() || !mSelfCamra.Exists()) return;
        mSelfCamra.IsOrthographic = mParentCamera.IsOrthographic;
        mSelfCamra.FieldOfView = mParentCamera.FieldOfView;
        Follow();
    }

    protected override void OnLateStep() => Follow();

    private void Follow()
    {
        // Before Initialize, or once either camera is gone, nothing moves.
        if (!mParentCameraTransform.Exists() || !mParentCamera.Exists() || !mSelfCamra.Exists()) return;
        // Local values are copied, so the two coincide only if their parents stand alike.
        Object.LocalPosition = mParentCameraTransform.LocalPosition;
        Object.LocalRotation = mParentCameraTransform.LocalRotation;
        mSelfCamra.OrthographicSize = mParentCamera.OrthographicSize;
    }
}
