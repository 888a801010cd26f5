/*
 * Reads an animator's states from XML and refuses what doesn't fit together. Read works in passes:
 * it turns each state element into tracks, gathers from these the slots shared by all states,
 * builds the states with their tracks in slot order, and last ties the names in next and default
 * to states. The constructor is private, so an instance exists only once all passes have
 * succeeded.
 */
using System.Xml;
using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// The states of a <see cref="UIAnimator"/>, authored beside its template:
/// <code>
/// &lt;animator default="In"&gt;
///   &lt;state name="In" next="Wait"&gt;&lt;move use="pop-in" path="Panel"/&gt;&lt;/state&gt;
///   &lt;state name="Wait"&gt;&lt;set path="Panel/Hint" active="true" position="0 20"/&gt;&lt;/state&gt;
///   &lt;state name="Shine" loop="true"&gt;
///     &lt;track path="Star" property="rotation" keys="0: 0; 2: 360" ease="linear"/&gt;
///   &lt;/state&gt;
/// &lt;/animator&gt;
/// </code>
/// A state without a length lasts until its last key; one that only sets a pose lasts a second. The moves are those of
/// <see cref="Moves"/>.
/// </summary>
public sealed class AnimatorFile
{
    private AnimatorFile(string name, AnimatorState[] states, AnimatorState first, (string, TrackProperty)[] slots)
    {
        Name = name;
        States = states;
        Default = first;
        Slots = slots;
    }

    public string Name { get; }

    public IReadOnlyList<AnimatorState> States { get; }

    /// <summary>The state that plays whenever the animator becomes shown.</summary>
    public AnimatorState Default { get; }

    /// <summary>Everything that any state has a track for, in the order of the states' tracks.</summary>
    public IReadOnlyList<(string Path, TrackProperty Property)> Slots { get; }

    /// <summary>
    /// Names are compared exactly, case included; null if none fits. Read lets no name occur twice,
    /// so the first match is the only one.
    /// </summary>
    public AnimatorState? Find(string name)
    {
        foreach (var state in States)
        {
            if (state.Name == name) return state;
        }
        return null;
    }

    /// <exception cref="XmlException">The text is no animator; the message names the line.</exception>
    public static AnimatorFile Read(string name, string xml)
    {
        var root = MotionXml.Root(xml, "animator");
        MotionXml.Allow(root, "default");
        XElement[] elements = [.. root.Elements()];
        // All tracks come first because ReadState needs the finished slots, and these depend on
        // the last state's tracks too.
        var tracks = Array.ConvertAll(elements, ReadTracks);
        var slots = tracks.SelectMany(static t => t).Select(static t => (t.Path, t.Property)).Distinct().ToArray();

        var states = new AnimatorState[elements.Length];
        for (int i = 0; i < states.Length; i++)
        {
            var state = ReadState(elements[i], tracks[i], slots);
            // Entries not filled yet are null, hence the ?. on s.
            if (Array.Exists(states, s => s?.Name == state.Name))
                throw MotionXml.Fault(elements[i], $"there are two states \"{state.Name}\"");
            states[i] = state;
        }
        // A pass of its own, since a state may name one that stands later, as In names Wait in the
        // example above.
        for (int i = 0; i < states.Length; i++)
        {
            if (elements[i].Attribute("next") is { } next) states[i].Next = Named(next);
        }
        var first = root.Attribute("default") ?? throw MotionXml.Fault(root, "an animator needs \"default\"");
        return new(name, states, Named(first), slots);

        AnimatorState Named(XAttribute place) => Array.Find(states, s => s.Name == place.Value)
            ?? throw MotionXml.Fault(place, $"there is no state \"{place.Value}\"");
    }

    private static AnimatorState ReadState(XElement element, List<MotionTrack> tracks, (string, TrackProperty)[] slots)
    {
        float end = tracks.Count == 0 ? 0 : tracks.Max(static t => t.End);
        // A written length wins; otherwise the last key decides, so keys at 0 and 2 give 2, and a
        // state with no key after 0 gets 1.
        float length = MotionXml.Number(element, "length") ?? (end > 0 ? end : 1);
        if (length <= 0) throw MotionXml.Fault(element, "a state needs a length above 0");
        if (end > length) throw MotionXml.Fault(element, $"the last key at {end} lies behind the state's end at {length}");
        bool loops = MotionXml.Switch(element, "loop");
        if (loops && element.Attribute("next") is { } next) throw MotionXml.Fault(next, "a state that loops never passes on");
        // Index i belongs to slot i in every state, so the arrays of two states line up. A slot
        // for which this state has no track keeps its place and holds the default that Find
        // returns.
        var ordered = Array.ConvertAll(slots, slot => tracks.Find(t => (t.Path, t.Property) == slot));
        return new(MotionXml.Text(element, "name"), length, loops, ordered);
    }

    private static List<MotionTrack> ReadTracks(XElement state)
    {
        if (state.Name != "state") throw MotionXml.Fault(state, $"an animator holds states, no <{state.Name}>");
        MotionXml.Allow(state, "name", "length", "next", "loop");
        // Only track elements are given these two; set and move are read without them.
        bool loops = MotionXml.Switch(state, "loop");
        float? length = MotionXml.Number(state, "length");
        var tracks = new List<MotionTrack>();
        foreach (var element in state.Elements())
        {
            IEnumerable<MotionTrack> more = element.Name.LocalName switch
            {
                "track" => [MotionXml.Track(element, loops, length)],
                "set" => ReadSet(element),
                "move" => ReadMove(element),
                _ => throw MotionXml.Fault(element, $"a state holds track, set and move, no <{element.Name}>"),
            };
            foreach (var track in more)
            {
                // Holds across track, set and move alike. ReadState takes the first track that
                // fits a slot, so a second one would be lost silently.
                if (tracks.Exists(t => t.Path == track.Path && t.Property == track.Property))
                    throw MotionXml.Fault(element, $"the state moves the {track.Property} of \"{track.Path}\" twice");
                tracks.Add(track);
            }
        }
        return tracks;
    }

    /// <summary>Several properties of one object at once, each with one value.</summary>
    private static IEnumerable<MotionTrack> ReadSet(XElement element)
    {
        string path = (string?)element.Attribute("path") ?? "";
        // Every attribute but path is taken for a property, so an unknown one is refused here
        // without a call to Allow. As this is an iterator, its faults arise only when ReadTracks
        // walks the result.
        foreach (var attribute in element.Attributes())
        {
            if (attribute.Name == "path") continue;
            if (!MotionXml.TryProperty(attribute.Name.LocalName, out var property))
                throw MotionXml.Fault(attribute, $"there is no property \"{attribute.Name}\"");
            yield return new(path, property, [0], [MotionXml.Value(attribute, property, attribute.Value)]);
        }
    }

    private static IEnumerable<MotionTrack> ReadMove(XElement element)
    {
        MotionXml.Allow(element, "use", "path", "length", "at");
        string use = MotionXml.Text(element, "use"), path = (string?)element.Attribute("path") ?? "";
        // A missing at counts as 0, while a missing length is handed on as null. A null result
        // becomes the fault that lists the known moves.
        return Moves.Make(use, path, MotionXml.Number(element, "at") ?? 0, MotionXml.Number(element, "length"))
            ?? throw MotionXml.Fault(element, $"there is no move \"{use}\", only {string.Join(", ", Moves.Names)}");
    }
}
