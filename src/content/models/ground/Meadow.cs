/*
 * Adds small plants straight to a MeshBuilder, with few triangles for tufts and flowers.
 * Ground.Grow sows those two, and ModelShapes offers them to sources by name. Each method sets its
 * own paint before the corners it is meant for and leaves the last one set, so a caller has to
 * paint again before drawing anything else.
 */
namespace Quorel.Content;

/// <summary>The small plants of a meadow, cheap enough to be sown by the hundred.</summary>
internal static class Meadow
{
    /// <summary>Three blades of grass, three triangles each, lit like the ground they stand on.</summary>
    public static void Tuft(MeshBuilder shapes, Vector3 place, Colour colour, float size)
    {
        for (int blade = 0; blade < 3; blade++)
        {
            // The blades stand 120 degrees apart, and the place turns the whole tuft: 0.1 further
            // along x turns it by 40 degrees. No chance is drawn, so a place gives the same tuft
            // again.
            var lean = MeshBuilder.Direction(blade * 120 + place.X * 400, 0);
            var foot = place + lean * 0.014f * size;
            // The foot is painted darker than the tip, so the colour changes along the blade.
            shapes.Paint(colour.Shaded(0.28f), 0, 0, 0.06f);
            int first = shapes.Mark;
            for (int i = 0; i < 3; i++) shapes.Add(foot + MeshBuilder.Direction(i * 120, 0) * 0.014f * size, new(0, 1, 0.2f));
            shapes.Paint(colour, 0, 0, 0.06f);
            // The middle blade of the three is 0.09 high, the others 0.07, before size.
            int tip = shapes.Add(place + new Vector3(lean.X * 0.03f, 0.07f + 0.02f * (blade & 1), lean.Z * 0.025f) * size,
                new(0, 1, 0.3f));
            // Joins foot corners 0-1, 1-2 and 2-0 to the tip; the underside stays open.
            for (int i = 0; i < 3; i++) shapes.Side(first + i, first + (i + 1) % 3, tip, foot);
        }
    }

    /// <summary>A disc of petals with a raised middle.</summary>
    public static void Flower(MeshBuilder shapes, Vector3 place, float radius, Colour petals)
    {
        shapes.Paint(petals, 0.1f, 0.12f, 0.03f);
        // The rim lies 0.01 above the middle, so the petals form a shallow cup.
        Fan(shapes, place + new Vector3(0, 0.014f, 0), place + new Vector3(0, 0.024f, 0), radius, 7, 0.4f);
        // Honey petals get a Card middle, which would not show in their own colour.
        shapes.Paint(petals == Paints.Honey ? Paints.Card : Paints.Honey, 0.1f, 0.12f, 0);
        Fan(shapes, place + new Vector3(0, 0.038f, 0), place + new Vector3(0, 0.023f, 0), radius * 0.42f, 5, 1);
    }

    public static void Reed(MeshBuilder shapes, Vector3 foot, int lean, bool hasHead)
    {
        // Lean sets both tilt and height: 0 tips to -x at 0.3, 1 stands upright at 0.35, 2 tips to
        // +x at 0.4.
        var top = foot + new Vector3(0.02f * (lean - 1), 0.3f + 0.05f * lean, 0);
        shapes.Paint(Paints.DeepLeaf, 0.1f);
        shapes.Rod(foot, top, 0.011f);
        if (!hasHead) return;
        shapes.Paint(Paints.DarkWood, 0.1f);
        shapes.Rod(top - new Vector3(0, 0.02f, 0), top + new Vector3(0, 0.06f, 0), 0.025f);
    }

    public static void Lily(MeshBuilder shapes, Vector3 place, float radius, bool hasFlower)
    {
        using var frame = shapes.At(place);
        shapes.Paint(Paints.Leaf.With(Paints.DeepLeaf, 0.3f), 0.4f);
        // Turning only from 20 to 335 degrees leaves the leaf a notch of 45 degrees.
        shapes.Turned([new(0, 0.01f), new(radius, 0.006f), new(radius, 0.02f), new(0, 0.02f)], 0.004f, 20, 335);
        if (!hasFlower) return;
        for (int petal = 0; petal < 7; petal++)
        {
            shapes.Paint(Paints.Berry.Tinted(0.6f), 0.2f);
            float around = petal * 360f / 7;
            using (shapes.At(MeshBuilder.Direction(around, 0) * 0.03f + new Vector3(0, 0.045f, 0), new(35, around, 0)))
                shapes.Ball(new(0, 0.02f, 0), new Vector3(0.02f, 0.042f, 0.012f));
        }
        shapes.Paint(Paints.Honey);
        shapes.Ball(new(0, 0.05f, 0), 0.022f);
    }

    /// <summary>
    /// Lean tilts only the rim's normals outwards, 0 being straight up and 1 being 45 degrees; the
    /// shape itself comes from the heights of middle and rim.
    /// </summary>
    private static void Fan(MeshBuilder shapes, Vector3 middle, Vector3 rim, float radius, int pieces, float lean)
    {
        int first = shapes.Add(middle, Vector3.UnitY);
        for (int i = 0; i < pieces; i++)
        {
            var way = MeshBuilder.Direction(i * 360f / pieces, 0);
            shapes.Add(rim + way * radius, way * lean + Vector3.UnitY);
        }
        // The remainder closes the disc: with 5 pieces the last triangle joins rim corners 5 and
        // 1.
        for (int i = 0; i < pieces; i++) shapes.Triangle(first, first + 1 + i, first + 1 + (i + 1) % pieces);
    }
}
