/*
 * Builds a figure's hair on the head in the style that figure.Hair names. Build paints the hair
 * colour and picks the cut; each cut gives HeadSurface.Shell a function from the angle round the
 * head to the height of the lower edge, both in degrees, and then adds loose shapes. Most of those
 * functions go through Fringe, which joins forehead, temple and back. Cuts that paint a band or
 * bobble in the accent have to set the hair colour again before more hair follows.
 */
namespace Quorel.Content;

/// <summary>
/// The cuts of hair: each is a shell whose lower edge depends on the direction, with buns, braids and locks on it.
/// </summary>
internal static class Hairstyles
{
    /// <summary>
    /// Hats measures from the same height, so changing one alone would shift hats against hair.
    /// </summary>
    private const float Y = 0.715f; // the middle of the head

    public static void Build(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        shapes.Paint(figure.HairColour, 0.3f);
        switch (figure.Hair)
        {
            case Hair.Short:
                // The zigzag moves the fringe between 25 and 35. Adding 11, half the period, puts
                // a high point over the middle of the face. The sine takes degrees as if they were
                // radians: 0.14 makes a wave of about 45 degrees, eight round the head, so the
                // ends nearly meet at the back.
                head.Shell(a => Fringe(a, 62, 30 + Zigzag(a + 11, 22, 5), 80, -6, 0.35f), 0.09f,
                    (a, _) => 0.012f * MathF.Sin(a * 0.14f));
                // The tuft near the crown would stick out through a hat.
                if (figure.Hat == Hat.None) head.Lock(0, 82, 0.05f, 0.12f);
                break;
            // The sign of a is kept here, which makes the fringe slant: 5.2 at -60 degrees and
            // 38.8 at 60.
            case Hair.Side: head.Shell(a => Fringe(a, 65, 22 + a * 0.28f, 85, -8, 0.35f), 0.1f); break;
            case Hair.Bob: head.Shell(a => Fringe(a, 44, 24 + 3 * MathF.Cos(a * 0.07f), 60, -36), 0.14f); break;
            case Hair.Long: Long(shapes, head); break;
            case Hair.Bun:
                head.Shell(a => Fringe(a, 55, 34 - 5 * MathF.Cos(a * 0.17f), 78, -4, 0.25f), 0.08f);
                shapes.Ball(new(0, Y + 0.285f, -0.03f), new Vector3(0.1f, 0.085f, 0.1f));
                shapes.Paint(figure.Accent);
                shapes.Ring(new(0, Y + 0.235f, -0.03f), 0.07f, 0.02f);
                break;
            case Hair.Buns: Buns(shapes, head, figure); break;
            case Hair.Pony: Pony(shapes, head, figure); break;
            case Hair.Braids: Braids(shapes, head, figure); break;
            case Hair.Curls: Curls(shapes, head, figure); break;
            case Hair.Spiky: Spiky(shapes, head); break;
            // With the fringe at 80 the forehead is bare almost to the crown, and hair is left
            // round the sides and back.
            case Hair.Wreath: head.Shell(a => Fringe(a, 70, 80, 90, -5, 0.2f), 0.03f); break;
        }
    }

    /// <summary>An edge that runs high in front, falls at the temples and goes round the back.</summary>
    /// <param name="around">Angle round the head.</param>
    /// <param name="front">Where the fringe ends.</param>
    /// <param name="fringe">Its height here.</param>
    /// <param name="side">Where the hair at the side begins.</param>
    /// <param name="back">Height of the edge there.</param>
    /// <param name="fall">How much lower it gets with each degree towards the back.</param>
    private static float Fringe(float around, float front, float fringe, float side, float back, float fall = 0)
    {
        // Both halves of the head are treated alike, which needs angles from -180 to 180. With
        // front 62, fringe 30, side 80, back -6 and fall 0.35, the edge is 30 at 50 degrees, 12 at
        // 71, halfway down the temple, and -41 at 180.
        around = MathF.Abs(around);
        if (around < front) return fringe;
        return around < side ? float.Lerp(fringe, back, (around - front) / (side - front)) : back - (around - side) * fall;
    }

    private static float Zigzag(float x, float period, float height) =>
        height * (1 - 2 * MathF.Abs(2 * Angles.Repeat(x, period) / period - 1));

    private static void Long(MeshBuilder shapes, HeadSurface head)
    {
        head.Shell(a => Fringe(a, 48, 27 - MathF.Abs(a) * 0.12f + 2 * MathF.Cos(a * 0.09f), 64, -26), 0.12f);
        // It falls behind the shoulders.
        shapes.Ball(new(0, Y - 0.15f, -0.17f), new Vector3(0.28f, 0.3f, 0.13f));
        for (int side = -1; side <= 1; side += 2)
        {
            // A strand on each side comes forward over the shoulder and thins from 0.056 to 0.034.
            shapes.Tube(Lines.Through(3, new(side * 0.255f, Y + 0.05f, 0.09f), new(side * 0.268f, Y - 0.14f, 0.1f),
                new(side * 0.225f, Y - 0.32f, 0.115f)), t => 0.056f - 0.022f * t);
        }
    }

    private static void Buns(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        // The jump to 40 within 3 degrees of the middle, against 36 beside it, cuts a small notch
        // for the parting. Braids does the same with 44 and 40.
        head.Shell(a => MathF.Abs(a) < 3 ? 40 : Fringe(a, 55, 36 - MathF.Abs(a) * 0.3f, 78, -4, 0.25f), 0.08f);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Paint(figure.HairColour, 0.3f);
            shapes.Ball(new(side * 0.215f, Y + 0.19f, -0.03f), 0.088f);
            shapes.Paint(figure.Accent);
            shapes.Ball(new(side * 0.165f, Y + 0.145f, 0.045f), 0.026f);
        }
    }

    private static void Pony(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        head.Shell(a => Fringe(a, 60, 20 - a * 0.22f, 80, -4, 0.25f), 0.085f);
        // The tail is 0.035 thick at the band, swells to 0.085 a little past its middle and ends
        // at 0.058.
        shapes.Tube(Lines.Through(3, new(0, Y + 0.13f, -0.24f), new(0, Y + 0.17f, -0.34f), new(0.01f, Y + 0.03f, -0.41f),
            new(0.02f, Y - 0.14f, -0.38f)), t => 0.035f + 0.05f * MathF.Sin(t * MathF.PI * 0.85f));
        shapes.Paint(figure.Accent);
        shapes.Ball(new(0, Y + 0.14f, -0.26f), 0.045f);
    }

    private static void Braids(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        head.Shell(a => MathF.Abs(a) < 2 ? 44 : Fringe(a, 58, 40 - MathF.Abs(a) * 0.38f, 78, -8, 0.2f), 0.08f);
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < 4; i++)
            {
                shapes.Paint(figure.HairColour, 0.3f);
                // Each ball hangs 0.072 below the last and is slightly narrower, from 0.05 down to
                // 0.038. The bobble further down covers the gap between the fourth ball and the
                // tip.
                shapes.Ball(new(side * (0.262f + 0.012f * MathF.Sin(i * 1.2f)), Y - 0.1f - i * 0.072f, 0.05f + i * 0.008f),
                    new Vector3(0.05f - i * 0.004f, 0.046f, 0.05f - i * 0.004f));
            }
            shapes.Ball(new(side * 0.268f, Y - 0.41f, 0.08f), new Vector3(0.03f, 0.036f, 0.03f));
            shapes.Paint(figure.Accent);
            shapes.Ball(new(side * 0.268f, Y - 0.375f, 0.08f), 0.028f);
        }
    }

    private static void Curls(MeshBuilder shapes, HeadSurface head, Figure figure)
    {
        head.Shell(a => Fringe(a, 60, 30, 80, -12), 0.06f);
        int curl = 0;
        // Rows from the crown down, as height and number of curls. A row at 30 or lower needs at
        // least two, because its angles divide by count - 1 to reach both 85 and 275 degrees.
        foreach (var (above, count) in new[] { (86f, 1), (62f, 7), (38f, 11), (14f, 9), (-8f, 7) })
        {
            for (int i = 0; i < count; i++)
            {
                // The upper rows go all round, the lower ones leave the face free.
                float around = above > 30 ? 360f * i / count + above : 85 + 190f * i / (count - 1);
                shapes.Paint(figure.HairColour, 0.3f, 0, 0.05f);
                // The remainder runs through 0, 1 and 2 in turn, so neighbouring curls are 0.078,
                // 0.09 and 0.102 wide.
                head.Pebble(around, above, new(0.078f + 0.012f * (curl++ * 7 % 3), 0.078f, 0.07f), 1.06f);
            }
        }
    }

    private static void Spiky(MeshBuilder shapes, HeadSurface head)
    {
        // The points of the fringe swing between 23 and 41, and adding half the period again puts
        // a high one in the middle.
        head.Shell(a => Fringe(a, 62, 32 + Zigzag(a + 13, 26, 9), 80, -6, 0.25f));
        foreach (var (around, above) in new[]
        {
            (0f, 66f), (50f, 52f), (-50f, 52f), (110f, 50f), (-110f, 50f), (180f, 58f), (0f, 90f), (150f, 22f), (-150f, 22f),
            (180f, 8f),
        })
        {
            head.Lock(around, above, 0.07f, 0.15f);
        }
    }
}
