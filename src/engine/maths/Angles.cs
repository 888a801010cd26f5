namespace Quorel.Engine;

/// <summary>Turns as three angles in degrees: about z first, then x, then y.</summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(
            float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X), float.DegreesToRadians(degrees.Z));

    /// <summary>The angles of a rotation, each in [0, 360); the pitch is always within 90 degrees of level.</summary>
    public static Vector3 Of(Quaternion q)
    {
        float sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        float pitch, yaw, roll;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Straight up or down, yaw and roll are one turn: all of it goes to the yaw.
            pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
            yaw = 2 * MathF.Atan2(q.Y, q.W);
            roll = 0;
        }
        else
        {
            pitch = MathF.Asin(sinPitch);
            yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(pitch), Wrap(yaw), Wrap(roll));
    }

    /// <summary>The rotation that looks along a direction; a direction without length changes nothing.</summary>
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        var forward = Maths.Normalize(direction);
        if (forward == Vector3.Zero) return Quaternion.Identity;
        var right = Maths.Normalize(Vector3.Cross(up, forward));
        if (right == Vector3.Zero) right = Maths.Normalize(Vector3.Cross(Vector3.UnitZ, forward));
        if (right == Vector3.Zero) right = Vector3.UnitX;
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shorter way from one angle to another, above -180 and at most 180 degrees.</summary>
    public static float Difference(float from, float to)
    {
        float way = Repeat(to - from, 360);
        return way > 180 ? way - 360 : way;
    }

    /// <summary>The value brought into [0, length).</summary>
    public static float Repeat(float value, float length)
    {
        float rest = value - MathF.Floor(value / length) * length;
        return rest >= length ? 0 : rest;
    }

    /// <summary>Degrees in [0, 360), free of the last bits' noise, so that 180 reads back as 180.</summary>
    private static float Wrap(float radians) => Repeat(MathF.Round(float.RadiansToDegrees(radians), 4), 360);
}
