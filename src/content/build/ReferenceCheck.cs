namespace Quorel.Content;

/// <summary>Finds references that lead to no asset, by the rules by which the game looks for them.</summary>
internal sealed class ReferenceCheck(IReadOnlyList<ContentFolder> folders)
{
    private readonly Dictionary<string, HashSet<string>> spriteNames = new(StringComparer.Ordinal);

    public IEnumerable<string> Run(IEnumerable<ContentNeed> needs)
    {
        foreach (var (kind, path, file, line) in needs)
        {
            // A sprite may be in one of several atlases.
            string[] places = path.Split('|');
            if (places.Any(p => Exists(kind, p))) continue;
            yield return $"{file}:{line}: there is no {kind} \"{string.Join("\" or \"", places)}\"";
        }
    }

    private bool Exists(AssetKind kind, string path)
    {
        // A picture carries its own alpha and so answers for its mask.
        if (kind == AssetKind.Texture && path.EndsWith("_m", StringComparison.Ordinal) && Has(kind, path[..^2])) return true;
        if (kind != AssetKind.Sprite) return Has(kind, path);
        int slash = path.LastIndexOf('/');
        return Has(AssetKind.Sheet, path) || (slash > 0 && SpritesOf(path[..slash]).Contains(path[(slash + 1)..]));
    }

    private bool Has(AssetKind kind, string path) => folders.Any(f => f.Has(kind, path));

    private HashSet<string> SpritesOf(string sheet)
    {
        if (spriteNames.TryGetValue(sheet, out var names)) return names;
        names = new(StringComparer.Ordinal);
        if (folders.FirstOrDefault(f => f.Has(AssetKind.Sheet, sheet)) is { } folder)
        {
            byte[] data = folder.Read(AssetKind.Sheet, sheet);
            names.UnionWith(PictureFile.ReadSheet(data, new Texture("", 1, 1)).Sprites.Select(static s => s.Name));
        }
        return spriteNames[sheet] = names;
    }
}
