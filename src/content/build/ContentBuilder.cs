using System.Collections.Concurrent;
using System.Globalization;

namespace Quorel.Content;

/// <summary>What a build did. Each fault reads "file:line: message"; those that may come of others stand behind them.</summary>
public sealed record ContentReport(int Items, int Built, IReadOnlyList<string> Faults);

/// <summary>A folder of sources and the folder into which it was built, on which other content may lean.</summary>
public sealed record ContentLibrary(string Source, string Output);

/// <summary>
/// Turns the sources into what the game loads. It builds only what has changed, all of it side by side, and then checks that
/// every reference leads to an asset. The index comes last: until then, the game sees the old content.
/// </summary>
public static class ContentBuilder
{
    /// <summary>Line 9 comes before line 10.</summary>
    private static readonly StringComparer byPlace = StringComparer.Create(CultureInfo.InvariantCulture, CompareOptions.NumericOrdering);

    /// <param name="libraries">Content whose sources and assets may be used too.</param>
    public static ContentReport Build(string source, string output, params IReadOnlyList<ContentLibrary> libraries) =>
        Build(source, output, libraries, null);

    /// <param name="progress">Hears, on any thread, how many items of how many are done.</param>
    public static ContentReport Build(string source, string output, IReadOnlyList<ContentLibrary> libraries, Action<int, int>? progress)
    {
        // The sources' numbers, and those of the last build's notes, are the same on every machine.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var sources = new SourceTree(source, libraries.Select(l => l.Source));
        using var folder = new OutputFolder(output);
        var before = BuildMemory.Load(folder.MemoryFile);
        var tasks = FindKinds()
            .SelectMany(kind => kind.List(sources).Where(static item => item.Files.Count > 0).Select(item => (kind, item)))
            .ToList();
        var made = new BuiltItem[tasks.Count];
        int built = 0, done = 0;
        // One at a time, for some items take a thousand times as long as others.
        var numbers = Partitioner.Create(Enumerable.Range(0, tasks.Count), EnumerablePartitionerOptions.NoBuffering);
        // Further threads would gain no time, and each would hold an item's memory.
        Parallel.ForEach(numbers, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            var (kind, item) = tasks[i];
            var old = before.GetValueOrDefault((kind.GetType().Name, item.Name));
            if (old is not null && old.IsCurrent(kind.Version, item.Files, sources, folder))
            {
                made[i] = old;
            }
            else
            {
                made[i] = Build(kind, item, sources, folder);
                Interlocked.Increment(ref built);
            }
            progress?.Invoke(Interlocked.Increment(ref done), tasks.Count);
        });

        var causes = FindCauses(made, [.. tasks.Select(static t => t.item)]);
        var assets = Merge(made, causes);
        // What the last index named stays until the next build, for a game that is still running on it.
        if (built > 0 || before.Count != made.Length)
        {
            folder.WriteMemory(BuildMemory.Write(made));
            folder.WriteIndex(assets);
            folder.Clean([.. before.Values.Concat(made).SelectMany(m => m.Assets).Select(a => a.File)]);
        }
        else
        {
            folder.WriteIndex(assets);
        }
        var check = new ReferenceCheck([new ContentFolder(output), .. libraries.Select(l => new ContentFolder(l.Output))]);
        causes.UnionWith(sources.FindTwins().Select(static t => $"{t.Path}:1: Windows and macOS take this for {t.Other}"));
        var others = made.SelectMany(static m => m.Faults).Concat(check.Run(made.SelectMany(static m => m.Needs))).Except(causes);
        return new ContentReport(made.Length, built, [.. causes.Order(byPlace), .. others.Order(byPlace)]);
    }

    private static IEnumerable<IContentKind> FindKinds() =>
        typeof(ContentBuilder).Assembly.GetTypes()
            .Where(static t => t.IsAssignableTo(typeof(IContentKind)) && !t.IsAbstract)
            .OrderBy(static t => t.Name, StringComparer.Ordinal)
            .Select(static t => (IContentKind)Activator.CreateInstance(t)!);

    private static BuiltItem Build(IContentKind kind, ContentItem item, SourceTree sources, OutputFolder folder)
    {
        var seen = new HashSet<string>(item.Files);
        var output = new ContentOutput();
        try
        {
            kind.Build(item, sources.Watched(seen), output);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            // Pieces that are built side by side can fail together.
            foreach (var each in fault is AggregateException all ? all.Flatten().InnerExceptions : [fault])
                output.Fault(item.Files[0], each);
        }
        var made = new BuiltItem(kind.GetType().Name, kind.Version, item.Name);
        made.Sources.AddRange(seen.Order(StringComparer.Ordinal).Select(f => (f, sources.HashOf(f))));
        made.Assets.AddRange(output.Assets.Select(a => new BuiltAsset(a.Kind, a.Path, folder.Add(a.Data), a.Data.Length)));
        made.Needs.AddRange(output.Needs.Distinct());
        made.Faults.AddRange(output.Faults);
        made.Lacks.UnionWith(output.Lacks);
        return made;
    }

    /// <summary>
    /// What is wrong in a file itself. The other faults may come of it: something is missing, or the item has read a file with
    /// faults besides its own.
    /// </summary>
    private static HashSet<string> FindCauses(BuiltItem[] made, ContentItem[] items)
    {
        var wrong = made.SelectMany(static m => m.Faults.Except(m.Lacks)).Select(FileOf).ToHashSet();
        return [.. made.SelectMany((m, i) => m.Faults.Except(m.Lacks).Where(fault => !m.Sources.Exists(s =>
            wrong.Contains(s.File) && s.File != FileOf(fault) && !items[i].Files.Contains(s.File))))];

        static string FileOf(string fault) => fault[..fault.IndexOf(':')];
    }

    /// <summary>All assets in the order of their keys. Where two items make the same one, that is a fault.</summary>
    private static List<BuiltAsset> Merge(BuiltItem[] items, HashSet<string> faults)
    {
        var owners = new SortedDictionary<(AssetKind, string), (BuiltItem Item, BuiltAsset Asset)>(
            Comparer<(AssetKind Kind, string Path)>.Create(static (a, b) =>
                a.Kind != b.Kind ? a.Kind.CompareTo(b.Kind) : string.CompareOrdinal(a.Path, b.Path)));
        foreach (var item in items)
        {
            foreach (var asset in item.Assets)
            {
                if (owners.TryAdd((asset.Kind, asset.Path), (item, asset))) continue;
                var other = owners[(asset.Kind, asset.Path)].Item;
                faults.Add($"{item.Name}:1: the {asset.Kind} \"{asset.Path}\" is also made of {other.Name}");
            }
        }
        return [.. owners.Values.Select(static o => o.Asset)];
    }
}
