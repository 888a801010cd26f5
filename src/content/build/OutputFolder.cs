using System.Collections.Concurrent;

namespace Quorel.Content;

/// <summary>
/// The folder that the game reads. Files are named by what they hold and appear whole or not at all, so that nothing a
/// broken-off build leaves behind can be taken for an asset. One build at a time works in it.
/// </summary>
internal sealed class OutputFolder : IDisposable
{
    private readonly string folder;
    private readonly FileStream guard;
    private readonly ConcurrentDictionary<string, long> sizes = new(StringComparer.Ordinal);

    public OutputFolder(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        guard = Lock(Path.Combine(folder, "lock"));
        foreach (var file in new DirectoryInfo(Path.Combine(folder, "files")) is { Exists: true } files
            ? files.EnumerateFiles("*", SearchOption.AllDirectories) : []) sizes[file.Name] = file.Length;
    }

    public string MemoryFile => MemoryFileOf(folder);

    public static string MemoryFileOf(string folder) => Path.Combine(folder, "memory");

    public bool Holds(string file, int size) => sizes.TryGetValue(file, out long found) && found == size;

    /// <summary>Stores an asset's bytes and gives the name of their file.</summary>
    public string Add(byte[] data)
    {
        string name = SourceTree.Hash(data);
        if (Holds(name, data.Length)) return name;
        Replace(ContentFolder.FileOf(folder, name), data);
        sizes[name] = data.Length;
        return name;
    }

    public void WriteMemory(byte[] data) => Replace(MemoryFile, data);

    public void WriteIndex(IEnumerable<BuiltAsset> assets) =>
        ContentFolder.WriteIndex(folder, assets.Select(a => (a.Kind, a.Path, a.File)));

    /// <summary>Removes all files but some.</summary>
    public void Clean(HashSet<string> kept)
    {
        foreach (string name in sizes.Keys)
        {
            if (!kept.Contains(name)) File.Delete(ContentFolder.FileOf(folder, name));
        }
    }

    public void Dispose() => guard.Dispose();

    private static void Replace(string place, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        string aside = $"{place}.{Environment.CurrentManagedThreadId}.new";
        File.WriteAllBytes(aside, data);
        File.Move(aside, place, overwrite: true);
    }

    private static FileStream Lock(string file)
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < 600)
            {
                Thread.Sleep(200);
            }
        }
    }
}
