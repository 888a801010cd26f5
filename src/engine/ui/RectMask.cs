namespace Quorel.Engine;

/// <summary>Shows what lies below its object only inside the object's rectangle, and lets touches meet it only there.</summary>
public sealed class RectMask : CanvasScope, IPointFilter
{
    private readonly CanvasClip clip = new();

    /// <summary>Width over which the picture fades out at the edges, left and right, top and bottom.</summary>
    public Vector2 Softness;

    public bool TakesPoint(Vector2 point) =>
        Matrix3x2.Invert(Flat.PlaceOf(Object), out var toLocal) && Object.AddRect().Contains(Vector2.Transform(point, toLocal));

    private protected override CanvasClip Cut(in Matrix3x2 canvasToWorld)
    {
        var rect = Object.AddRect();
        clip.Softness = Vector2.Max(Softness, new(1 / Fonts.PixelsPerUnit));
        if (!Matrix3x2.Invert(Flat.PlaceOf(Object), out var toLocal))
        {
            // Scaled to nothing: nothing is seen.
            clip.FromCanvas = Matrix3x2.Identity;
            clip.HalfSize = Vector2.Zero;
            return clip;
        }
        Vector2 min = rect.Min, max = rect.Max;
        var fromCanvas = canvasToWorld * toLocal;
        if (Above?.ClipBelow is { } outer && Matrix3x2.Invert(outer.FromCanvas, out var fromOuter))
        {
            // Exact as long as neither is turned against the other.
            fromOuter *= fromCanvas;
            Vector2 a = Vector2.Transform(-outer.HalfSize, fromOuter), b = Vector2.Transform(outer.HalfSize, fromOuter);
            min = Vector2.Max(min, Vector2.Min(a, b));
            max = Vector2.Min(max, Vector2.Max(a, b));
        }
        clip.FromCanvas = fromCanvas * Matrix3x2.CreateTranslation(-(min + max) / 2);
        clip.HalfSize = Vector2.Max((max - min) / 2, Vector2.Zero);
        return clip;
    }
}
