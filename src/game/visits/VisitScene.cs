namespace Quorel;

/// <summary>Root of a friend's home.</summary>
public sealed class VisitScene : Component
{
    protected override void OnCreated() => new VisitSceneManager(this).Regist();
}
