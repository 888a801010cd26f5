namespace Quorel;

/// <summary>Shows nothing of its own and goes on to the title as soon as it runs.</summary>
public sealed class StartSceneManager : SceneBase
{
    public override void Init()
    {
        SceneObject.Create(nameof(StartGameManager), Scene.Find(nameof(StartScene))).Add<StartGameManager>();
        UIManager.CreateBaseUI();
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void Exit() => UIManager.CleanUpManager();
}
