/*
 * Turns a room file into a mesh, its materials, a template and a picture for choosing it. Build
 * reads the model, takes the Room element out of it and lets a RoomShell filled from its
 * attributes add to the same model; only then are mesh and template baked and the picture taken,
 * so all of them show the finished shell. Faults in the settings are reported before anything is
 * added to the output, so such a room leaves no half set of assets.
 */
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Rooms, <c>rooms/NAME.xml</c>: a model whose element <c>&lt;Room cells="10"/&gt;</c> stands for the <see cref="RoomShell"/>, with
/// its settings; what else is in the file belongs to the building. Each becomes a model of the name models/rooms/NAME, and a
/// picture, rooms/NAME, from which the player chooses.
/// </summary>
public sealed class RoomKind : IContentKind
{
    /// <summary>Furniture has higher numbers, and so have its shadows and the rugs, however far away they are.</summary>
    private const int SortingOrder = -5000;

    private const float PictureWidth = 340, PictureHeight = 260, PixelsPerUnit = 2;

    /// <summary>Changes with this assembly, as models do.</summary>
    public int Version { get; } = new ModelKind().Version;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("rooms", ".xml").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        // For rooms/attic.xml the name is rooms/attic, under which the picture goes, and the path
        // models/rooms/attic, which mesh and template share and material names begin with.
        string name = Path.ChangeExtension(item.Name, null), path = "models/" + name;
        if (new ModelReader(output, item.Name).Read(sources.Text(item.Name), name["rooms/".Length..]) is not { } model) return;
        if (model.Root.Components.Find(static c => c.Name == "Room") is not { } settings)
        {
            output.Fault(item.Name, 1, "a room has an element <Room>");
            return;
        }
        model.Root.Components.Remove(settings);
        try
        {
            var attributes = new ModelAttributes(settings);
            var shell = attributes.Fill(new RoomShell());
            // Must come after Fill, which asks for the attributes that the shell knows; a
            // ModelFault from here is reported at the line of the Room element.
            attributes.CheckAllAsked();
            shell.Build(model);
        }
        catch (ModelFault fault)
        {
            output.Fault(item.Name, SourcePlace.Of(settings).Line, fault.Message);
            return;
        }

        using var data = new MemoryStream();
        MeshFile.Write(data, ModelBaker.BakeMesh(model, path));
        output.Add(AssetKind.Mesh, path, data.ToArray());
        foreach (var (material, picture) in model.Materials)
        {
            output.Need(AssetKind.Texture, picture, item.Name, 1);
            output.Add(AssetKind.Material, $"{path}/{material}",
                Bytes(new XElement("material", new XAttribute("_MainTex", picture))));
        }
        var template = ModelBaker.BakeTemplate(model, path);
        // Done on the baked template, whose root must have a MeshRenderer, or this throws.
        template.Element(nameof(MeshRenderer))!.SetAttributeValue(nameof(MeshRenderer.SortingOrder), SortingOrder);
        output.Add(AssetKind.Template, path, Bytes(template));
        output.Add(AssetKind.Texture, name, TakePicture(model, sources));
    }

    /// <summary>
    /// Places and colours every corner first, since the scale depends on the box round all of them
    /// and the film on both.
    /// </summary>
    private static byte[] TakePicture(Model model, SourceTree sources)
    {
        var corners = model.Shapes.Corners;
        var seen = new SceneryFilm.Point[corners.Length];
        var box = ViewBox.None;
        for (int i = 0; i < seen.Length; i++)
        {
            ref var corner = ref corners[i];
            var colour = RoomLight.Paint(corner.Colour, corner.Normal, corner.Gloss, corner.Glow);
            seen[i] = new(RoomView.See(corner.Position), colour, corner.UV);
            box = box.Join(seen[i].Place);
        }
        // The tighter side decides: a box of 8 by 5 gives min(42.5, 52) * 2 = 85 pixels a unit, so
        // 680 by 425 before the margin of two pixels.
        float density = MathF.Min(PictureWidth / box.Size.X, PictureHeight / box.Size.Y) * PixelsPerUnit;
        var film = new SceneryFilm(box.Framed(2 / density, density), density);
        foreach (var (material, triangles) in model.Shapes.Triangles)
        {
            // A material without a picture is exposed with no paper.
            using var paper = model.Materials.TryGetValue(material, out string? picture)
                ? new SvgDrawing($"pictures/{picture}.svg", sources).Paint(1) : null;
            for (int i = 0; i < triangles.Count; i += 3)
                film.Expose(seen[triangles[i]], seen[triangles[i + 1]], seen[triangles[i + 2]], 0, paper: paper);
        }
        using var taken = film.Develop(0);
        return PictureFile.Write(new Texture("", taken.Width, taken.Height, taken.Bytes) { Shrinks = true });
    }

    private static byte[] Bytes(XElement element) => Encoding.UTF8.GetBytes(element.ToString(SaveOptions.DisableFormatting));
}
