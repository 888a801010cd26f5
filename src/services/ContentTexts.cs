using System.Text;

namespace Quorel.Services;

/// <summary>The texts of the mounted content, read from its folders: the game's own store of assets is for the game's thread.</summary>
internal static class ContentTexts
{
    public static string? Find(string path) => Read(path, Assets.Folders) is { } file ? Encoding.UTF8.GetString(file) : null;

    /// <summary>Paths are keys of the content's index, so none leads out of it.</summary>
    /// <param name="path">Which text.</param>
    /// <param name="folders">Where several have it, the last one gives it, as in the game.</param>
    public static byte[]? Read(string path, IEnumerable<string> folders)
    {
        foreach (string folder in folders.Reverse())
        {
            var content = new ContentFolder(folder);
            if (content.Has(AssetKind.Text, path)) return content.Read(AssetKind.Text, path);
        }
        return null;
    }
}
