/*
 * Builds each model source into a mesh, its own materials and a template. List pairs a model with
 * the clips of its folder, and Build relies on the order of that list: the model first, then
 * clips. Build reads the source, bakes the mesh before the template, and notes each asset referred
 * to as a need. Mesh and template share the source's path without its ending, and materials lie
 * below it.
 */
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Makes of each <c>models/PATH.xml</c> a mesh and a template of that path. What is alive can play all clips of its folder,
/// beginning with "idle".
/// </summary>
public sealed class ModelKind : IContentKind
{
    private const string ClipEnding = ".clip.xml";

    /// <summary>Changes with this assembly: most of what a model looks like stands in code.</summary>
    public int Version { get; } = BitConverter.ToInt32(typeof(ModelKind).Module.ModuleVersionId.ToByteArray());

    public IEnumerable<ContentItem> List(SourceTree sources)
    {
        // Clips end in ".xml" too, so they are parted from the models here.
        var files = sources.Files("models", ".xml").ToLookup(static f => f.EndsWith(ClipEnding, StringComparison.Ordinal));
        var clips = files[true].ToLookup(FolderOf);
        // A lookup gives an empty sequence for an unknown key, so a folder without clips yields
        // the model alone. Clips in subfolders don't count.
        return files[false].Select(f => new ContentItem(f, [f, .. clips[FolderOf(f)]]));
    }

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        // For "models/cat/tom.xml" the path is "models/cat/tom" and the root node is called "tom".
        string path = item.Name[..^".xml".Length];
        var model = new ModelReader(output, item.Name).Read(sources.Text(item.Name), path[(path.LastIndexOf('/') + 1)..]);
        if (model is null) return;
        // The player must be in place before BakeTemplate writes the root's components.
        if (model.IsAlive) model.Root.Components.Add(MakePlayer(item));
        if (model.Shapes.Mark > 0)
        {
            using var data = new MemoryStream();
            var mesh = ModelBaker.BakeMesh(model, path);
            MeshFile.Write(data, mesh);
            output.Add(AssetKind.Mesh, path, data.ToArray());
            // Parts carry baked names, so a material of the model's own is needed under the very
            // name given to it below. An empty name needs nothing.
            foreach (var part in mesh.Parts.Where(static p => p.Material != ""))
                output.Need(AssetKind.Material, part.Material, item.Name, 1);
        }
        foreach (var (name, picture) in model.Materials)
        {
            var material = new XElement("material");
            // Without a picture the material is still put out, as an empty element, so that parts
            // naming it find it.
            if (picture != "")
            {
                material.Add(new XAttribute("_MainTex", picture));
                output.Need(AssetKind.Texture, picture, item.Name, 1);
            }
            output.Add(AssetKind.Material, $"{path}/{name}", Encoding.UTF8.GetBytes(material.ToString()));
        }
        var template = ModelBaker.BakeTemplate(model, path);
        // Read only for the checks: needs and faults go to the output through the ground, and the
        // result is dropped.
        new TemplateReader(new CheckingGround(output, item.Name)).Read(template);
        output.Add(AssetKind.Template, path, Encoding.UTF8.GetBytes(template.ToString(SaveOptions.DisableFormatting)));
    }

    private static XElement MakePlayer(ContentItem item)
    {
        // Skips the model itself and cuts the ending: "models/cat/idle.clip.xml" becomes
        // "models/cat/idle".
        var clips = item.Files.Skip(1).Select(static f => f[..^ClipEnding.Length]).ToList();
        var player = new XElement(nameof(ClipPlayer), new XAttribute(nameof(ClipPlayer.Clips), string.Join('|', clips)));
        // The slash demands the whole name, so "side-idle" doesn't match. Without an idle clip the
        // player gets neither a default nor a start by itself.
        if (clips.Find(static c => c.EndsWith("/idle", StringComparison.Ordinal)) is { } idle)
        {
            player.Add(new XAttribute(nameof(ClipPlayer.DefaultClip), idle),
                new XAttribute(nameof(ClipPlayer.StartsByItself), true));
        }
        return player;
    }

    private static string FolderOf(string file) => file[..file.LastIndexOf('/')];

    /// <summary>Notes what the components in a model need, and what they have wrong.</summary>
    private sealed class CheckingGround(ContentOutput output, string file) : ITemplateGround
    {
        public object? Asset(Type type, string path, XObject place)
        {
            output.Need(AssetFormats.KindOf(type)!.Value, path, file, SourcePlace.Of(place).Line);
            // Nothing is loaded while building; noting the need is all that is wanted.
            return null;
        }

        public void Fault(XObject place, string message) => output.Fault(file, SourcePlace.Of(place).Line, message);
    }
}
