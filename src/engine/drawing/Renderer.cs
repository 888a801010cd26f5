namespace Quorel.Engine;

/// <summary>
/// What cameras draw besides canvases: models, particles, soft shadows. It has a place in the drawing order, a box in the
/// world and a switch (the component's own). Everything live takes part by itself.
/// </summary>
public abstract class Renderer : Component
{
    /// <summary>Name of the sorting layer, see <see cref="Layers"/>.</summary>
    public string SortingLayer = "Default";

    /// <summary>Larger numbers are drawn in front, whatever the distance.</summary>
    public int SortingOrder;

    private static readonly List<Renderer> live = [];

    internal static List<Renderer> Live => live;

    /// <summary>The box in the world that holds everything drawn; cameras that can't see it pass over this renderer.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Enters what there is to draw; by default one thing that lets see through.</summary>
    protected internal virtual void AddTo(DrawList list, Bounds bounds) => list.AddSeeThrough(this, bounds.Centre);

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);
}
