/*
 * Adds the thing a figure carries to a mesh, with the origin at the hand that holds it. Build
 * picks the shapes by the Held value, draws simple things itself and hands the rest to a method
 * each. Paint holds for the shapes that come after it, so it has to precede them. Frames opened
 * with shapes.At last until their using ends, and a thing's parts keep their places to each other
 * inside them.
 */
namespace Quorel.Content;

/// <summary>What figures carry; each thing counts from the hand that holds it.</summary>
internal static class HeldThings
{
    public static void Build(MeshBuilder shapes, Held thing, Colour accent)
    {
        // The accent reaches just the staff, the flower and the book; a value without a case adds
        // no shapes.
        switch (thing)
        {
            case Held.Balloon: Balloon(shapes); break;
            case Held.Basket: Basket(shapes); break;
            case Held.Broom:
                shapes.Paint(Paints.Wood);
                shapes.Rod(new(0, -0.2f, 0.02f), new(0, 0.3f, 0.02f), 0.013f);
                shapes.Paint(Paints.Honey, 0.1f);
                // The bristles span -0.31 to -0.14 and so swallow the stick's lower end at -0.2.
                shapes.Cone(new(0, -0.31f, 0.02f), 0.07f, 0.17f);
                break;
            case Held.Rod: FishingRod(shapes); break;
            case Held.Sword: WoodenSword(shapes); break;
            case Held.Staff:
                shapes.Paint(Paints.DarkWood);
                shapes.Tube(Lines.Through(2, new(0, -0.32f, 0.02f), new(0.01f, 0.05f, 0.02f), new(-0.01f, 0.3f, 0.02f)), 0.018f);
                shapes.Paint(accent, 0.9f, 0.3f);
                shapes.Ball(new(-0.01f, 0.36f, 0.02f), 0.058f);
                break;
            case Held.Flower:
                shapes.Paint(Paints.Leaf);
                shapes.Rod(new(0, -0.04f, 0.03f), new(0, 0.16f, 0.05f), 0.009f);
                Flower(shapes, new(0, 0.18f, 0.06f), 0.045f, accent, 60);
                break;
            case Held.Lantern: Lantern(shapes); break;
            case Held.Book:
                using (shapes.At(new(-0.04f, 0.02f, 0.06f), new(-30, -15, 0)))
                {
                    shapes.Paint(accent, 0.3f);
                    shapes.Box(default, new(0.15f, 0.18f, 0.045f), 0.012f);
                    shapes.Paint(Paints.Card);
                    // Being shifted, the pages reach x = -0.0805, just past the cover's -0.075,
                    // but stop at 0.0645 on the other side, which reads as the spine.
                    shapes.Box(new(-0.008f, 0, 0), new(0.145f, 0.16f, 0.034f), 0.006f);
                }
                break;
        }
    }

    /// <summary>Five petals round a honey-coloured middle.</summary>
    public static void Flower(MeshBuilder shapes, Vector3 place, float radius, Colour petals, float tilt)
    {
        using var frame = shapes.At(place, new(tilt, 0, 0));
        for (int i = 0; i < 5; i++)
        {
            shapes.Paint(petals, 0.2f);
            // Neighbours sit 0.94 radii apart and are 1.1 wide, so the petals overlap; their tips
            // reach 1.35 times the given radius.
            shapes.Ball(MeshBuilder.Direction(i * 72, 0) * radius * 0.8f, new Vector3(0.55f, 0.25f, 0.55f) * radius);
        }
        shapes.Paint(Paints.Honey, 0.2f);
        shapes.Ball(new(0, radius * 0.12f, 0), new Vector3(0.42f, 0.3f, 0.42f) * radius);
    }

    private static void Balloon(MeshBuilder shapes)
    {
        shapes.Paint(Paints.Card);
        shapes.Tube(Lines.Through(3, default, new(-0.03f, 0.3f, 0), new(0.01f, 0.6f, 0)), 0.006f);
        shapes.Paint(Paints.Coral, 1, 0.08f);
        shapes.Ball(new(0.01f, 0.78f, 0), new Vector3(0.165f, 0.19f, 0.165f));
        // The knot covers 0.565 to 0.615, hiding where the string's end at 0.6 enters the ball,
        // whose bottom is at 0.59.
        shapes.Cone(new(0.01f, 0.565f, 0), 0.03f, 0.05f, 0.01f);
    }

    private static void Basket(MeshBuilder shapes)
    {
        using var frame = shapes.At(new(0.02f, -0.17f, 0.02f));
        shapes.Paint(Paints.Wood, 0.15f);
        // The profile climbs the outside, crosses the rim and comes back to the axis at 0.07,
        // which makes a raised floor.
        shapes.Turned([new(0, 0), new(0.085f, 0), new(0.11f, 0.1f), new(0.09f, 0.1f), new(0.08f, 0.07f), new(0, 0.07f)], 0.015f);
        shapes.Tube(Lines.Sample(8, t =>
        {
            // Turns t from -1 to 1 into half a circle; its top at 0.18, less the frame's 0.17,
            // lies at the hand.
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * (t + 1));
            return new(cos * 0.1f, 0.09f + sin * 0.09f, 0);
        }), 0.009f);
        foreach (var (x, z, colour) in new[] { (-0.04f, 0.02f, Paints.Coral), (0.035f, 0.03f, Paints.Honey),
            (0, -0.035f, Paints.Coral) })
        {
            shapes.Paint(colour, 0.7f);
            // The fruit's lowest point is 0.058, a little under the floor, so none seems to float.
            shapes.Ball(new(x, 0.1f, z), 0.042f);
        }
    }

    private static void FishingRod(MeshBuilder shapes)
    {
        shapes.Paint(Paints.Wood);
        shapes.Tube(Lines.Through(3, new(0, -0.08f, -0.03f), new(0, 0.25f, 0.3f), new(0, 0.42f, 0.66f)), t => 0.018f - 0.01f * t);
        shapes.Paint(Paints.Card, 0, 0.3f);
        // Starts at the last point of the rod above; move both together.
        shapes.Rod(new(0, 0.42f, 0.66f), new(0, -0.36f, 0.72f), 0.005f);
        shapes.Paint(Paints.Coral, 0.8f);
        shapes.Ball(new(0, -0.38f, 0.72f), 0.04f);
    }

    private static void WoodenSword(MeshBuilder shapes)
    {
        using var frame = shapes.At(new(0, 0, 0.03f), new(-20, 0, -20));
        shapes.Paint(Paints.DarkWood, 0.4f);
        shapes.Rod(new(0, -0.05f, 0), new(0, 0.05f, 0), 0.02f);
        shapes.Paint(Paints.Honey, 0.7f);
        shapes.Box(new(0, 0.07f, 0), new(0.16f, 0.035f, 0.05f), 0.015f);
        shapes.Paint(Paints.Wood.Tinted(0.5f), 0.5f);
        // The blade starts at 0.08, inside the guard that ends at 0.0875, so no gap shows.
        shapes.Outline([new(-0.035f, 0.08f), new(0.035f, 0.08f), new(0.035f, 0.36f), new(0, 0.43f), new(-0.035f, 0.36f)], 0.03f,
            0.012f, 0.015f);
    }

    private static void Lantern(MeshBuilder shapes)
    {
        shapes.Paint(Paints.DarkWood);
        shapes.Rod(new(0, 0, 0.02f), new(0, -0.08f, 0.04f), 0.008f);
        shapes.Post(new(0, -0.095f, 0.04f), 0.035f, 0.025f, 0.03f);
        shapes.Post(new(0, -0.23f, 0.04f), 0.035f, 0.022f, 0.04f);
        shapes.Paint(Paints.Light, 0.3f, 0.6f);
        // The light spans -0.22 to -0.08 and sinks into both the foot and the cap.
        shapes.Ball(new(0, -0.15f, 0.04f), new Vector3(0.06f, 0.07f, 0.06f));
    }
}
