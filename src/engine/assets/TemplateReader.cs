using System.Xml;
using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>
/// Makes a tree of objects outside the scene from a template. Lower-case elements are objects, whose attributes
/// <see cref="TemplatePlacement"/> tells; upper-case ones are their components by class name, whose attributes are the settings
/// that <see cref="AuthoredMember"/> lists, in any case. An empty attribute leaves the setting as the component has it.
/// <code>
/// &lt;object name="Row" size="376 64"&gt;
///   &lt;Image sprite="common/row"/&gt;
///   &lt;Button target="Frame/Light"/&gt;                  a reference: path from the component's own object, "../" for its parent
///   &lt;use template="models/fish" name="Fish"/&gt;       a copy of another template
///   &lt;object name="Frame"&gt;…
/// </code>
/// </summary>
public sealed class TemplateReader(ITemplateGround ground)
{
    /// <summary>Before the path of a template where a setting could also lead to an object of this one.</summary>
    private const string TemplatePrefix = "template:";

    private readonly List<(Component Component, AuthoredMember Member, XAttribute Place)> references = [];
    private readonly HashSet<SceneObject> unknownInside = [];
    private SceneObject root = null!;

    /// <exception cref="XmlException">The data is no XML.</exception>
    public static SceneObject Read(byte[] data, ITemplateGround ground) =>
        new TemplateReader(ground).Read(XElement.Load(new MemoryStream(data)));

    public SceneObject Read(XElement element)
    {
        root = ReadObject(element, null);
        // References may lead to what comes later in the file.
        foreach (var (component, member, place) in references) Set(component, member, place);
        return root;
    }

    /// <summary>
    /// Walks from an object along a path like "Panel/Text", "../Sibling" or "/From/The/Root". None when it leads nowhere.
    /// </summary>
    /// <param name="isUnknown">Whether the path goes into a template that the ground didn't have.</param>
    public SceneObject? Walk(SceneObject from, string path, out bool isUnknown)
    {
        var at = path.StartsWith('/') ? root : from;
        isUnknown = false;
        foreach (string step in path.Split('/'))
        {
            isUnknown = unknownInside.Contains(at);
            var next = step switch { "" or "." => at, ".." => at.Parent, _ => at.Find(step) };
            if (next is null) return null;
            at = next;
        }
        isUnknown = unknownInside.Contains(at);
        return at;
    }

    private SceneObject ReadObject(XElement element, SceneObject? parent)
    {
        bool isNew = element.Name.LocalName == "object";
        var item = isNew ? new SceneObject("") : CopyTemplate(element);
        parent?.AddChild(item);
        if (parent is not null && item.Layer == Layers.Default) item.SetLayerOfAll(parent.Layer);
        Try(element, () => TemplatePlacement.Place(item, element, isNew));
        foreach (var attribute in element.Attributes())
        {
            if (!isNew && attribute.Name == "template") continue;
            Try(attribute, () =>
            {
                if (!TemplatePlacement.Apply(item, attribute.Name.LocalName, attribute.Value))
                    ground.Fault(attribute, $"an object has no attribute \"{attribute.Name}\"");
            });
        }
        foreach (var child in element.Elements())
        {
            string name = child.Name.LocalName;
            if (name is "object" or "use") ReadObject(child, item);
            else if (char.IsUpper(name[0])) ReadComponent(child, item);
            else ground.Fault(child, $"unknown element \"{name}\"");
        }
        return item;
    }

    private SceneObject CopyTemplate(XElement element)
    {
        string path = (string?)element.Attribute("template") ?? "";
        if (ground.Asset(typeof(SceneObject), path, element) is SceneObject template) return SceneObjectCopier.Copy(template);
        var missing = new SceneObject(path);
        unknownInside.Add(missing);
        return missing;
    }

    private void ReadComponent(XElement element, SceneObject item)
    {
        string name = element.Name.LocalName;
        if (ComponentType.Find(name) is not { } type)
        {
            ground.Fault(element, $"there is no component \"{name}\"");
            return;
        }
        var component = item.Add(type.Make());
        foreach (var attribute in element.Attributes())
        {
            string key = attribute.Name.LocalName;
            if (type.Members.TryGetValue(key, out var member))
            {
                if (attribute.Value.Length == 0) continue;
                if (IsReference(AuthoredValue.ItemOf(member.Type) ?? member.Type)) references.Add((component, member, attribute));
                else Set(component, member, attribute);
            }
            else if (key == "enabled")
            {
                Try(attribute, () => component.Enabled = (bool)AuthoredValue.Parse(typeof(bool), attribute.Value));
            }
            else
            {
                ground.Fault(attribute, $"{name} has no setting \"{key}\"");
            }
        }
    }

    private void Set(Component component, AuthoredMember member, XAttribute place) => Try(place, () =>
    {
        object? value = AuthoredValue.ItemOf(member.Type) is { } item
            ? AuthoredValue.ParseItems(member.Type, place.Value, text => ValueOf(item, text, component, place))
            : ValueOf(member.Type, place.Value, component, place);
        member.Set(component, value);
    });

    private object? ValueOf(Type type, string text, Component component, XAttribute place)
    {
        bool isReference = IsReference(type), isAsset = AssetFormats.KindOf(type) is not null;
        // An item of a list may be left free.
        if (text.Length == 0 && (isReference || isAsset)) return null;
        if (isReference && text.StartsWith(TemplatePrefix, StringComparison.Ordinal)) text = text[TemplatePrefix.Length..];
        else if (isReference) return Follow(type, text, component.Object, place);
        return isAsset ? ground.Asset(type, text, place) : AuthoredValue.Parse(type, text);
    }

    private static bool IsReference(Type type) => type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component));

    /// <summary>The object or component to which a path leads from an object.</summary>
    private object? Follow(Type type, string path, SceneObject from, XAttribute place)
    {
        var found = Walk(from, path, out bool isUnknown);
        if (type == typeof(SceneObject) && found is not null) return found;
        if (found?.Components.FirstOrDefault(type.IsInstanceOfType) is { } component) return component;
        string message = found is null ? $"\"{path}\" leads nowhere from {from.Path}" : $"{found.Path} has no {type.Name}";
        if (!isUnknown) ground.Fault(place, message);
        return null;
    }

    /// <summary>Does one thing that a value may spoil; the rest of the template goes on without it.</summary>
    private void Try(XObject place, Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            string what = place is XAttribute attribute ? $"{attribute.Parent!.Name}, {attribute.Name}: " : "";
            ground.Fault(place, what + (fault.InnerException ?? fault).Message);
        }
    }
}
