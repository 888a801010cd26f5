namespace Quorel.Content;

/// <summary>
/// One kind of content: it knows which sources it takes and what it makes of them. Every class of this assembly that
/// implements it takes part in the build. An item is built again only when something that it has read has changed, or the
/// kind's <see cref="Version"/>. Items are built side by side, so a kind keeps nothing between them.
/// </summary>
public interface IContentKind
{
    /// <summary>For kinds that write the game's records: another one after every change of its code or the builder's.</summary>
    static int VersionOfRecords { get; } =
        typeof(TableStore).Module.ModuleVersionId.GetHashCode() ^ typeof(IContentKind).Module.ModuleVersionId.GetHashCode();

    /// <summary>To be raised when the same sources would give other assets than before.</summary>
    int Version { get; }

    /// <summary>What there is to build; an item without files is passed over.</summary>
    IEnumerable<ContentItem> List(SourceTree sources);

    /// <summary>Makes an item's assets. Faults in the sources are told to the output; the builder goes on.</summary>
    void Build(ContentItem item, SourceTree sources, ContentOutput output);
}

/// <summary>
/// Something to build from one or more files, named by paths from the content folder with "/". Further files count as soon
/// as the kind reads them through its <see cref="SourceTree"/>.
/// </summary>
public sealed record ContentItem(string Name, IReadOnlyList<string> Files);
