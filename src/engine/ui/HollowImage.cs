namespace Quorel.Engine;

/// <summary>
/// A sprite that is clear within an oval round its middle. Only the rest is drawn: over the whole screen, clear pixels cost as
/// much as any others.
/// </summary>
public sealed class HollowImage : Image
{
    private const int Strips = 24;

    /// <summary>Width and height of the oval, as a part of the whole.</summary>
    public float Hollow;

    protected override void Build(GraphicMesh mesh)
    {
        if (Sprite is not { } sprite) return;
        var part = SpriteMesh.PartOf(sprite);
        for (int i = 0; i < Strips; i++)
        {
            float bottom = (float)i / Strips, top = (float)(i + 1) / Strips;
            float fromMiddle = Math.Max(0.5f - bottom, top - 0.5f);
            float clear = MathF.Sqrt(Math.Max(Hollow * Hollow / 4 - fromMiddle * fromMiddle, 0));
            Add(new(0, bottom), new(0.5f - clear, top));
            Add(new(0.5f + clear, bottom), new(1, top));
        }

        void Add(Vector2 min, Vector2 max) => mesh.AddQuad(
            Rect.Min + Rect.Size * min, Rect.Min + Rect.Size * max, UVOf(min.X, max.Y), UVOf(max.X, min.Y), Colour * Tint);

        Vector2 UVOf(float x, float y) => new(float.Lerp(part.X, part.Z, x), float.Lerp(part.W, part.Y, y));
    }
}
