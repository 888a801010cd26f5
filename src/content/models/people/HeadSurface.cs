namespace Quorel.Content;

/// <summary>
/// The egg that is a figure's head, and how things are laid on it: places are angles round the head (0 in front, 90 at the
/// figure's right) and above the middle.
/// </summary>
internal sealed class HeadSurface(MeshBuilder shapes)
{
    public static readonly Vector3 Middle = new(0, 0.715f, 0);
    public static readonly Vector3 Radii = new(0.272f, 0.25f, 0.25f);

    /// <param name="around">Angle round the head.</param>
    /// <param name="above">Angle above its middle.</param>
    /// <param name="lift">1 on the skin, more above it.</param>
    public static Vector3 At(float around, float above, float lift = 1) =>
        Middle + MeshBuilder.Direction(around, above) * Radii * lift;

    /// <summary>The turn that lets a shape look outwards from a place on the head.</summary>
    public static Vector3 Facing(float around, float above, float roll = 0) => new(-above, around, roll);

    /// <summary>A flat pebble: an eye, a cheek, a brow.</summary>
    public void Pebble(float around, float above, Vector3 radii, float lift = 1, float roll = 0, int least = 8)
    {
        shapes.Dome(At(around, above, lift), Facing(around, above, roll), radii, least);
    }

    /// <summary>A drawn line that hangs in the middle: a smile, or with a negative drop a shut eye that laughs.</summary>
    public void Line(float around, float above, float halfWidth, float drop, float thickness, float lift = 1.004f) =>
        shapes.Tube(Lines.Sample(8, t => At(around + halfWidth * t, above - drop * (1 - t * t), lift)), thickness);

    /// <summary>An open mouth: nearly straight above, round below.</summary>
    public void Grin(float halfWidth, float above, float height, float lift)
    {
        shapes.Sheet(4, 9, (row, column) =>
        {
            float x = column / 4f - 1, round = MathF.Sqrt(MathF.Max(0, 1 - x * x));
            return At(x * halfWidth, above - 1.2f * (1 - x * x) - height * round * row / 3, lift);
        }, inside: Middle);
    }

    /// <summary>A shell round the head down to an edge that depends on the direction: hair, hoods and scarves.</summary>
    /// <param name="edge">Angle above the middle at which the shell ends, by angle round the head (-180 to 180).</param>
    /// <param name="thickness">Height above the skin, as a share of the head's size.</param>
    /// <param name="waves">More height by both angles.</param>
    public void Shell(Func<float, float> edge, float thickness = 0.09f, Func<float, float, float>? waves = null)
    {
        const int columns = 36, rows = 8;
        shapes.Sheet(rows + 4, columns + 1, (row, column) =>
        {
            // Columns stand close in front, where the edge is seen, and wide apart behind.
            float t = 2f * (column % columns) / columns - 1, around = 180 * (0.55f * t + 0.45f * t * t * t);
            float end = edge(around), above, lift;
            if (row <= rows)
            {
                float down = row / (float)rows;
                above = float.Lerp(90, end, down);
                lift = thickness * (0.75f + 0.25f * MathF.Sin(down * MathF.PI)) + (waves?.Invoke(around, above) ?? 0);
                if (row == rows) lift *= 0.85f;
            }
            else
            {
                // The rim rolls in and goes under the skin.
                (above, lift) = (row - rows) switch
                {
                    1 => (end - 2.2f, thickness * 0.45f),
                    2 => (end - 2.6f, 0),
                    _ => (end - 1, -0.08f),
                };
            }
            return At(around, above, 1 + lift);
        }, inside: Middle, isClosed: true);
    }

    /// <summary>A pointed lock that stands off the head.</summary>
    public void Lock(float around, float above, float radius, float length)
    {
        using (shapes.At(At(around, above, 0.98f), new(90 - above - 8, around, 0))) shapes.Cone(default, radius, length);
    }
}
