using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>An object of a model's template. The game finds it by name; shapes that it carries move with it.</summary>
/// <param name="name">The name by which the game finds it.</param>
/// <param name="parent">None for the model's root.</param>
/// <param name="number">Its number among the model's nodes, which corners name as their carrier.</param>
public sealed class ModelNode(string name, ModelNode? parent, int number)
{
    public string Name { get; } = name;

    public ModelNode? Parent { get; } = parent;

    public int Number { get; } = number;

    public List<ModelNode> Children { get; } = [];

    /// <summary>Components and their settings, as they stand in the template.</summary>
    public List<XElement> Components { get; } = [];

    public Vector3 Place { get; set; }

    public Vector3 Turn { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    public bool IsActive { get; set; } = true;

    public Matrix4x4 Local => Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(Turn))
        * Matrix4x4.CreateTranslation(Place);

    /// <summary>From the node's own space to the model's, while nothing moves.</summary>
    public Matrix4x4 Rest => Parent is null ? Matrix4x4.Identity : Local * Parent.Rest;

    /// <summary>The way to this node from another one, as templates write it.</summary>
    public string PathFrom(ModelNode other)
    {
        var up = "";
        for (var start = other; start is not null; start = start.Parent, up += "../")
        {
            var down = new List<string>();
            for (var node = this; node is not null; node = node.Parent)
            {
                if (node == start) return up + string.Join('/', down);
                down.Insert(0, node.Name);
            }
        }
        throw new InvalidOperationException($"{Name} and {other.Name} belong to different models");
    }
}
