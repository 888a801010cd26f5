namespace Quorel.Content;

/// <summary>
/// One kind of content: it knows which sources it takes and what it makes of them. The builder asks for an item's assets
/// only when one of the item's files or the kind's <see cref="Version"/> has changed.
/// </summary>
public interface IContentKind
{
    /// <summary>To be raised when the same sources would give other assets than before.</summary>
    int Version { get; }

    /// <summary>What there is to build, each item with every file on which its result hangs.</summary>
    IEnumerable<ContentItem> List(SourceTree sources);

    /// <summary>Makes an item's assets. Faults in the sources are told to the output; the builder goes on.</summary>
    void Build(ContentItem item, SourceTree sources, ContentOutput output);
}

/// <summary>Something to build from one or more files, named by paths from the content folder with "/".</summary>
public sealed record ContentItem(string Name, IReadOnlyList<string> Files);

/// <summary>The folder of sources.</summary>
public sealed class SourceTree(string root)
{
    public string Root { get; } = root;

    /// <summary>Files below a folder with an ending like ".sfx", sorted by name; paths count from the content folder.</summary>
    public IEnumerable<string> Files(string folder, string ending)
    {
        string top = Path.Combine(Root, folder);
        if (!Directory.Exists(top)) return [];
        return Directory.EnumerateFiles(top, "*" + ending, SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(Root, f).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    public byte[] Bytes(string file) => File.ReadAllBytes(Path.Combine(Root, file));

    public string Text(string file) => File.ReadAllText(Path.Combine(Root, file));
}

/// <summary>What the game's asset store tells apart.</summary>
public enum AssetKind { Template, Text, Texture, Sheet, Material, Mesh, Sound, Clip }

/// <summary>Takes the assets that a kind makes, and the faults that it finds.</summary>
public sealed class ContentOutput
{
    public List<(AssetKind Kind, string Path, byte[] Data)> Assets { get; } = [];

    public List<string> Faults { get; } = [];

    /// <param name="path">The name by which the game asks, without an ending.</param>
    public void Add(AssetKind kind, string path, byte[] data) => Assets.Add((kind, path, data));

    public void Fault(string file, int line, string message) => Faults.Add($"{file}:{line}: {message}");
}
