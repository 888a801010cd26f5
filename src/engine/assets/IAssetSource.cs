namespace Quorel.Engine;

/// <summary>Where the bytes of assets lie: a built content folder or a package.</summary>
public interface IAssetSource
{
    bool Has(AssetKind kind, string path);

    /// <summary>The bytes of an asset that <see cref="Has"/> has confirmed.</summary>
    byte[] Read(AssetKind kind, string path);
}
