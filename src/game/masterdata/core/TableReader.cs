using System.Buffers.Binary;
using System.Text;

namespace Quorel;

/// <summary>
/// Reads a table's file: fields one after the other, each a count of two bytes and that many bytes of value, without
/// anything between them. Numbers are little-endian; a text that is one zero byte stands for none.
/// </summary>
internal ref struct TableReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> bytes = bytes;

    /// <summary>How many bytes were read.</summary>
    public int Position { get; private set; }

    /// <summary>True when the file ended inside a value.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Reads a bare count; false at the end of the file, where every table ends.</summary>
    public bool TryReadCount(out short count)
    {
        bool more = BinaryPrimitives.TryReadInt16LittleEndian(bytes[Position..], out count);
        if (more) Position += sizeof(short);
        else IsCut |= Position < bytes.Length;
        return more;
    }

    /// <summary>Reads the value of a field; false at the end of the file.</summary>
    public bool TryRead(Type type, out object? value)
    {
        value = null;
        if (!TryReadCount(out short count)) return false;
        if (count < 0) throw new InvalidDataException($"a value of {count} bytes");
        IsCut |= count > bytes.Length - Position;
        var payload = bytes.Slice(Position, Math.Min(count, bytes.Length - Position));

        if (type == typeof(string)) value = payload is [0] ? null : Encoding.UTF8.GetString(payload);
        else if (payload.Length < (type == typeof(bool) ? 1 : 4)) throw new InvalidDataException($"{payload.Length} bytes for {type}");
        else if (type == typeof(int)) value = BinaryPrimitives.ReadInt32LittleEndian(payload);
        else if (type == typeof(float)) value = BinaryPrimitives.ReadSingleLittleEndian(payload);
        else value = payload[0] != 0;

        Position += payload.Length;
        return true;
    }
}
