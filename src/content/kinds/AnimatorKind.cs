using System.Text;

namespace Quorel.Content;

/// <summary>
/// The states of animators: <c>templates/**.anim.xml</c>, a text asset beside the template. Whether its tracks find their
/// objects is checked with the templates that use it.
/// </summary>
public sealed class AnimatorKind : IContentKind
{
    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("templates", ".anim.xml").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string text = sources.Text(item.Name), path = item.Name["templates/".Length..^".xml".Length];
        AnimatorFile.Read(path, text);
        output.Add(AssetKind.Text, path, Encoding.UTF8.GetBytes(text));
    }
}
