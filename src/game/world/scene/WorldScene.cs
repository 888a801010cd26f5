namespace Quorel;

/// <summary>Root of the map of the world.</summary>
public sealed class WorldScene : Component
{
    protected override void OnCreated() => new WorldSceneManager(this).Regist();
}
