using System.Reflection;
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Object templates: <c>templates/**.xml</c>, asked for by their path without ending (or by the root's <c>path</c>). Each is
/// read here as the game will read it, so that whatever it names wrongly is found.
/// </summary>
public sealed class TemplateKind : IContentKind
{
    private static readonly int version;

    // A constructor, not a mere initial value: templates are read before anybody asks for the version.
    static TemplateKind()
    {
        ComponentType.Register(Assembly.Load("Quorel.Game"));
        version = FindVersion();
    }

    public int Version => version;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("templates", ".xml").Where(static f => !f.EndsWith(".anim.xml")).Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var root = new TemplateExpander(sources, output).Expand(item.Name);
        string path = (string?)root.Attribute("path") ?? item.Name["templates/".Length..^".xml".Length];
        root.Attribute("path")?.Remove();
        var reader = new TemplateReader(new CheckingGround(output));
        AnimatorCheck.Run(reader, reader.Read(root), root, sources, output);
        output.Add(AssetKind.Template, path, Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting)));
    }

    /// <summary>Templates are checked again as soon as any component has other settings than before.</summary>
    private static int FindVersion()
    {
        var code = new StringBuilder("1");
        foreach (var type in ComponentType.All.OrderBy(static t => t.Type.FullName, StringComparer.Ordinal))
        {
            code.Append(type.Type.FullName);
            foreach (var member in type.Members.Values) code.Append(member.Name).Append(member.Type);
        }
        return Convert.ToInt32(SourceTree.Hash(Encoding.UTF8.GetBytes(code.ToString()))[..7], 16);
    }

    /// <summary>Notes what a template needs, and its faults with their places.</summary>
    private sealed class CheckingGround(ContentOutput output) : ITemplateGround
    {
        public object? Asset(Type type, string path, XObject place)
        {
            var (file, line) = SourcePlace.Of(place);
            output.Need(AssetFormats.KindOf(type)!.Value, path, file, line);
            return null;
        }

        public void Fault(XObject place, string message)
        {
            var (file, line) = SourcePlace.Of(place);
            output.Fault(file, line, message);
        }
    }
}
