namespace Quorel.Gallery;

/// <summary>A button that takes a picture of the world, without the controls, and shows the print.</summary>
public sealed class Photographer : Component
{
    private readonly RenderTexture film = new("photograph", 960, 540);

    /// <summary>What is shown with the finished picture, and where the picture goes.</summary>
    public SceneObject? Print;
    public RawImage? Picture;

    protected override void OnCreated() => Get<Button>()!.Clicked += Take;

    private void Take()
    {
        if (Camera.Main is not { } camera) return;
        camera.Target = film;
        camera.Render();
        camera.Target = null;
        Picture!.Picture = film;
        Print!.IsActive = false;
        Print.IsActive = true;
    }
}
