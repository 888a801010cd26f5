using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// A piece of furniture as its maker built it, <c>furniture/NAME.xml</c>: a model as <see cref="ModelReader"/> reads it, its
/// front towards z, with the middle of its floor space at the origin. What hangs on a wall has its back at z 0 and its middle at
/// the origin, and can stand too if it has turns. One element says how it is shown and gives the paints that differ from
/// look to look:
/// <code>
/// &lt;Furniture turns="4" cover="coral | sky | leaf"/&gt;      colour="$cover 20% card" paints with them
/// &lt;Furniture headings="8" frame="0.1"/&gt;                  as trains turn; how long a frame of its clip lasts
/// </code>
/// What is needed several times stands once in <c>&lt;part name="bird"&gt;…&lt;/part&gt;</c>, and is copied to each
/// <c>&lt;part of="bird"/&gt;</c>.
/// Nodes named "pattern_1", "pattern_2"… are shown in turn, "anim_1"… inside them one after the other; "connect_left" and
/// "connect_right" only where a fence goes on, "glass" lets see through, and "front" hides a train that runs behind it.
/// </summary>
internal sealed partial class FurnitureModel
{
    /// <summary>Pixels a unit on the pictures, and in the models that they are taken of.</summary>
    public const int Density = 200;

    private static readonly Vector3 groundTone = new(0.72f, 0.70f, 0.74f);

    private readonly Model model;

    private FurnitureModel(Model model, XElement settings)
    {
        this.model = model;
        Turns = CountTurns(settings);
        HasTurns = settings.Attribute("turns") is not null;
        IsVehicle = settings.Attribute("headings") is not null;
        FrameSeconds = (float?)settings.Attribute("frame") ?? 0;
        Parts = [.. model.Nodes.Select(FurniturePart.Of)];
    }

    public int Turns { get; }

    public bool HasTurns { get; }

    /// <summary>It turns the other way, and also into the directions between.</summary>
    public bool IsVehicle { get; }

    /// <summary>How long each frame of its clip lasts; 0 without a clip.</summary>
    public float FrameSeconds { get; }

    public int Patterns => Math.Max(1, Parts.Max(static p => p.Pattern));

    /// <summary>By the number of the node that carries a corner.</summary>
    public FurniturePart[] Parts { get; }

    public Span<MeshBuilder.Corner> Corners => model.Shapes.Corners;

    public IEnumerable<List<int>> Triangles => model.Shapes.Triangles.Values;

    /// <param name="look">Which of the paints; those that are fewer give their last one.</param>
    /// <returns>None when the file has faults, which are told.</returns>
    public static FurnitureModel? Read(string file, int look, SourceTree sources, ContentOutput output)
    {
        string text = sources.Text(file);
        var settings = ReadSettings(text, file);
        text = ModelStart().Replace(text, $"<model detail=\"{Density}\"", 1);
        text = PaintName().Replace(text, name =>
        {
            string[] paints = ((string?)settings.Attribute(name.Groups[1].Value) ?? name.Value).Split('|');
            return paints[Math.Min(look, paints.Length - 1)].Trim();
        });
        return new ModelReader(output, file).Read(CopyParts(text), "") is { } model ? new(model, settings) : null;
    }

    /// <summary>In how many ways a piece can stand.</summary>
    public static int TurnsOf(FurnitureRow row, SourceTree sources) =>
        CountTurns(ReadSettings(sources.Text($"{row.Path}.xml"), row.Path));

    /// <summary>Lets what stands get darker towards the floor, like all models.</summary>
    public void AddTones()
    {
        float top = 0;
        foreach (ref var corner in Corners) top = MathF.Max(top, corner.Position.Y);
        foreach (ref var corner in Corners)
        {
            if (corner.Glow > 0.2f) continue;
            float height = Lines.Slope(-0.04f * top, 0.5f * MathF.Min(top, 1), corner.Position.Y);
            corner.Colour *= Vector3.Lerp(groundTone, Vector3.One, height) * (1 - 0.15f * MathF.Max(0, -corner.Normal.Y));
        }
    }

    private static int CountTurns(XElement settings) =>
        (int?)settings.Attribute("turns") ?? (int?)settings.Attribute("headings") ?? 1;

    /// <summary>None of a text that makes no sense, which is told when the model is read.</summary>
    private static XElement ReadSettings(string text, string file) =>
        SourcePlace.TryParse(text, file)?.Element("Furniture") ?? new XElement("Furniture");

    /// <summary>Copies what is named to where it is wanted; every line stays where it was.</summary>
    private static string CopyParts(string text)
    {
        var parts = new Dictionary<string, string>();
        text = NamedPart().Replace(text, part =>
        {
            string lines = part.Groups[2].Value;
            parts[part.Groups[1].Value] = Insert(lines.ReplaceLineEndings(" "));
            return new string('\n', lines.Count(static c => c == '\n'));
        });
        return Insert(text);

        string Insert(string where) => WantedPart().Replace(where, wanted =>
            parts.TryGetValue(wanted.Groups[1].Value, out string? part) ? $"<group>{part}</group>" : wanted.Value);
    }

    [GeneratedRegex("<model\\b")]
    private static partial Regex ModelStart();

    [GeneratedRegex("""<part name="([^"]+)">(.*?)</part>""", RegexOptions.Singleline)]
    private static partial Regex NamedPart();

    [GeneratedRegex("""<part of="([^"]+)"/>""")]
    private static partial Regex WantedPart();

    [GeneratedRegex(@"\$([a-z-]+)")]
    private static partial Regex PaintName();
}
