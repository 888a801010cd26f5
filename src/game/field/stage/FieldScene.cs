namespace Quorel;

/// <summary>Root of the field.</summary>
public sealed class FieldScene : Component
{
    protected override void OnCreated() => new FieldSceneManager(this).Regist();
}
