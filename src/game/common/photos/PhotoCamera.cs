namespace Quorel;

/// <summary>Makes one picture of what several cameras see, each over the one before.</summary>
internal static class PhotoCamera
{
    /// <summary>Cameras draw on a square, of which their view takes the middle.</summary>
    private const int RENDER_TEX_SIZE = 1024, Height = RENDER_TEX_SIZE * 9 / 16;

    public static Texture Render(params ReadOnlySpan<SceneObject?> cameras)
    {
        var film = new RenderTexture("photo", RENDER_TEX_SIZE, RENDER_TEX_SIZE);
        bool isExposed = false;
        foreach (var item in cameras)
        {
            if (!item.Exists() || item.Get<Camera>() is not { } camera) continue;
            var view = item.GetOrAdd<CameraAspectRatioController>();
            var clear = camera.Clear;
            if (isExposed) camera.Clear = CameraClear.DepthOnly;
            camera.Target = film;
            view.SetRenderTextureRate();
            camera.Render();
            camera.Target = null;
            camera.Clear = clear;
            view.UpdateScreenRate();
            isExposed = true;
        }
        return film.Read(0, (RENDER_TEX_SIZE - Height) / 2, RENDER_TEX_SIZE, Height);
    }
}
