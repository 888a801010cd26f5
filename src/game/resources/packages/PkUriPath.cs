namespace Quorel;

/// <summary>Puts addresses together and takes them apart.</summary>
public static class PkUriPath
{
    public static string Combine(string path1, string path2) => path1.EndsWith('/') ? path1 + path2 : $"{path1}/{path2}";

    /// <summary>A piece of an address's path, with the "/" behind it; an index below 0 counts from the end.</summary>
    public static string? GetSegment(string path, int index, string? def = null)
    {
        string[] segments = new Uri(path).Segments;
        return segments.ElementAtOrDefault(index < 0 ? segments.Length + index : index) ?? def;
    }
}
