namespace Quorel;

/// <summary>Paths as the package library writes them: with "/" on every system.</summary>
public static class PkAssetPath
{
    public static string FromNative(string path) => path.Replace(Path.DirectorySeparatorChar, '/');

    public static string ToNative(string path) => path.Replace('/', Path.DirectorySeparatorChar);

    public static string Combine(params ReadOnlySpan<string> paths) => FromNative(Path.Combine(paths));

    /// <summary>Where the ending begins, with its point; the path's length if it has none.</summary>
    public static int IndexOfExtension(string path) => path.Length - Path.GetExtension(path.AsSpan()).Length;
}
