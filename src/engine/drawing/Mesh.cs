using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>
/// One corner of a mesh, 40 bytes. Light is computed per corner from the normal, the colour (sRGB, alpha 255), the gloss
/// and the glow. <see cref="Node"/> says which of the renderer's nodes carries it.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public Vector3 Position;
    public Vector3 Normal;

    /// <summary>Place on the texture, from the bottom left.</summary>
    public Vector2 UV;

    public uint Colour;
    public byte Gloss;
    public byte Glow;
    public byte Node;
    public byte Unused;
}

/// <summary>A stretch of a mesh's triangles that one material paints.</summary>
public readonly record struct MeshPart(string Material, int FirstIndex, int IndexCount);

/// <summary>Triangles of a model, seen from the outside clockwise; baked by the content builder.</summary>
public sealed class Mesh(string name, MeshVertex[] vertices, int[] indices, MeshPart[]? parts = null)
{
    public string Name { get; } = name;

    public MeshVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    /// <summary>At least one; most meshes have a single part with the plain lit material "".</summary>
    public MeshPart[] Parts { get; } = parts ?? [new("", 0, indices.Length)];

    /// <summary>The box round all corners, in the mesh's own coordinates.</summary>
    public Bounds Bounds { get; } = Bounds.Around(vertices);

    public object? RendererData { get; set; }
}

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Bounds Around(ReadOnlySpan<MeshVertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        Vector3 min = vertices[0].Position, max = min;
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new(min, max);
    }
}
