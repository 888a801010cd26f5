/*
 * Turns a model's shaped corners into an indexed mesh, and its node tree into template XML with a
 * renderer for that mesh. Both halves call Carriers and get the same nodes in the same order,
 * which is what ties a vertex's node byte to the renderer's list of nodes. Both also change the
 * model: BakeMesh darkens the corners' colours in place and BakeTemplate inserts a component, so
 * each is meant to run once for a model.
 */
using System.Runtime.InteropServices;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>Makes of a finished model what the game loads: a mesh and the template that draws it.</summary>
public static class ModelBaker
{
    /// <summary>
    /// Factors for red, green and blue at the bottom; blue keeps slightly more, so low parts turn a
    /// little cooler.
    /// </summary>
    private static readonly Vector3 groundTone = new(0.72f, 0.70f, 0.74f);

    public static Mesh BakeMesh(Model model, string path)
    {
        // Comes first because vertices are copied from the corners, colours included.
        if (model.HasTones) BakeTones(model.Shapes.Corners);
        var carriers = Carriers(model);
        var rest = carriers.ConvertAll(n => n.Rest);
        var place = new byte[model.Nodes.Count];
        // Maps a node's number to its position among the carriers: if only nodes 0 and 2 carry
        // shapes, place[2] is 1. Entries of other nodes stay 0 and aren't read. A byte tells 256
        // carriers apart.
        foreach (var carrier in carriers) place[carrier.Number] = (byte)carriers.IndexOf(carrier);

        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        var parts = new List<MeshPart>();
        // Shared by all materials, so parts can use the same vertices.
        var known = new Dictionary<MeshVertex, int>(new SameBytes());
        var corners = model.Shapes.Corners;
        foreach (var (material, triangles) in model.Shapes.Triangles)
        {
            // The model's own materials get its path in front, the name under which ModelKind puts
            // them out; others keep their name.
            string name = model.Materials.ContainsKey(material) ? $"{path}/{material}" : material;
            // Must precede the loop: the count so far is where this part's run of indices starts.
            parts.Add(new MeshPart(name, indices.Count, triangles.Count));
            foreach (int index in triangles)
            {
                ref var corner = ref corners[index];
                byte node = place[corner.Carrier];
                var vertex = ToVertex(corner, rest[node], node);
                // One lookup both finds and adds. The reference points into the dictionary, so
                // nothing may be added to it before the number is stored.
                ref int at = ref CollectionsMarshal.GetValueRefOrAddDefault(known, vertex, out bool isKnown);
                if (!isKnown)
                {
                    at = vertices.Count;
                    vertices.Add(vertex);
                }
                indices.Add(at);
            }
        }
        return new Mesh(path, [.. vertices], [.. indices], parts.Count == 0 ? null : [.. parts]);
    }

    /// <summary>The template: all nodes, and a renderer with the nodes that carry something.</summary>
    public static XElement BakeTemplate(Model model, string meshPath)
    {
        // ModelKind writes a mesh on the same condition, so the template names one only if it
        // exists.
        if (model.Shapes.Mark > 0)
        {
            var renderer = new XElement("MeshRenderer", new XAttribute("Mesh", meshPath));
            if (model.Shadow != GroundShadow.None) renderer.Add(new XAttribute("GroundShadow", model.Shadow));
            var carriers = Carriers(model);
            // The list of nodes is left out when the drawer alone carries everything. Otherwise
            // its order must stay that of Carriers, since vertices refer to it by position.
            if (carriers.Count != 1 || carriers[0] != model.Drawer)
            {
                renderer.Add(new XAttribute("Nodes", string.Join('|', carriers.Select(c => PathTo(c, model.Drawer)))));
            }
            // Has to happen before ToObject, which writes out the components.
            model.Drawer.Components.Insert(0, renderer);
        }
        return ToObject(model.Root);
    }

    /// <summary>Things get darker towards the ground and below, as if little light came there.</summary>
    private static void BakeTones(Span<MeshBuilder.Corner> corners)
    {
        float top = 0;
        foreach (ref var corner in corners) top = MathF.Max(top, corner.Position.Y);
        // Keeps the dark zone low on tall things: a model 3 high counts as 1.3, so the upper bound
        // below is 0.65.
        top = MathF.Min(top, 1.3f);
        foreach (ref var corner in corners)
        {
            if (corner.Glow > 0.2f) continue;
            float height = Lines.Slope(-0.04f * top, 0.5f * top, corner.Position.Y);
            // A face looking straight down loses another 15%; upright and upward ones lose nothing
            // more.
            corner.Colour *= Vector3.Lerp(groundTone, Vector3.One, height) * (1 - 0.15f * MathF.Max(0, -corner.Normal.Y));
        }
    }

    private static MeshVertex ToVertex(in MeshBuilder.Corner corner, in Matrix4x4 rest, byte node)
    {
        // Positions are stored relative to their node. Normals need the transposed inverse of that
        // matrix, and the inverse of toNode is rest itself, so they stay at right angles to the
        // surface on unevenly scaled nodes.
        Matrix4x4.Invert(rest, out var toNode);
        return new MeshVertex
        {
            Position = Vector3.Transform(corner.Position, toNode),
            Normal = Maths.Normalize(Vector3.TransformNormal(corner.Normal, Matrix4x4.Transpose(rest))),
            UV = corner.UV,
            Colour = new Colour(corner.Colour.X, corner.Colour.Y, corner.Colour.Z).ToBytes(),
            Gloss = ToByte(corner.Gloss),
            Glow = ToByte(corner.Glow),
            Node = node,
        };
    }

    /// <summary>
    /// Adding a half rounds to the nearest: 0.5 gives 128, and 1 gives 255.
    /// </summary>
    private static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    /// <summary>The nodes that carry any shape: a renderer names just these.</summary>
    private static List<ModelNode> Carriers(Model model)
    {
        // Nodes are numbered by their place in the model's list, so the result follows that order
        // on each call.
        var isUsed = new bool[model.Nodes.Count];
        foreach (ref var corner in model.Shapes.Corners) isUsed[corner.Carrier] = true;
        return [.. model.Nodes.Where(n => isUsed[n.Number])];
    }

    private static string PathTo(ModelNode node, ModelNode from) => node == from ? "." : node.PathFrom(from);

    /// <summary>
    /// Writes only what differs from a plain node, then the components, then the children by
    /// recursion.
    /// </summary>
    private static XElement ToObject(ModelNode node)
    {
        var element = new XElement("object", new XAttribute("name", node.Name));
        if (node.Place != Vector3.Zero) element.Add(new XAttribute("at", Text(node.Place)));
        if (node.Turn != Vector3.Zero) element.Add(new XAttribute("turn", Text(node.Turn)));
        if (node.Scale != Vector3.One) element.Add(new XAttribute("scale", Text(node.Scale)));
        if (!node.IsActive) element.Add(new XAttribute("active", "false"));
        element.Add(node.Components);
        element.Add(node.Children.Select(ToObject));
        return element;
    }

    private static string Text(Vector3 v) => FormattableString.Invariant($"{v.X:0.#####} {v.Y:0.#####} {v.Z:0.#####}");

    /// <summary>
    /// Vertices merge only if all their bytes agree, so corners at one spot with different normals
    /// or colours stay apart and edges stay sharp.
    /// </summary>
    private sealed class SameBytes : IEqualityComparer<MeshVertex>
    {
        public bool Equals(MeshVertex a, MeshVertex b) => Bytes(ref a).SequenceEqual(Bytes(ref b));

        public int GetHashCode(MeshVertex vertex)
        {
            var hash = new HashCode();
            hash.AddBytes(Bytes(ref vertex));
            return hash.ToHashCode();
        }

        private static ReadOnlySpan<byte> Bytes(ref MeshVertex vertex) =>
            MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(ref vertex, 1));
    }
}
