namespace Quorel;

/// <summary>
/// Keeps the view of its camera at one proportion, with bars of equal width where the screen or target has another.
/// </summary>
public sealed class CameraAspectRatioController : Component
{
    /// <summary>Width and height of the view.</summary>
    public Vector2 aspect = new(16, 9);

    private Camera? _camera;

    private float Rate => aspect.X / aspect.Y;

    /// <summary>Makes a camera from a loaded template, which keeps the screen's proportions.</summary>
    public static SceneObject Make(string template, string name, SceneObject parent)
    {
        var camera = ResourceLoader.Instantiate(template, name, parent);
        camera.GetOrAdd<CameraAspectRatioController>();
        return camera;
    }

    /// <summary>Fits the view to the screen.</summary>
    public void UpdateScreenRate() => Fit(ScreenManager.GetScreenInfoDevice());

    /// <summary>Fits the view to the texture into which the camera draws.</summary>
    public void SetRenderTextureRate()
    {
        if (_camera?.Target is not { } target) return;
        Fit(new(target.Width, target.Height));
        _camera.ResetAspect();
    }

    /// <summary>Whether the view has its proportion.</summary>
    public bool IsChangeAspect() => _camera.Exists() && MathF.Abs(_camera.Aspect - Rate) < 0.001f;

    protected override void OnCreated()
    {
        _camera = Get<Camera>();
        UpdateScreenRate();
    }

    protected override void OnStep()
    {
        if (!_camera.Exists() || IsChangeAspect()) return;
        UpdateScreenRate();
        _camera.ResetAspect();
    }

    private void Fit(ScreenManager.ScreenInfo surface)
    {
        if (_camera.Exists()) _camera.Viewport = ScreenManager.calcAspect(surface, Rate);
    }
}
