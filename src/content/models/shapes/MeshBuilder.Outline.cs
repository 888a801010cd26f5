namespace Quorel.Content;

public sealed partial class MeshBuilder
{
    /// <summary>A flat outline in x and y, cut from a board that reaches half its depth to both sides, with soft edges.</summary>
    /// <param name="points">The outline, either way round.</param>
    /// <param name="depth">Thickness of the board.</param>
    /// <param name="bevel">Radius of its edges.</param>
    /// <param name="round">Radius of the outline's corners that have none of their own.</param>
    /// <param name="hasBack">False for what lies on something else, so that nobody sees its back.</param>
    public void Outline(IReadOnlyList<PathPoint> points, float depth, float bevel = 0.02f, float round = 0.02f,
        bool hasBack = true)
    {
        if (Area(points) < 0) points = [.. points.Reverse()];
        bevel = MathF.Min(bevel, depth / 2);
        var rim = RoundedPath.Of(points, round, closed: true, ArcSteps(round), bevel * 1.05f);
        int steps = Pixels(bevel) < 3.5f ? 1 : 2, columns = rim.Count + 1;
        float wall = depth / 2 - bevel;
        for (int side = hasBack ? -1 : 1; side <= 1; side += 2)
        {
            int first = Mark;
            for (int step = 0; step <= steps; step++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 * step / steps);
                for (int i = 0; i < columns; i++)
                {
                    var (place, normal) = rim[i % rim.Count];
                    var inset = place - normal * bevel * (1 - cos);
                    Add(new(inset, side * (wall + bevel * sin)), new(normal * cos, side * sin));
                }
            }
            Weave(first, steps + 1, columns);
            Lid(rim, bevel, side, depth / 2);
        }
        if (wall < 1e-5f) return;
        int foot = Mark;
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < columns; i++)
            {
                var (place, normal) = rim[i % rim.Count];
                Add(new(place, side * wall), new(normal, 0));
            }
        }
        Weave(foot, 2, columns);
    }

    /// <summary>A flat picture that looks along z; its texture may repeat.</summary>
    public void Picture(float width, float height, float repeatX, float repeatY)
    {
        int first = Mark;
        for (int i = 0; i < 4; i++)
        {
            // Seen from the front, the picture's left is where x grows.
            float x = i is 0 or 3 ? 1 : -1, y = i < 2 ? -1 : 1;
            Add(new(x * width / 2, y * height / 2, 0), Vector3.UnitZ, new((1 - x) / 2 * repeatX, (1 + y) / 2 * repeatY));
        }
        Quad(first, first + 1, first + 2, first + 3);
    }

    private void Lid(List<RoundedPath.Corner> rim, float bevel, int side, float height)
    {
        var flat = rim.ConvertAll(c => c.Place - c.Normal * bevel);
        int first = Mark;
        foreach (var place in flat) Add(new(place, side * height), new(0, 0, side));
        foreach (var (a, b, c) in Triangulation.Of(flat)) Triangle(first + a, first + b, first + c);
    }

    private static float Area(IReadOnlyList<PathPoint> points)
    {
        float sum = 0;
        for (int i = 0; i < points.Count; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Count]);
            sum += a.X * b.Y - a.Y * b.X;
        }
        return sum / 2;
    }

    /// <summary>The outline of a star, its first tip up.</summary>
    public static PathPoint[] Star(float radius, float inner, int tips = 5, float turn = 0)
    {
        var points = new PathPoint[tips * 2];
        for (int i = 0; i < points.Length; i++)
        {
            var (x, y) = MathF.SinCos(MathF.PI * i / tips + turn);
            float reach = i % 2 == 0 ? radius : inner;
            points[i] = new(x * reach, y * reach);
        }
        return points;
    }

    /// <summary>The outline of a door or a window with a round top, from the middle of its foot.</summary>
    public static PathPoint[] Arch(float width, float height)
    {
        const int steps = 8;
        var points = new PathPoint[steps + 3];
        points[0] = new(-width / 2, 0);
        points[1] = new(width / 2, 0);
        for (int i = 0; i <= steps; i++)
        {
            var (y, x) = MathF.SinCos(MathF.PI * i / steps);
            points[i + 2] = new(x * width / 2, height - width / 2 + y * width / 2);
        }
        return points;
    }
}
