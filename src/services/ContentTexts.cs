using System.Text;

namespace Quorel.Services;

/// <summary>The texts of the mounted content, read from its folders: the game's own store of assets is for the game's thread.</summary>
internal static class ContentTexts
{
    /// <summary>Paths are keys of the content's index, so none leads out of it.</summary>
    public static string? Find(string path)
    {
        foreach (string folder in Assets.Folders.ToArray())
        {
            var content = new ContentFolder(folder);
            if (content.Has(AssetKind.Text, path)) return Encoding.UTF8.GetString(content.Read(AssetKind.Text, path));
        }
        return null;
    }
}
