using System.Text;

namespace Quorel.Content;

/// <summary>Makes of each models/PATH.xml a mesh and a template of that path.</summary>
public sealed class ModelKind : IContentKind
{
    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) => sources.Files("models", ".xml")
        .Where(static file => !file.EndsWith(".clip.xml", StringComparison.Ordinal))
        .Select(static file => new ContentItem(file[..^4], [file]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string file = item.Files[0];
        var model = new ModelReader(output, file).Read(sources.Text(file), item.Name[(item.Name.LastIndexOf('/') + 1)..]);
        if (model is null) return;
        if (model.Shapes.Mark > 0)
        {
            using var data = new MemoryStream();
            MeshFile.Write(data, ModelBaker.BakeMesh(model, item.Name));
            output.Add(AssetKind.Mesh, item.Name, data.ToArray());
        }
        output.Add(AssetKind.Template, item.Name, Encoding.UTF8.GetBytes(ModelBaker.BakeTemplate(model, item.Name).ToString()));
    }
}
