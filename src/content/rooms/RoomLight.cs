namespace Quorel.Content;

/// <summary>
/// The light in which the game shows models, for what is painted beforehand and stands beside them: the same sums as those of
/// the program that paints models.
/// </summary>
internal static class RoomLight
{
    private static readonly Vector3 toSun = Vector3.Normalize(new(0.68f, 0.80f, 0.52f));
    private static readonly Vector3 toEye = new(0, 0.5f, 0.8660254f), halfway = Vector3.Normalize(toSun + toEye);
    private static readonly Vector3 sun = new(1.06f, 0.91f, 0.64f), sky = new(0.40f, 0.44f, 0.53f), bounce = new(0.50f, 0.38f, 0.27f);
    private static readonly Vector3 warmth = new(0.34f, 0.10f, 0.02f);
    private static readonly Vector3 cool = new(0.97f, 0.97f, 1.05f), warm = new(1.015f, 1, 0.975f);

    /// <summary>What the screen shows of a colour on a surface that looks along a direction.</summary>
    public static Vector3 Paint(Vector3 colour, Vector3 normal, float gloss, float glow)
    {
        var c = colour * colour;
        float sunward = Math.Clamp((Vector3.Dot(normal, toSun) + 0.3f) / 1.3f, 0, 1);
        float w = sunward * (0.35f + 0.65f * sunward);
        var around = Vector3.Lerp(bounce, sky, 0.5f + 0.5f * normal.Y);
        var lit = c * (sun * w + around + warmth * (w * (1 - w)));

        float edge = 1 - MathF.Max(Vector3.Dot(normal, toEye), 0);
        lit += (0.8f * c + new Vector3(0.06f)) * sky * (edge * edge * edge * (0.66f + 0.44f * normal.Y));

        float shine = MathF.Pow(MathF.Max(Vector3.Dot(normal, halfway), 0), 16);
        lit += sun * (gloss * 0.22f * shine * (0.35f + shine));
        return Grade(Vector3.Lerp(lit, 1.15f * c, glow));
    }

    private static Vector3 Grade(Vector3 c)
    {
        c = Vector3.SquareRoot(Vector3.Max(1.22f * c / (Vector3.One + 0.22f * c), Vector3.Zero));
        float grey = Vector3.Dot(c, new(0.3f, 0.59f, 0.11f));
        c = Vector3.Lerp(new(grey), c, 1.13f);
        c = Vector3.Lerp(c, c * c * (new Vector3(3) - 2 * c), 0.16f);
        return Vector3.Clamp(c * Vector3.Lerp(cool, warm, grey), Vector3.Zero, Vector3.One);
    }
}
