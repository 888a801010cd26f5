namespace Quorel;

/// <summary>Root of a scene that only leads on to the title.</summary>
public sealed class StartScene : Component
{
    protected override void OnCreated() => new StartSceneManager().Regist();
}
