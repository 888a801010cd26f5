namespace Quorel.Content;

/// <summary>Files that the game reads as they are: all below <c>files/</c>, asked for by their path without ending.</summary>
public sealed class TextKind : IContentKind
{
    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("files", "").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output) =>
        output.Add(AssetKind.Text, Path.ChangeExtension(item.Name["files/".Length..], null), sources.Bytes(item.Name));
}
