using System.Text;

namespace Quorel.Engine;

/// <summary>
/// A folder that the content builder has made: files named by what they hold, and an index that leads from kind and path
/// to them. Paths are keys, never file names, so one may end in a blank and two may differ only in case.
/// </summary>
public sealed class ContentFolder : IAssetSource
{
    private const string IndexName = "index";

    private readonly Dictionary<(AssetKind, string), string> files = [];
    private readonly string folder;

    /// <exception cref="IOException">There is no index in the folder.</exception>
    public ContentFolder(string folder)
    {
        this.folder = folder;
        foreach (string line in File.ReadLines(Path.Combine(folder, IndexName)))
        {
            string[] parts = line.Split('\t');
            if (parts.Length == 3 && Enum.TryParse(parts[0], out AssetKind kind)) files[(kind, parts[2])] = parts[1];
        }
    }

    public IEnumerable<(AssetKind Kind, string Path)> Assets => files.Keys;

    public bool Has(AssetKind kind, string path) => files.ContainsKey((kind, path));

    public byte[] Read(AssetKind kind, string path) => File.ReadAllBytes(FileOf(folder, files[(kind, path)]));

    /// <summary>The file of an asset by the name that the index gives it.</summary>
    public static string FileOf(string folder, string name) => Path.Combine(folder, "files", name[..2], name);

    /// <summary>Puts an index in place in one go, so that a reader sees the old one or the new one.</summary>
    public static void WriteIndex(string folder, IEnumerable<(AssetKind Kind, string Path, string File)> assets)
    {
        var text = new StringBuilder();
        foreach (var (kind, path, file) in assets) text.Append($"{kind}\t{file}\t{path}\n");
        string place = Path.Combine(folder, IndexName), written = text.ToString();
        if (File.Exists(place) && File.ReadAllText(place) == written) return;
        File.WriteAllText(place + ".new", written);
        File.Move(place + ".new", place, overwrite: true);
    }
}
