namespace Quorel.Engine;

/// <summary>A ball; an uneven scale of its object makes it an egg.</summary>
public sealed class SphereCollider : SolidCollider
{
    public float Radius = 0.5f;

    private protected override float? MeetShape(Vector3 origin, Vector3 direction) =>
        Solve(direction.LengthSquared(), Vector3.Dot(origin, direction), origin.LengthSquared() - Radius * Radius);
}
