namespace Quorel.Engine;

/// <summary>
/// Shows what lies below its object only where a sprite, stretched over the object's rectangle, is opaque. Touches feel the
/// whole rectangle. Masks inside masks cut together.
/// </summary>
public sealed class ShapeMask : CanvasScope, IPointFilter
{
    private readonly CanvasMask mask = new();

    /// <summary>The shape; the sprite of the image on the same object if none is named, also while that image is off.</summary>
    public Sprite? Sprite;

    public bool TakesPoint(Vector2 point) =>
        Matrix3x2.Invert(Flat.PlaceOf(Object), out var toLocal) && Object.AddRect().Contains(Vector2.Transform(point, toLocal));

    private protected override CanvasMask? Mask(in Matrix3x2 canvasToWorld)
    {
        var rect = Object.AddRect();
        var shape = Sprite ?? Get<Image>()?.Sprite;
        mask.Outer = Above?.MaskBelow;
        mask.Texture = shape?.Texture;
        mask.Part = shape is not null ? SpriteMesh.PartOf(shape) : new(0, 0, 1, 1);
        Vector2 min = rect.Min, size = rect.Size;
        // From the rectangle, y up, to the picture, y down.
        var toPart = size.X > 0 && size.Y > 0
            ? new Matrix3x2(1 / size.X, 0, 0, -1 / size.Y, -min.X / size.X, 1 + min.Y / size.Y)
            : Nowhere;
        mask.FromCanvas = Matrix3x2.Invert(Flat.PlaceOf(Object), out var toLocal) ? canvasToWorld * toLocal * toPart : Nowhere;
        return mask;
    }

    private static Matrix3x2 Nowhere => new(0, 0, 0, 0, -1, -1);
}
