namespace Quorel;

/// <summary>Root of the town.</summary>
public sealed class MyTownScene : Component
{
    protected override void OnCreated() => new MyTownSceneManager(this).Regist();
}
