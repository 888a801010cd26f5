namespace Quorel;

/// <summary>Moves an effect that a script has placed.</summary>
public sealed class EventEffectController : EventActor
{
    protected override Vector3 Place
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public void SetPosition(float x, float y, float z) => Place = new(x, y, z);

    protected override void OnStep() => RunActions();
}
