namespace Quorel.Engine;

/// <summary>What the scene shows besides canvases: it has a place in the drawing order and switchable drawing.</summary>
public abstract class Renderer : Component
{
    public string SortingLayer = "Default";

    /// <summary>Larger numbers are drawn in front, whatever the distance.</summary>
    public int SortingOrder;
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
}
