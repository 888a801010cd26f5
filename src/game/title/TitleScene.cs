namespace Quorel;

/// <summary>Root of the title.</summary>
public sealed class TitleScene : Component
{
    protected override void OnCreated() => new TitleSceneManager(this).Regist();
}
