using System.Text;

namespace Quorel;

/// <summary>Enciphers the packages and the library's documents. It keeps them from curious eyes; it doesn't prove who made them.</summary>
public sealed class PkAesTransform(PkSettings settings)
{
    private readonly BlockCipher cipher = new(Secret(settings.key), Secret(settings.initialVector));

    public byte[] Encrypt(byte[] plain) => cipher.Encipher(plain);

    /// <summary>The plain bytes with up to 15 zeros behind them.</summary>
    /// <exception cref="System.Security.Cryptography.CryptographicException">The data aren't whole blocks.</exception>
    public byte[] Decrypt(ReadOnlySpan<byte> data) => cipher.Decipher(data);

    /// <summary>The Base64 text of the enciphered text.</summary>
    public string EncryptString(string text) => Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(text)));

    /// <summary>The plain text with up to 7 characters U+0000 behind it.</summary>
    public string DecryptString(string text) => Encoding.Unicode.GetString(Decrypt(Convert.FromBase64String(text)));

    private static byte[] Secret(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        Array.Resize(ref bytes, 16);
        return bytes;
    }
}
