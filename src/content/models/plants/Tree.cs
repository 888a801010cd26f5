/*
 * Builds either a round tree or a fir, as Kind says, into the model's shapes. Both draw the trunk
 * first, take a mark, add the foliage and then tint what follows the mark, so the trunk keeps its
 * plain wood colour. The round tree draws on shapes.Chance for its turn and its crown, while the
 * fir is the same each time for the same settings.
 */
namespace Quorel.Content;

/// <summary>A felt tree, 1.1 high: a round crown in any colour, with or without fruit, or a fir.</summary>
public sealed class Tree
{
    /// <summary>
    /// Colour factors for the foot and the top of the foliage, shared by both kinds; those over 1
    /// brighten.
    /// </summary>
    private static readonly Vector3 below = new(0.72f, 0.80f, 0.84f), above = new(1.16f, 1.12f, 0.98f);

    public TreeKind Kind { get; set; }

    public Colour Colour { get; set; } = Paints.Leaf.With(Paints.DeepLeaf, 0.25f);

    public Colour? Fruit { get; set; }

    public float Height { get; set; } = 1;

    public float Width { get; set; } = 1;

    public void Build(Model model)
    {
        var shapes = model.Shapes;
        if (Kind == TreeKind.Fir) Fir(shapes);
        else Round(shapes);
    }

    private void Round(MeshBuilder shapes)
    {
        shapes.Paint(Paints.Wood.With(Paints.DarkWood, 0.4f), 0.15f);
        shapes.Tube([default, new(0, 0.1f, 0), new(0.015f, 0.3f * Height, 0), new(0, 0.52f * Height, 0)],
            t => 0.095f - 0.04f * MathF.Sqrt(t));

        // Height moves the crown up or down but doesn't stretch it; Width widens the crown and
        // leaves the trunk alone.
        float middle = 0.72f * Height;
        int mark = shapes.Mark;
        shapes.Paint(Colour, 0.05f);
        // This draw comes before those in Crown, so changing the order alters the look of trees
        // from the same seed.
        using (shapes.At(new(0, middle, 0), new(0, shapes.Chance.NextSingle() * 360, 0)))
        using (shapes.Scaled(Width, 1, Width)) shapes.Skin(Crown(shapes.Chance), 34);
        shapes.Tint(mark, middle - 0.3f, middle + 0.42f, below, above);

        if (Fruit is not { } fruit) return;
        for (int i = 0; i < 9; i++)
        {
            // Heights run from -0.16 to 0.28 about the crown's middle, and the reach shrinks away
            // from it: 0.35 near y = 0, about 0.25 at the top one.
            float y = -0.16f + 0.055f * i, reach = MathF.Sqrt(MathF.Max(0.05f, 1 - y * y * 6)) * 0.35f * Width;
            shapes.Paint(fruit, 0.7f);
            // Steps of 137.5 degrees, the golden angle, keep the fruits from lining up above each
            // other.
            shapes.Ball(MeshBuilder.Direction(i * 137.5f, 0) * reach + new Vector3(0, middle + y, 0), new Vector3(0.042f),
                least: 7);
        }
    }

    /// <summary>A big ball, six round it and three on top.</summary>
    private static List<Vector4> Crown(Random chance)
    {
        var balls = new List<Vector4> { new(0, 0.05f, 0, 0.3f) };
        for (int i = 0; i < 6; i++)
        {
            var way = MeshBuilder.Direction(i * 60 + chance.NextSingle() * 23, 0) * 0.2f;
            // X, y and z are the ball's middle, the fourth value its radius; odd balls sit 0.07
            // higher.
            balls.Add(new(way.X, -0.06f + 0.07f * (i & 1), way.Z, 0.19f + chance.NextSingle() * 0.03f));
        }
        for (int i = 0; i < 3; i++)
        {
            var way = MeshBuilder.Direction(i * 120 + 29, 0) * 0.13f;
            balls.Add(new(way.X, 0.2f, way.Z, 0.18f));
        }
        return balls;
    }

    /// <summary>Three wavy skirts, each smaller and lighter than the one below.</summary>
    private void Fir(MeshBuilder shapes)
    {
        const int tiers = 3;
        shapes.Paint(Paints.DarkWood, 0.1f);
        shapes.Post(default, 0.075f, 0.3f, 0.06f, 0.02f);
        int mark = shapes.Mark;
        for (int tier = 0; tier < tiers; tier++)
        {
            // At Height 1 the lowest skirt ends at 0.63 and the next begins at 0.43, so they
            // overlap and hide the trunk.
            float t = tier / (tiers - 1f), radius = (0.34f - 0.15f * t) * Width, height = 0.46f * Height - 0.05f * tier;
            shapes.Paint(Colour.Tinted(0.15f * t), 0.08f);
            // The waves are 45 degrees wide, so a turn of 25 puts one skirt's crests near the next
            // one's hollows.
            using var at = shapes.At(new(0, 0.17f + 0.26f * tier * Height, 0), new(0, tier * 25, 0));
            shapes.Turned(
                [new(0, 0.04f), new(radius, 0, 0.035f), new(radius * 0.62f, height * 0.42f, 0.12f), new(0.0001f, height)], 0.05f,
                swell: (around, y) => 1 + 0.07f * Lines.Wave(around, 8) * Math.Clamp(1 - y / (height * 0.5f), 0, 1),
                least: 32);
        }
        shapes.Tint(mark, 0.1f, 0.3f + 0.3f * tiers * Height, below, above);
    }
}

public enum TreeKind { Round, Fir }
