namespace Quorel;

/// <summary>A thick round rim: copies of the graphic all round it, on an ellipse as wide and high as the distance tells.</summary>
public sealed class UICustomOutline : Outline
{
    private int copyCount = 16;

    [Authored]
    public int mCopyCount
    {
        get => copyCount;
        set => Set(ref copyCount, value);
    }

    protected override void Modify(GraphicMesh mesh, Graphic graphic)
    {
        int own = mesh.Count;
        mesh.Reserve(own * (copyCount + 1));
        // Each copy goes behind the ones before it, so the first one is made last.
        for (int i = copyCount - 1; i >= 0; i--)
        {
            var (x, y) = MathF.SinCos(i * MathF.Tau / copyCount);
            mesh.AddCopyBehind(own, new Vector2(x, y) * Distance, Colour, UsesGraphicAlpha);
        }
    }
}
