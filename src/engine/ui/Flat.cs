namespace Quorel.Engine;

/// <summary>The user interface's view of the world: straight along z, so that only x and y count.</summary>
internal static class Flat
{
    /// <summary>From an object's coordinates to the world's.</summary>
    public static Matrix3x2 PlaceOf(SceneObject item)
    {
        var m = item.WorldMatrix;
        return new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
    }

    public static Vector2 Of(Vector3 point) => new(point.X, point.Y);
}
