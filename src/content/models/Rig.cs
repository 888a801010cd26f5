namespace Quorel.Content;

/// <summary>
/// The nodes that everything alive has: "msh" draws it; "Reference" holds the points at which the game attaches effects,
/// shadow and balloons, and "Hips", below which all parts hang. Places count in the space of "Reference".
/// </summary>
internal class Rig
{
    private readonly Model model;
    private readonly Dictionary<ModelNode, Vector3> places = [];

    public Rig(Model model, float size, Vector3 hips)
    {
        this.model = model;
        model.Drawer = model.AddNode("msh");
        model.Shadow = GroundShadow.None;
        model.IsAlive = true;
        Reference = model.AddNode("Reference");
        Reference.Scale = new(size);
        places[Reference] = Vector3.Zero;
        Hips = Add(Reference, "Hips", hips);
    }

    public ModelNode Reference { get; }

    public ModelNode Hips { get; }

    /// <summary>Adds a part that turns round a place.</summary>
    public ModelNode Add(ModelNode parent, string name, Vector3 place, bool isActive = true)
    {
        var node = model.AddNode(parent, name, place - places[parent], isActive);
        places[node] = place;
        return node;
    }

    /// <summary>Lets a new part carry what is shaped inside the scope.</summary>
    public Model.Scope Carry(ModelNode parent, string name, Vector3 place, bool isActive = true) =>
        model.Carry(Add(parent, name, place, isActive));

    /// <summary>Adds the points for effects. "Top_Fix", for gauges and balloons, lies above everything else.</summary>
    /// <param name="top">Top of the head; "Middle" is half of it.</param>
    /// <param name="weapon">The right hand, or what attacks.</param>
    /// <param name="reach">How far front, sides and back stand off the middle.</param>
    /// <param name="fixedTop">Height of "Top_Fix".</param>
    public void PlacePoints(Vector3 top, Vector3 weapon, float reach, float fixedTop)
    {
        var middle = top / 2;
        Point("Middle", middle);
        Point("Top", top);
        Point("Top_Fix", new(0, fixedTop, 0));
        Point("EP_01", new(0, top.Y * 0.75f, top.Z + reach));
        Point("EP_02", middle + new Vector3(0, 0, reach));
        Point("EP_03", middle - new Vector3(reach, 0, 0));
        Point("EP_04", middle - new Vector3(0, 0, reach));
        Point("R_weapon_loc", weapon);
        Point("Shadow_loc", default);
    }

    /// <summary>Height of what a node carries and of all that was shaped at all.</summary>
    protected float TopOf(Func<int, bool> counts)
    {
        float top = 0;
        foreach (ref var corner in model.Shapes.Corners)
        {
            if (counts(corner.Carrier)) top = MathF.Max(top, corner.Position.Y / Reference.Scale.Y);
        }
        return top;
    }

    private void Point(string name, Vector3 place) => Add(Reference, name, place);
}
