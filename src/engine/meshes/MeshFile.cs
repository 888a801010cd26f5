/*
 * Writes a mesh into a stream and rebuilds it from bytes. Write and Read are mirror images, with
 * the same blocks in the same order, so a change to one needs its match in the other. The header's
 * counts fix how many values each later block holds. While reading, Take cuts block after block
 * off the front of the remaining data, and the parts are read from what is left. Counts, indices
 * and part ranges are checked on the way.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Quorel.Engine;

/// <summary>
/// The compact form in which meshes are stored: 16 bytes a corner instead of 40, positions as steps of 1/65535 of the
/// mesh's box, short indices where they suffice.
/// </summary>
/// <remarks>
/// Header, corners, places on the texture (only if any is used), indices, names of the parts; all little-endian.
/// </remarks>
public static class MeshFile
{
    private const uint Mark = 0x314D5351; // "QSM1"
    private const float Steps = 65535;

    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private struct Header
    {
        public uint Mark;
        public int Vertices, Indices, Parts, HasUV;
        public Vector3 Min, Size;
    }

    /// <summary>
    /// Pack = 1 holds this at 6 + 3 + 1 + 4 + 2 = 16 bytes; by default Colour would move from
    /// offset 10 to 12 and the size would grow. The order of the fields is the stored order.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private struct Corner
    {
        public ushort X, Y, Z;
        public sbyte NormalX, NormalY, NormalZ;
        public byte Node;
        public uint Colour;
        public byte Gloss, Glow;
    }

    public static void Write(Stream stream, Mesh mesh)
    {
        var vertices = mesh.Vertices;
        var header = new Header
        {
            Mark = Mark,
            Vertices = vertices.Length,
            Indices = mesh.Indices.Length,
            Parts = mesh.Parts.Length,
            HasUV = vertices.Any(v => v.UV != Vector2.Zero) ? 1 : 0,
            Min = mesh.Bounds.Min,
            Size = mesh.Bounds.Size,
        };
        Put(stream, [header]);

        // A box that is flat along an axis has size 0 there; the tiny floor keeps the factor
        // finite, so that 0 times it gives 0 and not NaN.
        var steps = new Vector3(Steps) / Vector3.Max(header.Size, new(1e-30f));
        var corners = new Corner[vertices.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            ref var from = ref vertices[i];
            // In a box from -1 to 1, position 0 gives 32767.5, is rounded to 32768 and reads back
            // as about 0.000015. The clamp keeps rounding noise within the range of ushort.
            var place = Vector3.Clamp((from.Position - header.Min) * steps, Vector3.Zero, new(Steps));
            var normal = Vector3.Clamp(from.Normal, -Vector3.One, Vector3.One) * 127;
            corners[i] = new Corner
            {
                X = (ushort)MathF.Round(place.X),
                Y = (ushort)MathF.Round(place.Y),
                Z = (ushort)MathF.Round(place.Z),
                NormalX = (sbyte)MathF.Round(normal.X),
                NormalY = (sbyte)MathF.Round(normal.Y),
                NormalZ = (sbyte)MathF.Round(normal.Z),
                Node = from.Node,
                Colour = from.Colour,
                Gloss = from.Gloss,
                Glow = from.Glow,
            };
        }
        Put(stream, corners);
        if (header.HasUV != 0) Put(stream, Array.ConvertAll(vertices, static v => v.UV));

        // Read chooses the width by the same test on the vertex count, as no flag stores it. With
        // 65535 corners the highest index is 65534, which fits.
        if (vertices.Length <= ushort.MaxValue) Put(stream, Array.ConvertAll(mesh.Indices, static i => (ushort)i));
        else Put(stream, mesh.Indices);

        using var text = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        foreach (var part in mesh.Parts)
        {
            text.Write(part.FirstIndex);
            text.Write(part.IndexCount);
            text.Write(part.Material);
        }
    }

    /// <exception cref="InvalidDataException">The data is no whole mesh; the message says what is wrong.</exception>
    public static Mesh Read(string name, ReadOnlySpan<byte> data)
    {
        if (data.Length < Unsafe.SizeOf<Header>()) throw Damaged(name, "it ends within its header");
        var header = MemoryMarshal.Read<Header>(data);
        if (header.Mark != Mark) throw Damaged(name, "it doesn't start like a mesh");
        if (header.Vertices < 0 || header.Indices < 0 || header.Parts < 1) throw Damaged(name, "its counts make no sense");
        data = data[Unsafe.SizeOf<Header>()..];

        var corners = Take<Corner>(name, ref data, header.Vertices);
        var uvs = header.HasUV != 0 ? Take<Vector2>(name, ref data, header.Vertices) : default;
        var vertices = new MeshVertex[header.Vertices];
        var step = header.Size / Steps;
        for (int i = 0; i < vertices.Length; i++)
        {
            ref readonly var from = ref corners[i];
            // Dividing by the length below undoes the scale of 127 and the rounding; a normal of
            // zero stays zero because the divisor is at least 1.
            var normal = new Vector3(from.NormalX, from.NormalY, from.NormalZ);
            vertices[i] = new MeshVertex
            {
                Position = header.Min + new Vector3(from.X, from.Y, from.Z) * step,
                Normal = normal / MathF.Max(normal.Length(), 1),
                UV = uvs.IsEmpty ? default : uvs[i],
                Colour = from.Colour,
                Gloss = from.Gloss,
                Glow = from.Glow,
                Node = from.Node,
            };
        }
        // Arguments are evaluated from left to right: ReadIndices has to move data past the
        // indices before ReadParts gets the rest.
        return new Mesh(name, vertices, ReadIndices(name, ref data, header), ReadParts(name, data, header));
    }

    private static int[] ReadIndices(string name, ref ReadOnlySpan<byte> data, in Header header)
    {
        int[] indices;
        if (header.Vertices <= ushort.MaxValue)
        {
            var narrow = Take<ushort>(name, ref data, header.Indices);
            indices = new int[narrow.Length];
            for (int i = 0; i < indices.Length; i++) indices[i] = narrow[i];
        }
        else
        {
            indices = Take<int>(name, ref data, header.Indices).ToArray();
        }
        foreach (int index in indices)
        {
            // As uint a negative index becomes huge, so one comparison catches both ends.
            if ((uint)index >= (uint)header.Vertices) throw Damaged(name, $"a triangle names the missing corner {index}");
        }
        return indices;
    }

    private static MeshPart[] ReadParts(string name, ReadOnlySpan<byte> data, in Header header)
    {
        const int least = 9; // bytes of a part without a material name
        // Checked before the array is made, so that a wild count can't claim memory; dividing
        // avoids an overflow of Parts * least. With 20 bytes left, at most 2 parts pass.
        if (header.Parts > data.Length / least) throw Damaged(name, "it ends too early");
        var parts = new MeshPart[header.Parts];
        using var text = new BinaryReader(new MemoryStream(data.ToArray()), Encoding.UTF8);
        try
        {
            for (int i = 0; i < parts.Length; i++)
            {
                int first = text.ReadInt32(), count = text.ReadInt32();
                // The subtraction can't overflow as first + count could, since neither number in
                // it is negative. With 12 indices, first 6 and count 9 fail because 6 > 3.
                if (first < 0 || count < 0 || first > header.Indices - count)
                    throw Damaged(name, $"part {i} leaves its triangles");
                parts[i] = new MeshPart(text.ReadString(), first, count);
            }
        }
        catch (Exception fault) when (fault is EndOfStreamException or FormatException)
        {
            throw Damaged(name, "the names of its materials are cut off");
        }
        return parts;
    }

    private static void Put<T>(Stream stream, T[] values) where T : unmanaged =>
        stream.Write(MemoryMarshal.AsBytes(values.AsSpan()));

    /// <summary>
    /// Returns a view of the same bytes, not a copy, and moves data past them. The size is a long
    /// because 268435456 corners of 16 bytes would wrap to 0 in an int; once it is known to fit
    /// data, the cast back loses nothing.
    /// </summary>
    private static ReadOnlySpan<T> Take<T>(string name, ref ReadOnlySpan<byte> data, int count) where T : unmanaged
    {
        long size = (long)count * Unsafe.SizeOf<T>();
        if (size > data.Length) throw Damaged(name, "it ends too early");
        var values = MemoryMarshal.Cast<byte, T>(data[..(int)size]);
        data = data[(int)size..];
        return values;
    }

    private static InvalidDataException Damaged(string name, string what) => new($"The mesh \"{name}\" is damaged: {what}.");
}
