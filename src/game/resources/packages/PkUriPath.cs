namespace Quorel;

/// <summary>Puts addresses together.</summary>
public static class PkUriPath
{
    public static string Combine(string path1, string path2) => path1.EndsWith('/') ? path1 + path2 : $"{path1}/{path2}";
}
