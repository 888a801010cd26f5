using System.Buffers.Binary;
using System.Text;

namespace Quorel;

/// <summary>
/// Takes values off the front of an action file; a file that ends too early raises an <see cref="InvalidDataException"/>.
/// </summary>
internal ref struct ActionBytes(ReadOnlySpan<byte> data)
{
    private const int LongestPrefix = 5;

    private ReadOnlySpan<byte> rest = data;

    public bool Flag() => Take(1)[0] != 0;

    public short Short() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public float Float() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public string String() => Encoding.UTF8.GetString(Text());

    /// <summary>The bytes of a text that stands behind its own length.</summary>
    public ReadOnlySpan<byte> Text()
    {
        ulong length = 0;
        for (int i = 0; i < LongestPrefix; i++)
        {
            byte part = Take(1)[0];
            length |= (ulong)(part & 0x7F) << 7 * i;
            if (part >= 0x80) continue;
            return length <= (ulong)rest.Length ? Take((int)length) : throw new InvalidDataException("a text runs past the end");
        }
        throw new InvalidDataException("the length of a text makes no sense");
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > rest.Length) throw new InvalidDataException("the file ends too early");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }
}
