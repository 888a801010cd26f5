namespace Quorel.Engine;

/// <summary>
/// Something drawn on a canvas. Its mesh is made anew only after a change. Switching the component off hides it and leaves its
/// object and children as they are.
/// </summary>
public abstract class Graphic : Component
{
    private readonly GraphicMesh mesh = new();
    private Colour colour = Colour.White, tint = Colour.White;
    private Material? material;
    private Vector2 madeMin, madeMax;
    private bool isMade;

    /// <summary>Multiplies the picture; it may leave 0 to 1, and is clamped only when drawn.</summary>
    [Authored]
    public Colour Colour
    {
        get => colour;
        set => Set(ref colour, value);
    }

    /// <summary>A way of painting of its own; none for the ordinary one.</summary>
    [Authored]
    public Material? Material
    {
        get => material;
        set => Set(ref material, value);
    }

    /// <summary>Whether touches end here; else they go through to what lies behind.</summary>
    [Authored]
    public bool CatchesPointers { get; set; } = true;

    /// <summary>A second colour, multiplied in by the control whose state the graphic shows.</summary>
    public Colour Tint
    {
        get => tint;
        set => Set(ref tint, value);
    }

    public UIRect Rect => Object.AddRect();

    /// <summary>The picture that the mesh shows; white without one.</summary>
    public virtual Texture? Texture => null;

    /// <summary>The finished mesh with all effects, four corners to a quad.</summary>
    public ReadOnlySpan<GraphicVertex> Corners
    {
        get
        {
            Vector2 min = Rect.Min, max = Rect.Max;
            if (!isMade || min != madeMin || max != madeMax)
            {
                (madeMin, madeMax, isMade) = (min, max, true);
                Make();
                if (!Accept()) Make();
            }
            return mesh.Corners;
        }
    }

    /// <summary>Grows whenever any graphic or scope is switched on or off anywhere.</summary>
    internal static int SwitchVersion { get; private set; }

    /// <summary>What the canvas keeps about this graphic.</summary>
    internal CanvasPlace Place { get; } = new();

    /// <summary>Whether graphics of this kind look blurred between two pixels and so keep to whole ones.</summary>
    internal virtual bool KeepsToPixels => false;

    /// <summary>To be called when anything changed that the mesh depends on.</summary>
    public void Changed()
    {
        isMade = false;
        Place.IsStale = true;
    }

    internal static void TellSwitched() => SwitchVersion++;

    /// <summary>Whether the finished mesh can be used; else it is made once more.</summary>
    private protected virtual bool Accept() => true;

    /// <summary>Fills the empty mesh.</summary>
    protected abstract void Build(GraphicMesh mesh);

    /// <summary>Takes over a setting of the look.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    protected internal override void OnCreated() => Object.AddRect();

    protected internal override void OnEnabled() => TellSwitched();

    protected internal override void OnDisabled() => TellSwitched();

    private void Make()
    {
        mesh.Clear();
        Build(mesh);
        if (mesh.Count == 0) return;
        var components = Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is MeshEffect { Enabled: true } effect) effect.Modify(mesh, this);
        }
    }
}
