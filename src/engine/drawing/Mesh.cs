using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>
/// One corner of a mesh, 40 bytes. Light is computed per corner from the normal, the colour (sRGB, alpha 255), the gloss
/// and the glow. <see cref="Node"/> says which of the renderer's nodes carries it.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    /// <summary>In the coordinates of the node that carries the corner.</summary>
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
    private static int lastId;

    private Material[]? materials;

    public string Name { get; } = name;

    public MeshVertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    /// <summary>At least one; most meshes have a single part with the plain lit material "".</summary>
    public MeshPart[] Parts { get; } = parts ?? [new("", 0, indices.Length)];

    /// <summary>The box round all corners, in the mesh's own coordinates.</summary>
    public Bounds Bounds { get; } = Bounds.Around(vertices);

    /// <summary>The box round the corners of each node, in that node's coordinates.</summary>
    public Bounds[] NodeBounds { get; } = BoundsByNode(vertices);

    /// <summary>The materials of the parts, shared by everything that shows this mesh.</summary>
    public Material[] Materials => materials ??= Array.ConvertAll(Parts, static p => FindMaterial(p.Material));

    public int Version { get; private set; }

    public object? RendererData { get; set; }

    /// <summary>Tells meshes apart when drawing groups what looks alike.</summary>
    internal int Id { get; } = Interlocked.Increment(ref lastId);

    /// <summary>To be called after corners or indices were changed in place.</summary>
    public void Changed() => Version++;

    private static Material FindMaterial(string name) =>
        (name.Length > 0 ? Assets.Load<Material>(name) : null) ?? new Material(name);

    private static Bounds[] BoundsByNode(MeshVertex[] vertices)
    {
        int count = 1;
        foreach (ref readonly var vertex in vertices.AsSpan()) count = Math.Max(count, vertex.Node + 1);
        var boxes = new Bounds[count];
        Array.Fill(boxes, Bounds.None);
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            ref var box = ref boxes[vertex.Node];
            box = new(Vector3.Min(box.Min, vertex.Position), Vector3.Max(box.Max, vertex.Position));
        }
        return boxes;
    }
}
