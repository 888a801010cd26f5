namespace Quorel.Engine;

/// <summary>What a ray has met first.</summary>
public readonly record struct RayHit(SceneObject Object, Collider Collider, Vector3 Point, float Distance);

/// <summary>
/// Asks which collider a straight line meets first. What was shown, hidden or moved a moment ago is there, gone or moved
/// for the ray too.
/// </summary>
public static class Rays
{
    /// <summary>All layers except <see cref="Layers.IgnoreRays"/>.</summary>
    public const int DefaultMask = ~(1 << Layers.IgnoreRays);

    /// <param name="direction">Of any length above 0.</param>
    /// <param name="hit">Empty when nothing was met.</param>
    public static bool Cast(
        Vector3 origin, Vector3 direction, out RayHit hit,
        float maxDistance = float.PositiveInfinity, int layerMask = DefaultMask)
    {
        direction = Maths.Normalize(direction);
        Collider? first = null;
        float nearest = maxDistance;
        if (direction != Vector3.Zero)
        {
            foreach (var collider in Collider.Live)
            {
                if ((layerMask >> collider.Object.Layer & 1) == 0) continue;
                if (collider.Meet(origin, direction) is not { } distance || distance > nearest) continue;
                if (distance == nearest && first is not null) continue;
                first = collider;
                nearest = distance;
            }
        }
        hit = first is null ? default : new(first.Object, first, origin + direction * nearest, nearest);
        return first is not null;
    }

    /// <inheritdoc cref="Cast(Vector3, Vector3, out RayHit, float, int)"/>
    public static bool Cast(Ray ray, out RayHit hit, float maxDistance = float.PositiveInfinity, int layerMask = DefaultMask) =>
        Cast(ray.Origin, ray.Direction, out hit, maxDistance, layerMask);
}
