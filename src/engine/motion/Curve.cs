using System.Diagnostics.CodeAnalysis;

namespace Quorel.Engine;

/// <summary>A point that a curve passes, and its slopes just before and just after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>
/// A value over time: smooth between its keys, constant outside them. Templates write "time value" pairs like
/// "0 1; 0.7 1; 1 0"; the slopes then follow from the keys' neighbours, so that the curve never swings past a key.
/// </summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>Time of the last key, 0 without keys.</summary>
    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    internal float Highest { get; } = keys.Length == 0 ? 0 : keys.Max(static k => k.Value);

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        int next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == keys.Length) return keys[^1].Value;
        ref readonly CurveKey a = ref keys[next - 1], b = ref keys[next];
        float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        return a.Value * (2 * t3 - 3 * t2 + 1) + b.Value * (3 * t2 - 2 * t3)
            + (a.OutSlope * (t3 - 2 * t2 + t) + b.InSlope * (t3 - t2)) * span;
    }

    public static bool TryParse(string text, [NotNullWhen(true)] out Curve? curve)
    {
        curve = null;
        string[] groups = KeyText.Groups(text);
        var points = new Vector2[groups.Length];
        for (int i = 0; i < groups.Length; i++)
        {
            if (!KeyText.TryNumbers(groups[i], out float[] pair) || pair.Length != 2) return false;
            points[i] = new(pair[0], pair[1]);
            if (i > 0 && points[i].X <= points[i - 1].X) return false;
        }
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            float slope = 0;
            if (i > 0 && i < keys.Length - 1)
            {
                Vector2 before = points[i] - points[i - 1], after = points[i + 1] - points[i];
                slope = SmoothSlope(before.Y / before.X, after.Y / after.X);
            }
            keys[i] = new(points[i].X, points[i].Y, slope, slope);
        }
        curve = new(keys);
        return keys.Length > 0;
    }

    /// <summary>
    /// The slope with which a smooth line passes a key between two straight stretches: level at peaks and hollows, else the
    /// harmonic mean of both, which never swings past a neighbour.
    /// </summary>
    internal static float SmoothSlope(float before, float after) =>
        before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
