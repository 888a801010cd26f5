using System.Text.Json;

namespace Quorel.Content;

/// <summary>
/// How the content is given out in packages, if it is packed: <c>packages.json</c>. What no package takes ships with the
/// program, and so do the kept assets and everything that they need: the game shows them before it has any package.
/// </summary>
[SavedRecord]
public sealed class PackagePlan
{
    public const string FILE = "packages.json";

    /// <summary>See <see cref="PkRuntimePreferences"/>.</summary>
    public string inputRootDirPath = "", remoteBundlesUrl = "";

    /// <summary>How the paths of kept assets begin.</summary>
    public List<string> kept = [];

    /// <summary>An asset goes into the first package that takes it.</summary>
    public List<Package> packages = [];

    public static PackagePlan Read(byte[] text)
    {
        try
        {
            return RecordJson.Read<PackagePlan>(text);
        }
        catch (JsonException fault)
        {
            throw new FormatException(fault.Message);
        }
    }

    public static bool Takes(List<string> beginnings, string path) =>
        beginnings.Exists(b => path.StartsWith(b, StringComparison.Ordinal));

    [SavedRecord]
    public sealed class Package
    {
        public string name = "";

        /// <summary>How the paths of its assets begin.</summary>
        public List<string> paths = [];
    }
}
