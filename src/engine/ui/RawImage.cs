namespace Quorel.Engine;

/// <summary>Shows a whole texture, like a picture taken by a camera.</summary>
public sealed class RawImage : Graphic
{
    private Texture? picture;

    [Authored]
    public Texture? Picture
    {
        get => picture;
        set => Set(ref picture, value);
    }

    public override Texture? Texture => picture;

    /// <summary>Gives the rectangle one UI unit for each pixel.</summary>
    public void UseNativeSize()
    {
        if (picture is not null) Rect.Size = new Vector2(picture.Width, picture.Height);
    }

    protected override void Build(GraphicMesh mesh)
    {
        if (picture is not null) mesh.AddQuad(Rect.Min, Rect.Max, Vector2.Zero, Vector2.One, Colour * Tint);
    }
}
