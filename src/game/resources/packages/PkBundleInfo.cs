namespace Quorel;

/// <summary>A package in the list.</summary>
[SavedRecord]
public sealed class PkBundleInfo
{
    public string name = "";

    /// <summary>32 hexadecimal digits that change with anything in the package.</summary>
    public string hashForSerialize = "";

    /// <summary>Checksum of the deciphered package.</summary>
    public uint crc;

    /// <summary>
    /// The assets in it: the root folder of all packaged assets, the path by which the game asks, an ending for the kind.
    /// </summary>
    public List<string> assetPaths = [];

    /// <summary>Packages that this one needs open.</summary>
    public List<string> dependBundleNames = [];
}
