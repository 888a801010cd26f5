namespace Quorel.Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>A box round nothing; joined with another it gives the other.</summary>
    public static readonly Bounds None = new(new(float.MaxValue), new(float.MinValue));

    public Vector3 Centre => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public bool IsEmpty => Max.X < Min.X;

    public static Bounds Around(ReadOnlySpan<MeshVertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        Vector3 min = vertices[0].Position, max = min;
        foreach (ref readonly var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new(min, max);
    }

    public Bounds Join(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box round this one after it was moved, turned and scaled.</summary>
    public Bounds Transform(in Matrix4x4 by)
    {
        if (IsEmpty) return this;
        var centre = Vector3.Transform(Centre, by);
        var half = Size / 2;
        var reach = Vector3.Abs(new(by.M11, by.M12, by.M13)) * half.X
            + Vector3.Abs(new(by.M21, by.M22, by.M23)) * half.Y
            + Vector3.Abs(new(by.M31, by.M32, by.M33)) * half.Z;
        return new(centre - reach, centre + reach);
    }
}
