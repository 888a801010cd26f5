using System.Buffers.Binary;
using System.IO.Compression;

namespace Quorel.Engine;

/// <summary>
/// A stored picture. Many are loaded with a window and few of them seen, so it stays packed until somebody needs its pixels,
/// and lets go of them when the graphics card has its copy. Its parts are unpacked side by side.
/// </summary>
internal sealed class PackedTexture : Texture
{
    private const int PartLength = 1 << 20;

    private readonly ReadOnlyMemory<byte>[] parts;
    private readonly WeakReference<byte[]?> unpacked = new(null);

    /// <exception cref="InvalidDataException">The data end too early.</exception>
    public PackedTexture(string name, int width, int height, ReadOnlyMemory<byte> data) : base(name, width, height)
    {
        parts = new ReadOnlyMemory<byte>[(Size + PartLength - 1) / PartLength];
        foreach (ref var part in parts.AsSpan())
        {
            int length = data.Length < sizeof(int) ? -1 : BinaryPrimitives.ReadInt32LittleEndian(data.Span);
            if (length < 0 || length > data.Length - sizeof(int)) throw new InvalidDataException("it ends too early");
            part = data.Slice(sizeof(int), length);
            data = data[(sizeof(int) + length)..];
        }
    }

    public override byte[] Pixels
    {
        get
        {
            if (unpacked.TryGetTarget(out byte[]? pixels)) return pixels;
            pixels = new byte[Size];
            var result = Parallel.For(0, parts.Length, (i, loop) =>
            {
                var room = pixels.AsSpan(i * PartLength, Math.Min(PartLength, Size - i * PartLength));
                if (!BrotliDecoder.TryDecompress(parts[i].Span, room, out int length) || length < room.Length) loop.Stop();
            });
            if (!result.IsCompleted) Log.ErrorOnce($"The picture {Name} is damaged; a part of it isn't seen.");
            unpacked.SetTarget(pixels);
            return pixels;
        }
    }

    private int Size => Width * Height * 4;

    /// <summary>Writes pixels as the constructor reads them: part by part, each behind its packed length.</summary>
    public static void Pack(ReadOnlySpan<byte> pixels, BinaryWriter to)
    {
        byte[] packed = new byte[BrotliEncoder.GetMaxCompressedLength(PartLength)];
        for (; pixels.Length > 0; pixels = pixels[Math.Min(PartLength, pixels.Length)..])
        {
            var part = pixels[..Math.Min(PartLength, pixels.Length)];
            BrotliEncoder.TryCompress(part, packed, out int length, quality: 5, window: 20);
            to.Write(length);
            to.Write(packed, 0, length);
        }
    }
}
