namespace Quorel.Content;

/// <summary>
/// A corner of a profile or an outline, and the radius with which it is rounded: 0 keeps it sharp; a negative one leaves the
/// corner where it is and lets the light flow over it, for courses of many points. Without one the shape's common radius
/// counts.
/// </summary>
public readonly record struct PathPoint(float X, float Y, float? Round = null)
{
    public Vector2 Place => new(X, Y);
}
