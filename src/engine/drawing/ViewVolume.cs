namespace Quorel.Engine;

/// <summary>The part of the world that a camera can see, as six planes that face inward.</summary>
public readonly struct ViewVolume
{
    private readonly Vector4 left, right, bottom, top, near, far;

    public ViewVolume(Camera camera)
    {
        var m = camera.View * camera.Projection;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (left, right, bottom, top, near, far) = (w + x, w - x, w + y, w - y, z, w - z);
    }

    /// <summary>Whether some of a box may be seen.</summary>
    public bool Meets(in Bounds box)
    {
        if (box.IsEmpty) return false;
        Vector4 centre = new(box.Centre, 1), half = new(box.Size / 2, 0);
        return IsInside(left, centre, half) && IsInside(right, centre, half) && IsInside(bottom, centre, half)
            && IsInside(top, centre, half) && IsInside(near, centre, half) && IsInside(far, centre, half);
    }

    private static bool IsInside(Vector4 plane, Vector4 centre, Vector4 half) =>
        Vector4.Dot(plane, centre) + Vector4.Dot(Vector4.Abs(plane), half) >= 0;
}
