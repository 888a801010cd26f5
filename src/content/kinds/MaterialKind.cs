/*
 * Checks each material by reading it, registers the textures it names as needed, and stores its
 * XML under the path without folder and ending: pictures/UI/Glow.material becomes UI/Glow.
 */
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>Materials: <c>pictures/**.material</c>, one element as <see cref="MaterialFile"/> tells.</summary>
public sealed class MaterialKind : IContentKind
{
    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("pictures", ".material").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var element = SourcePlace.Parse(sources.Text(item.Name), item.Name);
        string path = Path.ChangeExtension(item.Name["pictures/".Length..], null);
        // Read is called for its callback and its exceptions; the result is dropped, so null does
        // for a texture.
        MaterialFile.Read(path, element, texture =>
        {
            output.Need(AssetKind.Texture, texture, item.Name, SourcePlace.Of(element).Line);
            return null;
        });
        output.Add(AssetKind.Material, path, Encoding.UTF8.GetBytes(element.ToString(SaveOptions.DisableFormatting)));
    }
}
