namespace Quorel.Engine;

/// <summary>
/// Draws a rim round a graphic: copies of it behind it, moved to all sides. Letters get a true rim, as a pen would draw it.
/// </summary>
public class Outline : MeshEffect
{
    private Colour colour = new(0, 0, 0, 0.5f);
    private Vector2 distance = Vector2.One;
    private bool usesGraphicAlpha = true;

    [Authored]
    public Colour Colour
    {
        get => colour;
        set => Set(ref colour, value);
    }

    /// <summary>Width of the rim in UI units.</summary>
    [Authored]
    public Vector2 Distance
    {
        get => distance;
        set => Set(ref distance, value);
    }

    /// <summary>Fade the rim with the graphic.</summary>
    [Authored]
    public bool UsesGraphicAlpha
    {
        get => usesGraphicAlpha;
        set => Set(ref usesGraphicAlpha, value);
    }

    protected internal override void Modify(GraphicMesh mesh, Graphic graphic)
    {
        if (graphic is Text text)
        {
            text.AddRims(mesh, MathF.Max(MathF.Abs(distance.X), MathF.Abs(distance.Y)), colour, usesGraphicAlpha);
            return;
        }
        int own = mesh.Count;
        ReadOnlySpan<Vector2> sides = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];
        foreach (var side in sides) mesh.AddCopyBehind(own, distance * side, colour, usesGraphicAlpha);
    }
}
