/*
 * Clips one corner at a time from a shrinking list of corner numbers, leaving the outline itself
 * untouched; a full run over n corners yields n - 2 triangles, flat ones included.
 */
namespace Quorel.Content;

/// <summary>Cuts a flat outline without holes into triangles, ear by ear.</summary>
internal static class Triangulation
{
    private const float Tiny = 1e-9f;

    /// <summary>The triangles, as numbers of the outline's corners, which run counter-clockwise.</summary>
    public static List<(int A, int B, int C)> Of(IReadOnlyList<Vector2> outline)
    {
        var triangles = new List<(int, int, int)>();
        var left = Enumerable.Range(0, outline.Count).ToList();
        while (left.Count >= 3)
        {
            int ear = FindEar(outline, left);
            if (ear < 0) break; // what is left has no area
            triangles.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }
        return triangles;
    }

    private static int FindEar(IReadOnlyList<Vector2> outline, List<int> left)
    {
        for (int i = 0; i < left.Count; i++)
        {
            Vector2 a = outline[left[(i + left.Count - 1) % left.Count]], b = outline[left[i]],
                c = outline[left[(i + 1) % left.Count]];
            float area = Cross(a, b, c);
            if (area <= -Tiny) continue;
            // A nearly flat corner goes at once, without the inside test, and still yields a
            // triangle, only one with hardly any area.
            if (area <= Tiny || !left.Any(k => IsInside(outline[k], a, b, c))) return i;
        }
        return -1;
    }

    /// <summary>
    /// Points on a side don't count, so a, b and c, which the search passes in too, can't block
    /// their own ear.
    /// </summary>
    private static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(a, b, point) > Tiny && Cross(b, c, point) > Tiny && Cross(c, a, point) > Tiny;

    /// <summary>
    /// Twice the signed area, positive when counter-clockwise: (0,0), (1,0), (0,1) gives 1.
    /// </summary>
    private static float Cross(Vector2 a, Vector2 b, Vector2 c) =>
        (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
