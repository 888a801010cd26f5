namespace Quorel.Engine;

/// <summary>Ways between the world, the viewport (0 to 1) and the screen.</summary>
public sealed partial class Camera
{
    /// <summary>From the world to the camera's own axes. The object's scale plays no part in it.</summary>
    public Matrix4x4 View
    {
        get
        {
            var turn = Quaternion.Conjugate(Object.Rotation);
            var view = Matrix4x4.CreateFromQuaternion(turn);
            view.Translation = -Vector3.Transform(Object.Position, turn);
            return view;
        }
    }

    /// <summary>From the camera's axes to clip space with depths from 0 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var half = HalfViewAt(1);
            float far = Far > Near ? Far : Near + 1;
            if (IsOrthographic) return Matrix4x4.CreateOrthographicLeftHanded(half.X * 2, half.Y * 2, Near, far);
            float near = Math.Max(Near, 0.001f);
            return Matrix4x4.CreatePerspectiveLeftHanded(half.X * 2 * near, half.Y * 2 * near, near, Math.Max(far, near * 2));
        }
    }

    /// <summary>Where a point of the world lies in the view, from the bottom left; z is its distance in front.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point - Object.Position, Quaternion.Conjugate(Object.Rotation));
        var half = HalfViewAt(seen.Z);
        return new(Part(seen.X, half.X), Part(seen.Y, half.Y), seen.Z);
    }

    /// <summary>The point of the world that lies at a place of the view, z units in front of the camera.</summary>
    public Vector3 ViewportToWorld(Vector3 point)
    {
        var half = HalfViewAt(point.Z);
        var seen = new Vector3((point.X * 2 - 1) * half.X, (point.Y * 2 - 1) * half.Y, point.Z);
        return Object.Position + Vector3.Transform(seen, Object.Rotation);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    /// <summary>The point of the world under a screen point, z units in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 ViewportToScreen(Vector3 point) =>
        new(PixelOrigin + new Vector2(point.X, point.Y) * PixelSize, point.Z);

    public Vector3 ScreenToViewport(Vector3 point)
    {
        Vector2 size = PixelSize, from = new Vector2(point.X, point.Y) - PixelOrigin;
        return new(size.X == 0 ? 0 : from.X / size.X, size.Y == 0 ? 0 : from.Y / size.Y, point.Z);
    }

    /// <summary>The line of sight through a screen point, from the nearest distance that the camera draws.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        var from = ScreenToWorld(new(screenPoint, Near));
        var direction = IsOrthographic ? Object.Forward : ScreenToWorld(new(screenPoint, Near + 1)) - from;
        return new(from, Vector3.Normalize(direction));
    }

    /// <summary>Half the width and height of what is seen at a distance; negative behind a perspective camera.</summary>
    private Vector2 HalfViewAt(float distance)
    {
        float half = IsOrthographic
            ? OrthographicSize
            : distance * MathF.Tan(float.DegreesToRadians(Math.Clamp(FieldOfView, 0.01f, 179)) / 2);
        return new(half * Aspect, half);
    }

    private static float Part(float place, float half) => half == 0 ? 0.5f : 0.5f + place / half / 2;
}
