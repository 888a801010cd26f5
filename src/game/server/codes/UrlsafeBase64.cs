using System.Buffers.Text;
using System.Text;

namespace Quorel;

/// <summary>Base64 of the signs that may stand in an address, without filling signs at the end.</summary>
public static class UrlsafeBase64
{
    public static string encode(ReadOnlySpan<byte> target) => Base64Url.EncodeToString(target);

    public static string encode(string target) => encode(Encoding.UTF8.GetBytes(target));

    /// <exception cref="FormatException">The text isn't Base64.</exception>
    public static byte[] decode(string target) => Base64Url.DecodeFromChars(target);

    /// <inheritdoc cref="decode"/>
    public static string decode_as_string(string target) => Encoding.UTF8.GetString(decode(target));
}
