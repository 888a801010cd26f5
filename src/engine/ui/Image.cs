namespace Quorel.Engine;

/// <summary>From where a partly filled image grows.</summary>
public enum FillFrom { Left, Right, Bottom, Top }

/// <summary>
/// Shows a sprite in the object's rectangle, as a nine-slice if the sprite has edges; without a sprite, a plain area of its
/// colour.
/// </summary>
public class Image : Graphic, IMeasured
{
    private Sprite? sprite, shownSprite;
    private float fill = 1;
    private FillFrom fillFrom;

    [Authored]
    public Sprite? Sprite
    {
        get => sprite;
        set => Set(ref sprite, value);
    }

    /// <summary>The part of the picture that is seen, 0 to 1; what is no number counts as 0.</summary>
    [Authored]
    public float Fill
    {
        get => fill;
        set => Set(ref fill, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    [Authored]
    public FillFrom FillFrom
    {
        get => fillFrom;
        set => Set(ref fillFrom, value);
    }

    /// <summary>Shown in place of the sprite by the control whose state the image shows.</summary>
    public Sprite? StateSprite
    {
        get => shownSprite;
        set => Set(ref shownSprite, value);
    }

    public override Texture? Texture => (shownSprite ?? sprite)?.Texture;

    /// <summary>Gives the rectangle the size for which the sprite was drawn.</summary>
    public void UseNativeSize()
    {
        if (sprite is not null) Rect.Size = sprite.Size;
    }

    public Vector2 Measure(float width) => sprite?.Size ?? Vector2.Zero;

    protected override void Build(GraphicMesh mesh)
    {
        if (fill == 0) return;
        Vector2 min = Rect.Min, max = Rect.Max;
        var colour = Colour * Tint;
        if ((shownSprite ?? sprite) is { } shown) SpriteMesh.Add(mesh, shown, min, max, colour);
        else mesh.AddQuad(min, max, Vector2.Zero, Vector2.One, colour);
        if (fill < 1) SpriteMesh.Cut(mesh, min, max, fill, fillFrom);
    }
}
