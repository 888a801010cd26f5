namespace Quorel;

/// <summary>
/// Holds on to the main camera's object, so that it can be hidden and shown again: <see cref="Camera.Main"/> knows only of one
/// that is shown. It looks once; a new scene needs a new one.
/// </summary>
public sealed class MainCameraManager
{
    private static MainCameraManager? mInstance;

    private SceneObject? mMainCameraObject;
    private bool mIsInitialized;

    private MainCameraManager() => SystemLog.OutputLogMessage("MainCameraManager is created");

    public static MainCameraManager Instance => mInstance ??= new();

    public static void Destroy() => mInstance = null;

    /// <summary>Takes the object named "MainCamera", or else the one that is tagged so.</summary>
    public void Initialize()
    {
        if (mIsInitialized) return;
        mMainCameraObject = Scene.Find(Camera.MainTag) ?? Camera.Main?.Object;
        SystemLog.Assert(mMainCameraObject is not null, "[MainCameraManager] Initialize > main camera is not found !!!");
        mIsInitialized = true;
    }

    public SceneObject? GetMainCameraObject() => mMainCameraObject.Exists() ? mMainCameraObject : null;

    public Camera? GetMainCamera() => GetMainCameraObject()?.Get<Camera>();

    public void SetActive(bool active)
    {
        if (mMainCameraObject.Exists()) mMainCameraObject.IsActive = active;
    }
}
