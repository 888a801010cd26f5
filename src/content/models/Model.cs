namespace Quorel.Content;

/// <summary>A model in the making: its tree of nodes and the shapes that they carry.</summary>
public sealed class Model
{
    private readonly List<ModelNode> nodes = [];

    public Model(string name, float detail, int seed)
    {
        Shapes = new MeshBuilder(detail, seed);
        Root = Current = Drawer = new ModelNode(name, null, 0);
        nodes.Add(Root);
    }

    public MeshBuilder Shapes { get; }

    public ModelNode Root { get; }

    /// <summary>The node that carries what is shaped now, and under which new nodes go.</summary>
    public ModelNode Current { get; private set; }

    /// <summary>All nodes; a shape's carrier is a number in this list.</summary>
    public IReadOnlyList<ModelNode> Nodes => nodes;

    /// <summary>The node whose renderer draws the mesh.</summary>
    public ModelNode Drawer { get; set; }

    /// <summary>Materials that belong to this model alone, by name, with their pictures ("" for none yet).</summary>
    public SortedDictionary<string, string> Materials { get; } = new(StringComparer.Ordinal);

    /// <summary>Whether it is alive: such a model can play every clip that lies beside it.</summary>
    public bool IsAlive { get; set; }

    /// <summary>What the model means to the shadows on the ground.</summary>
    public GroundShadow Shadow { get; set; } = GroundShadow.Casts;

    /// <summary>Whether the model gets darker towards the ground.</summary>
    public bool HasTones { get; set; } = true;

    /// <summary>Ends the carrying when disposed of.</summary>
    public readonly struct Scope(Model model, ModelNode node, ModelNode previous) : IDisposable
    {
        public ModelNode Node => node;

        public void Dispose() => model.SetCurrent(previous);
    }

    /// <summary>Adds a node under the current one; nothing is carried by it yet.</summary>
    public ModelNode AddNode(string name, Vector3 place = default, bool isActive = true) =>
        AddNode(Current, name, place, isActive);

    public ModelNode AddNode(ModelNode parent, string name, Vector3 place = default, bool isActive = true)
    {
        var node = new ModelNode(name, parent, nodes.Count) { Place = place, IsActive = isActive };
        parent.Children.Add(node);
        nodes.Add(node);
        return node;
    }

    /// <summary>Lets a node carry what is shaped inside the scope; the frame in which shapes are placed doesn't change.</summary>
    public Scope Carry(ModelNode node)
    {
        var scope = new Scope(this, node, Current);
        SetCurrent(node);
        return scope;
    }

    private void SetCurrent(ModelNode node)
    {
        Current = node;
        Shapes.Carrier = node.Number;
    }
}
