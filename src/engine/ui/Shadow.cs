namespace Quorel.Engine;

/// <summary>Draws a copy of a graphic behind it, a little to the side.</summary>
public sealed class Shadow : MeshEffect
{
    private Colour colour = new(0, 0, 0, 0.5f);
    private Vector2 distance = new(1, -1);
    private bool usesGraphicAlpha = true;

    [Authored]
    public Colour Colour
    {
        get => colour;
        set => Set(ref colour, value);
    }

    [Authored]
    public Vector2 Distance
    {
        get => distance;
        set => Set(ref distance, value);
    }

    /// <summary>Fade the shadow with the graphic.</summary>
    [Authored]
    public bool UsesGraphicAlpha
    {
        get => usesGraphicAlpha;
        set => Set(ref usesGraphicAlpha, value);
    }

    protected internal override void Modify(GraphicMesh mesh, Graphic graphic) =>
        mesh.AddCopyBehind(mesh.Count, distance, colour, usesGraphicAlpha);
}
