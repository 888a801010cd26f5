using System.Text;

namespace Quorel.Tests;

/// <summary>Text assets by path, without content on the disk.</summary>
internal sealed class Texts : Dictionary<string, string>, IAssetSource
{
    public bool Has(AssetKind kind, string path) => kind == AssetKind.Text && ContainsKey(path);

    public byte[] Read(AssetKind kind, string path) => Encoding.UTF8.GetBytes(this[path]);
}
