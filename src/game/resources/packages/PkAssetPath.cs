namespace Quorel;

/// <summary>Paths as the package library writes them: with "/" on every system.</summary>
public static class PkAssetPath
{
    public static string FromNative(string path) => path.Replace(Path.DirectorySeparatorChar, '/');

    public static string ToNative(string path) => path.Replace('/', Path.DirectorySeparatorChar);

    public static string Combine(params ReadOnlySpan<string> paths) => FromNative(Path.Combine(paths));

    /// <summary>The way from a folder to a path, in the system's form; for one inside the folder it begins with a separator.</summary>
    public static string ToRelativePath(string path, string datum)
    {
        string way = Path.GetRelativePath(datum, path);
        return Path.IsPathRooted(way) || FromNative(way).Split('/')[0] is ".." or "." ? way : Path.DirectorySeparatorChar + way;
    }

    /// <summary>Where the ending begins, with its point; the path's length if it has none.</summary>
    public static int IndexOfExtension(string path) => path.Length - Path.GetExtension(path.AsSpan()).Length;
}
