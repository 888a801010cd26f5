using System.Xml;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// Reads a model's source: nodes that nest and carry shapes, groups that place shapes together, rows, wheels and scatters
/// that repeat them, whole recipes, and components that go to the template as they stand. Paint is handed down.
/// <code>
/// &lt;model&gt;
///   &lt;post radius="0.05" height="0.5" colour="wood 20% paper" gloss="0.3"/&gt;
///   &lt;node name="Sail" at="0 0.5 0" turn="0 0 15" colour="coral"&gt;                  an object that clips can move
///     &lt;wheel count="4" radius="0.2"&gt;&lt;ball radius="0.04 0.02 0.04"/&gt;&lt;/wheel&gt;       four copies round the y axis
///   &lt;/node&gt;
///   &lt;ClipPlayer DefaultClip="models/town/sail-turns" StartsByItself="true"/&gt;
/// &lt;/model&gt;
/// </code>
/// <see cref="ModelShapes"/> and <see cref="ModelRecipes"/> tell what there is to name.
/// </summary>
public sealed class ModelReader(ContentOutput output, string file)
{
    private Model model = null!;

    /// <summary>The model, or none when the file had faults; each is told to the output.</summary>
    public Model? Read(string text, string name)
    {
        int before = output.Faults.Count;
        try
        {
            var root = SourcePlace.Parse(text, file);
            if (root.Name != "model") throw new ModelFault(root, $"a model starts with <model>, not with <{root.Name}>");
            var attributes = new ModelAttributes(root);
            // Most things are seen at about 100 pixels a unit; what comes nearer asks for more.
            model = new Model(name, attributes.Number("detail", 110), attributes.Count("seed", 1))
            {
                HasTones = attributes.Flag("tones", true),
            };
            string drawer = attributes.Text("drawer");
            model.Shadow = attributes.Choice("shadow", model.Shadow);
            attributes.CheckAllAsked();
            ReadChildren(root, Paint.Plain);
            if (drawer != "") model.Drawer = FindDrawer(root, drawer);
        }
        catch (XmlException fault)
        {
            output.Fault(file, fault.LineNumber, fault.Message);
        }
        catch (ModelFault fault)
        {
            output.Fault(file, fault.Line, fault.Message);
        }
        return output.Faults.Count == before ? model : null;
    }

    private void ReadChildren(XElement parent, Paint paint)
    {
        foreach (var element in parent.Elements().ToList())
        {
            try
            {
                ReadElement(element, paint);
            }
            catch (ModelFault fault)
            {
                output.Fault(file, fault.Line, fault.Message);
            }
        }
    }

    private void ReadElement(XElement element, Paint paint)
    {
        string name = element.Name.LocalName;
        var attributes = new ModelAttributes(element);
        if (char.IsUpper(name[0]))
        {
            model.Current.Components.Add(SourcePlace.Detach(element));
            return;
        }
        switch (name)
        {
            case "node": ReadNode(element, attributes, paint); break;
            case "effect": ReadEffect(element, attributes); break;
            case "group": ReadGroup(element, attributes, paint); break;
            case "row": ReadRow(element, attributes, paint); break;
            case "wheel": ReadWheel(element, attributes, paint); break;
            case "scatter": ReadScatter(element, attributes, paint); break;
            default:
                if (ModelRecipes.Find(name) is { } recipe) recipe(model, attributes);
                else if (ModelShapes.Find(name) is { } shape) AddShape(shape, attributes, paint);
                else throw new ModelFault(element, $"there is no <{name}>; there are {string.Join(", ", KnownNames())}");
                attributes.CheckAllAsked();
                if (element.HasElements) throw new ModelFault(element, $"nothing can stand inside <{name}>");
                break;
        }
    }

    private void ReadNode(XElement element, ModelAttributes attributes, Paint paint)
    {
        var node = model.AddNode(attributes.RequiredText("name"), attributes.Vector("at"), attributes.Flag("active", true));
        node.Turn = attributes.Vector("turn");
        node.Scale = attributes.Vector("scale", Vector3.One);
        paint = paint.Changed(attributes);
        attributes.CheckAllAsked();
        using var frame = model.Shapes.In(node.Local);
        using var carrying = model.Carry(node);
        ReadChildren(element, paint);
    }

    /// <summary>Particles that never leave one of a figure's points. The game knows them by "eff_" and sorts them with it.</summary>
    private void ReadEffect(XElement element, ModelAttributes attributes)
    {
        string point = attributes.RequiredText("on");
        var parent = model.Nodes.FirstOrDefault(n => n.Name == point) ?? throw new ModelFault(element, $"there is no node \"{point}\"");
        var node = model.AddNode(parent, "eff_" + attributes.RequiredText("name"), attributes.Vector("at"));
        attributes.CheckAllAsked();
        node.Components.AddRange(element.Elements().ToList().Select(SourcePlace.Detach));
    }

    private void ReadGroup(XElement element, ModelAttributes attributes, Paint paint)
    {
        using var frame = model.Shapes.At(attributes.Vector("at"), attributes.Vector("turn"));
        var scale = attributes.Vector("scale", Vector3.One);
        using var size = model.Shapes.Scaled(scale.X, scale.Y, scale.Z);
        paint = paint.Changed(attributes);
        attributes.CheckAllAsked();
        ReadChildren(element, paint);
    }

    /// <summary>Copies side by side, the whole row centred on its place.</summary>
    private void ReadRow(XElement element, ModelAttributes attributes, Paint paint)
    {
        int count = attributes.Count("count", 2);
        Vector3 at = attributes.Vector("at"), step = attributes.Vector("step");
        paint = paint.Changed(attributes);
        attributes.CheckAllAsked();
        for (int i = 0; i < count; i++)
        {
            using var frame = model.Shapes.At(at + step * (i - (count - 1) / 2f));
            ReadChildren(element, paint);
        }
    }

    /// <summary>Copies round the y axis, each turned on by its share; they face outwards from a radius.</summary>
    private void ReadWheel(XElement element, ModelAttributes attributes, Paint paint)
    {
        int count = attributes.Count("count", 4);
        var at = attributes.Vector("at");
        float radius = attributes.Number("radius", 0), from = attributes.Number("from", 0),
            to = attributes.Number("to", from + 360);
        paint = paint.Changed(attributes);
        attributes.CheckAllAsked();
        float share = (to - from) / (MathF.Abs(to - from) >= 360 ? count : Math.Max(1, count - 1));
        for (int i = 0; i < count; i++)
        {
            using var turned = model.Shapes.At(at, new(0, from + i * share, 0));
            using var moved = model.Shapes.At(new(0, 0, radius));
            ReadChildren(element, paint);
        }
    }

    /// <summary>Copies at given places, each with a size of its own: "x y z size, …".</summary>
    private void ReadScatter(XElement element, ModelAttributes attributes, Paint paint)
    {
        var places = attributes.Balls("places");
        float lean = attributes.Number("lean", 0);
        paint = paint.Changed(attributes);
        attributes.CheckAllAsked();
        foreach (var place in places)
        {
            // Things that stand aside lean away from the middle.
            using var frame = model.Shapes.At(new(place.X, place.Y, place.Z), new(place.Z * lean, 0, -place.X * lean), place.W);
            ReadChildren(element, paint);
        }
    }

    private void AddShape(Action<MeshBuilder, ModelAttributes> shape, ModelAttributes attributes, Paint paint)
    {
        paint.Changed(attributes).Take(model.Shapes);
        // A name without a folder is a material of the model's own, which the game may give another picture.
        string material = attributes.Text("material"), picture = attributes.Text("picture");
        if (material != "" && !material.Contains('/')) model.Materials[material] = picture;
        model.Shapes.Material = material;
        using (model.Shapes.At(attributes.Vector("at"), attributes.Vector("turn"))) shape(model.Shapes, attributes);
        model.Shapes.Material = "";
    }

    private ModelNode FindDrawer(XElement root, string path)
    {
        var node = model.Root;
        foreach (string name in path.Split('/'))
        {
            node = node.Children.Find(c => c.Name == name) ?? throw new ModelFault(root, $"drawer: there is no node \"{path}\"");
        }
        return node;
    }

    private static IEnumerable<string> KnownNames() =>
        new[] { "node", "group", "row", "wheel", "scatter" }.Concat(ModelShapes.Names).Concat(ModelRecipes.Names);

    /// <summary>How shapes are painted; what an element doesn't say it has from the elements round it.</summary>
    private readonly record struct Paint(Colour Colour, float Gloss, float Glow, float Vary)
    {
        public static readonly Paint Plain = new(Paints.Card, 0.25f, 0, 0.02f);

        public Paint Changed(ModelAttributes attributes) => new(
            attributes.Colour("colour", Colour), attributes.Number("gloss", Gloss),
            attributes.Number("glow", Glow), attributes.Number("vary", Vary));

        public void Take(MeshBuilder shapes) => shapes.Paint(Colour, Gloss, Glow, Vary);
    }
}
