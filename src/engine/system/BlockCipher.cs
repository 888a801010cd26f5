using System.Security.Cryptography;

namespace Quorel.Engine;

/// <summary>
/// AES-128 in CBC mode with the last block filled by zeros, none added to a text that fills its blocks. Deciphering keeps
/// the zeros.
/// </summary>
public sealed class BlockCipher : IDisposable
{
    private readonly Aes aes = Aes.Create();

    public BlockCipher(byte[] key, byte[] vector)
    {
        aes.Key = key;
        aes.IV = vector;
    }

    public byte[] Encipher(ReadOnlySpan<byte> plain) => aes.EncryptCbc(plain, aes.IV, PaddingMode.Zeros);

    /// <summary>Data that isn't whole blocks raises a <see cref="CryptographicException"/>.</summary>
    public byte[] Decipher(ReadOnlySpan<byte> data) => aes.DecryptCbc(data, aes.IV, PaddingMode.None);

    public void Dispose() => aes.Dispose();
}
