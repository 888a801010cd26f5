/*
 * Draws a pair of ears into the caller's frame, one side per pass, with x offsets and rolls
 * mirrored by side. Each kind layers a smaller shape over a fur one, set forward so that it shows.
 * Ears.Own and Ears.None have no case and add no shapes.
 */
namespace Quorel.Content;

/// <summary>Ears that belong to costumes and hoods.</summary>
internal static class AnimalEars
{
    /// <summary>
    /// Common base height: changing it moves all four kinds together.
    /// </summary>
    private const float Y = 0.715f;

    public static void Build(MeshBuilder shapes, Ears ears, Colour fur, Colour skin)
    {
        var inner = skin.With(Paints.Coral, 0.35f);
        for (int side = -1; side <= 1; side += 2)
        {
            // Fur is set again in each pass because the cases leave another paint behind, which
            // would colour the second ear.
            shapes.Paint(fur, 0.2f);
            switch (ears)
            {
                case Ears.Rabbit:
                    using (shapes.At(new(side * 0.1f, Y + 0.2f, -0.01f), new(-8, 0, -side * 12)))
                    {
                        shapes.Ball(new(0, 0.16f, 0), new Vector3(0.058f, 0.19f, 0.036f));
                        shapes.Paint(inner);
                        shapes.Ball(new(0, 0.16f, 0.018f), new Vector3(0.035f, 0.15f, 0.026f));
                    }
                    break;
                case Ears.Cat:
                    using (shapes.At(new(side * 0.165f, Y + 0.175f, 0), new(0, 0, -side * 24)))
                    {
                        shapes.Cone(default, 0.085f, 0.17f, 0.03f);
                        shapes.Paint(inner);
                        shapes.Ball(new(0, 0.06f, 0.045f), new Vector3(0.036f, 0.055f, 0.02f));
                    }
                    break;
                case Ears.Frog:
                    // The three balls reach z = 0.118, 0.122 and 0.126, so white and pupil each
                    // stand out by only 0.004. Changing one depth or radius can bury the next
                    // layer.
                    shapes.Ball(new(side * 0.15f, Y + 0.255f, 0.03f), 0.088f);
                    shapes.Paint(Paints.Card, 0.6f);
                    shapes.Ball(new(side * 0.155f, Y + 0.27f, 0.072f), new Vector3(0.06f, 0.06f, 0.05f));
                    shapes.Paint(Paints.Ink.Shaded(0.3f), 0.9f);
                    shapes.Ball(new(side * 0.155f, Y + 0.272f, 0.112f), new Vector3(0.028f, 0.034f, 0.014f));
                    break;
                case Ears.Bear:
                    shapes.Ball(new(side * 0.19f, Y + 0.2f, -0.01f), new Vector3(0.085f, 0.085f, 0.055f));
                    shapes.Paint(fur.With(Paints.Paper, 0.5f));
                    // The inner ear's front is at 0.06, ahead of the fur's at 0.045.
                    shapes.Ball(new(side * 0.19f, Y + 0.2f, 0.03f), new Vector3(0.05f, 0.05f, 0.03f));
                    break;
            }
        }
    }
}
