namespace Quorel.Engine;

/// <summary>
/// Draws a rim round a graphic: copies of it behind it, moved to all sides. Letters get a true rim, as a pen would draw it.
/// </summary>
public class Outline() : CopyEffect(new(1, 1))
{
    protected internal override void Modify(GraphicMesh mesh, Graphic graphic)
    {
        var colour = Colour * graphic.Tint.WithAlpha(1);
        if (graphic is Text text)
        {
            text.AddRims(mesh, MathF.Max(MathF.Abs(Distance.X), MathF.Abs(Distance.Y)), colour, UsesGraphicAlpha);
            return;
        }
        int own = mesh.Count;
        ReadOnlySpan<Vector2> sides = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];
        foreach (var side in sides) mesh.AddCopyBehind(own, Distance * side, colour, UsesGraphicAlpha);
    }
}
