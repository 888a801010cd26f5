namespace Quorel;

/// <summary>The scene in which the packages are brought up to date; then everything in them can be set up.</summary>
public sealed class DownloadSceneManager(DownloadScene root) : SceneBase
{
    private DownloadManager? mDownloadManager;

    public override void Init()
    {
        mDownloadManager = SceneObject.Create("DownloadManager", root.Object).Add<DownloadManager>();
        UIManager.CreateBaseUI();
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void Update()
    {
        if (!mDownloadManager!.IsFinished() || !ResourceLoader.IsEndAll()) return;
        SceneStateManager.ChangeScene(DefineScene.SCENE.SET_UP_BUNDLE);
    }
}
