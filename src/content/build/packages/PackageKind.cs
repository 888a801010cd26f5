using System.Text;

namespace Quorel.Content;

/// <summary>
/// What the package library finds beside the program: its preferences, and a list without packages, since a player's first
/// packages are fetched like all later ones. Content that isn't packed names no server: there is nothing to fetch.
/// </summary>
public sealed class PackageKind : IContentKind
{
    private const string Settings = $"files/{PkSettings.PATH}.json";

    public int Version => 2;

    /// <summary>Content that leans on other content leaves the packages to that.</summary>
    public IEnumerable<ContentItem> List(SourceTree sources) =>
        File.Exists(Path.Combine(sources.Root, PackagePlan.FILE)) ? [new ContentItem(PackagePlan.FILE, [PackagePlan.FILE])] : [];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var plan = PackagePlan.Read(sources.Bytes(item.Name));
        var settings = RecordJson.Read<PkSettings>(sources.Bytes(Settings));
        foreach (string secret in (string[])[settings.key, settings.initialVector])
        {
            if (Encoding.UTF8.GetByteCount(secret) != 16) output.Fault(Settings, 1, "key and initialVector need 16 letters each");
        }
        var crypto = new PkAesTransform(settings);
        var preferences = new PkRuntimePreferences { inputRootDirPath = plan.inputRootDirPath };
        output.Add(AssetKind.Text, PkRuntimePreferences.GetPath(PkEnv.PRODUCTION), PkJsonIO.Write(preferences, crypto));
        foreach (var device in Enum.GetValues<PkPlatform>())
        {
            output.Add(AssetKind.Text, PkRuntimeSystem.GetShippedListPath(device), PkJsonIO.Write(new PkBundleInfoList(), crypto));
        }
    }
}
