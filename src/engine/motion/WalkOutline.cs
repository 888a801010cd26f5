/*
 * Answers for a polygon on the ground whether a point lies inside and how far its nearest side is,
 * which the walk grid joins into one signed distance per cell. Both tests pair each corner with
 * the one before it, starting from the last, so the line closes without repeating a corner.
 */
using System.Diagnostics.CodeAnalysis;

namespace Quorel.Engine;

/// <summary>A closed line on the ground. Templates write its corners as x and z: "-5 -5; 5 -5; 5 5; -5 5".</summary>
public sealed class WalkOutline(params Vector2[] corners)
{
    public ReadOnlySpan<Vector2> Corners => corners;

    public static bool TryParse(string text, [NotNullWhen(true)] out WalkOutline? outline)
    {
        outline = null;
        string[] groups = KeyText.Groups(text);
        var corners = new Vector2[groups.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            if (!KeyText.TryNumbers(groups[i], out float[] pair) || pair.Length != 2) return false;
            corners[i] = new(pair[0], pair[1]);
        }
        outline = new(corners);
        return corners.Length >= 3;
    }

    internal bool Contains(Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, last = corners.Length - 1; i < corners.Length; last = i++)
        {
            Vector2 a = corners[last], b = corners[i];
            // Every side that crosses the line from the point to the right changes between inside and outside.
            if (a.Y > point.Y == b.Y > point.Y) continue;
            // The ends differ in Y here, so this never divides by 0.
            if (point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }

    internal float DistanceTo(Vector2 point)
    {
        float nearest = float.PositiveInfinity;
        for (int i = 0, last = corners.Length - 1; i < corners.Length; last = i++)
        {
            Vector2 a = corners[last], way = corners[i] - a;
            // Clamping makes the nearer corner count beyond a side's ends; the tiny minimum keeps
            // two equal corners from giving 0 / 0.
            float part = Math.Clamp(Vector2.Dot(point - a, way) / Math.Max(way.LengthSquared(), 1e-12f), 0, 1);
            nearest = Math.Min(nearest, Vector2.DistanceSquared(point, a + way * part));
        }
        // Squares suffice for comparing, so one root is enough; without corners the result is
        // infinity.
        return MathF.Sqrt(nearest);
    }
}
