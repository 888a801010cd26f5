namespace Quorel.Engine;

/// <summary>What a model that stands still means to the <see cref="LightSheet"/> on the ground.</summary>
public enum GroundShadow
{
    /// <summary>Nothing: it moves, or is too small.</summary>
    None,

    /// <summary>It stands still and casts a shadow on the ground.</summary>
    Casts,

    /// <summary>It is the ground.</summary>
    Receives,
}

/// <summary>
/// Draws a mesh. With nodes, every corner follows the node that it names, so that a whole figure is one call and its
/// parts can still be moved, hidden and found by name.
/// </summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>Objects that carry the corners by number; none when the renderer's own object carries all.</summary>
    public SceneObject[] Nodes = [];

    public GroundShadow GroundShadow;

    private Material?[]? materials;
    private bool hasOwnMaterials;
    private Bounds bounds;
    private Mesh? boundMesh;
    private long boundPose = -1;

    /// <summary>The materials of the mesh's parts, as others may use them too.</summary>
    [Authored]
    public Material?[] SharedMaterials
    {
        get => materials ?? Mesh?.Materials ?? [];
        set
        {
            // The mesh's own ones are not kept, so that another mesh brings its own.
            materials = Mesh is not null && value.AsSpan().SequenceEqual(Mesh.Materials) ? null : value;
            hasOwnMaterials = false;
        }
    }

    /// <summary>This object's own materials: copies made when they are first asked for. Changes to them show at once.</summary>
    public Material?[] Materials
    {
        get
        {
            if (!hasOwnMaterials) materials = Array.ConvertAll(SharedMaterials, static m => m?.Copy());
            hasOwnMaterials = true;
            return materials!;
        }
        set
        {
            materials = [.. value];
            hasOwnMaterials = true;
        }
    }

    /// <summary>The first of the object's own materials. With none, the mesh shows its plain colours.</summary>
    public Material? Material
    {
        get => Materials is [var first, ..] ? first : null;
        set => Materials = [value];
    }

    public override Bounds Bounds
    {
        get
        {
            if (Mesh is null) return Bounds.None;
            long pose = Pose;
            if (pose != boundPose || !ReferenceEquals(boundMesh, Mesh))
            {
                (boundPose, boundMesh) = (pose, Mesh);
                bounds = Measure(Mesh);
            }
            return bounds;
        }
    }

    /// <summary>Changes whenever one of the nodes moves.</summary>
    internal long Pose
    {
        get
        {
            long sum = Object.PlacementVersion;
            foreach (var node in Nodes) sum += node.PlacementVersion;
            return sum;
        }
    }

    /// <summary>The material of a part, shared or own.</summary>
    public Material? MaterialOf(int part) => SharedMaterials is var all && part < all.Length ? all[part] : null;

    /// <summary>Where a node stands in the world. A hidden one shrinks to a point, and what it carries with it.</summary>
    public Matrix4x4 NodeMatrix(int node)
    {
        if (node >= Nodes.Length) return Object.WorldMatrix;
        return Nodes[node] is { IsShown: true } shown ? shown.WorldMatrix : default;
    }

    protected internal override void AddTo(DrawList list, Bounds bounds)
    {
        for (int i = 0; i < Mesh!.Parts.Length; i++)
        {
            var material = MaterialOf(i);
            var paint = Shaders.Of(material);
            bool isOpaque = paint is Paint.Lit or Paint.Flat && (material is null || material.Colour.A >= 1);
            // Ground and painted hills lie behind the rest: drawn last, little of them is drawn in vain.
            bool isBehind = GroundShadow == GroundShadow.Receives || paint == Paint.Flat;
            int kind = (isBehind ? 1 << 23 : 0) | ((material?.Look ?? 0) & 0x7F) << 16 | (Mesh.Id & 0x1FFF) << 3 | i & 7;
            if (isOpaque) list.AddOpaque(this, i, kind);
            else list.AddSeeThrough(this, bounds.Centre, i);
        }
    }

    private Bounds Measure(Mesh mesh)
    {
        var whole = Bounds.None;
        for (int i = 0; i < mesh.NodeBounds.Length; i++)
        {
            var carrier = i < Nodes.Length ? Nodes[i] : Object;
            whole = whole.Join(mesh.NodeBounds[i].Transform(carrier.WorldMatrix));
        }
        return whole;
    }
}
