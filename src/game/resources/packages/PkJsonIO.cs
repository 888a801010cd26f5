using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Quorel;

/// <summary>
/// The library's documents, like the package list: JSON, enciphered as a whole where a cipher is given. What can't be written
/// or read is told in the log.
/// </summary>
public static class PkJsonIO
{
    public static byte[] Write(object instance, PkAesTransform? crypto)
    {
        string text = RecordJson.Write(instance, isPretty: true);
        return Encoding.UTF8.GetBytes(crypto?.EncryptString(text) ?? text);
    }

    /// <summary>Writes a document so that a stop in the middle leaves the old one.</summary>
    /// <returns>Whether it was written.</returns>
    public static bool SaveToFile(string filePath, object instance, PkAesTransform? crypto = null)
    {
        try
        {
            SafeFile.Write(filePath, Write(instance, crypto));
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(fault);
            return false;
        }
    }

    /// <summary>The document in a file; none if it is missing or damaged.</summary>
    public static T? LoadFromFile<T>(string filePath, PkAesTransform? crypto = null) where T : class, new()
    {
        try
        {
            return LoadFromMemory<T>(File.ReadAllBytes(filePath), crypto);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            PkDebug.LogException(fault);
            return null;
        }
    }

    /// <summary>The document in these bytes; none if they are damaged.</summary>
    public static T? LoadFromMemory<T>(ReadOnlySpan<byte> bytes, PkAesTransform? crypto = null) where T : class, new()
    {
        try
        {
            string text = Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
            return RecordJson.Read<T>(crypto?.DecryptString(text) ?? text);
        }
        catch (Exception fault) when (fault is JsonException or FormatException or CryptographicException or PkException)
        {
            PkDebug.LogException(fault);
            return null;
        }
    }
}
