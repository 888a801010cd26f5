namespace Quorel.Engine;

/// <summary>Draws copies of a graphic behind it, in a colour of their own: what rims and shadows have in common.</summary>
public abstract class CopyEffect : MeshEffect
{
    private Colour colour = new(0, 0, 0, 0.5f);
    private Vector2 distance;
    private bool usesGraphicAlpha = true;

    private protected CopyEffect(Vector2 distance) => this.distance = distance;

    [Authored]
    public Colour Colour
    {
        get => colour;
        set => Set(ref colour, value);
    }

    /// <summary>How far the copies lie from the graphic, in UI units.</summary>
    [Authored]
    public Vector2 Distance
    {
        get => distance;
        set => Set(ref distance, value);
    }

    /// <summary>Fade the copies with the graphic.</summary>
    [Authored]
    public bool UsesGraphicAlpha
    {
        get => usesGraphicAlpha;
        set => Set(ref usesGraphicAlpha, value);
    }
}
