namespace Quorel;

/// <summary>Root of the scene in which spirits talk with each other.</summary>
public sealed class SpiritTalkScene : Component
{
    protected override void OnCreated() => new SpiritTalkSceneManager(this).Regist();
}
