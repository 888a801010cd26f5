namespace Quorel.Content;

/// <summary>
/// Lays arcs into the corners of a path. The result carries normals that point to the right of the way: outwards for an
/// outline that runs counter-clockwise and for a profile that is drawn upwards.
/// </summary>
internal static class RoundedPath
{
    public readonly record struct Corner(Vector2 Place, Vector2 Normal);

    /// <param name="points">The sharp corners.</param>
    /// <param name="round">Radius of corners that have none of their own.</param>
    /// <param name="closed">The last point is joined to the first.</param>
    /// <param name="arcSteps">Steps in a quarter of a circle.</param>
    /// <param name="leastOutward">Corners that stick out are at least this round, so that a soft edge finds room.</param>
    public static List<Corner> Of(IReadOnlyList<PathPoint> points, float round, bool closed, int arcSteps, float leastOutward = 0)
    {
        var path = new List<Corner>();
        int count = points.Count;
        for (int i = 0; i < count; i++)
        {
            bool isFirst = !closed && i == 0, isLast = !closed && i == count - 1;
            var here = points[i].Place;
            var from = isFirst ? here : points[(i + count - 1) % count].Place;
            var to = isLast ? here : points[(i + 1) % count].Place;
            if (isFirst || isLast)
            {
                path.Add(new(here, RightOf(to - from)));
                continue;
            }

            Vector2 arriving = Vector2.Normalize(here - from), leaving = Vector2.Normalize(to - here);
            float turn = MathF.Atan2(arriving.X * leaving.Y - arriving.Y * leaving.X, Vector2.Dot(arriving, leaving));
            float radius = points[i].Round ?? round;
            if (radius < 0 || MathF.Abs(turn) < 0.02f)
            {
                path.Add(new(here, RightOf(arriving + leaving)));
                continue;
            }
            if (turn > 0) radius = MathF.Max(radius, leastOutward);
            if (radius <= 0)
            {
                path.Add(new(here, RightOf(arriving)));
                path.Add(new(here, RightOf(leaving)));
                continue;
            }

            // An arc may eat nearly all of an edge that ends freely, and half of one that the next arc needs, too.
            float room = MathF.Min(
                (here - from).Length() * (!closed && i == 1 ? 0.96f : 0.48f),
                (to - here).Length() * (!closed && i == count - 2 ? 0.96f : 0.48f));
            float eaten = radius * MathF.Tan(MathF.Abs(turn) / 2);
            if (eaten > room)
            {
                radius *= room / eaten;
                eaten = room;
            }
            AddArc(path, here - arriving * eaten, RightOf(arriving), turn, radius, arcSteps);
        }
        return path;
    }

    private static void AddArc(List<Corner> path, Vector2 start, Vector2 normal, float turn, float radius, int arcSteps)
    {
        float side = MathF.Sign(turn);
        var centre = start - normal * radius * side;
        int steps = Math.Max(1, (int)MathF.Ceiling(arcSteps * MathF.Abs(turn) / (MathF.PI / 2)));
        for (int i = 0; i <= steps; i++)
        {
            var turned = Vector2.TransformNormal(normal, Matrix3x2.CreateRotation(turn * i / steps));
            path.Add(new(centre + turned * radius * side, turned));
        }
    }

    private static Vector2 RightOf(Vector2 way) => Vector2.Normalize(new Vector2(way.Y, -way.X));
}
