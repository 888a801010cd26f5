using System.IO.Compression;

namespace Quorel.Engine;

/// <summary>
/// A ZIP of assets, opened from memory. What was taken from it lives on after it is closed, and it may be open twice.
/// The content builder packs it, with the archive's own name as its comment.
/// </summary>
public sealed class Archive : IDisposable
{
    private readonly AssetStore store = new(Assets.Store);
    private readonly ZipArchive zip;
    private readonly Source source;

    private Archive(ZipArchive zip)
    {
        this.zip = zip;
        source = new Source(zip);
        store.Mount(source);
    }

    /// <summary>The name that the archive carries, whatever the file was called.</summary>
    public string Name => zip.Comment;

    /// <summary>Opens an archive if its bytes have the expected checksum; none otherwise.</summary>
    public static Archive? Open(byte[] bytes, uint crc)
    {
        if (Crc32.Of(bytes) != crc) return null;
        try
        {
            return new Archive(new ZipArchive(new MemoryStream(bytes, writable: false)));
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"An archive can't be opened: {fault.Message}");
            return null;
        }
    }

    /// <summary>An asset of this archive by its exact path and kind. What it refers to may lie outside.</summary>
    public T? Load<T>(string path) where T : class =>
        AssetFormats.KindOf(typeof(T)) is { } kind && source.Has(kind, path) ? (T?)store.Find(kind, path) : null;

    /// <summary>Name of the entry that holds an asset.</summary>
    public static string EntryOf(AssetKind kind, string path) => $"{kind}/{path}";

    public void Dispose()
    {
        store.Close();
        zip.Dispose();
    }

    private sealed class Source(ZipArchive zip) : IAssetSource
    {
        public bool Has(AssetKind kind, string path) => zip.GetEntry(EntryOf(kind, path)) is not null;

        public byte[] Read(AssetKind kind, string path)
        {
            var entry = zip.GetEntry(EntryOf(kind, path))!;
            byte[] data = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(data);
            return data;
        }
    }
}
