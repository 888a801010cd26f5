using System.Text;

namespace Quorel;

/// <summary>Proves to the package server who is asking.</summary>
public sealed class BundleAuthFilter(string user, string password) : PkWebRequestFilter
{
    /// <returns>Whether the request may be sent: the password leaves this machine only enciphered.</returns>
    public bool Filter(WebRequest wreq)
    {
        if (!Uri.TryCreate(wreq.Url, UriKind.Absolute, out var address)) return false;
        if (!address.IsLoopback && address.Scheme != Uri.UriSchemeHttps) return false;
        wreq.SetHeader("AUTHORIZATION", Write(user, password));
        return true;
    }

    /// <summary>What the header has to say.</summary>
    public static string Write(string user, string password) =>
        "Basic " + Convert.ToBase64String(Encoding.Latin1.GetBytes($"{user}:{password}"));
}
