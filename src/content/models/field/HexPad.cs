/*
 * Draws the pad as an upright outline in x and y, which a quarter turn about x lays flat. Build
 * then walks the six sides of a smaller hexagon and lets Stitch put flat quads just above the
 * face. Corners serves both hexagons, so seam and edge stay parallel.
 */
namespace Quorel.Content;

/// <summary>A field of the board: a six-sided pad of felt with stitches along its sides, flat ends towards x.</summary>
internal static class HexPad
{
    private const float Radius = 0.915f, Thickness = 0.12f, Seam = 0.745f;
    private const int StitchesASide = 4;

    /// <summary>The pad's middle lies on the frame's origin.</summary>
    public static void Build(MeshBuilder shapes, Colour stitches)
    {
        using var frame = shapes.At(default, new(-90, 0, 0));
        shapes.Outline([.. Corners(Radius).Select(c => new PathPoint(c.X, c.Y))], Thickness, 0.05f, 0.16f, hasBack: false);
        // Set only after the outline, so that the felt keeps the paint it was handed.
        shapes.Paint(stitches, 0, 0.1f, 0);
        var seam = Corners(Seam);
        for (int side = 0; side < 6; side++)
        {
            Vector2 from = seam[side], to = seam[(side + 1) % 6], along = Vector2.Normalize(to - from);
            // Adding a half centres the stitches on each side, at 0.125, 0.375, 0.625 and 0.875 of
            // its length.
            for (int i = 0; i < StitchesASide; i++) Stitch(shapes, Vector2.Lerp(from, to, (i + 0.5f) / StitchesASide), along);
        }
    }

    private static void Stitch(MeshBuilder shapes, Vector2 middle, Vector2 along)
    {
        const float halfLength = 0.058f, halfWidth = 0.0135f, height = Thickness / 2 + 0.0035f;
        // Needs along at unit length, so it has to come before along is scaled. The four corners
        // below then run clockwise as seen from +z, whichever way the side goes.
        var across = new Vector2(along.Y, -along.X) * halfWidth;
        along *= halfLength;
        int first = shapes.Mark;
        foreach (var corner in new[] { middle - along - across, middle + along - across, middle + along + across,
            middle - along + across })
        {
            shapes.Add(new(corner, height), Vector3.UnitZ);
        }
        shapes.Quad(first, first + 1, first + 2, first + 3);
    }

    private static Vector2[] Corners(float radius)
    {
        var corners = new Vector2[6];
        for (int i = 0; i < 6; i++)
        {
            // SinCos gives the sine first, so x is the sine: corner 0 lies at (0, radius), and
            // flat sides face x.
            var (x, y) = MathF.SinCos(MathF.PI / 3 * i);
            corners[i] = new Vector2(x, y) * radius;
        }
        return corners;
    }
}
