namespace Quorel.Content;

/// <summary>Lines through given points, and a soft slope between two values.</summary>
public static class Lines
{
    /// <summary>A smooth way through all points, with some steps between each two.</summary>
    public static Vector3[] Through(int steps, params ReadOnlySpan<Vector3> points)
    {
        var way = new Vector3[(points.Length - 1) * steps + 1];
        for (int i = 0; i < way.Length - 1; i++)
        {
            int from = i / steps;
            float t = i % steps / (float)steps;
            Vector3 a = points[Math.Max(0, from - 1)], b = points[from];
            Vector3 c = points[from + 1], d = points[Math.Min(points.Length - 1, from + 2)];
            way[i] = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }
        way[^1] = points[^1];
        return way;
    }

    /// <summary>The bow from a to c that leans towards b.</summary>
    public static Vector2 Bow(Vector2 a, Vector2 b, Vector2 c, float t) =>
        Vector2.Lerp(Vector2.Lerp(a, b, t), Vector2.Lerp(b, c, t), t);

    /// <summary>Points of a function of -1 to 1.</summary>
    public static Vector3[] Sample(int steps, Func<float, Vector3> place)
    {
        var way = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++) way[i] = place(2f * i / steps - 1);
        return way;
    }

    /// <summary>A wave of -1 to 1 that goes up and down so many times in a whole turn.</summary>
    public static float Wave(float degrees, int waves) => MathF.Cos(float.DegreesToRadians(degrees) * waves);

    /// <summary>0 up to one border, 1 from the other on, with a soft slope between.</summary>
    public static float Slope(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }
}
