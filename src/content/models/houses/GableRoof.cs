/*
 * Builds the roof of a gabled house into a shared MeshBuilder, with the ridge along z. Build picks
 * one of three coverings, and whatever is neither book nor quilt gets tiles. Tiles and quilt
 * follow one curved profile from top over knee to foot, cut into strips that Board turns into
 * frames, and both end with BargeBoards and Ridge; the book has a straight slope of its own.
 * BothSides hands each half a side that serves as the sign of x. A Paint holds for the shapes
 * after it, so it has to come first.
 */
using static Quorel.Content.MeshBuilder;

namespace Quorel.Content;

/// <summary>Lays a roof over a gable: rows of tiles, an open book, or a quilt with a patch for everyone who sewed it.</summary>
internal sealed class GableRoof(House house, MeshBuilder shapes)
{
    private const float Overhang = 0.17f;
    private const int Rows = 5;

    /// <summary>
    /// The roof stands out 0.13 beyond the walls at front and back: a depth of 0.95 gives 1.21.
    /// Like the profile, this is worked out once, so the house needs its final size before this
    /// object is made.
    /// </summary>
    private readonly float length = house.Depth + 0.26f;

    // One side of the roof from ridge to eaves: steep above, flatter below.
    private readonly Vector2 top = new(0, house.Ridge + 0.06f);
    /// <summary>
    /// The knee lies below the straight line from top to foot, so the roof sags. On the default
    /// house it is at (0.26, 0.85), where the straight line would pass at about 1.0.
    /// </summary>
    private readonly Vector2 knee = new(house.Width * 0.26f, house.Eaves + house.Rise * 0.30f + 0.04f);
    private readonly Vector2 foot = new(house.Width / 2 + Overhang, house.Eaves - 0.08f);

    public void Build()
    {
        switch (house.Roof)
        {
            case Roof.Book: Book(); break;
            case Roof.Quilt: Quilt(); break;
            default: Tiles(); break;
        }
    }

    private void Tiles()
    {
        BothSides(side =>
        {
            for (int row = Rows - 1; row >= 0; row--)
            {
                var (upper, lower) = Row(row);
                shapes.Paint(row % 2 == 0 ? house.RoofColour : house.RoofColour.Tinted(0.13f), 0.18f, 0, 0.03f);
                using (shapes.In(Board(side, upper, lower)))
                    shapes.Outline(Scallops((lower - upper).Length()), 0.055f, 0.023f, 0, hasBack: false);
            }
        });
        BargeBoards(house.Beams.Tinted(0.25f));
        Ridge(house.RoofColour.With(Paints.Ink, 0.12f));
    }

    /// <summary>Patches of cloth, each with a button or a stitched cross in its middle.</summary>
    private void Quilt()
    {
        const int patches = 4, rows = 4;
        float patch = length / patches;
        BothSides(side =>
        {
            for (int row = 0; row < rows; row++)
            {
                Vector2 upper = Lines.Bow(top, knee, foot, row / (float)rows),
                    lower = Lines.Bow(top, knee, foot, (row + 1f) / rows);
                // Quilt rows meet edge to edge, unlike rows of tiles; the extra 0.015 here and
                // 0.006 in width let the patches overlap and close the seams.
                float height = (lower - upper).Length() + 0.015f;
                using var board = shapes.In(Board(side, upper, lower));
                for (int i = 0; i < patches; i++)
                {
                    // Centres the row on the middle of the ridge: four patches get the factors
                    // -1.5, -0.5, 0.5 and 1.5.
                    float x = (i - (patches - 1) / 2f) * patch;
                    bool isPlain = (i + row) % 2 == 0;
                    shapes.Paint(isPlain ? Paints.Paper : row % 2 == 0 ? house.RoofColour : Paints.Honey.Tinted(0.15f), 0.05f,
                        0, 0.03f);
                    shapes.Box(new(x, 0, 0), new(patch + 0.006f, height, 0.085f), 0.03f);
                    shapes.Paint(isPlain ? house.RoofColour : Paints.Card, 0.4f);
                    shapes.Dome(new(x, 0, 0.04f), default, new(0.026f, 0.026f, 0.014f));
                }
            }
        });
        BargeBoards(house.RoofColour.Tinted(0.1f));
        Ridge(house.RoofColour.Shaded(0.1f));
    }

    /// <summary>A book that somebody laid down open, stars on its cover and a ribbon between its pages.</summary>
    private void Book()
    {
        var spine = new Vector2(0, house.Ridge + 0.05f);
        var edge = new Vector2(house.Width / 2 + 0.2f, house.Eaves - 0.07f);
        // On the default house the edge is at (0.7, 0.55) and the spine at 1.29, which gives a
        // cover about 1.02 long at about 47 degrees.
        float cover = (edge - spine).Length(), slope = float.RadiansToDegrees(MathF.Atan2(spine.Y - edge.Y, edge.X));
        BothSides(side =>
        {
            // In this frame y points out of the roof and side * x runs down to the eaves, so
            // places along the cover are multiplied by side.
            using var at = shapes.At(new(side * edge.X / 2, (spine.Y + edge.Y) / 2, 0), new(0, 0, -side * slope));
            shapes.Paint(Paints.Card, 0.05f, 0, 0);
            shapes.Box(default, new(cover - 0.05f, 0.09f, length - 0.07f), 0.012f);
            shapes.Paint(Paints.Paper.With(Paints.Wood, 0.35f), 0, 0, 0);
            // Three thin sheets, 0.005 wider and 0.008 longer than the block of pages, so that
            // just their edges show as lines.
            for (int page = -1; page <= 1; page++)
                shapes.Box(new(0, page * 0.025f, 0), new(cover - 0.045f, 0.006f, length - 0.062f), 0.002f);
            shapes.Paint(house.RoofColour, 0.4f);
            shapes.Box(new(0, 0.06f, 0), new(cover + 0.03f, 0.045f, length + 0.03f));
            shapes.Paint(Paints.Honey, 0.8f);
            for (int end = -1; end <= 1; end += 2)
            {
                shapes.Box(new(side * (cover / 2 - 0.045f), 0.064f, end * (length / 2 - 0.05f)), new(0.13f, 0.05f, 0.13f));
            }
            using (shapes.At(new(side * 0.03f, 0.085f, 0), new(-90, 0, 0)))
            {
                shapes.Outline(Star(0.13f, 0.065f, 5, side > 0 ? 0.3f : 0), 0.02f, 0.008f, 0.01f, hasBack: false);
            }
        });
        shapes.Paint(house.RoofColour.Shaded(0.12f), 0.4f);
        shapes.Rod(new(0, house.Ridge + 0.075f, -length / 2), new(0, house.Ridge + 0.075f, length / 2), 0.062f);
        shapes.Paint(Paints.Coral, 0.2f);
        shapes.Box(new(-0.02f, house.Ridge - 0.06f, house.Depth / 2 + 0.15f), new(0.055f, 0.2f, 0.014f), 0.005f);
    }

    /// <summary>
    /// Runs a tube along the slanting edges at both ends. (t + 1) / 2 turns a t from -1 to 1 into 0
    /// to 1, ridge to eaves, the measure by which the rows are cut, so the tube keeps to the curve.
    /// </summary>
    private void BargeBoards(Colour colour)
    {
        shapes.Paint(colour, 0.3f);
        for (int end = -1; end <= 1; end += 2)
        {
            BothSides(side => shapes.Tube(Lines.Sample(6, t =>
            {
                var at = Lines.Bow(top, knee, foot, (t + 1) / 2);
                return new(side * at.X, at.Y - 0.015f, end * length / 2);
            }), 0.034f));
        }
    }

    /// <summary>
    /// Covers the joint of the two sides: the rod lies 0.025 above the top of the profile and runs
    /// 0.02 past both ends. The ball sits on the front end alone.
    /// </summary>
    private void Ridge(Colour colour)
    {
        float y = house.Ridge + 0.085f;
        shapes.Paint(colour, 0.3f);
        shapes.Rod(new(0, y, -length / 2 - 0.02f), new(0, y, length / 2 + 0.02f), 0.046f);
        shapes.Paint(Paints.Honey, 0.8f);
        shapes.Ball(new(0, y + 0.015f, length / 2 + 0.045f), new Vector3(0.052f), least: 9);
    }

    /// <summary>Upper and lower edge of a row of tiles; each lies a little over the next.</summary>
    private (Vector2 Upper, Vector2 Lower) Row(int row)
    {
        // Row 2 runs from 0.33 to 0.62 of the profile while row 3 starts at 0.53, hence the
        // overlap. The clamp keeps row 0 from starting at -0.07, beyond the ridge.
        var upper = Lines.Bow(top, knee, foot, MathF.Max(0, row / (float)Rows - 0.07f));
        var lower = Lines.Bow(top, knee, foot, (row + 1f) / Rows + 0.02f);
        // A quarter turn of the slope, pointing up and outward. Lifting the lower edge along it
        // lays the row on top of the next instead of through it.
        var up = Vector2.Normalize(new Vector2(upper.Y - lower.Y, lower.X - upper.X));
        return (upper, lower + up * 0.034f);
    }

    /// <summary>The frame of a board on the roof: x along the ridge, y up the slope, z out of the roof.</summary>
    private static Matrix4x4 Board(int side, Vector2 upper, Vector2 lower)
    {
        Vector3 from = new(side * upper.X, upper.Y, 0), to = new(side * lower.X, lower.Y, 0), middle = (from + to) / 2;
        Vector3 y = Vector3.Normalize(from - to), x = new(0, 0, side), z = Vector3.Cross(x, y);
        // For side 1, x starts as (0, 0, 1) and the cross product points down into the roof.
        // Turning x together with z keeps the frame a rotation; turning z alone would mirror it.
        if (z.Y < 0) (x, z) = (-x, -z);
        return new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, middle.X, middle.Y, middle.Z, 1);
    }

    /// <summary>A board whose lower edge is a row of round tiles.</summary>
    private PathPoint[] Scallops(float height)
    {
        // Whole tiles have to fill the length: 1.21 gives 7 with a radius of about 0.086. A short
        // roof still gets 5, only narrower.
        int tiles = Math.Max(5, (int)(length / 0.17f));
        const int steps = 4;
        float radius = length / tiles / 2;
        var points = new List<PathPoint> { new(length / 2, height / 2), new(-length / 2, height / 2) };
        for (int tile = 0; tile < tiles; tile++)
        {
            float middle = -length / 2 + radius * (2 * tile + 1);
            // The end of one arc is the start of the next, so the closing point is added for the
            // last tile alone and no point comes twice.
            for (int i = 0; i < steps || (i == steps && tile == tiles - 1); i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * i / steps);
                // Each arc hangs from 0.55 of the radius above the lower edge to 0.35 below it. x
                // grows from left to right, which carries on round the board from the upper left
                // corner.
                points.Add(new(middle - cos * radius, -height / 2 + radius * (0.55f - sin * 0.9f)));
            }
        }
        return [.. points];
    }
}
