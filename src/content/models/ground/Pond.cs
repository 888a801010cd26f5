namespace Quorel.Content;

/// <summary>A pond with stones round it, reeds on its far side and water lilies.</summary>
/// <param name="area">Middle (x and depth) and half the size along both.</param>
/// <param name="surface">Height of the water.</param>
public sealed class Pond(Vector4 area, float surface = -0.05f)
{
    /// <summary>How deep the ground lies below it.</summary>
    public const float Depth = 0.3f;

    private readonly Vector3 middle = new(area.X, 0, area.Y);
    private readonly Vector3 radii = new(area.Z, 1, area.W);

    /// <summary>From the middle, as a share of the way to the bank.</summary>
    public float DistanceTo(float x, float z)
    {
        var way = (new Vector3(x, 0, z) - middle) / radii;
        return way.Length() / Bank(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
    }

    public void Build(MeshBuilder shapes)
    {
        Water(shapes);
        Stones(shapes);
        for (int i = 0; i < 7; i++)
            Meadow.Reed(shapes, At(135 + i * 7, 0.9f + 0.08f * (i % 2), surface), i % 3, hasHead: i % 2 == 0);
        float size = MathF.Min(1, radii.Z);
        Meadow.Lily(shapes, At(35, 0.62f, surface), 0.15f * size, hasFlower: true);
        Meadow.Lily(shapes, At(52, 0.8f, surface), 0.11f * size, hasFlower: false);
        Meadow.Lily(shapes, At(215, 0.6f, surface), 0.12f * size, hasFlower: false);
    }

    private void Water(MeshBuilder shapes)
    {
        const int rings = 6, pieces = 34;
        int mark = shapes.Mark;
        shapes.Paint(Paints.Water, 0.3f, 0.08f, 0);
        shapes.Sheet(rings + 1, pieces + 1, (ring, piece) => At(360f * (piece % pieces) / pieces, ring / (float)rings, surface),
            inside: new(0, -1000, 0), isClosed: true);
        Colour deep = Paints.Water.With(Paints.Sky, 0.4f), shallow = Paints.Sky.Tinted(0.45f);
        foreach (ref var corner in shapes.Corners[mark..])
        {
            var colour = deep.With(shallow, Lines.Slope(0.45f, 1, DistanceTo(corner.Position.X, corner.Position.Z)));
            corner.Colour = new(colour.R, colour.G, colour.B);
        }
    }

    private void Stones(MeshBuilder shapes)
    {
        const int count = 30;
        for (int i = 0; i < count; i++)
        {
            float size = 0.06f + 0.05f * shapes.Chance.NextSingle();
            shapes.Paint(Paints.Stone.With(Paints.Wood, shapes.Chance.NextSingle() * 0.25f).Shaded(0.06f), 0.15f, 0, 0.05f);
            shapes.Ball(At((i + shapes.Chance.NextSingle() * 0.4f) * 360 / count, 1.01f, 0), new Vector3(1.2f, 0.75f, 1) * size);
        }
    }

    private Vector3 At(float around, float share, float height)
    {
        var way = MeshBuilder.Direction(around, 0) * radii * (share * Bank(around));
        return middle + way + new Vector3(0, height, 0);
    }

    /// <summary>How far the bank is, as a factor, for a shape that nobody drew with compasses.</summary>
    private static float Bank(float around)
    {
        float angle = float.DegreesToRadians(around);
        return 1 + 0.09f * MathF.Sin(2 * angle + 1) + 0.05f * MathF.Sin(3 * angle + 0.5f);
    }
}
