using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// The moves that all windows share, so that they feel alike. Each changes the template's own values over a time from 0 to
/// 1, which a state stretches to the length it wants.
/// </summary>
public static class Moves
{
    private const string Appear = "alpha|0: 0; 0.5: 1|out", Vanish = "alpha|0: 1; 1: 0|in";

    private static readonly Dictionary<string, (float Length, MotionTrack[] Tracks)> all = new()
    {
        ["pop-in"] = Move(0.2f, "scale|0: 0.7; 0.65: 1.04; 1: 1|out", Appear),
        ["pop-out"] = Move(0.12f, "scale|0: 1; 1: 0.85|in", Vanish),
        ["fade-in"] = Move(0.2f, "alpha|0: 0; 1: 1|out"),
        ["fade-out"] = Move(0.15f, Vanish),
        ["slide-in-left"] = Move(0.25f, "position|0: -160 0; 0.75: 6 0; 1: 0 0|out", Appear),
        ["slide-in-right"] = Move(0.25f, "position|0: 160 0; 0.75: -6 0; 1: 0 0|out", Appear),
        ["slide-in-top"] = Move(0.25f, "position|0: 0 160; 0.75: 0 -6; 1: 0 0|out", Appear),
        ["slide-in-bottom"] = Move(0.25f, "position|0: 0 -160; 0.75: 0 6; 1: 0 0|out", Appear),
        ["slide-out-left"] = Move(0.15f, "position|0: 0 0; 1: -160 0|in", Vanish),
        ["slide-out-right"] = Move(0.15f, "position|0: 0 0; 1: 160 0|in", Vanish),
        ["slide-out-top"] = Move(0.15f, "position|0: 0 0; 1: 0 160|in", Vanish),
        ["slide-out-bottom"] = Move(0.15f, "position|0: 0 0; 1: 0 -160|in", Vanish),
        // Comes down on the paper from above, gives way once and lies slightly turned for a moment.
        ["stamp"] = Move(0.3f,
            "scale|0: 2.2; 0.45: 0.92; 0.7: 1.03; 1: 1", "rotation|0: -10; 0.45: 2; 1: 0", "alpha|0: 0; 0.3: 1|out"),
        ["bounce"] = Move(0.5f,
            "position|0: 0 0; 0.08: 0 9; 0.18: 0 16; 0.28: 0 18; 0.38: 0 16; 0.48: 0 9; 0.56: 0 0; "
                + "0.64: 0 4; 0.78: 0 6; 0.92: 0 4; 1: 0 0",
            "scale|0: 1; 0.28: 0.97 1.04; 0.56: 1.06 0.93; 0.78: 1; 1: 1"),
        ["shake"] = Move(0.4f, "position|0: 0 0; 0.12: -9 0; 0.32: 8 0; 0.52: -6 0; 0.72: 3 0; 1: 0 0"),
        // For a number that counts up: it hops with the last figure that falls into place.
        ["count"] = Move(0.6f, "scale|0: 1; 0.15: 1.08; 0.3: 1; 0.45: 1.08; 0.6: 1; 0.78: 1.2; 1: 1"),
    };

    public static IReadOnlyCollection<string> Names => all.Keys;

    /// <summary>The tracks of a move for an object; none for an unknown name.</summary>
    /// <param name="at">Seconds before it begins; until then the object stands as at the move's beginning.</param>
    /// <param name="length">Seconds; without it the move's own pace.</param>
    internal static MotionTrack[]? Make(string name, string path, float at, float? length) =>
        all.TryGetValue(name, out var move)
            ? Array.ConvertAll(move.Tracks, track => track.Stretched(path, at, length is > 0 ? length.Value : move.Length))
            : null;

    /// <param name="tracks">Property, keys and ease, divided by "|".</param>
    private static (float, MotionTrack[]) Move(float length, params string[] tracks) => (length, Array.ConvertAll(tracks, Read));

    private static MotionTrack Read(string track)
    {
        string[] parts = track.Split('|');
        var element = new XElement("track",
            new XAttribute("property", parts[0]), new XAttribute("keys", parts[1]), new XAttribute("relative", true));
        if (parts.Length > 2) element.Add(new XAttribute("ease", parts[2]));
        return MotionXml.Track(element);
    }
}
