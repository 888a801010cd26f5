using System.Buffers.Binary;
using System.Text;
using ICSharpCode.SharpZipLib.BZip2;

namespace Quorel;

/// <summary>
/// Packs a long ASCII text into a short one that can travel in a field: Base64 of its length and of its bytes, compressed.
/// </summary>
public static class Zipper
{
    /// <summary>What comes from other players says itself how much memory it wants; no home needs more than this.</summary>
    private const int LONGEST = 4 << 20;

    private const int BLOCK_SIZE = 9;

    /// <summary>Signs that aren't ASCII become question marks.</summary>
    public static string ZipString(string sBuffer)
    {
        using var packed = new MemoryStream();
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, sBuffer.Length);
        packed.Write(length);
        using (var zipper = new BZip2OutputStream(packed, BLOCK_SIZE) { IsStreamOwner = false })
        {
            zipper.Write(Encoding.ASCII.GetBytes(sBuffer));
        }
        return Convert.ToBase64String(packed.GetBuffer().AsSpan(0, (int)packed.Length));
    }

    /// <exception cref="InvalidDataException">The text was never packed, is damaged, or is far too long.</exception>
    public static string UnzipString(string compbytes)
    {
        try
        {
            byte[] packed = Convert.FromBase64String(compbytes);
            int length = BinaryPrimitives.ReadInt32LittleEndian(packed);
            if (length is < 0 or > LONGEST) throw new InvalidDataException($"A text of {length} characters isn't unpacked.");
            byte[] text = new byte[length];
            using var unzipper = new BZip2InputStream(new MemoryStream(packed, sizeof(int), packed.Length - sizeof(int)));
            unzipper.ReadAtLeast(text, length, throwOnEndOfStream: false);
            return Encoding.ASCII.GetString(text);
        }
        catch (Exception fault) when (fault is not (InvalidDataException or OutOfMemoryException))
        {
            throw new InvalidDataException("The packed text is damaged.", fault);
        }
    }
}
