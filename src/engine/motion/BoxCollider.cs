namespace Quorel.Engine;

/// <summary>A box along its object's axes. Sizes below 0 count like those above.</summary>
public sealed class BoxCollider : SolidCollider
{
    public Vector3 Size = Vector3.One;

    private protected override float? MeetShape(Vector3 origin, Vector3 direction)
    {
        var half = Vector3.Abs(Size) / 2;
        return Enter(origin, direction, -half, half) is >= 0 and var distance ? distance : null;
    }
}
