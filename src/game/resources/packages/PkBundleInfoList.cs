using System.Text.RegularExpressions;

namespace Quorel;

/// <summary>
/// All packages in a fixed order. One such list comes with the program, one lies with the player's data and tells what is in
/// use, and one is served; the last two are compared.
/// </summary>
[SavedRecord]
public sealed partial class PkBundleInfoList : ISavedCalls
{
    public const string FILE = "BundleInfoList";

    public List<PkBundleInfo> itemsForSerialize = [];

    private Dictionary<string, PkBundleInfo> byName = [], byAsset = [];

    public PkBundleInfo? GetItem(string name) => byName.GetValueOrDefault(name);

    /// <summary>The first package that lists an asset path, letter for letter.</summary>
    public PkBundleInfo? GetItemContainsAsset(string assetPath) => byAsset.GetValueOrDefault(assetPath);

    /// <summary>Adds a package; its name must be new.</summary>
    public void AddItem(PkBundleInfo item)
    {
        Enter(item);
        itemsForSerialize.Add(item);
    }

    /// <returns>Whether there was such a package.</returns>
    public bool RemoveItem(string name)
    {
        if (itemsForSerialize.RemoveAll(item => item.name == name) == 0) return false;
        // A later package may list its assets too.
        (byName, byAsset) = ([], []);
        itemsForSerialize.ForEach(Enter);
        return true;
    }

    public void ClearItems() => (itemsForSerialize, byName, byAsset) = ([], [], []);

    /// <summary>Tells whether two lists have the same contents in the same order.</summary>
    public uint CalcIntegratedHashOfItems()
    {
        uint sum = 0;
        foreach (var item in itemsForSerialize)
        {
            foreach (char digit in item.hashForSerialize) sum = sum * 31 + digit;
        }
        return sum;
    }

    /// <exception cref="PkException">No maker of packages has written this.</exception>
    public void AfterReading()
    {
        (byName, byAsset) = ([], []);
        // Names become file names, also where those don't tell cases apart.
        var files = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var item in itemsForSerialize)
        {
            if (!ProperName().IsMatch(item.name)) throw new PkException($"\"{item.name}\" is no name for a package");
            if (!files.Add(item.name.Replace("/", "__"))) throw new PkException($"there are two packages \"{item.name}\"");
            Enter(item);
        }
        foreach (var item in itemsForSerialize)
        {
            if (item.dependBundleNames.Find(n => !byName.ContainsKey(n)) is { } missing)
                throw new PkException($"the package \"{item.name}\" needs \"{missing}\", which isn't in the list");
        }
    }

    private void Enter(PkBundleInfo item)
    {
        byName.Add(item.name, item);
        foreach (string assetPath in item.assetPaths) byAsset.TryAdd(assetPath, item);
    }

    /// <summary>Parts of letters, digits, "_", "-" and "." between "/"; none begins with a point.</summary>
    [GeneratedRegex(@"^[\w-][\w.-]*(/[\w-][\w.-]*)*\z", RegexOptions.ECMAScript)]
    private static partial Regex ProperName();
}
