namespace Quorel;

/// <summary>Shows its template with an animation and goes on to the title as soon as it runs.</summary>
public sealed class StartSceneManager : SceneBase
{
    public override void Init() => UIManager.CreateBaseUI();

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void Update() => SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);

    public override void Exit() => UIManager.CleanUpManager();
}
