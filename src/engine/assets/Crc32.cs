/*
 * Computes a CRC-32 byte by byte with a table of 256 entries that is built once.
 */
namespace Quorel.Engine;

/// <summary>The checksum of ZIP files.</summary>
public static class Crc32
{
    private static readonly uint[] table = MakeTable();

    public static uint Of(ReadOnlySpan<byte> data)
    {
        uint sum = uint.MaxValue;
        // The shift binds tighter than the XOR: the low byte picks the entry, the upper three move
        // down.
        foreach (byte b in data) sum = table[(byte)(sum ^ b)] ^ sum >> 8;
        return ~sum;
    }

    private static uint[] MakeTable()
    {
        uint[] made = new uint[256];
        for (uint i = 0; i < made.Length; i++)
        {
            uint value = i;
            for (int bit = 0; bit < 8; bit++) value = (value & 1) != 0 ? value >> 1 ^ 0xEDB88320 : value >> 1;
            made[i] = value;
        }
        return made;
    }
}
