namespace Quorel;

/// <summary>
/// What the scenes share in which the player touches a world behind windows: how they wait for resources, take their steps and
/// clean up.
/// </summary>
public abstract class PlaceSceneManager : SceneBase
{
    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void Update()
    {
        if (UIManager.TryButtonDown())
        {
            UIManager.SetButtonDown(false);
            return;
        }
        // Also behind the dialog that tells of a failed request: what waits for the answer must not run on without it.
        if (PlayerManager.GetPlayerDataManager() is { IsWaitingForServer: true }) return;
        // A finger on a window must not touch what lies behind it.
        if (UIManager.TryPreventRaycastUiDown())
        {
            UIManager.SetPreventRaycastUiDown(false);
            InputManager.SetEnable(false);
        }
        Execute();
        if (!InputManager.IsEnable()) InputManager.SetEnable(true);
    }

    public override void Exit()
    {
        UIManager.AtlasManager.Release();
        CleanUp();
    }

    /// <summary>The place's own step.</summary>
    protected abstract void Execute();
}
