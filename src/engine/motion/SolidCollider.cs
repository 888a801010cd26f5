namespace Quorel.Engine;

/// <summary>A simple shape round a point of its object. Squeezed flat by a scale of 0, it can't be hit.</summary>
public abstract class SolidCollider : Collider
{
    public Vector3 Centre;

    private Matrix4x4 toLocal;
    private int placement = -1;
    private bool isFlat;

    internal override float? Meet(Vector3 origin, Vector3 direction)
    {
        if (placement != Object.PlacementVersion)
        {
            placement = Object.PlacementVersion;
            isFlat = !Matrix4x4.Invert(Object.WorldMatrix, out toLocal);
        }
        if (isFlat) return null;
        // The direction isn't brought back to length 1, so that distances stay those of the world.
        return MeetShape(Vector3.Transform(origin, toLocal) - Centre, Vector3.TransformNormal(direction, toLocal));
    }

    /// <summary>The same for the shape round 0, in multiples of the direction.</summary>
    private protected abstract float? MeetShape(Vector3 origin, Vector3 direction);

    /// <summary>The first solution of a·t² + 2·b·t + c = 0, if it lies ahead: where a ray enters something round.</summary>
    private protected static float? Solve(float a, float b, float c)
    {
        float root = b * b - a * c;
        if (root < 0 || a == 0) return null;
        float t = (-b - MathF.Sqrt(root)) / a;
        return t >= 0 ? t : null;
    }
}
