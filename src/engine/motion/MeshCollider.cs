using System.Runtime.CompilerServices;

namespace Quorel.Engine;

/// <summary>The triangles of a mesh, hit from their front only: a ray that starts inside leaves unnoticed.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Neighbours in a mesh's list mostly are so in space too: a box round each run spares most tests.</summary>
    private const int BlockLength = 32 * 3;

    private static readonly ConditionalWeakTable<Mesh, Bounds[]> blocksOf = [];

    /// <summary>None takes the mesh of the object's <see cref="MeshRenderer"/>, which is hit in its present pose.</summary>
    public Mesh? Mesh;

    internal override float? Meet(Vector3 origin, Vector3 direction)
    {
        var renderer = Object.Get<MeshRenderer>();
        if ((Mesh ?? renderer?.Mesh) is not { } mesh) return null;
        if (renderer is not { Nodes.Length: > 0 } || !ReferenceEquals(renderer.Mesh, mesh))
            return Meet(mesh, -1, Object.WorldMatrix, origin, direction);
        if (Enter(origin, direction, renderer.Bounds.Min, renderer.Bounds.Max) is null) return null;
        float? nearest = null;
        for (int i = 0; i < renderer.Nodes.Length; i++)
        {
            float? met = Meet(mesh, i, renderer.NodeMatrix(i), origin, direction);
            if (nearest is null || met < nearest) nearest = met ?? nearest;
        }
        return nearest;
    }

    /// <param name="node">Look only at the triangles that this node carries; all with -1.</param>
    private static float? Meet(Mesh mesh, int node, Matrix4x4 place, Vector3 origin, Vector3 direction)
    {
        if (!Matrix4x4.Invert(place, out var toLocal)) return null;
        origin = Vector3.Transform(origin, toLocal);
        direction = Vector3.TransformNormal(direction, toLocal);
        var box = node < 0 ? mesh.Bounds : mesh.NodeBounds[node];
        if (Enter(origin, direction, box.Min, box.Max) is null) return null;

        float nearest = float.PositiveInfinity;
        var vertices = mesh.Vertices;
        var indices = mesh.Indices;
        var blocks = blocksOf.GetValue(mesh, FindBlocks);
        for (int block = 0; block < blocks.Length; block++)
        {
            if (Enter(origin, direction, blocks[block].Min, blocks[block].Max) is not { } start || start > nearest) continue;
            int end = Math.Min(indices.Length, (block + 1) * BlockLength);
            for (int i = block * BlockLength; i < end; i += 3)
            {
                ref readonly var a = ref vertices[indices[i]];
                ref readonly var b = ref vertices[indices[i + 1]];
                ref readonly var c = ref vertices[indices[i + 2]];
                if (node >= 0 && a.Node != node) continue;
                nearest = Math.Min(nearest, Meet(a.Position, b.Position, c.Position, origin, direction));
            }
        }
        return float.IsFinite(nearest) ? nearest : null;
    }

    private static Bounds[] FindBlocks(Mesh mesh)
    {
        var blocks = new Bounds[(mesh.Indices.Length + BlockLength - 1) / BlockLength];
        Array.Fill(blocks, Bounds.None);
        for (int i = 0; i < mesh.Indices.Length; i++)
        {
            var corner = mesh.Vertices[mesh.Indices[i]].Position;
            blocks[i / BlockLength] = blocks[i / BlockLength].Join(new(corner, corner));
        }
        return blocks;
    }

    /// <summary>How far along a ray a triangle lies whose front faces it; infinitely far when the ray misses it.</summary>
    private static float Meet(Vector3 a, Vector3 b, Vector3 c, Vector3 origin, Vector3 direction)
    {
        Vector3 ab = b - a, ac = c - a, across = Vector3.Cross(direction, ac);
        float facing = Vector3.Dot(ab, across);
        if (facing <= 0) return float.PositiveInfinity;
        var start = origin - a;
        float u = Vector3.Dot(start, across);
        if (u < 0 || u > facing) return float.PositiveInfinity;
        var turned = Vector3.Cross(start, ab);
        float v = Vector3.Dot(direction, turned);
        if (v < 0 || u + v > facing) return float.PositiveInfinity;
        float distance = Vector3.Dot(ac, turned) / facing;
        return distance >= 0 ? distance : float.PositiveInfinity;
    }
}
