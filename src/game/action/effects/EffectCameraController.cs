/*
 * Depth and kind of projection are taken over once, in Initialize, while place, turn, scale and
 * lens are copied in every late step. Until Initialize has found both cameras, nothing is copied.
 */
namespace Quorel;

/// <summary>Lets the camera that draws effects over the world see what the scene's main camera sees.</summary>
public sealed class EffectCameraController : Component
{
    private SceneObject? mMainCamera;
    private Camera? mMainCameraSetting;
    private Camera? mEffectCameraSetting;

    public void Initialize(SceneObject? main_camera)
    {
        mMainCamera = main_camera;
        mMainCameraSetting = main_camera?.Get<Camera>();
        mEffectCameraSetting = Get<Camera>();
        if (!mMainCameraSetting.Exists() || !mEffectCameraSetting.Exists()) return;
        // One above the main camera, such as 1 for 0, to draw over its picture.
        mEffectCameraSetting.Depth = mMainCameraSetting.Depth + 1;
        mEffectCameraSetting.IsOrthographic = mMainCameraSetting.IsOrthographic;
    }

    protected override void OnLateStep()
    {
        if (!mMainCamera.Exists() || !mMainCameraSetting.Exists() || !mEffectCameraSetting.Exists()) return;
        // Local values match in the world only while the parents of both cameras are placed alike.
        Object.LocalPosition = mMainCamera.LocalPosition;
        Object.LocalRotation = mMainCamera.LocalRotation;
        Object.LocalScale = mMainCamera.LocalScale;
        mEffectCameraSetting.FieldOfView = mMainCameraSetting.FieldOfView;
        mEffectCameraSetting.OrthographicSize = mMainCameraSetting.OrthographicSize;
    }
}
