namespace Quorel.Engine;

/// <summary>Draws a copy of a graphic behind it, a little to the side.</summary>
public sealed class Shadow() : CopyEffect(new(1, -1))
{
    protected internal override void Modify(GraphicMesh mesh, Graphic graphic) =>
        mesh.AddCopyBehind(mesh.Count, Distance, Colour, UsesGraphicAlpha);
}
