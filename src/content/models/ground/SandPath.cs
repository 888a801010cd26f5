namespace Quorel.Content;

/// <summary>A path of sand with flat stones in it, through points of x, depth and, if it differs, half the width.</summary>
public sealed class SandPath
{
    private const float HalfWidth = 0.25f, Height = 0.006f;

    private static readonly Colour stone = Paints.Paper.With(Paints.Stone.Shaded(0.2f), 0.45f);

    private readonly Vector3[] way; // y is half the width

    public SandPath(PathPoint[] points) =>
        way = Lines.Through(8, [.. points.Select(static p => new Vector3(p.X, p.Round ?? HalfWidth, p.Y))]);

    /// <summary>From the path's edge; negative on it.</summary>
    public float DistanceTo(float x, float z)
    {
        float least = float.MaxValue;
        foreach (var at in way) least = MathF.Min(least, Vector2.Distance(new(at.X, at.Z), new(x, z)) - at.Y);
        return least;
    }

    public void Build(MeshBuilder shapes)
    {
        float[] across = [-1, -0.9f, 0, 0.9f, 1], lift = [-0.6f, 1, 1.3f, 1, -0.6f];
        shapes.Paint(Paints.Paper.With(Paints.Honey, 0.22f).With(Paints.Wood, 0.12f), 0.05f, 0, 0);
        shapes.Sheet(way.Length, across.Length, (row, column) =>
        {
            // The ends are round, the sides a little uneven.
            float end = MathF.Min(1, MathF.Min(row, way.Length - 1 - row) / 4f);
            float round = 0.35f + 0.65f * MathF.Sqrt(1 - (1 - end) * (1 - end));
            float width = way[row].Y * (1 + 0.07f * MathF.Sin(row * 0.9f)) * round;
            var at = way[row] + Side(row) * across[column] * width;
            return new(at.X, Height * lift[column], at.Z);
        }, inside: new(0, -1000, 0));
        for (int i = 1; i < way.Length - 1; i++)
        {
            if (shapes.Chance.NextSingle() > 0.75f) continue;
            var at = way[i] + Side(i) * (2 * shapes.Chance.NextSingle() - 1) * way[i].Y * 0.68f;
            shapes.Paint(stone.With(Paints.Wood, shapes.Chance.NextSingle() * 0.22f), 0.1f, 0, 0.03f);
            float size = 0.05f + 0.03f * shapes.Chance.NextSingle();
            shapes.Dome(new(at.X, Height, at.Z), new(-90, 0, 0), new(size, size * 0.85f, 0.014f), 8);
        }
    }

    /// <summary>To the right of the way, level.</summary>
    private Vector3 Side(int index)
    {
        var forward = way[Math.Min(way.Length - 1, index + 1)] - way[Math.Max(0, index - 1)];
        return Vector3.Normalize(new Vector3(forward.Z, 0, -forward.X));
    }
}
