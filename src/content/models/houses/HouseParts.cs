/*
 * Builds the openings and chimneys that gabled and round houses share. Each public method opens a
 * frame at the given place, builds in small offsets from there and closes the frame on return;
 * callers that need another direction turn the frame around the call. Parts are layered along z,
 * the larger z in front, with their backs reaching into the wall. No method puts back the paint it
 * found, so callers have to paint before their own next shape.
 */
namespace Quorel.Content;

/// <summary>Doors, windows and chimneys. They stand on a wall that looks along z, at the frame's origin.</summary>
internal static class HouseParts
{
    private static readonly Colour glass = Paints.Sky.Tinted(0.35f);

    /// <summary>An arched door on its step, with a glowing pane.</summary>
    public static void Door(MeshBuilder shapes, Vector3 foot, Colour colour, Colour frame, float width = 0.28f,
        float height = 0.47f)
    {
        using var at = shapes.At(foot);
        shapes.Paint(frame, 0.2f);
        Arch(shapes, default, width + 0.09f, height + 0.05f, 0.07f, 0.02f);
        shapes.Paint(colour, 0.35f);
        // The leaf is as thick as the frame but 0.018 further out, so it shows in front. Its face
        // is at 0.018 + 0.07 / 2 = 0.053, and lines and pane are set by that depth.
        Arch(shapes, new(0, 0, 0.018f), width, height, 0.07f, 0.012f);
        shapes.Paint(colour.Shaded(0.25f), 0.1f);
        // Lines at a sixth of the width from the middle split the leaf into three equal planks.
        for (int side = -1; side <= 1; side += 2)
            shapes.Box(new(side * width / 6, height * 0.42f, 0.053f), new(0.008f, height * 0.7f, 0.006f), 0.002f);
        shapes.Paint(Paints.Honey, 0.9f);
        shapes.Ball(new(-width * 0.33f, height * 0.45f, 0.065f), new Vector3(0.02f), least: 6);
        shapes.Paint(Paints.Light, 0.8f, 0.35f);
        shapes.Dome(new(0, height * 0.76f, 0.052f), default, new(0.042f, 0.042f, 0.01f), 10);
        shapes.Paint(Paints.Stone, 0.1f);
        shapes.Box(new(0, 0.01f, 0.1f), new(width + 0.14f, 0.05f, 0.15f));
    }

    public static void Window(MeshBuilder shapes, Vector3 middle, float width, float height, Colour? shutters = null,
        Colour? flowers = null)
    {
        using var at = shapes.At(middle);
        shapes.Paint(Paints.Card, 0.3f);
        shapes.Box(default, new(width + 0.055f, height + 0.055f, 0.05f), 0.015f);
        shapes.Paint(glass, 1, 0.2f, 0);
        // The faces end at 0.025 for the frame, 0.032 for the glass, 0.036 for the slanting glint
        // and 0.0395 for the bars. That order has to stay if a thickness changes, or a layer
        // vanishes behind another.
        shapes.Box(new(0, 0, 0.012f), new(width, height, 0.04f), 0.006f);
        shapes.Paint(Paints.Card, 0.5f, 0.25f, 0);
        using (shapes.At(new(width * 0.2f, height * 0.1f, 0.034f), new(0, 0, 35)))
            shapes.Box(default, new(width * 0.12f, height * 0.5f, 0.004f), 0.001f);
        shapes.Paint(Paints.Card, 0.3f);
        shapes.Box(new(0, 0, 0.032f), new(0.017f, height, 0.015f), 0.004f);
        shapes.Box(new(0, 0, 0.032f), new(width, 0.017f, 0.015f), 0.004f);
        // A shutter is 0.1 wide, so its inner edge lies at width / 2 + 0.032, just clear of the
        // frame, which ends at width / 2 + 0.0275.
        if (shutters is { } wood) Shutters(shapes, width / 2 + 0.082f, height, wood);
        if (flowers is { } petals) FlowerBox(shapes, width, -height / 2, petals);
    }

    public static void RoundWindow(MeshBuilder shapes, Vector3 middle, float width)
    {
        using var at = shapes.At(middle);
        shapes.Paint(Paints.Card, 0.3f);
        // A ring lies level by itself, so it is turned by 90 degrees to stand upright in the wall.
        using (shapes.At(default, new(90, 0, 0))) shapes.Ring(default, width / 2, 0.022f);
        shapes.Paint(Paints.Sky.With(Paints.Light, 0.2f), 1, 0.25f);
        shapes.Dome(new(width / 2, width / 2, 0.015f), least: 12);
        shapes.Paint(Paints.Card, 0.3f);
        shapes.Box(new(0, 0, 0.015f), new(width, 0.018f, 0.02f), 0.005f);
        shapes.Box(new(0, 0, 0.015f), new(0.018f, width, 0.02f), 0.005f);
    }

    /// <summary>A crooked chimney with cotton-wool smoke, from where it leaves the roof.</summary>
    public static void Chimney(MeshBuilder shapes, Vector3 foot)
    {
        using var at = shapes.At(foot, new(0, 0, -3));
        shapes.Paint(Paints.Stone.With(Paints.Coral, 0.35f).Shaded(0.12f), 0.1f);
        // The shaft reaches 0.11 below the foot, so that it stays sunk in the slanting roof on its
        // lower side too.
        shapes.Box(new(0, 0.14f, 0), new(0.16f, 0.5f, 0.16f), 0.03f);
        shapes.Paint(Paints.Stone.Shaded(0.15f), 0.1f);
        shapes.Box(new(0, 0.39f, 0), new(0.21f, 0.06f, 0.21f), 0.025f);
        shapes.Paint(Paints.Card, 0.02f, 0.25f, 0);
        for (int i = 0; i < 3; i++)
        {
            // The drift grows with the square of i, x being -0.02, -0.065 and -0.2, so the smoke
            // bends away as it rises. The frame closes after each pass, so each puff is measured
            // from the chimney and not from the puff before.
            using var puff = shapes.At(new(-0.02f - i * i * 0.045f, 0.5f + i * 0.13f, 0));
            shapes.Skin([
                new(0, 0, 0, 0.055f + 0.022f * i), new(0.06f + 0.01f * i, 0.01f, 0.01f, 0.045f + 0.012f * i),
                new(-0.055f - 0.01f * i, 0.012f, 0, 0.04f + 0.015f * i)], 14);
        }
    }

    /// <summary>
    /// The outline is centred on its depth, so its back half lies in the wall and the back face can
    /// be left out.
    /// </summary>
    private static void Arch(MeshBuilder shapes, Vector3 foot, float width, float height, float depth, float bevel)
    {
        using (shapes.At(foot)) shapes.Outline(MeshBuilder.Arch(width, height), depth, bevel, 0, hasBack: false);
    }

    private static void Shutters(MeshBuilder shapes, float off, float height, Colour wood)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Paint(wood, 0.25f);
            shapes.Box(new(side * off, 0, 0.008f), new(0.1f, height + 0.03f, 0.04f), 0.014f);
            shapes.Paint(wood.Shaded(0.2f), 0.1f, 0, 0);
            for (int i = -1; i <= 1; i++)
                shapes.Box(new(side * off, i * height * 0.27f, 0.028f), new(0.06f, 0.012f, 0.008f), 0.002f);
        }
    }

    /// <summary>
    /// y is the lower edge of the glass; the box hangs just below it and stands out from the wall.
    /// </summary>
    private static void FlowerBox(MeshBuilder shapes, float width, float y, Colour petals)
    {
        shapes.Paint(Paints.Wood, 0.2f);
        shapes.Box(new(0, y - 0.055f, 0.06f), new(width + 0.09f, 0.065f, 0.09f), 0.018f);
        for (int i = -2; i <= 2; i++)
        {
            float x = i * width * 0.23f;
            shapes.Paint(Paints.Leaf, 0.1f);
            shapes.Ball(new(x - 0.015f, y - 0.012f, 0.062f), new Vector3(0.035f, 0.03f, 0.035f));
            // Flowers -2, 0 and 2 take the petals' colour. For -1 the remainder is -1 in C#, not
            // 1, so the test has to be against 0.
            shapes.Paint(i % 2 == 0 ? petals : Paints.Card, 0.2f);
            shapes.Ball(new(x, y + 0.014f, 0.082f), new Vector3(0.027f), least: 6);
        }
    }
}
