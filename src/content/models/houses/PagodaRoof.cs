namespace Quorel.Content;

/// <summary>A square roof with a round top, whose corners swing up.</summary>
internal static class PagodaRoof
{
    /// <param name="shapes">The roof stands on the frame's origin.</param>
    /// <param name="size">Half its width is 0.6 times this.</param>
    public static void Build(MeshBuilder shapes, float size)
    {
        using var frame = shapes.Scaled(size, size, size);
        shapes.Turned([
            new(0.22f, 0), new(0.58f, -0.005f, 0.02f), new(0.6f, 0.04f, 0.02f), new(0.3f, 0.19f, 0.4f), new(0.12f, 0.4f, 0.05f),
            new(0, 0.42f)],
            0.05f, swell: Square, least: 32);
    }

    /// <summary>Factor of a circle's radius that makes a rounded square of it; it vanishes towards the top.</summary>
    private static float Square(float around, float height)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(around));
        float square = 1 / MathF.Pow(MathF.Pow(MathF.Abs(sin), 5) + MathF.Pow(MathF.Abs(cos), 5), 0.2f);
        return float.Lerp(square, 1, Math.Clamp((height - 0.06f) / 0.3f, 0, 1));
    }
}
