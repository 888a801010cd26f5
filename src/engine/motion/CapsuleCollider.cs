namespace Quorel.Engine;

/// <summary>An upright tube with round ends, the shape of a figure. Its height includes the ends.</summary>
public sealed class CapsuleCollider : SolidCollider
{
    public float Radius = 0.5f;
    public float Height = 2;

    private protected override float? MeetShape(Vector3 origin, Vector3 direction)
    {
        float radius = Math.Abs(Radius), half = Math.Max(0, Math.Abs(Height) / 2 - radius);
        var end = new Vector3(0, half, 0);
        var onAxis = new Vector3(0, Math.Clamp(origin.Y, -half, half), 0);
        if (Vector3.DistanceSquared(origin, onAxis) < radius * radius) return null;

        // From outside, the nearest of tube and balls is where the ray enters the whole.
        float nearest = float.PositiveInfinity;
        Vector2 flatOrigin = new(origin.X, origin.Z), flat = new(direction.X, direction.Z);
        float? tube = Solve(flat.LengthSquared(), Vector2.Dot(flatOrigin, flat), flatOrigin.LengthSquared() - radius * radius);
        if (tube is { } side && Math.Abs(origin.Y + direction.Y * side) <= half) nearest = side;
        if (MeetBall(origin - end, direction, radius) is { } top) nearest = Math.Min(nearest, top);
        if (MeetBall(origin + end, direction, radius) is { } bottom) nearest = Math.Min(nearest, bottom);
        return float.IsFinite(nearest) ? nearest : null;
    }

    private static float? MeetBall(Vector3 origin, Vector3 direction, float radius) =>
        Solve(direction.LengthSquared(), Vector3.Dot(origin, direction), origin.LengthSquared() - radius * radius);
}
