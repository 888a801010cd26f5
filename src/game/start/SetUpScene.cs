namespace Quorel;

/// <summary>Root of the first scene.</summary>
public sealed class SetUpScene : Component
{
    protected override void OnCreated() => new SetUpSceneManager().Regist();
}
