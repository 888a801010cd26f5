/*
 * Turns authored XML into checked values and finished tracks. A reader such as MotionClip.Read
 * first gets its element from Root, which keeps the line positions that Fault later reports, then
 * checks attribute names with Allow and fetches values with the typed readers. Track does the same
 * for one track element: it settles the property first, because Value needs it to know how many
 * numbers a key may have. Nothing is kept between calls, and the first fault ends the reading.
 */
using System.Xml;
using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// Reads what clips and animators have in common. Every fault is an <see cref="XmlException"/> that names the line.
/// </summary>
internal static class MotionXml
{
    public static XElement Root(string xml, string expected)
    {
        var root = XDocument.Parse(xml, LoadOptions.SetLineInfo).Root!;
        return root.Name.LocalName == expected ? root : throw Fault(root, $"expected <{expected}>, not <{root.Name}>");
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write "throw Fault(...)"
    /// inside ?? and ?: expressions.
    /// </summary>
    public static XmlException Fault(XObject place, string message)
    {
        var line = (IXmlLineInfo)place;
        return new XmlException(message + ".", null, line.LineNumber, line.LinePosition);
    }

    /// <summary>Refuses attributes that mean nothing here, so that a slip of the pen doesn't go unnoticed.</summary>
    public static void Allow(XElement element, params ReadOnlySpan<string> names)
    {
        foreach (var attribute in element.Attributes())
        {
            if (names.Contains(attribute.Name.LocalName)) continue;
            string known = string.Join(", ", names.ToArray());
            throw Fault(attribute, $"<{element.Name}> has no \"{attribute.Name}\", only {known}");
        }
    }

    public static string Text(XElement element, string name) =>
        (string?)element.Attribute(name) ?? throw Fault(element, $"<{element.Name}> needs \"{name}\"");

    /// <summary>
    /// Gives none for a missing attribute, so that callers can tell it from 0. Negative and
    /// non-finite numbers are faults, but 0 passes; a caller that needs more, like MotionClip.Read,
    /// checks that itself.
    /// </summary>
    public static float? Number(XElement element, string name)
    {
        if (element.Attribute(name) is not { } attribute) return null;
        return KeyText.TryNumber(attribute.Value, out float value) && value >= 0
            ? value : throw Fault(attribute, $"expected seconds, not \"{attribute.Value}\"");
    }

    public static T Word<T>(XElement element, string name, T absent) where T : struct, Enum
    {
        if (element.Attribute(name) is not { } attribute) return absent;
        // Enum.TryParse also takes digits, even for values the enum doesn't define, so "7" is
        // refused by its first character. An empty text fails the parse before that character is
        // read.
        return Enum.TryParse(attribute.Value, ignoreCase: true, out T value) && char.IsLetter(attribute.Value[0])
            ? value : throw Fault(attribute, $"expected one of {Names<T>()}, not \"{attribute.Value}\"");
    }

    public static bool Switch(XElement element, string name)
    {
        if (element.Attribute(name) is not { } attribute) return false;
        return bool.TryParse(attribute.Value, out bool value)
            ? value : throw Fault(attribute, $"expected true or false, not \"{attribute.Value}\"");
    }

    /// <summary>Reads <c>&lt;track path="Panel" property="scale" keys="0: 0.6; 0.2: 1" ease="out"/&gt;</c>.</summary>
    /// <param name="loops">A track over the whole length goes round without a halt.</param>
    /// <param name="length">Of the clip or state; none when its tracks decide.</param>
    public static MotionTrack Track(XElement element, bool loops = false, float? length = null)
    {
        Allow(element, "path", "property", "keys", "ease", "relative");
        string name = Text(element, "property");
        if (!TryProperty(name, out var property))
            throw Fault(element, $"expected one of visible, {Names<TrackProperty>()}, not \"{name}\"");
        string[] groups = KeyText.Groups(Text(element, "keys"));
        float[] times = new float[groups.Length];
        var values = new Vector4[groups.Length];
        for (int i = 0; i < groups.Length; i++)
        {
            int colon = groups[i].IndexOf(':');
            // Only a single key may leave out its time, which then stays 0. With no colon the
            // index is -1, so the slice from colon + 1 below takes the whole text.
            if (colon < 0 ? groups.Length > 1 : !KeyText.TryNumber(groups[i][..colon], out times[i]))
                throw Fault(element.Attribute("keys")!, $"expected \"seconds: value\", not \"{groups[i]}\"");
            // MotionTrack divides by the time between neighbouring keys to find its slopes, so two
            // keys at one time can't be let through.
            if (i > 0 && times[i] <= times[i - 1])
                throw Fault(element.Attribute("keys")!, $"key \"{groups[i]}\" isn't later than the one before");
            values[i] = Value(element.Attribute("keys")!, property, groups[i][(colon + 1)..]);
        }
        if (groups.Length == 0) throw Fault(element.Attribute("keys")!, "a track needs a key");
        // Visibility has no values between on and off, so it steps whatever the ease says.
        var ease = property == TrackProperty.Active ? TrackEase.Step : Word(element, "ease", TrackEase.Smooth);
        // With a length of 1.2, keys from 0 to 1.2 go round, but keys from 0 to 1 don't.
        // MotionTrack joins the slopes at both ends only if the first and last values are equal as
        // well.
        bool isRound = loops && times[0] == 0 && times[^1] == (length ?? times[^1]);
        return new(
            (string?)element.Attribute("path") ?? "", property, times, values, ease, Switch(element, "relative"), isRound);
    }

    /// <summary>
    /// Templates may write "visible" for Active; other names match the enum without regard to case,
    /// and digits are refused as in Word.
    /// </summary>
    public static bool TryProperty(string name, out TrackProperty property)
    {
        property = TrackProperty.Active;
        return name == "visible" || (Enum.TryParse(name, ignoreCase: true, out property) && char.IsLetter(name[0]));
    }

    public static Vector4 Value(XAttribute place, TrackProperty property, string text)
    {
        text = text.Trim();
        if (property == TrackProperty.Active)
        {
            if (text is "true" or "1") return Vector4.One;
            if (text is "false" or "0") return Vector4.Zero;
            throw Fault(place, $"expected true or false, not \"{text}\"");
        }
        if (property == TrackProperty.Colour)
        {
            return Palette.TryParse(text, out var colour)
                ? new(colour.R, colour.G, colour.B, colour.A) : throw Fault(place, $"expected a colour, not \"{text}\"");
        }
        // A failed read still leaves an array as long as the word count, so "1 x 3" would pass for
        // three numbers if it weren't emptied here.
        if (!KeyText.TryNumbers(text, out float[] n)) n = [];
        // The count of numbers picks the meaning: rotation "90" turns about Z alone, scale "2 3"
        // leaves Z at 1, and scale "2" fills every component.
        return (property, n.Length) switch
        {
            (TrackProperty.Position, 2) or (TrackProperty.Size, 2) => new(n[0], n[1], 0, 0),
            (TrackProperty.Position or TrackProperty.Rotation or TrackProperty.Scale, 3) => new(n[0], n[1], n[2], 0),
            (TrackProperty.Rotation, 1) => new(0, 0, n[0], 0),
            (TrackProperty.Scale, 2) => new(n[0], n[1], 1, 0),
            (TrackProperty.Scale or TrackProperty.Alpha, 1) => new(n[0]),
            _ => throw Fault(place, $"\"{text}\" is no {property.ToString().ToLowerInvariant()}"),
        };
    }

    private static string Names<T>() where T : struct, Enum => string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant();
}
