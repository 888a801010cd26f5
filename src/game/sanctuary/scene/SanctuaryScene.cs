namespace Quorel;

/// <summary>Root of the sanctuary, in which one of its three places stands at a time.</summary>
public sealed class SanctuaryScene : Component
{
    protected override void OnCreated() => new SanctuarySceneManager(this).Regist();
}
