/*
 * Checks at build time that every window or entry template has the children and components its
 * controller class binds to. A static lookup, filled by reflection over the assembly of UIManager,
 * maps template paths to controller types. List turns those paths whose template exists into
 * items. Build expands and reads an item's template, then looks up each need that ChildBinder
 * reports and writes a fault for those unmet. The version is a hash over the same needs, so it
 * changes when the controllers ask for something else.
 */
using System.Reflection;
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Makes nothing, but looks whether the templates of windows and entries have all children that their controllers take hold of.
/// </summary>
public sealed class WindowKind : IContentKind
{
    /// <summary>
    /// FindVersion reads this lookup, which is ready by then because static fields are set before
    /// the first instance is made.
    /// </summary>
    private static readonly ILookup<string, Type> controllers = FindControllers();

    public int Version { get; } = FindVersion();

    /// <summary>
    /// A controller whose template file is absent yields no item, so Build isn't run for it.
    /// Several controllers of one template share a single item, as the lookup has one group for
    /// each path.
    /// </summary>
    public IEnumerable<ContentItem> List(SourceTree sources) => controllers
        .Select(static c => $"templates/{c.Key}.xml")
        .Where(sources.Files("templates", ".xml").ToHashSet().Contains)
        .Select(static file => new ContentItem("windows/" + file, [file]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string file = item.Files[0];
        // The faults of the template itself are told where it is built.
        var template = new TemplateReader(new QuietGround()).Read(new TemplateExpander(sources, new ContentOutput()).Expand(file));
        // "templates/shop/row.xml" gives the key "shop/row", the form in which the attributes name
        // the template.
        foreach (var controller in controllers[file["templates/".Length..^".xml".Length]])
        {
            foreach (var (path, type) in ChildBinder.NeedsOf(controller))
            {
                var child = ChildBinder.Find(template, path);
                // For these types it is enough that the child exists; others must be found among
                // its components, where a derived type counts too.
                bool comesByItself = type == typeof(SceneObject) || type.Assembly == typeof(ChildBinder).Assembly;
                if (child is not null && (comesByItself || child.Components.Any(type.IsInstanceOfType))) continue;
                output.Fault(file, 1, $"{controller.Name} needs {(child is null ? "a child" : type.Name + " on")} \"{path}\"");
            }
        }
    }

    /// <summary>The controllers by the paths of their templates.</summary>
    private static ILookup<string, Type> FindControllers()
    {
        var types = typeof(UIManager).Assembly.GetTypes();
        var windows = types.Select(static t => (t.GetCustomAttribute<WindowAttribute>()?.Template, Controller: ControllerOf(t)))
            .Where(static w => !string.IsNullOrEmpty(w.Template) && w.Controller is not null);
        var others = types.SelectMany(static t => t.GetCustomAttributes<TemplateAttribute>(), static (t, a) => (a.Path, Controller: t));
        return windows.Select(static w => (Path: w.Template!, Controller: w.Controller!)).Concat(others)
            .ToLookup(static w => w.Path, static w => w.Controller);
    }

    private static Type? ControllerOf(Type manager)
    {
        // Climbs the base types, since a manager may derive from UIWindowManager<> through classes
        // in between; the type argument is the controller. Types that never reach it give null and
        // are dropped by FindControllers.
        for (var type = manager; type is not null; type = type.BaseType)
        {
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(UIWindowManager<>)) return type.GetGenericArguments()[0];
        }
        return null;
    }

    private static int FindVersion()
    {
        var needs = new StringBuilder();
        // Sorted by ordinal so that neither the order of reflection nor the culture moves a
        // template's place in the hash.
        foreach (var template in controllers.OrderBy(static c => c.Key, StringComparer.Ordinal))
        {
            needs.Append(template.Key);
            foreach (var (path, type) in template.SelectMany(ChildBinder.NeedsOf)) needs.Append(path).Append(type);
        }
        // Seven hexadecimal digits are 28 bits, at most 268435455, so the number fits an int and
        // is never negative.
        return Convert.ToInt32(SourceTree.Hash(Encoding.UTF8.GetBytes(needs.ToString()))[..7], 16);
    }

    private sealed class QuietGround : ITemplateGround
    {
        /// <summary>
        /// No asset is loaded here: the check needs only the objects and their components.
        /// </summary>
        public object? Asset(Type type, string path, XObject place) => null;

        public void Fault(XObject place, string message) { }
    }
}
