using System.Xml;

namespace Quorel.Engine;

/// <summary>
/// Recorded movement for a <see cref="ClipPlayer"/>: tracks that set properties of the objects below it, by path. Authored
/// as <c>&lt;clip length="1.2" wrap="loop"&gt;&lt;track path="Reference/Hips" property="position" keys="0: 0 0 0; 0.6: 0 0.02 0;
/// 1.2: 0 0 0"/&gt;&lt;/clip&gt;</c>; lengths in seconds, angles in degrees.
/// </summary>
public sealed class MotionClip(string name, float length, ClipWrap wrap = ClipWrap.Once, params MotionTrack[] tracks)
{
    public string Name { get; } = name;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    public ClipWrap Wrap { get; } = wrap;

    public IReadOnlyList<MotionTrack> Tracks => tracks;

    /// <param name="name">Used unless the clip gives its own name.</param>
    /// <exception cref="XmlException">The text is no clip; the message names the line.</exception>
    public static MotionClip Read(string name, string xml)
    {
        var root = MotionXml.Root(xml, "clip");
        MotionXml.Allow(root, "name", "length", "wrap");
        var wrap = MotionXml.Word(root, "wrap", ClipWrap.Once);
        float? length = MotionXml.Number(root, "length");
        if (length is not > 0) throw MotionXml.Fault(root, "a clip needs a length above 0");
        var tracks = new List<MotionTrack>();
        foreach (var element in root.Elements())
        {
            if (element.Name != "track") throw MotionXml.Fault(element, $"a clip holds tracks, no <{element.Name}>");
            var track = MotionXml.Track(element, wrap == ClipWrap.Loop, length);
            if (track.End > length) throw MotionXml.Fault(element, $"the last key lies behind the clip's end at {length}");
            if (tracks.Exists(t => t.Path == track.Path && t.Property == track.Property))
                throw MotionXml.Fault(element, $"\"{track.Path}\" has two tracks for its {track.Property}");
            tracks.Add(track);
        }
        return new((string?)root.Attribute("name") ?? name, length.Value, wrap, [.. tracks]);
    }
}
