using System.Buffers.Binary;

namespace Quorel.Engine;

/// <summary>A sound as Ogg Vorbis data; who plays it decodes it.</summary>
public sealed class SoundClip(string name, byte[] data, float length = 0)
{
    public string Name { get; } = name;

    public byte[] Data { get; } = data;

    /// <summary>Seconds; read from the data where the maker doesn't say it, and 0 for data that are no sound.</summary>
    public float Length { get; } = length > 0 ? length : LengthOf(data);

    /// <summary>What the mixer keeps for this clip.</summary>
    public object? MixerData { get; set; }

    /// <summary>The last page counts the samples up to its end, the first one holds their rate.</summary>
    private static float LengthOf(ReadOnlySpan<byte> data)
    {
        int header = data.IndexOf("\u0001vorbis"u8), lastPage = data.LastIndexOf("OggS"u8);
        if (header < 0 || data.Length < header + 16 || data.Length < lastPage + 14) return 0;
        uint rate = BinaryPrimitives.ReadUInt32LittleEndian(data[(header + 12)..]);
        long samples = BinaryPrimitives.ReadInt64LittleEndian(data[(lastPage + 6)..]);
        return rate == 0 || samples < 0 ? 0 : (float)((double)samples / rate);
    }
}
