namespace Quorel.Gallery;

/// <summary>Shows live in an image what a camera of its own sees.</summary>
public sealed class Portrait : Component
{
    public Camera? Camera;

    protected override void OnCreated()
    {
        var size = Object.AddRect().Size * 3;
        Camera!.Target = new RenderTexture("portrait", (int)size.X, (int)size.Y);
        Get<RawImage>()!.Picture = Camera.Target;
    }
}
