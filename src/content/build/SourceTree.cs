using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Quorel.Content;

/// <summary>
/// The folder of sources, by paths from its top with "/". It may lean on others, whose files can be read, but are built
/// elsewhere. What a kind reads during the build of an item is noted, so that the item is built again when it changes.
/// </summary>
public sealed class SourceTree
{
    private readonly Dictionary<string, string> places = new(StringComparer.Ordinal);
    private readonly ConcurrentDictionary<string, string> hashes = new(StringComparer.Ordinal);
    private readonly string[] ownFiles;
    private readonly HashSet<string>? seen;

    /// <param name="root">The folder whose contents are built.</param>
    /// <param name="others">Folders in which a file is looked for when the first has none of its name.</param>
    public SourceTree(string root, params IEnumerable<string> others)
    {
        Root = root;
        if (!Directory.Exists(root)) throw new DirectoryNotFoundException($"There is no folder {root}.");
        AddFiles(root);
        ownFiles = [.. places.Keys.Order(StringComparer.Ordinal)];
        foreach (string other in others) AddFiles(other);
    }

    private SourceTree(SourceTree whole, HashSet<string> seen)
    {
        Root = whole.Root;
        places = whole.places;
        hashes = whole.hashes;
        ownFiles = whole.ownFiles;
        this.seen = seen;
    }

    public string Root { get; }

    /// <summary>Files to build below a folder with an ending like ".sfx", sorted by name.</summary>
    public IEnumerable<string> Files(string folder, string ending)
    {
        Note($"{folder}/*{ending}");
        return List(folder, ending);
    }

    public bool Exists(string file)
    {
        Note(file);
        return places.ContainsKey(file);
    }

    public byte[] Bytes(string file) => File.ReadAllBytes(PlaceOf(file));

    public string Text(string file) => File.ReadAllText(PlaceOf(file));

    /// <summary>Files and folders beside others of the same name in another case, where many systems can keep only one.</summary>
    internal IEnumerable<(string Path, string Other)> FindTwins()
    {
        var paths = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in ownFiles)
        {
            for (int end = file.IndexOf('/'); ; end = file.IndexOf('/', end + 1))
            {
                string path = end < 0 ? file : file[..end];
                if (!paths.TryAdd(path, path) && paths[path] != path)
                {
                    yield return (path, paths[path]);
                    break;
                }
                if (end < 0) break;
            }
        }
    }

    /// <summary>The same files, noting what is asked for.</summary>
    internal SourceTree Watched(HashSet<string> seen) => new(this, seen);

    /// <summary>Says in short what a file, or the list "folder/*ending", holds now.</summary>
    internal string HashOf(string file) => hashes.GetOrAdd(file, name =>
    {
        if (places.TryGetValue(name, out string? place)) return Hash(File.ReadAllBytes(place));
        int star = name.IndexOf("/*", StringComparison.Ordinal);
        return star < 0 ? "-" : Hash(Encoding.UTF8.GetBytes(string.Join('\n', List(name[..star], name[(star + 2)..]))));
    });

    internal static string Hash(byte[] data) => Convert.ToHexStringLower(SHA256.HashData(data).AsSpan(0, 16));

    private IEnumerable<string> List(string folder, string ending) =>
        ownFiles.Where(f => f.StartsWith(folder + "/", StringComparison.Ordinal) && f.EndsWith(ending, StringComparison.Ordinal));

    /// <summary>Some kinds build the pieces of an item side by side.</summary>
    private void Note(string asked)
    {
        if (seen is null) return;
        lock (seen) seen.Add(asked);
    }

    private string PlaceOf(string file)
    {
        Note(file);
        return places.TryGetValue(file, out string? place) ? place : throw new FileNotFoundException($"There is no file {file}.");
    }

    private void AddFiles(string root)
    {
        foreach (string place in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
            places.TryAdd(Path.GetRelativePath(root, place).Replace('\\', '/'), place);
    }
}
