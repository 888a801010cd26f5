using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Quorel;

/// <summary>
/// Enciphers texts that lie on the disk. Everybody who has the game has its key: this keeps files from being changed by
/// accident, not from being read.
/// </summary>
public static class Crypt
{
    public static string Encrypt(string text) => Encoding.ASCII.GetString(Encrypt(Encoding.UTF8.GetBytes(text)));

    /// <summary>The same from and to UTF-8, for long texts.</summary>
    public static byte[] Encrypt(ReadOnlySpan<byte> text)
    {
        using var cipher = Cipher();
        byte[] data = cipher.Encipher(text);
        byte[] base64 = new byte[Base64.GetMaxEncodedToUtf8Length(data.Length)];
        Base64.EncodeToUtf8(data, base64, out _, out _);
        return base64;
    }

    /// <summary>The text, followed by up to 15 U+0000 which its readers pass over; none when it can't be deciphered.</summary>
    public static string? Decrypt(string cryptText)
    {
        try
        {
            using var cipher = Cipher();
            return Encoding.UTF8.GetString(cipher.Decipher(Convert.FromBase64String(cryptText)));
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            SystemLog.OutputLogWarning(fault.Message);
            SystemLog.OutputLogError("解読エラー.");
            return null;
        }
    }

    /// <summary>The cipher that a text of <see cref="GameSettings"/> names.</summary>
    public static BlockCipher CipherOf(string? settings) => new(
        Encoding.UTF8.GetBytes(GameSettings.Get("save.key", settings)), Encoding.UTF8.GetBytes(GameSettings.Get("save.vector", settings)));

    private static BlockCipher Cipher() => CipherOf(GameSettings.Text);
}
