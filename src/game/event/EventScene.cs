namespace Quorel;

/// <summary>Root of a quest's event.</summary>
public sealed class EventScene : Component
{
    protected override void OnCreated() => new EventSceneManager(this).Regist();
}
