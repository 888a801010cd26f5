using System.Text;

namespace Quorel.Content;

/// <summary>Movements of models: each <c>models/PATH.clip.xml</c> becomes a clip that the game asks for as models/PATH.</summary>
public sealed class ClipKind : IContentKind
{
    private const string Ending = ".clip.xml";

    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("models", Ending).Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string text = sources.Text(item.Name), path = item.Name[..^Ending.Length];
        MotionClip.Read(path, text);
        output.Add(AssetKind.Clip, path, Encoding.UTF8.GetBytes(text));
    }
}
