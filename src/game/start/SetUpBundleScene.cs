namespace Quorel;

/// <summary>Root of the scene that sets up the master data and everything that stays loaded.</summary>
public sealed class SetUpBundleScene : Component
{
    protected override void OnCreated() => new SetUpBundleSceneManager().Regist();
}
