namespace Quorel.Content;

/// <summary>An asset in the output folder: its key, and the name and size of the file that holds it.</summary>
internal readonly record struct BuiltAsset(AssetKind Kind, string Path, string File, int Size);

/// <summary>What came out of an item, and from what: enough to tell whether it still holds.</summary>
internal sealed class BuiltItem(string kind, int version, string name)
{
    public string Kind { get; } = kind;

    public int Version { get; } = version;

    public string Name { get; } = name;

    /// <summary>Every file that was read or looked for, with what it held.</summary>
    public List<(string File, string Hash)> Sources { get; } = [];

    public List<BuiltAsset> Assets { get; } = [];

    public List<ContentNeed> Needs { get; } = [];

    public List<string> Faults { get; } = [];

    /// <inheritdoc cref="ContentOutput.Lacks"/>
    public HashSet<string> Lacks { get; } = [];

    /// <param name="files">What the kind names as the item's files now; a new one counts as a change.</param>
    public bool IsCurrent(int version, IReadOnlyList<string> files, SourceTree sources, OutputFolder output) =>
        Version == version
        && files.All(f => Sources.Exists(s => s.File == f))
        && Sources.TrueForAll(s => sources.HashOf(s.File) == s.Hash)
        && Assets.TrueForAll(a => output.Holds(a.File, a.Size));
}
