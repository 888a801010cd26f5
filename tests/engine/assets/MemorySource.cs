/*
 * Keeps assets in a dictionary by kind and path, so that a texture and its sheet can share one
 * path; the Add methods return the source for chaining.
 */
using System.Text;

namespace Quorel.Tests.Engine;

/// <summary>Assets that a test has at hand.</summary>
internal sealed class MemorySource : IAssetSource
{
    private readonly Dictionary<(AssetKind, string), byte[]> assets = [];

    public MemorySource Add(AssetKind kind, string path, params byte[] data)
    {
        // The array is kept as it is, not copied, and replaces an earlier one of the same kind and
        // path.
        assets[(kind, path)] = data;
        return this;
    }

    public MemorySource Add(AssetKind kind, string path, string text) => Add(kind, path, Encoding.UTF8.GetBytes(text));

    /// <summary>A white texture with sprites of one pixel.</summary>
    public MemorySource AddSheet(string path, params string[] sprites)
    {
        var texture = new Texture("", 2, 1, [255, 255, 255, 255, 255, 255, 255, 255]);
        Add(AssetKind.Texture, path, PictureFile.Write(texture));
        return Add(AssetKind.Sheet, path, PictureFile.Write(
            [.. sprites.Select((name, i) => new Sprite { Name = name, Texture = texture, X = i, Width = 1, Height = 1 })]));
    }

    public bool Has(AssetKind kind, string path) => assets.ContainsKey((kind, path));

    /// <summary>
    /// Throws KeyNotFoundException for what was not added, so Has comes first.
    /// </summary>
    public byte[] Read(AssetKind kind, string path) => assets[(kind, path)];
}
