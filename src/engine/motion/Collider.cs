namespace Quorel.Engine;

/// <summary>
/// A shape that rays can hit. It follows its object at once, scale included, and takes part while it is enabled and shown.
/// </summary>
public abstract class Collider : Component
{
    private static readonly List<Collider> live = [];

    internal static List<Collider> Live => live;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);

    /// <summary>How far along a ray the shape begins; none when the ray misses it or starts inside.</summary>
    /// <param name="direction">Of length 1.</param>
    internal abstract float? Meet(Vector3 origin, Vector3 direction);

    /// <summary>How far along a ray a box begins, below 0 for a start inside; none when the ray misses it.</summary>
    private protected static float? Enter(Vector3 origin, Vector3 direction, Vector3 min, Vector3 max)
    {
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float from = min[axis] - origin[axis], to = max[axis] - origin[axis], way = direction[axis];
            if (way == 0)
            {
                if (from > 0 || to < 0) return null;
                continue;
            }
            if (way < 0) (from, to) = (to, from);
            enter = Math.Max(enter, from / way);
            leave = Math.Min(leave, to / way);
        }
        return enter <= leave && leave >= 0 ? enter : null;
    }
}
