using System.Security.Cryptography;
using System.Text;

namespace Quorel.Content;

/// <summary>
/// Packs built content: makes a folder in which the program's own content lies as before, and all other assets in enciphered
/// packages below "ParcelKit/Served/", from where the package server gives them out.
/// </summary>
public sealed class PackageBuilder
{
    private readonly PackagePlan plan;
    private readonly PkAesTransform crypto;
    private readonly ContentFolder content;
    private readonly List<BuiltItem> items;
    private readonly Dictionary<(AssetKind, string), BuiltItem> makers = [];

    /// <summary>Number of the package that an item's assets go into; none for the program's own.</summary>
    private readonly Dictionary<BuiltItem, int> places = [];

    /// <summary>Which package needs which, with an example.</summary>
    private readonly Dictionary<(string From, string To), string> links = [];

    private PackageBuilder(PackagePlan plan, string built)
    {
        this.plan = plan;
        content = new ContentFolder(built);
        crypto = new PkAesTransform(RecordJson.Read<PkSettings>(content.Read(AssetKind.Text, PkSettings.PATH)));
        items = [.. BuildMemory.Load(OutputFolder.MemoryFileOf(built)).Values];
        foreach (var item in items)
        {
            foreach (var asset in item.Assets) makers[(asset.Kind, asset.Path)] = item;
        }
    }

    /// <param name="source">The folder of the content's sources, for its <see cref="PackagePlan"/>.</param>
    /// <param name="built">What was built of it.</param>
    /// <param name="target">The folder to make.</param>
    /// <returns>The packages that were made.</returns>
    /// <exception cref="FormatException">The plan can't be followed.</exception>
    public static IReadOnlyList<PkBundleInfo> Pack(string source, string built, string target)
    {
        var plan = PackagePlan.Read(File.ReadAllBytes(Path.Combine(source, PackagePlan.FILE)));
        return new PackageBuilder(plan, built).Write(target);
    }

    private IReadOnlyList<PkBundleInfo> Write(string target)
    {
        Distribute();
        var preferences = new PkRuntimePreferences
        {
            inputRootDirPath = plan.inputRootDirPath,
            remoteBundlesUrl = plan.remoteBundlesUrl,
        };
        using var folder = new OutputFolder(target);
        var shipped = new List<BuiltAsset>();
        foreach (var asset in items.Where(i => !places.ContainsKey(i)).SelectMany(static i => i.Assets))
            Ship(asset.Kind, asset.Path, content.Read(asset.Kind, asset.Path));

        var list = new PkBundleInfoList();
        for (int i = 0; i < plan.packages.Count; i++)
        {
            var packed = items.FindAll(item => places.GetValueOrDefault(item, -1) == i);
            if (packed.Count == 0) continue;
            var (info, data) = Pack(i, packed);
            list.AddItem(info);
            Ship(AssetKind.Text, PkRuntimeSystem.SERVED_FOLDER + info.name, data);
        }
        CheckOrder();
        Ship(AssetKind.Text, PkRuntimeSystem.SERVED_FOLDER + PkBundleInfoList.FILE, PkJsonIO.Write(list, crypto));
        folder.WriteIndex(shipped.OrderBy(static a => a.Kind).ThenBy(static a => a.Path, StringComparer.Ordinal));
        folder.Clean([.. shipped.Select(static a => a.File)]);
        return list.itemsForSerialize;

        void Ship(AssetKind kind, string path, byte[] data)
        {
            if (path == PkRuntimePreferences.GetPath(PkEnv.PRODUCTION)) data = PkJsonIO.Write(preferences, crypto);
            shipped.Add(new(kind, path, folder.Add(data), data.Length));
        }
    }

    private void Distribute()
    {
        // Packages don't tell small letters from capital ones, so paths that differ in nothing else stay outside.
        var alike = items.SelectMany(static i => i.Assets).Select(static a => a.Path).Distinct()
            .GroupBy(static path => path, StringComparer.OrdinalIgnoreCase).Where(static g => g.Count() > 1)
            .SelectMany(static g => g).ToHashSet();
        foreach (var item in items)
        {
            int package = plan.packages.FindIndex(p => item.Assets.Exists(a => PackagePlan.Takes(p.paths, a.Path)));
            bool isKept = item.Assets.Exists(a => PackagePlan.Takes(plan.kept, a.Path) || alike.Contains(a.Path));
            if (package >= 0 && !isKept) places[item] = package;
        }
        // What ships with the program can't lean on a package.
        var own = new Queue<BuiltItem>(items.Where(i => !places.ContainsKey(i)));
        while (own.TryDequeue(out var item))
        {
            foreach (var needed in NeedsOf(item).Where(places.Remove)) own.Enqueue(needed);
        }
    }

    /// <summary>Each package is opened after those that it needs, so there must be such an order.</summary>
    private void CheckOrder()
    {
        var left = links.Keys.Select(static l => l.From).ToHashSet();
        int opened;
        do opened = left.RemoveWhere(name => !links.Keys.Any(l => l.From == name && left.Contains(l.To)));
        while (opened > 0);
        if (left.Count == 0) return;
        var reasons = links.Where(l => left.Contains(l.Key.From) && left.Contains(l.Key.To)).Select(static l => l.Value);
        throw new FormatException(
            $"{PackagePlan.FILE}: {string.Join(" and ", left)} need each other, since {string.Join(" and ", reasons)}");
    }

    private (PkBundleInfo Info, byte[] Data) Pack(int number, List<BuiltItem> packed)
    {
        string name = plan.packages[number].name;
        foreach (var item in packed)
        {
            foreach (var needed in NeedsOf(item))
            {
                if (places.TryGetValue(needed, out int other) && other != number)
                    links.TryAdd((name, plan.packages[other].name), $"{item.Name} needs {needed.Name}");
            }
        }
        var assets = packed.SelectMany(static i => i.Assets).ToList();
        byte[] archive = ArchivePacker.Pack(name, content, assets.Select(static a => (a.Kind, a.Path)));
        // As the game will have it after deciphering.
        Array.Resize(ref archive, (archive.Length + 15) / 16 * 16);
        var info = new PkBundleInfo
        {
            name = name,
            crc = Crc32.Of(archive),
            assetPaths = [.. assets.Select(a => $"{plan.inputRootDirPath}{a.Path}.{a.Kind.ToString().ToLowerInvariant()}")
                .Order(StringComparer.Ordinal)],
            dependBundleNames = [.. links.Keys.Where(l => l.From == name).Select(static l => l.To).Order(StringComparer.Ordinal)],
        };
        byte[] all = [.. archive, .. Encoding.UTF8.GetBytes(string.Join('\n', [info.name, .. info.dependBundleNames]))];
        info.hashForSerialize = Convert.ToHexStringLower(SHA256.HashData(all).AsSpan(0, 16));
        return (info, crypto.Encrypt(archive));
    }

    /// <summary>
    /// The items without which an item's assets can't be read. Texts only name other assets, for the game to ask for them.
    /// </summary>
    private IEnumerable<BuiltItem> NeedsOf(BuiltItem item)
    {
        if (item.Assets.TrueForAll(static a => a.Kind == AssetKind.Text)) yield break;
        foreach (var need in item.Needs)
        {
            if (FindMaker(need.Kind, need.Path) is { } maker && maker != item) yield return maker;
        }
    }

    private BuiltItem? FindMaker(AssetKind kind, string path)
    {
        if (kind != AssetKind.Sprite) return makers.GetValueOrDefault((kind, path));
        return makers.GetValueOrDefault((AssetKind.Sheet, path))
            ?? (path.LastIndexOf('/') is > 0 and var slash ? makers.GetValueOrDefault((AssetKind.Sheet, path[..slash])) : null);
    }
}
