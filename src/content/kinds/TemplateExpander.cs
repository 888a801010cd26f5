using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Puts templates into templates, so that frames, buttons and cells are written once:
/// <code>
/// &lt;object name="Button" size="200 56"&gt;                             common/button.xml
///   &lt;parameters sprite="common/button_main" icon="" jp="" en=""/&gt;   names with their usual values
///   &lt;Image sprite="$sprite"/&gt;
///   &lt;object name="Icon" when="$icon"&gt;…                              left out while the value is empty or "false"
///
/// &lt;use template="common/button" name="Button_Ok" at="0 -80" jp="はい" en="Yes"&gt;   parameters, and attributes of the object
///   &lt;Button sound="SE_OK"/&gt;                                        changes the component, or adds one
///   &lt;change child="Text" at="0 2"&gt;&lt;Text size="28"/&gt;&lt;/change&gt;       the same for an object inside; remove="true" drops it
/// &lt;/use&gt;
/// </code>
/// A template that isn't written as a file here (a model) stays a &lt;use&gt; for the game.
/// </summary>
internal sealed partial class TemplateExpander(SourceTree sources, ContentOutput output)
{
    private readonly Stack<string> underWay = [];

    /// <summary>The whole of a template, with nothing left to put in.</summary>
    public XElement Expand(string file) => Load(file, null);

    private static string FileOf(string template) => $"templates/{template}.xml";

    /// <param name="user">The element that uses the template; it loses the attributes that are parameters.</param>
    private XElement Load(string file, XElement? user)
    {
        underWay.Push(file);
        var root = SourcePlace.Parse(sources.Text(file), file);
        FillIn(root, ReadParameters(root, user));
        foreach (var use in root.Descendants("use").ToList())
        {
            string inner = FileOf((string?)use.Attribute("template") ?? "");
            if (!sources.Exists(inner)) continue;
            if (underWay.Contains(inner)) Fault(use, $"{inner} contains itself");
            else PutIn(use, Load(inner, use));
        }
        underWay.Pop();
        return root;
    }

    private static Dictionary<string, string> ReadParameters(XElement root, XElement? user)
    {
        var values = new Dictionary<string, string>(StringComparer.Ordinal);
        if (root.Element("parameters") is not { } parameters) return values;
        foreach (var parameter in parameters.Attributes())
        {
            var given = user?.Attribute(parameter.Name);
            values.Add(parameter.Name.LocalName, given?.Value ?? parameter.Value);
            given?.Remove();
        }
        parameters.Remove();
        return values;
    }

    private void FillIn(XElement root, Dictionary<string, string> values)
    {
        foreach (var element in root.DescendantsAndSelf().ToList())
        {
            foreach (var attribute in element.Attributes())
            {
                if (!attribute.Value.Contains('$')) continue;
                attribute.Value = ParameterName().Replace(attribute.Value, match =>
                {
                    if (match.Value == "$$") return "$";
                    if (values.TryGetValue(match.Groups["name"].Value, out string? value)) return value;
                    Fault(attribute, $"there is no parameter {match.Value}");
                    return "";
                });
            }
            if (element.Attribute("when") is not { } when) continue;
            if (when.Value is "" or "false" && element != root) element.Remove();
            else when.Remove();
        }
    }

    private void PutIn(XElement use, XElement inner)
    {
        use.Attribute("template")!.Remove();
        Change(inner, use);
        // Replacing must not copy the tree, for copies forget their places.
        use.AddBeforeSelf(inner);
        use.Remove();
    }

    /// <summary>Lays the attributes and contents of one element over an object.</summary>
    private void Change(XElement target, XElement changes)
    {
        // One way of placing an object takes the place of the other.
        if (changes.Attribute("fill") is not null) Drop(target, "anchor", "size", "at");
        else if (changes.Attribute("anchor") is not null || changes.Attribute("size") is not null) Drop(target, "fill");
        foreach (var attribute in changes.Attributes().ToList())
        {
            target.Attribute(attribute.Name)?.Remove();
            target.Add(SourcePlace.Detach(attribute));
        }
        foreach (var child in changes.Elements().ToList())
        {
            if (child.Name == "change") ChangeChild(target, child);
            else if (char.IsUpper(child.Name.LocalName[0]) && target.Element(child.Name) is { } component) Change(component, child);
            else target.Add(SourcePlace.Detach(child));
        }
    }

    private static void Drop(XElement target, params ReadOnlySpan<string> attributes)
    {
        foreach (string name in attributes) target.Attribute(name)?.Remove();
    }

    private void ChangeChild(XElement target, XElement change)
    {
        string path = (string?)change.Attribute("child") ?? "";
        var found = target;
        foreach (string name in path.Split('/'))
            found = found?.Elements("object").FirstOrDefault(o => (string?)o.Attribute("name") == name);
        if (found is null)
        {
            Fault(change, $"there is no child \"{path}\"");
            return;
        }
        change.Attribute("child")!.Remove();
        if ((string?)change.Attribute("remove") == "true") found.Remove();
        else Change(found, change);
    }

    private void Fault(XObject item, string message)
    {
        var (file, line) = SourcePlace.Of(item);
        output.Fault(file, line, message);
    }

    [GeneratedRegex(@"\$\$|\$(?<name>[A-Za-z][A-Za-z0-9_]*)|\$\{(?<name>[A-Za-z0-9_]+)\}")]
    private static partial Regex ParameterName();
}
