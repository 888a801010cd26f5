namespace Quorel.Content;

public sealed partial class MeshBuilder
{
    public void Ball(Vector3 centre, float radius) => Ball(centre, new Vector3(radius));

    /// <param name="centre">Its middle.</param>
    /// <param name="radii">Half its size along each axis.</param>
    /// <param name="least">Pieces that it has at least round its middle: eyes are looked at closely.</param>
    public void Ball(Vector3 centre, Vector3 radii, int least = 5)
    {
        int pieces = Pieces((radii.X + radii.Y + radii.Z) / 3, least), rings = Math.Max(3, (pieces + 1) * 9 / 16), first = Mark;
        for (int ring = 0; ring <= rings; ring++)
        {
            for (int piece = 0; piece <= pieces; piece++)
            {
                var way = Direction(360f * piece / pieces, 90 - 180f * ring / rings);
                Add(centre + way * radii, way / radii);
            }
        }
        Weave(first, rings + 1, pieces + 1);
    }

    /// <summary>The half of a ball that looks along z, and a little more: for what is stuck onto something.</summary>
    public void Dome(Vector3 radii, int least = 6)
    {
        int pieces = Pieces((radii.X + radii.Y) / 2, least), rings = Math.Max(2, pieces / 3), first = Mark;
        for (int ring = 0; ring <= rings; ring++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(110f * ring / rings));
            for (int piece = 0; piece <= pieces; piece++)
            {
                var (x, y) = MathF.SinCos(MathF.Tau * piece / pieces);
                var way = new Vector3(x * sin, y * sin, cos);
                Add(way * radii, way / radii);
            }
        }
        Weave(first, rings + 1, pieces + 1);
    }

    public void Dome(Vector3 place, Vector3 turn, Vector3 radii, int least = 6)
    {
        using (At(place, turn)) Dome(radii, least);
    }

    /// <summary>A wheel-shaped ring that lies flat round the y axis; its tube may be flatter or higher than wide.</summary>
    public void Ring(Vector3 centre, float radius, float thickness, float height = 1, int least = 6)
    {
        int pieces = Pieces(radius, least), around = Pieces(thickness, 4, 12), first = Mark;
        for (int i = 0; i <= around; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / around);
            for (int piece = 0; piece <= pieces; piece++)
            {
                var way = Direction(360f * piece / pieces, 0);
                var up = Vector3.UnitY * sin;
                Add(centre + way * (radius + thickness * cos) + up * thickness * height, way * cos + up / height);
            }
        }
        Weave(first, around + 1, pieces + 1);
    }

    /// <summary>
    /// A profile of (distance from the axis, height), drawn upwards and turned round the y axis, like wood on a lathe.
    /// </summary>
    /// <param name="round">Radius of the profile's corners that have none of their own.</param>
    /// <param name="from">Where a part turn begins; 0 looks along z, 90 along x.</param>
    /// <param name="to">Where it ends.</param>
    /// <param name="swell">Factor of the distance by angle (degrees) and height, for fluted and wavy forms.</param>
    /// <param name="least">Pieces of a whole turn at least; waves need about six each.</param>
    public void Turned(IReadOnlyList<PathPoint> profile, float round = 0.03f, float from = 0, float to = 360,
        Func<float, float, float>? swell = null, int least = 6)
    {
        float widest = profile.Max(static p => p.X);
        int pieces = Pieces(widest, least, Math.Max(least, 40));
        pieces = Math.Max(3, (int)MathF.Ceiling(pieces * (to - from) / 360));
        var path = RoundedPath.Of(profile, round, closed: false, ArcSteps(round));
        int first = Mark;
        foreach (var (place, normal) in path)
        {
            for (int piece = 0; piece <= pieces; piece++)
            {
                float angle = float.Lerp(from, to, piece / (float)pieces);
                float reach = place.X * (swell?.Invoke(angle, place.Y) ?? 1);
                var way = Direction(angle, 0);
                Add(way * reach + Vector3.UnitY * place.Y, way * normal.X + Vector3.UnitY * normal.Y);
            }
        }
        if (swell is not null) Smooth(first, path.Count, pieces + 1, isClosed: true);
        Weave(first, path.Count, pieces + 1);
    }

    /// <summary>A standing post or disc, from its foot up.</summary>
    public void Post(Vector3 foot, float radius, float height, float topRadius = -1, float bevel = 0.01f)
    {
        using (At(foot))
            Turned([new(0, 0), new(radius, 0), new(topRadius < 0 ? radius : topRadius, height), new(0, height)], bevel);
    }

    public void Cone(Vector3 foot, float radius, float height, float bevel = 0.02f)
    {
        using (At(foot)) Turned([new(0, 0), new(radius, 0), new(0.0001f, height)], bevel);
    }

    /// <summary>The direction at an angle round the y axis, 0 along z and 90 along x, and an angle above level.</summary>
    public static Vector3 Direction(float around, float above)
    {
        var (sinAround, cosAround) = MathF.SinCos(float.DegreesToRadians(around));
        var (sinAbove, cosAbove) = MathF.SinCos(float.DegreesToRadians(above));
        return new(cosAbove * sinAround, sinAbove, cosAbove * cosAround);
    }
}
