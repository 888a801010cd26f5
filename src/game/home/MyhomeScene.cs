namespace Quorel;

/// <summary>Root of the player's home.</summary>
public sealed class MyhomeScene : Component
{
    protected override void OnCreated() => new MyhomeSceneManager(this).Regist();
}
