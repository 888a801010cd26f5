using System.Text.Json;
using System.Xml;

namespace Quorel.Content;

/// <summary>
/// Actions: each <c>actions/PATH.json</c>, written as <see cref="ActionSource"/> says, becomes one action file or several. The
/// names of what differs between them stand in braces in the file's own name.
/// </summary>
public sealed class ActionKind : IContentKind
{
    private const string Ending = ".json";

    private static readonly JsonSerializerOptions reading = new()
    {
        IncludeFields = true,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    public int Version => IContentKind.VersionOfRecords;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("actions", Ending).Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string text = sources.Text(item.Name), path = item.Name[..^Ending.Length];
        try
        {
            var writer = new ActionWriter(new ActionNames(sources), sources);
            foreach (var (filledPath, filledText) in Variants(path, text, Read(text).For))
            {
                var action = writer.Write(Read(filledText), filledPath[(filledPath.LastIndexOf('/') + 1)..]);
                output.Add(AssetKind.Text, filledPath, ActionFile.Write(action));
            }
        }
        catch (JsonException fault)
        {
            output.Fault(item.Name, (int)(fault.LineNumber ?? 0) + 1, fault.Message);
        }
        catch (FormatException fault)
        {
            output.Fault(item.Name, 1, fault.Message);
        }
        catch (XmlException)
        {
            // A clip that can't be read is told where it is built.
        }
    }

    private static ActionSource Read(string text) =>
        JsonSerializer.Deserialize<ActionSource>(text, reading) ?? throw new FormatException("there is no action in it");

    /// <summary>Fills in every combination of values. An empty one takes the stroke before it away.</summary>
    private static List<(string Path, string Text)> Variants(string path, string text, Dictionary<string, string[]> values)
    {
        List<(string Path, string Text)> variants = [(path, text)];
        foreach (var (name, choices) in values)
        {
            variants = [.. variants.SelectMany(v => choices.Select(c => (Fill(v.Path, name, c), Fill(v.Text, name, c))))];
        }
        return variants;
    }

    private static string Fill(string text, string name, string value)
    {
        string place = $"{{{name}}}";
        return value.Length > 0 ? text.Replace(place, value) : text.Replace("-" + place, "").Replace("_" + place, "").Replace(place, "");
    }
}
