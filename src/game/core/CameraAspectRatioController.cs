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
    public void UpdateScreenRate() => Fit(Screen.Width, Screen.Height);

    /// <summary>Fits the view to the texture into which the camera draws.</summary>
    public void SetRenderTextureRate()
    {
        if (_camera?.Target is not { } target) return;
        Fit(target.Width, target.Height);
        _camera.ResetAspect();
    }

    protected override void OnCreated()
    {
        _camera = Get<Camera>();
        UpdateScreenRate();
    }

    protected override void OnStep()
    {
        if (!_camera.Exists() || MathF.Abs(_camera.Aspect - Rate) < 0.001f) return;
        UpdateScreenRate();
        _camera.ResetAspect();
    }

    private void Fit(float width, float height)
    {
        if (!_camera.Exists()) return;
        float part = Rate / (width / height);
        _camera.Viewport = part < 1
            ? new((1 - part) / 2, 0, part, 1)
            : new(0, (1 - 1 / part) / 2, 1, 1 / part);
    }
}
