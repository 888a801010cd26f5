/*
 * Fetches text assets synchronously, possibly answering null, while Load reads nothing and answers
 * 0 for any path.
 */
namespace Quorel.Borrowed;

/// <summary>Finds resources at once.</summary>
public static class ResourceLoader
{
    public static void SetBundleLanguageType(BinaryDataSetter.LANGUAGE_TYPE language_type) { }

    public static int Load(string file_path) => 0;

    public static TextAsset? GetDataAsTextAsset(string file_path) => Assets.Load<TextAsset>(file_path);
}
