using System.IO.Compression;

namespace Quorel.Content;

/// <summary>Packs assets into a ZIP in which "Kind/path" names each, as they are given out one package at a time.</summary>
public static class ArchivePacker
{
    /// <param name="name">The name that the archive will carry.</param>
    public static byte[] Pack(string name, IAssetSource content, IEnumerable<(AssetKind Kind, string Path)> assets)
    {
        var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true) { Comment = name })
        {
            foreach (var (kind, path) in assets.OrderBy(static a => a.Kind).ThenBy(static a => a.Path, StringComparer.Ordinal))
            {
                var entry = zip.CreateEntry($"{kind}/{path}", CompressionLevel.Fastest);
                // The same assets give the same bytes, and so the same checksum.
                entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var target = entry.Open();
                target.Write(content.Read(kind, path));
            }
        }
        return stream.ToArray();
    }
}
