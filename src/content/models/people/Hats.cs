/*
 * Builds the hat that figure.Hat names, on top of the finished head and hair. Build paints the
 * hat's colour and then either shapes the hat itself or calls its helper; helpers that change
 * paint and need the hat's colour again get it as a parameter. Stiff hats are made in a tilted
 * frame set above the middle of the head, with heights counted from that frame, while cap, hood
 * and headscarf are shells that HeadSurface fits to the head. The frames nest and end with their
 * using.
 */
namespace Quorel.Content;

/// <summary>What figures wear on their heads.</summary>
internal static class Hats
{
    /// <summary>
    /// The middle of the head, as in Hairstyles; the two have to agree.
    /// </summary>
    private const float Y = 0.715f;

    public static void Build(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        // Straw, Beanie, Pointed, Nightcap and others start shaping with this paint and do not set
        // it themselves.
        shapes.Paint(figure.HatColour, 0.15f);
        switch (figure.Hat)
        {
            case Hat.Straw: Straw(shapes, figure.Accent); break;
            case Hat.Beanie: Beanie(shapes, figure.Accent); break;
            case Hat.Pointed: Pointed(shapes, figure.Accent); break;
            case Hat.Beret:
                using (shapes.At(new(0.03f, Y + 0.17f, -0.03f), new(-10, 0, 12)))
                {
                    shapes.Ball(new(0, 0.045f, 0), new Vector3(0.27f, 0.095f, 0.26f));
                    shapes.Rod(new(0, 0.13f, 0), new(0.01f, 0.17f, 0), 0.018f, 0.014f);
                }
                break;
            case Hat.Chef: Chef(shapes); break;
            case Hat.Acorn: Acorn(shapes, figure.HatColour); break;
            case Hat.Scarf: Headscarf(shapes, head, figure.HatColour); break;
            case Hat.Flowers: Flowers(shapes); break;
            case Hat.Paper: PaperBoat(shapes); break;
            case Hat.Cap:
                // The edge sinks from 30 degrees in front to about 16 at the back. The peak is a
                // flat ball tipped down by 14 degrees.
                head.Shell(a => 30 - MathF.Abs(a) * 0.08f, 0.14f);
                using (shapes.At(new(0, Y + 0.15f, 0.2f), new(14, 0, 0)))
                    shapes.Ball(new(0, 0, 0.05f), new Vector3(0.17f, 0.022f, 0.14f));
                shapes.Paint(figure.Accent);
                shapes.Ball(new(0, Y + 0.29f, 0), new Vector3(0.03f, 0.02f, 0.03f));
                break;
            case Hat.Feather: Feather(shapes, figure.Accent); break;
            case Hat.Nightcap: Nightcap(shapes, figure.Accent); break;
            case Hat.Helmet: Helmet(shapes, figure.HatColour); break;
            case Hat.Hood:
                head.Shell(Hood, 0.16f);
                // A thick ring closes the gap between the hood and the shoulders.
                shapes.Ring(new(0, 0.47f, 0), 0.12f, 0.05f);
                break;
        }
    }

    private static float Hood(float around)
    {
        around = MathF.Abs(around);
        // The opening for the face is an arch: 50 at the middle, 24.9 at 56 degrees, where the
        // straight drop takes over at 25. By 66 degrees the edge is at -52, under the chin.
        // Changing the 0.008 or the 56 alone would leave a step there.
        if (around < 56) return 50 - around * around * 0.008f;
        return around < 66 ? float.Lerp(25, -52, (around - 56) / 10) : -52;
    }

    private static void Straw(MeshBuilder shapes, Colour ribbon)
    {
        // The negative turn tips the hat back, which lifts the front of the brim from the eyes.
        // Most other hats do the same.
        using var frame = shapes.At(new(0, Y + 0.115f, -0.02f), new(-9, 0, 0));
        shapes.Turned([
            new(0, 0), new(0.2f, 0, 0.05f), new(0.43f, -0.035f, 0.012f), new(0.43f, -0.01f, 0.012f), new(0.245f, 0.035f, 0.03f),
            new(0.2f, 0.16f, 0.09f), new(0, 0.19f)]);
        shapes.Paint(ribbon);
        shapes.Ring(new(0, 0.055f, 0), 0.238f, 0.02f, 1.3f);
    }

    private static void Beanie(MeshBuilder shapes, Colour rim)
    {
        using var frame = shapes.At(new(0, Y + 0.07f, -0.012f), new(-8, 0, 0));
        // The outline is not closed below, where the head fills it, and the thick rim covers its
        // lower edge.
        shapes.Turned([new(0.25f, 0.02f), new(0.287f, 0.03f), new(0.25f, 0.2f), new(0, 0.245f)], 0.12f);
        shapes.Paint(rim, 0.1f);
        shapes.Ring(new(0, 0.035f, 0), 0.272f, 0.042f, 1.05f);
        shapes.Ball(new(0, 0.27f, 0), 0.075f);
    }

    private static void Pointed(MeshBuilder shapes, Colour band)
    {
        using var frame = shapes.At(new(0, Y + 0.1f, -0.02f), new(-7, 0, 0));
        shapes.Turned([new(0, 0), new(0.39f, -0.02f), new(0.39f, 0.01f), new(0.25f, 0.04f), new(0.245f, 0.05f)], 0.012f);
        // The cone is a tube along a bent line, open at the bottom where it stands on the brim.
        // The power of 0.85 narrows it early: halfway it is 0.135 thick, where an even taper would
        // give 0.148.
        shapes.Tube(Lines.Through(2, default, new(0, 0.12f, 0), new(0.015f, 0.25f, -0.015f), new(0.055f, 0.36f, -0.04f),
            new(0.14f, 0.42f, -0.05f)), t => float.Lerp(0.266f, 0.03f, MathF.Pow(t, 0.85f)), isOpen: true);
        shapes.Paint(band, 0.6f);
        shapes.Ring(new(0, 0.055f, 0), 0.24f, 0.022f, 1.2f);
        shapes.Ball(new(0.16f, 0.425f, -0.05f), 0.035f);
    }

    private static void Nightcap(MeshBuilder shapes, Colour rim)
    {
        using var frame = shapes.At(new(0, Y + 0.09f, -0.012f), new(-8, 0, -6));
        // The line rises to 0.25, then falls over to the figure's left and ends at 0.05; the
        // bobble hangs just below that end.
        shapes.Tube(Lines.Through(2, default, new(0, 0.09f, 0), new(-0.05f, 0.2f, -0.01f), new(-0.17f, 0.25f, 0),
            new(-0.28f, 0.17f, 0.03f),
            new(-0.32f, 0.05f, 0.06f)), t => float.Lerp(0.264f, 0.035f, MathF.Pow(t, 0.95f)), isOpen: true);
        shapes.Paint(rim, 0.1f);
        shapes.Ring(new(0, 0.025f, 0), 0.262f, 0.042f, 1.05f);
        shapes.Ball(new(-0.325f, 0.01f, 0.065f), 0.062f);
    }

    /// <summary>A miner's, with a lamp in front.</summary>
    private static void Helmet(MeshBuilder shapes, Colour colour)
    {
        using var frame = shapes.At(new(0, Y + 0.09f, -0.012f), new(-8, 0, 0));
        shapes.Paint(colour, 0.7f);
        shapes.Turned([
            new(0.25f, 0), new(0.345f, -0.012f, 0.012f), new(0.345f, 0.014f, 0.012f), new(0.285f, 0.03f, 0.02f),
            new(0.265f, 0.2f, 0.16f), new(0, 0.255f)]);
        // The ridge runs over the crown from back to front.
        shapes.Tube(Lines.Through(3, new(0, 0.06f, -0.27f), new(0, 0.21f, -0.16f), new(0, 0.25f, 0), new(0, 0.21f, 0.16f),
            new(0, 0.06f, 0.27f)), 0.03f);
        // A second frame inside the helmet's, so the lamp tilts with it. The turn of 75 degrees
        // points the lamp's own up forwards and slightly upwards, and the glass at 0.05 then sits
        // at its front.
        using var front = shapes.At(new(0, 0.115f, 0.255f), new(75, 0, 0));
        shapes.Paint(Paints.DarkWood, 0.5f);
        shapes.Post(default, 0.068f, 0.05f);
        shapes.Paint(Paints.Light.Tinted(0.55f), 0.3f, 0.6f);
        shapes.Ball(new(0, 0.05f, 0), new Vector3(0.048f, 0.02f, 0.048f));
    }

    private static void Chef(MeshBuilder shapes)
    {
        using var frame = shapes.At(new(0, Y + 0.16f, -0.01f), new(-6, 0, 0));
        shapes.Paint(Paints.Card, 0.1f);
        shapes.Post(default, 0.2f, 0.12f, 0.205f, 0.02f);
        // The swell makes seven puffs: 3.5 times 360 degrees is seven half waves, so the pattern
        // closes without a seam. It runs from 0.9 in the creases to 1.06 on the puffs, and the
        // root keeps the creases sharp. At least 42 steps leave six for each puff.
        shapes.Turned([new(0.17f, 0.1f), new(0.26f, 0.12f, 0.05f), new(0.25f, 0.27f, 0.1f), new(0, 0.33f)],
            swell: static (a, _) => 0.9f + 0.16f * MathF.Sqrt(MathF.Abs(MathF.Sin(float.DegreesToRadians(a) * 3.5f))), least: 42);
    }

    private static void Acorn(MeshBuilder shapes, Colour colour)
    {
        using var frame = shapes.At(new(0, Y + 0.18f, -0.02f), new(-8, 0, 0));
        shapes.Turned([new(0.2f, -0.03f), new(0.285f, -0.04f), new(0.23f, 0.08f), new(0, 0.14f)], 0.05f);
        for (int row = 0; row < 3; row++)
        {
            // Rows of 14, 10 and 6 scales, each higher and closer to the stalk. The half step in
            // the middle row sets its scales off from an even start, as roof tiles are.
            int count = 14 - row * 4;
            for (int i = 0; i < count; i++)
            {
                shapes.Paint(colour, 0.25f, 0, 0.06f);
                var place = MeshBuilder.Direction((i + row * 0.5f) * 360 / count, 0) * (0.255f - row * 0.075f);
                shapes.Ball(place + new Vector3(0, row * 0.052f, 0), new Vector3(0.052f, 0.04f, 0.052f));
            }
        }
        shapes.Paint(Paints.DarkWood);
        shapes.Rod(new(0, 0.12f, 0), new(0.02f, 0.23f, 0), 0.022f, 0.016f);
        shapes.Paint(Paints.Leaf);
        using (shapes.At(new(0.06f, 0.22f, 0.01f), new(0, 0, -35)))
            shapes.Ball(new(0.03f, 0, 0), new Vector3(0.075f, 0.018f, 0.04f));
    }

    private static void Headscarf(MeshBuilder shapes, HeadSurface head, Colour cloth)
    {
        // The cloth runs from 38 over the forehead to 32 at 60 degrees, where the fall past the
        // temples starts at the same height.
        head.Shell(a => MathF.Abs(a) switch
        {
            var b and < 60 => 38 - b * 0.1f,
            var b and < 80 => float.Lerp(32, -18, (b - 60) / 20),
            _ => -30,
        }, 0.13f);
        shapes.Paint(Paints.Card);
        // Steps of 137.5 degrees scatter the dots without lining them up. The remainder is taken
        // before 44 is added, so heights stay between 44 and 81, above the cloth's edge: the
        // second dot is at 137.5 and 75. The factor 1.135 sets them just on a cloth of 0.13.
        for (int i = 0; i < 9; i++) head.Pebble(i * 137.5f % 360, 44 + i * 31 % 38, new(0.021f, 0.021f, 0.008f), 1.135f);
        shapes.Paint(cloth);
        for (int side = -1; side <= 1; side += 2)
        {
            // The two ends of the knot, low at the back and spread to either side.
            using (shapes.At(new(0, Y - 0.17f, -0.28f), new(0, 0, side * 62)))
                shapes.Ball(new(0, -0.07f, 0), new Vector3(0.035f, 0.08f, 0.02f));
        }
    }

    private static void Flowers(MeshBuilder shapes)
    {
        for (int i = 0; i < 13; i++)
        {
            var place = HeadSurface.At(i * 360f / 13, 40, 1.09f);
            shapes.Paint((i % 3) switch { 0 => Paints.Coral, 1 => Paints.Honey, _ => Paints.Card }, 0.2f);
            shapes.Ball(place, new Vector3(0.045f, 0.04f, 0.045f));
            if (i % 3 == 2)
            {
                shapes.Paint(Paints.Honey);
                // White flowers get a yellow heart. Scaling X and Z but not Y pushes it out of the
                // petals sideways, without lifting it off the wreath.
                shapes.Ball(place * new Vector3(1.14f, 1, 1.14f) + new Vector3(0, 0.01f, 0), 0.02f);
            }
            shapes.Paint(Paints.Leaf);
            // Flowers are 27.7 degrees apart, so adding 14 puts each leaf midway between two of
            // them and a little lower.
            shapes.Ball(HeadSurface.At(i * 360f / 13 + 14, 36, 1.08f), new Vector3(0.034f, 0.02f, 0.034f));
        }
    }

    private static void PaperBoat(MeshBuilder shapes)
    {
        using var frame = shapes.At(new(0, Y + 0.165f, 0), new(-9, 0, 0), 1.12f);
        shapes.Paint(Paints.Card, 0.1f, 0, 0);
        // The boat is two outlines with thickness: the wide hull, which is the brim, and a thinner
        // peak that rises out of it.
        shapes.Outline([new(-0.355f, 0.13f), new(-0.26f, -0.02f), new(0.26f, -0.02f), new(0.355f, 0.13f), new(0, 0.085f)],
            0.47f, 0.03f, 0.035f);
        shapes.Outline([new(-0.2f, 0), new(0.2f, 0), new(0, 0.31f)], 0.36f, 0.035f, 0.04f);
        // Half the hull's thickness of 0.47 is 0.235, so the star at 0.238 lies just in front. Its
        // tip reaches 0.029 + 0.052 = 0.081, below the brim's 0.085 in the middle.
        shapes.Paint(Paints.Honey, 0.5f);
        // Not over the brim's upper edge: portraits would draw a line round what stands out there.
        using (shapes.At(new(0, 0.029f, 0.238f))) shapes.Outline(MeshBuilder.Star(0.052f, 0.029f), 0.02f, 0.006f, 0.008f);
    }

    private static void Feather(MeshBuilder shapes, Colour colour)
    {
        using var frame = shapes.At(new(0, Y + 0.15f, -0.02f), new(-8, 0, 6));
        shapes.Turned([
            new(0, 0), new(0.3f, 0, 0.03f), new(0.36f, 0.05f, 0.01f), new(0.34f, 0.065f, 0.01f), new(0.24f, 0.04f, 0.02f),
            new(0.17f, 0.17f, 0.06f), new(0, 0.19f)]);
        shapes.Paint(Paints.DarkWood);
        shapes.Ring(new(0, 0.055f, 0), 0.23f, 0.017f, 1.2f);
        shapes.Paint(colour, 0.2f);
        // The feather stands in a frame of its own at the side of the crown, leaning back and
        // outwards.
        using (shapes.At(new(0.2f, 0.08f, 0), new(-25, 0, -32)))
        {
            shapes.Ball(new(0, 0.15f, 0), new Vector3(0.04f, 0.16f, 0.016f));
            shapes.Paint(Paints.Card);
            // The white tip is a little thicker than the feather, 0.018 against 0.016, and reaches
            // 0.01 higher, so it shows instead of sinking into it.
            shapes.Ball(new(0, 0.26f, 0), new Vector3(0.03f, 0.06f, 0.018f));
        }
    }
}
