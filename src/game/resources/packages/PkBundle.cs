/*
 * Checks the deciphered bytes against their checksum, then indexes the ZIP's entries once, so that
 * Has is a mere lookup and Read unpacks one asset afresh on each call.
 */
using System.IO.Compression;

namespace Quorel;

/// <summary>An open package: a ZIP in memory that names its assets by kind and path.</summary>
internal sealed class PkBundle : IDisposable
{
    private readonly Dictionary<(AssetKind, string), ZipArchiveEntry> entries = [];
    private readonly ZipArchive zip;

    private PkBundle(ZipArchive zip)
    {
        this.zip = zip;
        foreach (var entry in zip.Entries)
        {
            // Only the first slash splits: "K/a/b" gives kind K and path "a/b". Entries whose
            // front part doesn't parse as a kind are left out.
            int slash = entry.FullName.IndexOf('/');
            if (slash > 0 && Enum.TryParse(entry.FullName.AsSpan(0, slash), out AssetKind kind))
                entries[(kind, entry.FullName[(slash + 1)..])] = entry;
        }
    }

    /// <summary>Opens a package; none if the data aren't what the list says.</summary>
    public static PkBundle? Open(byte[] data, uint crc)
    {
        // The sum covers the whole array, including zeros that deciphering left at its end.
        if (Crc32.Of(data) != crc) return null;
        try
        {
            return new PkBundle(new ZipArchive(new MemoryStream(data, writable: false)));
        }
        catch (InvalidDataException fault)
        {
            PkDebug.LogException(fault);
            return null;
        }
    }

    public bool Has(AssetKind kind, string path) => entries.ContainsKey((kind, path));

    public byte[] Read(AssetKind kind, string path)
    {
        // Throws KeyNotFoundException for an asset that isn't here, so ask Has first.
        var entry = entries[(kind, path)];
        byte[] data = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(data);
        return data;
    }

    public void Dispose() => zip.Dispose();
}
