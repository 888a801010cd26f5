namespace Quorel.Engine;

/// <summary>A component that may let touches pass through its object and all below it.</summary>
public interface IPointFilter
{
    /// <summary>Whether a touch at a point can meet the object.</summary>
    /// <param name="point">In world units, which are UI units.</param>
    bool TakesPoint(Vector2 point);
}
