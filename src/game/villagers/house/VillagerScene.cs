namespace Quorel;

/// <summary>Root of a villager's house.</summary>
public sealed class VillagerScene : Component
{
    protected override void OnCreated() => new VillagerSceneManager(this).Regist();
}
