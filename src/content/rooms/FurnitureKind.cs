using System.Text;
using System.Xml.Linq;
using Gimmick = Quorel.CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// Furniture, <c>furniture/**.xml</c>: each piece is built as a small model (<see cref="FurnitureModel"/>), and what the rooms'
/// camera sees of it becomes cut-out pictures: a texture for each of its colours, all laid out alike, and a template with the
/// ways in which it can stand, lie or hang.
/// </summary>
public sealed class FurnitureKind : IContentKind
{
    /// <summary>Changes with this assembly, as models do.</summary>
    public int Version { get; } = new ModelKind().Version;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("furniture", ".xml").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string path = Path.ChangeExtension(item.Name, null);
        if (FurnitureRow.ReadAll(sources).Find(r => r.Path == path) is not { } row)
        {
            output.Fault(item.Name, 1, $"no layout object has the template \"{path}\"");
            return;
        }
        FurnitureSheet? first = null;
        for (int look = 0; look < row.Looks.Count; look++)
        {
            if (FurnitureModel.Read(item.Name, look, sources, output) is not { } model) return;
            if (look == 0 && FindFault(row, model) is { } fault) output.Fault(item.Name, 1, fault);
            var sheet = new FurnitureSheet(row, model);
            output.Add(AssetKind.Texture, row.Looks[look].Texture, sheet.PaintTexture());
            first ??= sheet;
        }
        if (first is null) return;
        foreach (var mesh in first.MakeMeshes())
        {
            using var data = new MemoryStream();
            MeshFile.Write(data, mesh);
            output.Add(AssetKind.Mesh, mesh.Name, data.ToArray());
        }
        var material = new XElement("material", new XAttribute("shader", "CutOut"), new XAttribute("_MainTex", path));
        output.Add(AssetKind.Material, path, Bytes(material));
        output.Add(AssetKind.Template, path, Bytes(first.MakeTemplate()));
        if (first.MakeClip() is { } clip) output.Add(AssetKind.Clip, row.ClipPath, Bytes(clip));
    }

    /// <summary>What the table says that it does, and it can't do; or the other way round.</summary>
    private static string? FindFault(FurnitureRow row, FurnitureModel model)
    {
        bool changes = row.Gimmicks.Any(static g => g is Gimmick.PATTERN or Gimmick.PATTERN_PLAY or Gimmick.PATTERN_PLAY_LOOP);
        bool moves = row.Gimmicks.Any(static g => g is Gimmick.ANIM or Gimmick.ANIM_LOOP);
        if (changes != model.Patterns > 1)
            return changes ? "it is to change when tapped, and has no patterns" : "nothing ever changes its patterns";
        if (moves != model.FrameSeconds > 0)
            return moves ? "it is to move, and has no frames with a time" : "nothing ever plays its frames";
        return row.Gimmicks.Contains(Gimmick.TRAIN) != model.IsVehicle ? "trains have headings, and only they" : null;
    }

    private static byte[] Bytes(XElement element) => Encoding.UTF8.GetBytes(element.ToString(SaveOptions.DisableFormatting));
}
