namespace Quorel.Engine;

/// <summary>The course of one property of one object: values at certain times and the way between them.</summary>
public sealed class MotionTrack
{
    private readonly float[] times;
    private readonly Vector4[] values;

    /// <summary>Change a second at each key, for the smooth ways.</summary>
    private readonly Vector4[] slopes;
    private readonly TrackEase ease;

    /// <param name="isRound">The end is the beginning, as in a loop that goes through without a halt.</param>
    internal MotionTrack(
        string path, TrackProperty property, float[] times, Vector4[] values,
        TrackEase ease = TrackEase.Smooth, bool isRelative = false, bool isRound = false)
    {
        Path = path;
        Property = property;
        IsRelative = isRelative;
        this.times = times;
        this.values = values;
        this.ease = ease;
        slopes = ease is TrackEase.Linear or TrackEase.Step ? [] : FindSlopes(isRound);
    }

    /// <summary>The object below the player; empty for the player's own.</summary>
    public string Path { get; }

    public TrackProperty Property { get; }

    /// <summary>
    /// The values change the template's: places, angles and sizes are added to it; factors, colours and opacity multiply it.
    /// </summary>
    public bool IsRelative { get; }

    /// <summary>Whether there is only one value, which is set once and then left alone.</summary>
    public bool IsStill => times.Length == 1;

    /// <summary>Time of the last key.</summary>
    public float End => times[^1];

    /// <summary>The same course for another object, in a stretch of time of its own.</summary>
    internal MotionTrack Stretched(string path, float at, float length) =>
        new(path, Property, Array.ConvertAll(times, t => at + t * length), values, ease, IsRelative);

    internal Vector4 At(float time)
    {
        if (time <= times[0]) return values[0];
        int next = 1;
        while (next < times.Length && times[next] <= time) next++;
        if (next == times.Length) return values[^1];
        int last = next - 1;
        if (ease == TrackEase.Step) return values[last];
        float span = times[next] - times[last], t = (time - times[last]) / span;
        if (ease == TrackEase.Linear) return Vector4.Lerp(values[last], values[next], t);
        float t2 = t * t, t3 = t2 * t;
        return values[last] * (2 * t3 - 3 * t2 + 1) + values[next] * (3 * t2 - 2 * t3)
            + (slopes[last] * (t3 - 2 * t2 + t) + slopes[next] * (t3 - t2)) * span;
    }

    private Vector4[] FindSlopes(bool isRound)
    {
        var found = new Vector4[times.Length];
        int last = times.Length - 1;
        if (last == 0) return found;
        for (int i = 1; i < last; i++) found[i] = Between(Way(i), Way(i + 1));
        if (isRound && values[0] == values[last]) found[0] = found[last] = Between(Way(last), Way(1));
        // Twice the straight way's slope on one side and none on the other is the throw of a ball.
        if (ease == TrackEase.Out) found[0] = Way(1) * 2;
        if (ease == TrackEase.In) found[last] = Way(last) * 2;
        return found;
    }

    /// <summary>Change a second on the straight way to a key.</summary>
    private Vector4 Way(int key) => (values[key] - values[key - 1]) / (times[key] - times[key - 1]);

    private static Vector4 Between(Vector4 before, Vector4 after) => new(
        Curve.SmoothSlope(before.X, after.X), Curve.SmoothSlope(before.Y, after.Y),
        Curve.SmoothSlope(before.Z, after.Z), Curve.SmoothSlope(before.W, after.W));
}
